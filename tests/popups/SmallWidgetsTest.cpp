/*
 * Checks small parts of the interface one at a time, mostly on objects made by hand instead of
 * whole popups: scaling to the screen's shape, a dotted row, a button's press, the flight of a
 * reward and a reward cell. The fixture adds nothing to RunningGame, whose clock Play moves on.
 * The screen size is shared state, so the tests that depend on it set it before they create their
 * objects.
 */
#include "RunningGame.h"
#include "core/PointerEvent.h"
#include "draw/View.h"
#include "foundation/GameSetting.h"
#include "popups/ClickZoomButton.h"
#include "popups/FlightArc.h"
#include "popups/OneItemReward.h"
#include "popups/RewardEffectItemController.h"
#include "popups/ScalerObj.h"
#include "popups/TextDot.h"
#include "popups/UiScaler.h"
#include "scene/Templates.h"
#include "ui/ContentFit.h"

namespace
{
class SmallWidgets : public RunningGame
{
};
}

TEST_F(SmallWidgets, NarrowScreensGiveTheInterfaceMoreRoom)
{
    struct Case
    {
        Vec2 screen;
        float raito, zoom;
    };
    // At 1800 by 1080 the zoom is 1800 / 1920 = 0.9375, which makes the canvas 1080 / 0.9375 =
    // 1152 units high instead of 1080: the smaller the zoom, the more room. At 1440 the width is
    // 0.75 of 1920, and a raito of 0.3 weakens that to 0.75 to the power of 0.7, or 0.8176.
    for (const auto& [screen, raito, zoom] :
         {Case{{1920, 1080}, 1, 1}, Case{{2400, 1080}, 1, 1}, Case{{1800, 1080}, 0, 0.9375f},
          Case{{1440, 1080}, 0.3f, 0.8176f}, Case{{960, 1080}, 0.3f, 0.5581f}})
    {
        View::ScreenSize(screen);
        // Stays inactive until both components are on it, so that the scaler finds the Canvas when
        // it wakes.
        const auto canvas = GameObject::Create("canvas", {}, false);
        canvas->Add<Canvas>();
        canvas->Add<UiScaler>();
        canvas->Active(true);
        EXPECT_EQ(canvas->Get<UiScaler>()->raito, raito);
        EXPECT_NEAR(canvas->Size().y, 1080 / zoom, 0.2f);
        EXPECT_NEAR(canvas->Size().x * canvas->Scale().x, screen.x / 100, 0.001f); // still the whole window
        // A canvas that is already open must take up a new screen size within one frame, too.
        View::ScreenSize({1440, 1080});
        Play();
        EXPECT_EQ(canvas->Get<UiScaler>()->raito, 0.3f);
    }
}

TEST_F(SmallWidgets, ObjectsFollowTheScreensShape)
{
    GameSetting::IDHospital(1);
    for (const auto& [width, scale] : {std::pair{1920.f, 0.85f}, {2304.f, 1.1f}, {1536.f, 0.8f}})
    {
        View::ScreenSize({width, 1080});
        const auto object = GameObject::Create("object");
        object->Add<ScalerObj>();
        // Read straight after the component is added, without a frame in between, so the scale has
        // to be set at once.
        EXPECT_EQ(object->Scale().x, scale);
    }
}

TEST_F(SmallWidgets, DotsFillWhatTheTextsLeave)
{
    const auto label = [](const char* name, float x)
    {
        const auto object = GameObject::Create(name, UIController::Instance->Object());
        object->Offset({x, 0});
        return object->Add<Label>();
    };
    TextDot row{.txtBegin = label("begin", 0), .txtEnd = label("end", 420), .txtDot = label("dots", 0)};
    row.txtBegin->Object()->Add<ContentFit>();
    row.txtEnd->Object()->Add<ContentFit>();
    row.UpdateUI("A very long name for a team that goes on", "1");
    // The long name is held to a width of 150. The dots begin there and end where the right-hand
    // text begins: if that text were 10 wide, they would get 420 - 150 - 10 = 260.
    EXPECT_EQ(row.txtBegin->Object()->Size().x, 150);
    EXPECT_FLOAT_EQ(row.txtDot->Object()->Size().x, 420 - 150 - row.txtEnd->PreferredSize(0).x);
    EXPECT_EQ(row.txtDot->Object()->Offset().x, 150);
}

TEST_F(SmallWidgets, AQuickTapEndsAtTheOldScale)
{
    const auto button = GameObject::Create("button")->Add<ClickZoomButton>();
    button->OnPress({});
    Play(0.06);
    // Lets go after only 0.06 seconds; whatever the press had begun must not leave the button at a
    // scale in between.
    button->OnPointerUp({});
    Play(0.5);
    EXPECT_EQ(button->Object()->Scale(), (Vec2{1, 1}));
}

TEST_F(SmallWidgets, RewardsFlyOnAnArcAndLandExactly)
{
    const FlightArc arc({0, 0}, {1, 0});
    EXPECT_NEAR(arc.At(0.5f).x, 0.5f, 1e-5f);
    // The chord has length 1 and so has the circle's radius, so halfway along the arc is 1 -
    // sqrt(1 - 0.5 * 0.5), about 0.134, off the chord.
    EXPECT_NEAR(arc.At(0.5f).y, 1 - std::sqrt(0.75f), 1e-5f);
    EXPECT_EQ(arc.At(1), (Vec2{1, 0}));
    // With both ends in one place there is no chord to bend, and the result must be that point
    // rather than a division by zero.
    EXPECT_EQ(FlightArc({2, 3}, {2, 3}).At(0), (Vec2{2, 3}));

    const auto counter = GameObject::Create("counter");
    counter->Position({4, 4});
    const auto icon = GameObject::Create("icon")->Add<OneItemReward>();
    icon->txtNumber = GameObject::Create("number", icon->Object())->Add<Label>();
    Vec2 landed;
    icon->SetupToFly(
        {}, counter, 1, {}, [&] { landed = icon->Object()->Position(); }, true, false);
    // The target vanishes during the flight, and the reward still has to land where it stood. The
    // callback reads the icon's position, so it must run before the icon itself is destroyed.
    counter->Destroy();
    Play(0.7);
    EXPECT_EQ(landed, (Vec2{4, 4}));
    EXPECT_FALSE(icon);
}

TEST_F(SmallWidgets, ARewardOutOfABoxShowsItsAmountOnceItHasLanded)
{
    const auto cell = Templates::Create("ui/reward-cell")->Get<RewardEffectItemController>();
    cell->SetUIIAPReward({REWARD_TYPE::GEM, 30});
    cell->SetIAPRewardState(0.5f, {3, 2}, false);
    Play(0.6);
    EXPECT_FALSE(cell->txtQuantity->Object()->Active());
    Play(1.1);
    EXPECT_TRUE(cell->txtQuantity->Object()->Active());
    EXPECT_EQ(cell->txtQuantity->Text(), "30");
    // A local position of zero means that the picture rests in its own cell, wherever its flight
    // began.
    EXPECT_EQ(cell->imgReward->Object()->LocalPosition(), Vec2());

    cell->SetUIIAPReward({REWARD_TYPE::AVATAR, 7}); // a thing has a number of its own
    // The cell is used a second time, so the "30" of the gems has to be cleared; the 7 goes to
    // idRewardspecial instead of the text.
    EXPECT_EQ(cell->txtQuantity->Text(), "");
    EXPECT_EQ(cell->idRewardspecial, 7);
}
