#include "RunningGame.h"
#include "core/Log.h"
#include "foundation/EventDispatcher.h"
#include "foundation/GameSetting.h"
#include "popups/AreYouSure.h"
#include "popups/McFashions.h"
#include "popups/MobileBlur.h"
#include "popups/WarningController.h"

#include <gmock/gmock.h>

namespace
{
using testing::ElementsAre;

class Popups : public RunningGame
{
protected:
    static int Order(const Ref<PopWindowsBase>& popup) { return popup->Get<Canvas>()->Order(); }
    static Ref<WarningController> Warning() { return WarningController::Instance; }
    static Ref<AreYouSure> Question() { return AreYouSure::Instance; }
};

// Hears of the map's buttons coming back.
class Navigation final : public Component
{
public:
    int shown = 0;

    void OnEnable() override { EventDispatcher::Instance.AddListener(EventName::ShowNavi, {this, &Navigation::Show}); }

private:
    void Show(EventName, const EventData&) { ++shown; }
};
}

TEST_F(Popups, ButtonsWaitHalfASecondInEveryShow)
{
    for (int i = 0; i < 2; ++i)
    {
        int shown = 0;
        UIController::InitUIAreyouSure({}, {}, [&] { ++shown; });
        Question()->poolUI(true);
        Play(0.4);
        Question()->btnClose->Click();
        EXPECT_TRUE(Question()->Object()->Active());
        EXPECT_EQ(shown, 0);
        Play(0.2);
        EXPECT_EQ(shown, 1);
        Question()->btnClose->Click();
        EXPECT_FALSE(Question()->Object()->Active());
    }
}

TEST_F(Popups, OneClosedEarlyNeverSaysThatItWasShown)
{
    int shown = 0;
    UIController::InitUIAreyouSure({}, {}, [&] { ++shown; });
    Question()->poolUI(true);
    Play(0.2);
    Question()->OnHide(true);
    Play(1);
    EXPECT_EQ(shown, 0);
}

TEST_F(Popups, ReopenedInItsOwnHideCallbackItStays)
{
    for (const bool pooled : {false, true})
    {
        int closed = 0;
        UIController::InitUIAreyouSure({}, {}, {},
                                       [&]
                                       {
                                           ++closed;
                                           UIController::InitUIAreyouSure({}, {}, {}, [&] { closed += 10; });
                                       });
        const auto first = Question();
        first->poolUI(pooled);
        first->OnHide(true);
        if (!pooled)
            first->OnHide(true); // a second tap in the same frame
        Play();
        ASSERT_TRUE(Question());
        EXPECT_TRUE(Question()->Object()->Active());
        EXPECT_EQ(Interface().currentPopup, Question()->Object());
        EXPECT_EQ(closed, 1);
        Question()->poolUI(false);
        Question()->OnHide(true);
        EXPECT_EQ(closed, 11);
        Play();
        EXPECT_FALSE(Question());
    }
}

TEST_F(Popups, OpeningAShownOneAgainBringsItToTheFrontWithNewCallbacks)
{
    std::string heard;
    UIController::InitUIAreyouSure({}, {}, {}, [&] { heard += "old"; });
    UIController::ShowWarning(WARNING_TYPE::NO_INTERNET);
    UIController::InitUIAreyouSure({}, {}, {}, [&] { heard += "new"; });
    EXPECT_GT(Order(Question()), Order(Warning()));
    EXPECT_EQ(Interface().lstPopupShow.size(), 2U);
    Question()->OnHide(true);
    EXPECT_EQ(heard, "new");
}

TEST_F(Popups, ClosedInAnyOrderTheLastOneBringsTheMapBack)
{
    const auto map = GameObject::Create("map")->Add<Navigation>();
    for (const bool upperFirst : {true, false})
    {
        UIController::InitUIAreyouSure();
        UIController::ShowWarning(WARNING_TYPE::NO_INTERNET);
        const Ref<PopWindowsBase> lower = Question(), upper = Warning();
        map->shown = 0;
        (upperFirst ? upper : lower)->OnHide(true);
        EXPECT_EQ(Interface().currentPopup, (upperFirst ? lower : upper)->Object());
        EXPECT_EQ(map->shown, 0);
        (upperFirst ? lower : upper)->OnHide(true);
        EXPECT_EQ(map->shown, 1);
        EXPECT_TRUE(Interface().IsNoActivePopup());
        Play();
    }
}

TEST_F(Popups, AnUnknownOneIsAnErrorChangesNothingAndCallsBack)
{
    std::vector<std::string> errors;
    Log::Listen(
        [&](LogLevel level, const std::string& line)
        {
            if (level == LogLevel::Error)
                errors.push_back(line);
        });
    const int order = UIController::m_OrderInLayer;
    int closed = 0;
    Interface().OpenPopupWindows("Prefabs/UI/Map/NoSuchPopup", {}, {}, {}, [&] { ++closed; });
    EXPECT_EQ(closed, 0); // whoever opened it may have something to do first
    Play(0.06);
    EXPECT_EQ(closed, 1);
    EXPECT_EQ(UIController::m_OrderInLayer, order);
    EXPECT_TRUE(Interface().uiPopupPool.empty());
    EXPECT_THAT(errors, ElementsAre(testing::HasSubstr("NoSuchPopup")));
    Log::Listen({});
}

TEST_F(Popups, ASecondInstanceEndsItselfAndLeavesTheFirstAlone)
{
    GameSetting::STATE_GAME = StateGame::MAP;
    UIController::ShowWarning(WARNING_TYPE::NO_INTERNET);
    const auto first = Warning();
    const int order = UIController::m_OrderInLayer;
    int closed = 0;
    Interface().OpenPopupWindows(
        UIConstants::UIWarning, {}, {}, {}, [&] { ++closed; }, "other key");
    Play(0.06);
    EXPECT_EQ(closed, 1);
    EXPECT_EQ(Warning(), first);
    EXPECT_EQ(UIController::m_OrderInLayer, order);
    EXPECT_EQ(MobileBlur::Count, 1);
    EXPECT_EQ(Interface().uiPopupPool.size(), 1U);
    EXPECT_THAT(Interface().lstPopupShow, ElementsAre(first->Object()));
}

TEST_F(Popups, TheMapStaysBlurredUntilTheLastHasClosed)
{
    GameSetting::STATE_GAME = StateGame::MAP;
    const auto blur = MobileBlur::instance;
    ASSERT_TRUE(Interface().OpenByName("UISelectDecor")); // which leaves the map bright
    EXPECT_EQ(blur->BlurAmount, 0);
    UIController::ShowWarning(WARNING_TYPE::NO_INTERNET);
    UIController::ShowWarning(WARNING_TYPE::NO_MAIL); // the same popup
    UIController::InitUIAreyouSure();
    Warning()->OnHide(true);
    EXPECT_EQ(blur->BlurAmount, 1);
    Question()->OnHide(true);
    EXPECT_EQ(blur->BlurAmount, 0);
    UIController::InitUIAreyouSure();
    Interface().ClearAllPopWindows(); // nobody closes it
    EXPECT_EQ(blur->BlurAmount, 0);
}

TEST_F(Popups, AReloadRemovesAllOfThem)
{
    UIController::InitUIAreyouSure();
    const auto before = Question();
    before->poolUI(true);
    before->OnHide(true);
    UIController::ShowWarning(WARNING_TYPE::NO_INTERNET);
    Interface().PopupInReloadCanvas();
    Interface().ClearAllPopWindows();
    Play();
    EXPECT_FALSE(Warning());
    EXPECT_TRUE(Interface().imgOverlay);
    EXPECT_TRUE(Interface().lstPopupShow.empty());
    UIController::InitUIAreyouSure();
    EXPECT_TRUE(Question());
}

TEST_F(Popups, YesClosesQuietlyAndNoTellsTheOpener)
{
    int closed = 0;
    for (const auto button : {&AreYouSure::btnYes, &AreYouSure::btnNo})
    {
        UIController::InitUIAreyouSure({}, {}, {}, [&] { ++closed; });
        Play(1);
        ((*Question()).*button)->Click();
        EXPECT_FALSE(Question());
        EXPECT_EQ(closed, button == &AreYouSure::btnNo ? 1 : 0);
    }
}

TEST_F(Popups, ATapBesideTheWindowClosesIt)
{
    UIController::InitUIAreyouSure();
    Play(0.3);
    game.Tap("UIAreYouSure/dim");
    EXPECT_TRUE(Question());
    Play(0.3);
    game.Tap("UIAreYouSure/window"); // which takes the tap
    EXPECT_TRUE(Question());
    game.Tap("UIAreYouSure/dim");
    EXPECT_FALSE(Question());
}

TEST_F(Popups, TheNurseGoesHomeBeforeHerPopupIsGone)
{
    const auto figure = Interface().McFashions_->Object();
    UIController::InitUIAreyouSure();
    Question()->objMcFashions = Question()->pointMove = Question()->root;
    Question()->LoadMcFashions(false, 0, Question()->orderInLayer, "popup");
    EXPECT_TRUE(figure->ActiveInTree());
    UIController::ShowWarning(WARNING_TYPE::NO_INTERNET);
    Warning()->OnHide(true); // has nothing to do with her
    EXPECT_TRUE(figure->ActiveInTree());
    Question()->OnHide(true);
    Play();
    ASSERT_TRUE(figure);
    EXPECT_FALSE(figure->Active());
}

TEST_F(Popups, OneThatFollowsAnotherIsDarkFromItsFirstFrameOn)
{
    const auto darkness = [] { return Question()->btnOutside->Get<Image>()->Alpha(); };
    UIController::InitUIAreyouSure();
    EXPECT_EQ(darkness(), 0);
    Play(1);
    const float full = darkness();
    EXPECT_GT(full, 0.5f);
    Question()->OnHide(true);
    UIController::InitUIAreyouSure();
    EXPECT_EQ(darkness(), full);
    Question()->OnHide(true);
    Play(0.2);
    UIController::InitUIAreyouSure();
    EXPECT_EQ(darkness(), 0);
}
