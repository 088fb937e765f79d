/*
 * Decides when a player counts as returned and runs the three days that follow, with everything
 * kept in the save except the reward for the return itself. A return sets the open flag,
 * ClaimStart pays the start reward and starts the extras, and GetTimeClose writes the dates of the
 * days. From then on AddScoreWCB collects points, and ClaimDay compares them with the goal of the
 * day's drawn task. EnterMap tidies up first: it corrects dates, then ends what has run out.
 */
#include "retention/WelcomeBackManager.h"

#include "core/Random.h"
#include "data/DataManager.h"
#include "foundation/GameConfigManager.h"
#include "foundation/GameSetting.h"
#include "foundation/GameUtils.h"
#include "foundation/StoredTime.h"
#include "foundation/TimeUtils.h"
#include "map/MapButtonController.h"
#include "retention/DataWelcomeBack.h"
#include "retention/TableItemGoalTaskWCB.h"
#include "retention/TableItemWCB.h"
#include "retention/TableRewardWCB.h"
#include "server/APIServerManager.h"
#include "services/ByteBrewTracking.h"

namespace
{
constexpr int kDays = DataWelcomeBack::kDays;
constexpr double kDay = 24 * 3600;

// Lives only in memory: the reward has to be taken in the same run of the game as the return.
bool isRewardDue = false;

DataWelcomeBack& Saved()
{
    return DataManager::m_DataWCB();
}

const TableRewardWCB& Table()
{
    return GameConfigManager::Instance->tableRewardWCB;
}

// Days count from 1 and rows from 0; at() throws for a day without a row.
const ItemWCBTask& Row(int day)
{
    return GameConfigManager::Instance->tableItemWCB.datas.at(static_cast<std::size_t>(day - 1));
}

// The percent and the seconds of extra 1, 2 or 3.
std::pair<int, int> ExtraRow(int extra)
{
    const TableRewardWCB& table = Table();
    return extra == 1   ? std::pair{table.Extra_1, table.Time_1}
           : extra == 2 ? std::pair{table.Extra_2, table.Time_2}
                        : std::pair{table.Extra_3, table.Time_3};
}

void Track(const std::string& type, Analytics::Parameters parameters = {})
{
    parameters["Type"] = type;
    ByteBrewTracking::TrackWelcomeBack(std::move(parameters));
}

// With a server only its clock counts, else everybody could come back whenever he likes.
bool HasClock()
{
    return !APIServerManager::IsOn() || (GameUtils::CheckHasInternet() && TimeUtils::IsSynchronized());
}

// Seconds since the last test; nothing at the first one.
std::optional<double> MoveMark()
{
    constexpr auto kMark = DataKey::CommonKey::TimeWelcomback;
    DataCommon& common = DataManager::GetDataModel().common;
    const auto left = StoredTime::Until(common.GetString(kMark));
    common.SetString(kMark, StoredTime::In(0));
    // The time until a past mark is negative: a mark set 50 seconds ago gives -50, returned as 50.
    return left ? std::optional(-*left) : std::nullopt;
}

// After the day that follows the last one the player has come back by himself.
void ReportReturn()
{
    // If the last day ends on the 10th at 15:00, this reports from the 11th at 00:00.
    const auto end = DateTime::Parse(Saved().TimeCloseD(kDays)());
    if (end && TimeUtils::GetStableServerTime() >= end->Midnight().AddDays(1))
        Track("PlayOften");
}

// What began while the clock was ahead lasts no longer than from now on.
void LimitTimes()
{
    // Row(kDays).Time is the longest that can be left right after the start. More than that means
    // the clock has gone back since, so emptying TimeOpen makes GetTimeClose write all the dates
    // again from now.
    if (StoredTime::Until(Saved().TimeCloseD(kDays)()).value_or(0) > Row(kDays).Time)
    {
        Saved().TimeOpen("");
        WelcomeBackManager::GetTimeClose();
    }
    for (int extra = 1; extra <= DataWelcomeBack::kExtras; ++extra)
        if (const int seconds = ExtraRow(extra).second;
            StoredTime::Until(Saved().Time_Extra(extra)()).value_or(0) > seconds)
            Saved().Time_Extra(extra)(StoredTime::In(seconds));
}

void EndProgramme()
{
    Saved().DeleteAll();
    DataManager::SetTutorial("TutorialWelcomeBack", 0);
}

void EndExtras()
{
    for (int extra = 1; extra <= DataWelcomeBack::kExtras; ++extra)
        if (StoredTime::SecondsLeft(Saved().Time_Extra(extra)()).value_or(-1) < 0)
        {
            Saved().Time_Extra(extra)("");
            Saved().Wcb_Extra(extra)(0);
        }
}
}

void WelcomeBackManager::EnterMap()
{
    if (Saved().OpenWelComeBack() == 0 || !TimeUtils::IsKnown(TimeUtils::GetStableServerTime()))
        return;
    // The order matters: the dates are corrected before they are judged, and the return is
    // reported before EndProgramme deletes the date it depends on.
    LimitTimes();
    ReportReturn();
    if (StoredTime::HasPassed(Saved().TimeCloseD(kDays)()))
        EndProgramme();
    else if (IsStarted())
        EndExtras();
}

bool WelcomeBackManager::CheckShowWelcomBack()
{
    // Tested before MoveMark, so a clock that doesn't count can't move the mark.
    if (!HasClock())
        return false;
    const auto away = MoveMark();
    if (!away || *away < GameSetting::TimeWelcomeBack)
        return false;
    const bool runs = GetTimeCountDown() >= 0;
    // Without a countdown, a programme that was started has either ended or never got its dates.
    // It is cleared, since ClaimStart refuses while the old claim is set. One that still runs is
    // kept.
    if (!runs && IsStarted()) // and the player has never seen its first day
        EndProgramme();
    // Set after EndProgramme, which deletes the saved values.
    Saved().OpenWelComeBack(1);
    Track("ShowWelcomeBack", {{"TimeComeback", std::to_string(*away / kDay)}});
    isRewardDue = true;
    MapButtonController::CheckButton(kButton);
    return true;
}

bool WelcomeBackManager::TakeReward()
{
    constexpr const char* kReason = "Reward_WelcomeBack";
    // The flag is cleared as it is read, so a second call gives nothing.
    if (!std::exchange(isRewardDue, false))
        return false;
    GameUtils::SaveListGameRewardItem(Table().Rewards, kReason, TYPE_ECONOMY::EARN, kReason, false);
    return true;
}

// --- the programme

bool WelcomeBackManager::IsOpen()
{
    return Saved().OpenWelComeBack() == 1 && !StoredTime::HasPassed(Saved().TimeCloseD(kDays)());
}

bool WelcomeBackManager::IsStarted()
{
    return Saved().ClaimRewardWCB() != 0;
}

bool WelcomeBackManager::ClaimStart()
{
    if (!IsOpen() || IsStarted())
        return false;
    // From here IsStarted is true, which blocks a second claim and lets points and extras count.
    Saved().ClaimRewardWCB(1);
    for (int extra = 1; extra <= DataWelcomeBack::kExtras; ++extra)
    {
        const auto [percent, seconds] = ExtraRow(extra);
        Saved().Wcb_Extra(extra)(percent);
        Saved().Time_Extra(extra)(StoredTime::In(seconds));
    }
    Track("ClaimRewardWelcomeBack");
    GameUtils::SaveListGameRewardItem(Table().Rewards, "welcomeBack", TYPE_ECONOMY::EARN, "Reward_welcomeBack", false);
    return true;
}

void WelcomeBackManager::GetTimeClose()
{
    // TimeOpen marks that the dates exist, so showing the board again doesn't move them.
    if (!Saved().TimeOpen().empty())
        return;
    Saved().TimeOpen(StoredTime::In(0));
    // Each Time counts from the opening, not from the day before. With 100, 200 and 300 seconds,
    // day 2 begins after 100, day 3 after 200, and the programme ends after 300.
    for (int day = 1; day <= kDays; ++day)
        Saved().TimeCloseD(day)(StoredTime::In(Row(day).Time));
}

int WelcomeBackManager::GetTimeCountDown()
{
    return StoredTime::SecondsLeft(Saved().TimeCloseD(kDays)()).value_or(-1);
}

WelcomeBackManager::DayState WelcomeBackManager::State(int day)
{
    // A day's own end isn't tested: a day that was missed stays open to claim.
    if (Saved().ClaimRewardTask(day)() != 0)
        return DayState::Done;
    return SecondsUntil(day) > 0 ? DayState::Locked : DayState::Open;
}

int WelcomeBackManager::SecondsUntil(int day)
{
    // A day begins when the one before it closes. GetTimeClose has to run first, because a date
    // that can't be read counts as 0 and makes the day look open.
    return day == 1 ? 0 : StoredTime::SecondsLeft(Saved().TimeCloseD(day - 1)()).value_or(0);
}

// Days 2 and 3 get two different tasks, neither of them that of day 1.
int WelcomeBackManager::Task(int day)
{
    // Task numbers start at 1, so 0 means that nothing was drawn yet. A shuffle to 4, 2, 3 gives
    // day 2 task 4 and day 3 task 2; saving them keeps the draw the same from then on.
    if (Saved().IDTask(1)() == 0)
    {
        std::vector<int> others{2, 3, 4};
        Random::Shuffle(others);
        Saved().IDTask(1)(1);
        Saved().IDTask(2)(others[0]);
        Saved().IDTask(3)(others[1]);
    }
    // At least 1, because Goal subtracts 1 to get a row.
    return std::max(1, Saved().IDTask(day)());
}

int WelcomeBackManager::Goal(int day)
{
    const TableItemGoalTaskWCB& table = GameConfigManager::Instance->tableItemGoalTaskWCB;
    const auto& goals = day == 1 ? table.Day1 : day == 2 ? table.Day2 : table.Day3;
    return goals.at(static_cast<std::size_t>(Task(day) - 1)).Goal;
}

int WelcomeBackManager::Points(int day)
{
    // Points are kept for each pair of task and day, so the same task has a separate count on each
    // day.
    return Saved().PointTask(Task(day), day)();
}

GameRewardItem WelcomeBackManager::Reward(int day)
{
    return {static_cast<REWARD_TYPE>(Row(day).ID_Reward), Row(day).Num_Reward};
}

bool WelcomeBackManager::ClaimDay(int day)
{
    // Reaching the goal exactly is enough. Locked and claimed days are both refused here, so
    // callers needn't test the state first.
    if (State(day) != DayState::Open || Points(day) < Goal(day))
        return false;
    Track("CompletedDay" + std::to_string(day));
    Saved().ClaimRewardTask(day)(1);
    GameUtils::SaveGameRewardItem(Reward(day), "Reward_Wcb", TYPE_ECONOMY::EARN, day == 2 ? "Reward_WCb" : "Reward_Wcb",
                                  false);
    return true;
}

// Points count for every day that has begun. The first day has only the first task.
void WelcomeBackManager::AddScoreWCB(WelcomeBackTask idTask, int Point)
{
    if (!IsStarted() || Saved().TimeOpen().empty())
        return;
    const int task = static_cast<int>(idTask);
    // A point for task 3 on the second day goes to day 2 only; on the third day it goes to days 2
    // and 3. It is added whether or not the day drew that task, since Points reads just the drawn
    // one.
    for (int day = task == 1 ? 1 : 2; day <= kDays; ++day)
        if (day == 1 || StoredTime::HasPassed(Saved().TimeCloseD(day - 1)()))
        {
            const ModuleInt points = Saved().PointTask(task, day);
            points(points() + Point);
        }
}

void WelcomeBackManager::ScoreLevel(bool isWon)
{
    // Beds and orders count in a lost level too; the win and the keys only in a won one.
    AddScoreWCB(WelcomeBackTask::BedsMade, GameSetting::pointWcbTask2);
    AddScoreWCB(WelcomeBackTask::OrdersServed, GameSetting::pointWcbTask3);
    if (!isWon)
        return;
    AddScoreWCB(WelcomeBackTask::LevelsWon, 1);
    AddScoreWCB(WelcomeBackTask::KeysCollected, GameSetting::collectedKey);
}

float WelcomeBackManager::Extra(WelcomeBackExtra extra)
{
    const int number = static_cast<int>(extra);
    // The date is tested here as well, so an extra stops on time even if EndExtras hasn't cleared
    // it yet.
    if (!IsStarted() || StoredTime::Until(Saved().Time_Extra(number)()).value_or(0) <= 0)
        return 1;
    // A saved 20 percent becomes the factor 1.2.
    return 1 + static_cast<float>(Saved().Wcb_Extra(number)()) / 100;
}
