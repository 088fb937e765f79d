/*
 * Checks a board of three daily tasks, each with its reward, and a present for whoever finishes
 * all three. A task goes from being offered through being under way and claimable to completed,
 * and most tests set these states directly in the saved data and then claim through the manager.
 * Others move the clock to see how days follow each other, or draw tasks many times over. The last
 * ones open the board on the map, where the same button leads to a task or claims its reward.
 */
#include "foundation/GameUtils.h"
#include "hospital/Upgrade.h"
#include "map/MapNavigationController.h"
#include "seasonal/DataHappinessTask.h"
#include "seasonal/HappinessController.h"
#include "seasonal/HappinessDraw.h"
#include "seasonal/HappinessRoutes.h"
#include "seasonal/RunningSeasonal.h"
#include "seasonal/TableHappinessConfig.h"
#include "seasonal/TableHappinessTask.h"
#include "store/IAPRewardController.h"

namespace
{
class Happiness : public RunningSeasonal
{
protected:
    Happiness()
    {
        GameSetting::Open_Event_Happines = 1;
        GameSetting::LevelUnlock_Event_Happines = 1;
        SetLevel(20);
    }

    static DataHappinessTask& Tasks() { return DataManager::GetDataModel().happiness; }
    static int Day() { return Tasks().GetInt("Day"); }
    static int Gems() { return DataManager::m_DataCurrency().CurrentGem(); }

    // Finishes all slots without playing and returns the gain of the last claim, the one that
    // carries the day's present. Task() is asked first, so that there is a task in the slot before
    // its state is changed.
    static HappinessManager::Gain CompleteDay()
    {
        HappinessManager::Gain last;
        for (int slot = 1; slot <= HappinessManager::kSlots; ++slot)
        {
            EXPECT_TRUE(HappinessManager::Task(slot));
            Tasks().SetState(slot, HappinessTaskState::Claim);
            last = HappinessManager::Claim(slot);
        }
        return last;
    }
    // The clock moves before the reset, which decides by the date whether the days go on or begin
    // anew.
    static void NextDay(int days = 1)
    {
        Clocks::SetUtc(Clocks::Utc() + days * 24 * 3600);
        HappinessManager::ResetData();
    }
    static std::vector<GameRewardItem> Present(int day)
    {
        // Days count from 1 and the table from 0.
        return GameConfigManager::Instance->tableHappinessConfig.datas.at(static_cast<std::size_t>(day - 1)).Rewards;
    }
};
}

TEST_F(Happiness, ATaskScoresOnlyWhileItIsUnderWay)
{
    // The goal is 2. The first win finds the task not yet under way and is lost, an upgrade
    // doesn't count for it, and the third win that counts would go beyond the goal, so the score
    // stays at 2.
    Tasks().SetTask(3, IdOf(HappinessTask::LevelWon), 2);
    const auto win = [] { Tasks().AddTaskScore(HappinessTask::LevelWon, 1); };
    win();
    EXPECT_EQ(Tasks().GetHappinessTaskData(3).sc, 0);

    Tasks().SetState(3, HappinessTaskState::Doing);
    Tasks().AddTaskScore(HappinessTask::Upgraded, 1);
    win();
    EXPECT_EQ(Tasks().GetHappinessTaskData(3).sc, 1);
    EXPECT_FALSE(HappinessManager::CanClaimReward());
    win();
    win();
    EXPECT_EQ(Tasks().GetHappinessTaskData(3).sc, 2);
    EXPECT_TRUE(HappinessManager::CanClaimReward());

    // With the event switched off even a task that is under way gains nothing.
    GameSetting::Open_Event_Happines = 0;
    Tasks().SetTask(3, IdOf(HappinessTask::LevelWon), 2);
    Tasks().SetState(3, HappinessTaskState::Doing);
    win();
    EXPECT_EQ(Tasks().GetHappinessTaskData(3).sc, 0);
}

TEST_F(Happiness, ARewardIsPaidOnceAndTheThirdBringsTheDaysPresent)
{
    // Called only to put a task into the slot; the claim after it must fail for want of being
    // done, not for want of a task.
    HappinessManager::Task(2);
    EXPECT_TRUE(HappinessManager::Claim(2).task.empty()) << "not done yet";
    Tasks().SetState(2, HappinessTaskState::Claim);
    const int before = Gems();
    EXPECT_FALSE(HappinessManager::Claim(2).task.empty());
    const int after = Gems();
    EXPECT_GT(after, before);
    EXPECT_TRUE(HappinessManager::Claim(2).task.empty());
    EXPECT_EQ(Gems(), after);

    EXPECT_TRUE(HappinessManager::Claim(1).present.empty());
    HappinessManager::Task(3);
    Tasks().SetState(3, HappinessTaskState::Claim);
    // The present hangs on the number of claims, not on the slot: slot 2 was claimed first, then
    // slot 1 and now this one.
    EXPECT_EQ(HappinessManager::Claim(3).present, Present(1));
    EXPECT_EQ(Day(), 1);
}

TEST_F(Happiness, DaysGoRoundAndASkippedOneBeginsAnew)
{
    const int days = static_cast<int>(GameConfigManager::Instance->tableHappinessConfig.datas.size());
    for (int day = 1; day <= days; ++day, NextDay())
    {
        EXPECT_EQ(CompleteDay().present, Present(day));
        EXPECT_LE(HappinessManager::NextDays().end, days);
    }
    EXPECT_EQ(HappinessManager::NextDays().first, 0) << "after the last day, the first ones";
    EXPECT_EQ(HappinessManager::NextDays().done, 0);

    // The first day of the new round is done, and on the following day the count still stands at
    // 1, as there is time to go on. That day passes with nothing done, so the next reset sets it
    // to 0.
    EXPECT_EQ(CompleteDay().present, Present(1));
    EXPECT_EQ(Day(), 1);
    NextDay();
    EXPECT_EQ(Day(), 1);
    NextDay();
    EXPECT_EQ(Day(), 0);
}

TEST_F(Happiness, TheThirdDayShowsTheNextThree)
{
    Tasks().SetInt("Day", 2);
    EXPECT_EQ(HappinessManager::NextDays().done, 2);
    CompleteDay();
    // Days are shown three at a time. With the third one done, the window of the day just finished
    // is still 0 to 3 with all three ticked, while the next starts at 3 with none.
    EXPECT_EQ(HappinessManager::DaysOfLast().first, 0);
    EXPECT_EQ(HappinessManager::DaysOfLast().done, 3);
    EXPECT_EQ(HappinessManager::NextDays().first, 3);
    EXPECT_EQ(HappinessManager::NextDays().done, 0);
}

TEST_F(Happiness, OnlyWhatCanBeDoneIsDrawnAndNeverTwiceInARow)
{
    // With this off no mysterious gift can be opened, so the task that asks for one must not be
    // drawn.
    GameSetting::Open_Ads_AutoShow_MySyster = 0;
    int last = 0;
    for (int day = 0; day < 50; ++day, NextDay())
    {
        const int drawn = HappinessManager::Task(3)->ID;
        // In the first round this compares with 0, which stands for no draw yet.
        EXPECT_NE(drawn, last);
        EXPECT_NE(drawn, IdOf(HappinessTask::MysteriousGiftOpened));
        EXPECT_NE(drawn, IdOf(HappinessTask::EndlessLevelStarted));
        EXPECT_NE(drawn, IdOf(HappinessTask::AchievementClaimed)) << "none waits";
        last = drawn;
    }
    // A table of which nothing fits still gives a task.
    auto& quick = GameConfigManager::Instance->tableHappinessTask.InGameQuickTasks;
    // Changes the loaded table itself, leaving only rows for the daily reward, which don't fit
    // here. Task() must then fall back on something rather than return nothing.
    std::erase_if(quick, [](const HappinessTaskData& task) { return task.KeysI2 != "Daily_reward"; });
    EXPECT_TRUE(HappinessManager::Task(2));
}

TEST_F(Happiness, EndlessLevelsAreSoughtElsewhereFromAnUnfinishedHospital)
{
    OpenMap();
    HappinessRoutes::Go(3, IdOf(HappinessTask::EndlessLevelStarted));
    EXPECT_TRUE(MapNavigationController::Instance);
}

TEST_F(Happiness, WhoHasBoughtAllUpgradesIsAskedForNoMore)
{
    for (int hospital = 1; hospital <= 4; ++hospital)
    {
        // The hospital's ID and its upgrade data belong together and are switched before anything
        // is asked, or the check would look at the wrong prices.
        GameSetting::IDHospital(hospital);
        GameConfigManager::Instance->upgradeData = UpgradeData::LoadLocalCfg(hospital);
        EXPECT_FALSE(GameUtils::CheckFullUpgrade()) << hospital;
        // Each price buys one rank, so an upgrade with three prices is raised until its rank is 4.
        for (const Upgrade& upgrade : Upgrade::All())
            while (upgrade.Rank() <= static_cast<int>(upgrade.data.Price.size()))
                upgrade.Raise();
        EXPECT_TRUE(GameUtils::CheckFullUpgrade()) << hospital;
    }
}

TEST_F(Happiness, ADamagedSaveDrawsNewTasks)
{
    // Slot 2 holds a task that doesn't exist, with a score beyond its goal, and 9 is no slot at
    // all. A new task must be drawn in its place and begin in its first state.
    Preferences::SetString("Happiness", R"({"2":{"id":2,"ct":77,"sc":5,"gl":1,"st":1},"9":{}})");
    Tasks().LoadAllDatas();
    EXPECT_NE(HappinessManager::Task(2)->ID, 77);
    EXPECT_EQ(Tasks().GetHappinessTaskData(2).st, HappinessTaskState::DoIt);
    // A day far outside the table must not lead past its end when the next days are shown.
    Tasks().SetInt("Day", 1000);
    EXPECT_LE(HappinessManager::NextDays().end, 6);
}

TEST_F(Happiness, NewTasksComeAtMidnightWhileTheBoardIsOpen)
{
    SetLevel(9);
    HireAll();
    OpenMap();
    Play(2);
    CompleteDay();
    game.Tap("btnHappiness");
    Play(1);
    ASSERT_TRUE(HappinessController::Instance);
    EXPECT_TRUE(HappinessController::Instance->objTime->Active());
    // Rounds down to whole days and adds one, which gives the coming midnight in UTC. The clock is
    // then set two seconds before it, and playing for four crosses it with the board open.
    const double tomorrow = (std::floor(Clocks::Utc() / 86'400) + 1) * 86'400;
    Clocks::SetUtc(tomorrow - 2);
    Play(4);
    EXPECT_FALSE(HappinessController::Instance->objTime->Active());
    EXPECT_FALSE(HappinessManager::CheckAllTaskCompleted());
    EXPECT_TRUE(game.CanTap("task2/claim"));
}

TEST_F(Happiness, TheBoardPaysForAWaitAndTakesThePlayerToHisTask)
{
    SetLevel(9); // nothing shows itself
    HireAll();
    OpenMap();
    Play(2);
    // Puts known tasks into slots 2 and 3, since drawn ones could lead anywhere. They are set
    // before the board opens and reads them.
    for (const int slot : {2, 3})
        Tasks().SetTask(slot, slot == 2 ? IdOf(HappinessTask::StoreOpened) : IdOf(HappinessTask::Upgraded), 1);
    game.Tap("btnHappiness");
    Play(1);
    ASSERT_TRUE(HappinessController::Instance);
    // The first task is a wait, and its goal is the number of seconds. Two seconds before the end
    // nothing may be paid; five seconds later it must have been.
    const int before = Gems(), seconds = HappinessManager::Task(1)->Goal;
    game.Tap("task1/claim");
    Play(seconds - 2);
    EXPECT_EQ(Gems(), before);
    Play(5);
    EXPECT_GT(Gems(), before);

    game.Tap("task2/claim");
    Play(1);
    EXPECT_FALSE(HappinessController::Instance);
    ASSERT_TRUE(Interface().IsActivePopup(UIConstants::UIStore));
    Interface().GetActiveUIPopup(UIConstants::UIStore)->OnClickBtnClose();
    Play(1);
    ASSERT_TRUE(HappinessController::Instance) << "the board comes back";
    // The visit to the store has fulfilled the task, so the same button that led there now claims
    // the reward.
    game.Tap("task2/claim");
    Play(3);
    EXPECT_EQ(Tasks().GetHappinessTaskData(2).st, HappinessTaskState::Completed);

    Tasks().SetState(3, HappinessTaskState::Claim);
    // The state was changed behind the board's back, so it has to be redrawn before its button
    // will claim. This is the third claim of the day, and it brings the present.
    HappinessController::Instance->UpdateUI();
    game.Tap("task3/claim");
    Play(4);
    EXPECT_TRUE(IAPRewardController::Instance) << "the day's present";
    EXPECT_EQ(Day(), 1);
}
