/*
 * Taps on a button that carries a Decision and counts how often it is bought. Input is pushed and
 * frames are played on a clock moved by hand, so the pauses between taps are exact. A tap counts
 * once the button has been in view and at rest for a while, and not when it follows another tap on
 * the same spot too soon.
 */
#include "ui/Decision.h"

#include "core/Clocks.h"
#include "core/Input.h"
#include "core/World.h"
#include "draw/View.h"
#include "ui/Button.h"
#include "ui/Canvas.h"
#include "ui/Image.h"
#include "ui/Widgets.h"

namespace
{
constexpr double kFrame = 1.0 / 60;
constexpr Vec2 kMiddle{960, 540}; // of the window

class Decisions : public testing::Test
{
protected:
    void SetUp() override
    {
        Clocks::SetByHand(0);
        RegisterWidgets();
        View::ScreenSize({1920, 1080});
        canvas = GameObject::Create("canvas");
        canvas->Add<Canvas>();
        price = Add("price", {0, 0});
        price->Add<Decision>();
        price->Get<Button>()->AddListener([this] { ++bought; });
    }
    // The listener refers to this fixture, so the objects must go before it does.
    void TearDown() override { World::Clear(); }

    Ref<GameObject> Add(const std::string& name, Vec2 offset)
    {
        const auto button = GameObject::Create(name, canvas);
        button->Size({300, 100});
        button->Offset(offset);
        button->Add<Image>();
        button->Add<Button>();
        return button;
    }
    static void Play(double seconds)
    {
        // Half a frame of tolerance keeps rounding in the repeated subtraction from adding or
        // losing a frame.
        for (double left = seconds; left > kFrame / 2; left -= kFrame)
        {
            Clocks::Step(kFrame);
            World::Frame();
        }
    }
    // Down and up fall into separate frames, so a tap takes 1/30 second.
    static void Tap(Vec2 at = kMiddle)
    {
        Input::Push({.kind = InputKind::Down, .at = at});
        Play(kFrame);
        Input::Push({.kind = InputKind::Up, .at = at});
        Play(kFrame);
    }

    Ref<GameObject> canvas, price;
    int bought = 0;
};
}

TEST_F(Decisions, WaitUntilTheyWereSeen)
{
    Play(0.4);
    Tap();
    EXPECT_EQ(bought, 0) << "it has only just come";
    Play(0.3);
    Tap();
    EXPECT_EQ(bought, 1);

    Play(1);
    // Moving starts the wait again: 0.2 seconds later a tap is too early, but after about 0.43 it
    // counts.
    price->Offset({0, 200}); // a list on its way
    Play(0.2);
    Tap(kMiddle + Vec2{0, 200});
    EXPECT_EQ(bought, 1);
    Play(0.2);
    Tap(kMiddle + Vec2{0, 200});
    EXPECT_EQ(bought, 2);
}

TEST_F(Decisions, AreMadeOnceByADoubleTapAndByAFlurry)
{
    for (const double pause : {0.0, 0.1, 0.4})
    {
        Play(2);
        bought = 0;
        Tap();
        Play(pause);
        Tap();
        EXPECT_EQ(bought, 1) << pause;
    }
    Play(2);
    bought = 0;
    // A tap takes two frames and the pause one, which gives a tap every 0.05 seconds for a whole
    // second. The ignored ones must prolong the wait, as taps 0.63 seconds apart all count below.
    for (int i = 0; i < 20; ++i, Play(0.05 - 2 * kFrame))
        Tap();
    EXPECT_EQ(bought, 1);

    Play(1);
    bought = 0;
    for (int i = 0; i < 6; ++i, Play(0.6))
        Tap();
    EXPECT_EQ(bought, 6) << "somebody who buys one after the other";
}

TEST_F(Decisions, HearNothingOfADoubleTapOnWhatLayOverThem)
{
    Add("aside", {600, 0});
    // Lies over the middle of the window and hides at its first tap, so the second one lands on
    // the price beneath.
    const auto cover = Add("ok", {60, 20});
    cover->Get<Button>()->AddListener([cover] { cover->Active(false); });
    Play(1);
    Tap();
    Play(0.1);
    Tap();
    EXPECT_EQ(bought, 0);

    Play(1);
    // 600 units away from the price, hence no double tap, although no pause lies between the two.
    Tap(kMiddle + Vec2{600, 0});
    Tap();
    EXPECT_EQ(bought, 1) << "a quick tap elsewhere is another one";
}
