/*
 * Follows achievements from counter to claim. A counter that reaches its next goal puts the
 * achievement's ID on a waiting list, the map announces the list in toasts, and a claim raises the
 * level and pays gems. The first tests call the counters and the manager directly, the last ones
 * tap through the map and its popups. Counters() and Waiting() refer to the game's own state, so
 * whatever a test writes there is what the game sees.
 */
#include "RunningRetention.h"
#include "data/DataAchievement.h"
#include "retention/AchievementController.h"
#include "retention/AchievementManager.h"
#include "retention/AchievementNotiController.h"
#include "retention/TableAchievement.h"

namespace
{
class Achievements : public RunningRetention
{
protected:
    static constexpr int kHeal = 4, kKeys = 2, kTime = DataAchievement::kTimePlayed;

    static DataAchievement& Counters() { return DataManager::GetDataModel().achievement; }
    static auto& Waiting() { return AchievementManager::listIDRecomment; }
    static const AchievementItemData& Row(int id) { return *AchievementManager::Find(id); }
    static int Place(int id)
    {
        // Places count from 0. An ID that isn't in the list gives the list's size, one more than
        // the last place.
        const auto sorted = AchievementManager::SortListAchievement();
        return static_cast<int>(std::ranges::find(sorted, id, &AchievementItemData::ID) - sorted.begin());
    }
    static std::string Toast() { return AchievementNotiController::Instance->txtContent->Text(); }
};
}

TEST_F(Achievements, EachLevelIsAnnouncedOnce)
{
    // The first goal is 20 patients, so 19 are one too few.
    Counters().HealPatients(19);
    EXPECT_TRUE(Waiting().empty());
    Counters().HealPatients(100); // past the second goal, too
    Counters().HealPatients(1);
    EXPECT_EQ(Waiting(), std::vector{kHeal});

    AchievementManager::ClaimAchievementEvent(kHeal);
    // Adds nobody, but has the goals checked again: the 120 patients had already passed the second
    // one. The claim leaves the first entry in the list, so the ID is there twice.
    Counters().HealPatients(0);
    EXPECT_EQ(Waiting(), (std::vector{kHeal, kHeal}));
    EXPECT_EQ(Preferences::GetString("achievement"), R"({"4":{"id":4,"sc":120,"lv":1,"re":2}})");
}

TEST_F(Achievements, WhatCanBeClaimedComesFirstAndWhatIsFinishedLast)
{
    // Four keys are progress without anything to claim, 21 patients are enough for a claim, and
    // the archive is finished once claimed. That makes the order heal, keys and, at the last of 29
    // places, the archive.
    Counters().CollectKey(4);
    Counters().HealPatients(21);
    Counters().FinishArchiveCenter(1);
    AchievementManager::ClaimAchievementEvent(24); // it has one level
    EXPECT_EQ(Place(kHeal), 0);
    EXPECT_EQ(Place(kKeys), 1);
    EXPECT_EQ(Place(24), 28);
    EXPECT_TRUE(AchievementManager::CanClaimAchievement());
    AchievementManager::ClaimAchievementEvent(kHeal);
    // After the claim, 21 patients fall short of the second goal, so nothing is left to get.
    EXPECT_FALSE(AchievementManager::CanClaimAchievement());
}

TEST_F(Achievements, AnotherSaveBringsItsOwnCounters)
{
    Counters().HealPatients(5);
    Counters().PlayForXHour(30);
    // The second text can't be read and must give zeros, not the 70 from the round before. The
    // time played is in neither text, so the 30 counted above must not survive loading.
    for (const char* const text : {R"({"4":{"id":4,"sc":70,"lv":2,"re":2}})", "damaged"})
    {
        Preferences::SetString("achievement", text);
        Counters().LoadAllDatas();
        EXPECT_EQ(Counters().GetAchievementData(kHeal).sc, text[0] == '{' ? 70 : 0);
        EXPECT_EQ(Counters().GetAchievementData(kTime).sc, 0);
    }
}

TEST_F(Achievements, TheTableHasAllOfThemWithEnoughLevels)
{
    for (int id = 1; id <= 29; ++id)
    {
        ASSERT_TRUE(AchievementManager::Find(id)) << id;
        // The lists may be longer than MaxLevel but not shorter, as each level needs a goal and a
        // reward. The goals must not fall, or a later level would be reached before an earlier
        // one.
        const auto levels = static_cast<std::size_t>(Row(id).MaxLevel);
        EXPECT_GE(Row(id).ListLevel.size(), levels) << id;
        EXPECT_GE(Row(id).ListGemReward.size(), levels) << id;
        EXPECT_TRUE(std::ranges::is_sorted(Row(id).ListLevel)) << id;
    }
}

TEST_F(Achievements, AreClaimedInTheBookWhichWaitsForTheGems)
{
    constexpr const char* kFirst = "UIAchievement/book/achievements/achievementList/task/claim";
    Counters().HealPatients(20);
    DataManager::GetDataWorldmap(1).TotalCard(0);
    OpenMap();
    Tap("UIAchievementNoti/place/toast");
    EXPECT_FALSE(AchievementNotiController::Instance);
    Tap(kFirst);
    EXPECT_EQ(Gems(), 3);
    EXPECT_FALSE(game.CanTap(kFirst));
    // The gems are still on their way, so this tap must leave the book open. The same tap works
    // four seconds later, and the balance shows that they were paid just once.
    game.Tap("UIAchievement/book/close");
    EXPECT_TRUE(AchievementController::Instance);
    Play(4);
    game.Tap("UIAchievement/book/close");
    Play(1);
    EXPECT_FALSE(AchievementController::Instance);
    EXPECT_EQ(Gems(), 3);
}

TEST_F(Achievements, AreAnnouncedOneAfterAnotherAndTheLastOneStays)
{
    OpenMap();
    Play(2);
    // Fills the list directly, so that three toasts are due without any counter having moved.
    Waiting() = {kHeal, kTime, 1};
    MapController::CheckshowNotiAchievement();
    Play(0.1);
    EXPECT_EQ(Toast(), "20 patients healed!");
    Play(2.5);
    EXPECT_EQ(Toast(), "2 hours of play!");
    // Nothing follows the third toast, so it must still be there after half a minute and go only
    // when it is closed.
    Play(30);
    EXPECT_EQ(Toast(), "20 patients in bed!");
    game.Tap("UIAchievementNoti/place/toast/close");
    Play(1);
    EXPECT_FALSE(AchievementNotiController::Instance);
}

TEST_F(Achievements, TheToastGivesWayToWhateverIsOpened)
{
    OpenMap();
    Play(2);
    Waiting() = {kHeal};
    bool goesOn = false;
    // The fourth argument is what goes on after the toast. It has to run even when the toast is
    // pushed aside by another popup instead of being closed by the player.
    UIController::InitUIAchievementNoti({}, {}, {}, [&] { goesOn = true; });
    Play(1);
    game.Tap("btnSetting");
    Play(1);
    EXPECT_FALSE(AchievementNotiController::Instance);
    EXPECT_TRUE(goesOn);
    game.Back();
    Play(1);
    // Once the settings are closed, nothing invisible may be left lying over the map's buttons.
    EXPECT_TRUE(game.CanTap("btnPlay"));
}
