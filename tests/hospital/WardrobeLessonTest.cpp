#include "data/DataFashion.h"
#include "hospital/FashionController.h"
#include "map/RunningMap.h"
#include "seasonal/HappinessController.h"
#include "tutorial/TutorialManage.h"
#include "tutorial/TutorialTarget.h"

namespace
{
class NewFeatures : public RunningMap
{
protected:
    NewFeatures()
    {
        TutorialManage::isOff = false;
        MapChain::Only({MapStep::CheckShowTutorial, MapStep::CheckShowTutorialFashion});
        ConnectDB::LoadDataFashion();
        HireAll();
        DataManager::GetDataHospital(1).Lv_UpDoctor(1000);
        GameSetting::Open_Event_Happines = 1;
        GameSetting::LevelUnlock_Event_Happines = 13;
    }

    // Taps what the light is on.
    bool Follow()
    {
        const auto lessons = TutorialManage::Instance;
        const bool shown =
            game.Until([&] { return lessons->isTutorial && lessons->tutorialTarget->Object()->Active(); }, 10);
        if (shown)
            lessons->tutorialTarget->OnClick();
        Play(0.5);
        return shown;
    }
};
}

TEST_F(NewFeatures, TheWardrobeIsShownWithSomethingToWear)
{
    SetLevel(12);
    OpenMap();
    for (int step = 0; step < 4; ++step)
        ASSERT_TRUE(Follow()) << step;
    ASSERT_TRUE(FashionController::Instance);
    EXPECT_EQ(DataManager::m_DataFashion().currentHead(), 1);
    EXPECT_EQ(DataManager::m_DataFashion().currentBody(), 1);
    EXPECT_TRUE(TutorialManage::HasTutorial("TutorialFashion"));
}

TEST_F(NewFeatures, TheWardrobeIsntShownToWhoHasChangedClothes)
{
    SetLevel(12);
    DataManager::m_DataFashion().currentHead(1);
    OpenMap();
    Play(5);
    EXPECT_TRUE(game.CanTap("btnPlay"));
    EXPECT_TRUE(TutorialManage::HasTutorial("TutorialFashion"));
}

// It would lie under the lesson, which wants something else tapped.
TEST_F(NewFeatures, NothingOpensUnderALessonThatIsOnItsWay)
{
    MapChain::Only({});
    SetLevel(12);
    OpenMap();
    Play(1);
    for (const char* const name : {"btnPlay", "btnUpgrade", "btnDevice", "coins", "gems"})
    {
        ASSERT_TRUE(game.CanTap(name)) << name;
        game.Press(name);
        TutorialManage::InitStepTutorialMap(true, TutorialOccasion::Outfits);
        game.Release();
        Play(3);
        EXPECT_TRUE(game.CanTap("Tutorial/pointers/tap")) << name;
        TutorialManage::StopOnTutorials();
        Play(1);
    }
}

TEST_F(NewFeatures, TheHappinessBoardIsShownAndHasItsBadgeFromThenOn)
{
    SetLevel(13);
    TutorialManage::SetTutorial("TutorialFashion", 1);
    EXPECT_FALSE(HappinessManager::CanShowNoti());
    OpenMap();
    ASSERT_TRUE(Follow());
    EXPECT_TRUE(HappinessController::Instance);
    HappinessManager::ResetData();
    EXPECT_TRUE(HappinessManager::CanShowNoti());
}
