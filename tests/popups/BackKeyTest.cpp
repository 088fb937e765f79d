#include "RunningGame.h"
#include "core/Input.h"
#include "core/Log.h"
#include "foundation/CheatQA.h"
#include "foundation/GameSetting.h"
#include "gameplay/UIGameplay.h"
#include "levelflow/GameWinController.h"
#include "map/MapButtonController.h"
#include "popups/AreYouSure.h"
#include "popups/LoadSocial.h"
#include "popups/QuitGameController.h"
#include "popups/WarningController.h"
#include "scene/Templates.h"
#include "services/MaxController.h"
#include "store/StoreSmallController.h"
#include "tutorial/TutorialManage.h"

namespace
{
class BackKeys : public RunningGame
{
protected:
    void SetUp() override
    {
        GameSetting::STATE_GAME = StateGame::MAP;
        GameObject::Create("map")->Add<MapButtonController>();
    }
    void Press(Key key = Key::Back)
    {
        Input::Push({.kind = InputKind::Key, .key = key});
        Play();
    }
};
}

TEST_F(BackKeys, OnTheMapItAsksWhetherToLeaveAndTakesTheQuestionBack)
{
    for (int i = 0; i < 2; ++i)
    {
        Press();
        EXPECT_TRUE(QuitGameController::Instance);
        Press();
        EXPECT_FALSE(QuitGameController::Instance);
    }
}

TEST_F(BackKeys, PopupsCloseFromTheFrontToTheBack)
{
    UIController::InitUIAreyouSure();
    UIController::ShowWarning(WARNING_TYPE::NO_INTERNET);
    Press();
    EXPECT_FALSE(WarningController::Instance);
    EXPECT_TRUE(AreYouSure::Instance);
    Press();
    EXPECT_FALSE(AreYouSure::Instance);
    EXPECT_FALSE(QuitGameController::Instance);
}

TEST_F(BackKeys, ItWaitsForATutorialAndForAnswersFromOutside)
{
    UIController::InitUIAreyouSure();
    const auto tutorials = Templates::Create("tutorial/Tutorial")->Get<TutorialManage>();
    tutorials->hasTutorial = true;
    Press();
    EXPECT_TRUE(AreYouSure::Instance);
    tutorials->hasTutorial = false;

    UIController::InitUILoading(5);
    Press();
    EXPECT_TRUE(AreYouSure::Instance);
    UIController::DestroyLoading();
    Press();
    EXPECT_FALSE(AreYouSure::Instance);
}

TEST_F(BackKeys, ItReachesNothingBehindAnAdvertOrALoadingScreen)
{
    UIController::InitUIAreyouSure();
    MaxController::Instance->DoInit();
    Play(0.1);
    MaxController::Instance->ShowInterstitial("");
    Press();
    EXPECT_TRUE(AreYouSure::Instance);
    Play(5);

    UIController::CreatLoadingScene("gallery");
    Press();
    EXPECT_TRUE(AreYouSure::Instance);
    Play(5);
    Press();
    EXPECT_FALSE(AreYouSure::Instance);
}

TEST_F(BackKeys, AWonLevelIsLeftByItsOwnButtons)
{
    GameSetting::STATE_GAME = StateGame::GAMEPLAY;
    UIController::InitUIAreyouSure();
    const auto win = GameObject::Create("win")->Add<GameWinController>();
    GameWinController::Instance = win;
    Press();
    EXPECT_TRUE(AreYouSure::Instance);
    win->Object()->Destroy();
    Press();
    EXPECT_FALSE(AreYouSure::Instance);
}

TEST_F(BackKeys, LettersOpenOffersOnlyForTesters)
{
    const auto isOpen = [] { return Interface().IsActivePopup(UIConstants::UIStarterPack); };
    Press(Key::A);
    EXPECT_FALSE(isOpen());
    CheatQA::Instance->isDebugAndroid = true;
    Input::WantsText(true); // a text field has the focus
    Press(Key::A);
    EXPECT_FALSE(isOpen());
    Input::WantsText(false);
    Press(Key::A);
    EXPECT_TRUE(isOpen());
}
