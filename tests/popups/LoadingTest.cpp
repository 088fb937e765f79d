#include "RunningGame.h"
#include "popups/LoadSocial.h"
#include "popups/LoadingController.h"
#include "popups/TopbarManager.h"

namespace
{
class Loading : public RunningGame
{
protected:
    static std::size_t Screens() { return World::FindAll<LoadingController>().size(); }
};
}

TEST_F(Loading, OneSceneChangeAtATime)
{
    int hidden = 0;
    UIController::CreatLoadingScene("gallery", [&] { ++hidden; });
    UIController::CreatLoadingScene("gallery", [&] { hidden += 10; });
    EXPECT_EQ(Screens(), 1U);
    Play(5);
    EXPECT_EQ(Scenes::Current(), "gallery");
    EXPECT_EQ(hidden, 1);
    EXPECT_EQ(Screens(), 0U);
}

TEST_F(Loading, AMissingSceneDoesNotLockTheGame)
{
    UIController::CreatLoadingScene("nowhere");
    Play(5);
    EXPECT_FALSE(UIController::isLoadingScene);
    EXPECT_EQ(Screens(), 0U);
}

TEST_F(Loading, AWaitEndsByItselfOrWithTheAnswer)
{
    UIController::InitUILoading(1);
    Play(0.9);
    UIController::InitUILoading(1); // asks anew, and the first no longer counts
    Play(0.5);
    EXPECT_TRUE(LoadSocial::Instance);
    Play(0.6);
    EXPECT_FALSE(LoadSocial::Instance);
    EXPECT_TRUE(World::FindAll<LoadSocial>().empty());

    UIController::InitUILoading(20);
    UIController::DestroyLoading();
    EXPECT_FALSE(LoadSocial::Instance);
}

TEST_F(Loading, AHubsOwnWaitIsHiddenAndShownAgain)
{
    const auto wait = GameObject::Create("wait")->Add<LoadSocial>();
    for (int i = 0; i < 2; ++i)
    {
        wait->Object()->Active(true);
        wait->SefDestroyLoad(1);
        Play(0.7);
        wait->SefDestroyLoad(1);
        Play(0.7);
        EXPECT_TRUE(LoadSocial::Instance);
        Play(0.4);
        EXPECT_FALSE(LoadSocial::Instance);
        EXPECT_FALSE(wait->Object()->Active());
    }
}

TEST_F(Loading, TwoCallsLeadIntoOneLevel)
{
    UIController::CreatLoadingSceneGameplay();
    UIController::CreatLoadingSceneGameplay();
    EXPECT_EQ(Screens(), 1U);
    EXPECT_TRUE(LoadingController::Instance->tipRoot->ActiveInTree());
    Play(6);
    EXPECT_FALSE(UIController::isLoadingScene);
}
