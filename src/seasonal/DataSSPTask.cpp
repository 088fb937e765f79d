/*
 * Keeps three quests going at a time, scores them, and swaps them for others. Reading a place
 * makes its record if there is none, and a quest is drawn when Quest is asked for one and finds
 * none. A draw passes through two sieves: Fitting drops what can't be had now, then RandomQuest
 * prefers what the place hasn't had lately. The three places share one set of records, so a draw
 * for one place depends on what the other two hold. Callers get copies, and a change lasts once it
 * is passed to SaveSSPState.
 */
#include "seasonal/DataSSPTask.h"

#include "core/Random.h"
#include "data/GameData.h"
#include "foundation/GameConfigManager.h"
#include "foundation/GameSetting.h"
#include "foundation/GameUtils.h"
#include "foundation/LevelRows.h"
#include "foundation/TableFiles.h"
#include "seasonal/SeasonPassManager.h"
#include "seasonal/TableSeasonPassQuest.h"

#include <algorithm>

namespace
{
const std::vector<SSPQuestData>& QuestsOf(int place)
{
    const TableSeasonPassQuest& table = GameConfigManager::Instance->tableSSPQuest;
    return place == 1 ? table.Task1 : place == 2 ? table.Task2 : table.Task3;
}

// Some hospitals begin with many levels without any.
bool IsWeatherNear()
{
    // Counts the current level as the first of the three: at level 5 it looks at 5, 6 and 7. A
    // level without a row is passed over, so past the end of the table the answer is false.
    constexpr int kLevels = 3;
    const auto levels =
        TableFiles::Load<OrderedMap<int, TableGameplay>>("GamePlay_" + std::to_string(GameSetting::IDHospital()));
    for (int level = GameData::OnGetLevel(), end = level + kLevels; level < end; ++level)
        if (const auto* const row = levels.Find(level);
            row && std::ranges::any_of(row->Weather, [](float time) { return time > 0; }))
            return true;
    return false;
}

// What nobody could do now.
std::vector<int> Impossible()
{
    std::vector<SeasonTask> tasks;
    if (GameUtils::CheckFullUpgrade())
        tasks.push_back(SeasonTask::Upgrade);
    if (!IsWeatherNear())
        tasks.push_back(SeasonTask::StopWeather);
    // An endless level isn't won like others, and has no end that more patients or patience could put off.
    if (GameData::OnGetLevel() > GameSetting::TotalLevelHos(GameSetting::IDHospital()))
        tasks.insert(tasks.end(), {SeasonTask::WinLevels, SeasonTask::MorePatience, SeasonTask::MorePatients});
    // The numbers of SeasonTask are also the quest IDs of the table, which is why the two can be
    // compared here and in AddQuestScore.
    std::vector<int> numbers;
    std::ranges::transform(tasks, std::back_inserter(numbers), [](SeasonTask task) { return static_cast<int>(task); });
    return numbers;
}
}

ModelSSPTaskData DataSSPTask::GetSSPTaskData(int place)
{
    if (const ModelSSPTaskData* const known = records.Get(StorageKeyPrefix()).Find(place))
        return *known;
    // A blank record has CurrentQuest -1 and is saved at once, so the next call finds it. No quest
    // is drawn here: RandomQuest calls this method itself.
    const ModelSSPTaskData task{.ID = place};
    SaveSSPState(task);
    return task;
}

void DataSSPTask::SaveSSPState(const ModelSSPTaskData& task)
{
    records.Put(StorageKeyPrefix(), task.ID, task, ToText(task));
}

std::optional<SSPQuestData> DataSSPTask::Quest(int place)
{
    // Looks the quest up afresh at each call, because RandomQuest changes the record between the
    // two. A saved ID that has gone from the table counts as no quest and is replaced too.
    const auto find = [this, place]() -> std::optional<SSPQuestData>
    {
        const auto& quests = QuestsOf(place);
        const auto found = std::ranges::find(quests, GetSSPTaskData(place).CurrentQuest, &SSPQuestData::ID);
        return found == quests.end() ? std::optional<SSPQuestData>() : *found;
    };
    if (const auto quest = find())
        return quest;
    RandomQuest(place);
    // Still empty if RandomQuest found nothing that fits, since it then leaves the record as it
    // was.
    return find();
}

// What the place may get now: nothing that another place has, and nothing that can't be done.
std::vector<int> DataSSPTask::Fitting(const ModelSSPTaskData& task)
{
    // The place's own quest is kept out below, not here, so that a draw gives a different one even
    // when the place's list starts over.
    std::vector<int> unfit = Impossible();
    for (int place = 1; place <= kPlaces; ++place)
        if (place != task.ID)
            unfit.push_back(GetSSPTaskData(place).CurrentQuest);
    std::vector<int> fitting;
    for (const SSPQuestData& quest : QuestsOf(task.ID))
        if (std::ranges::count(unfit, quest.ID) == 0 && quest.ID != task.CurrentQuest)
            fitting.push_back(quest.ID);
    return fitting;
}

void DataSSPTask::RandomQuest(int place)
{
    ModelSSPTaskData task = GetSSPTaskData(place);
    const std::vector<int> fitting = Fitting(task);
    // The old quest stays, with its score and claim state.
    if (fitting.empty())
        return;
    std::vector<int> fresh;
    std::ranges::copy_if(fitting, std::back_inserter(fresh),
                         [&task](int quest) { return std::ranges::count(task.ListQuest, quest) == 0; });
    // With 3 and 5 fitting and 3, 5 and 8 in ListQuest, nothing is fresh: the list is emptied,
    // both may be drawn again, and the one drawn becomes its first entry.
    if (fresh.empty()) // all had their turn
    {
        task.ListQuest.clear();
        fresh = fitting;
    }
    task.CurrentQuest = fresh.at(static_cast<std::size_t>(Random::Int(0, static_cast<int>(fresh.size()))));
    task.ListQuest.push_back(task.CurrentQuest);
    // RefreshCount is left alone, so a new quest doesn't give the day's changes back.
    task.Score = task.ClaimState = 0;
    SaveSSPState(task);
}

void DataSSPTask::SetClaimState(int place, int state)
{
    ModelSSPTaskData task = GetSSPTaskData(place);
    task.ClaimState = state;
    SaveSSPState(task);
}

void DataSSPTask::CountRefresh(int place)
{
    ModelSSPTaskData task = GetSSPTaskData(place);
    ++task.RefreshCount;
    SaveSSPState(task);
}

void DataSSPTask::ReplaceClaimed()
{
    if (!SeasonPassManager::HasGoldPass())
        return;
    // One place after the other: each draw is saved before the next place looks at what is taken.
    // A claimed task for which nothing fits stays claimed.
    for (int place = 1; place <= kPlaces; ++place)
        if (GetSSPTaskData(place).ClaimState == 1)
            RandomQuest(place);
}

void DataSSPTask::BeginDay()
{
    if (!SeasonPassManager::HasGoldPass())
    {
        // The saved text and the records in memory must both go, or the old tasks would come back
        // from the one that is left. The next reader then starts with blank places.
        Preferences::DeleteKey(StorageKeyPrefix());
        return records.Drop();
    }
    const std::vector<int> impossible = Impossible();
    for (int place = 1; place <= kPlaces; ++place)
    {
        ModelSSPTaskData task = GetSSPTaskData(place);
        task.RefreshCount = 0;
        // Saved before Quest, which may draw and save the same record: a later save of this copy
        // would undo that draw.
        SaveSSPState(task);
        const auto quest = Quest(place);
        // A task that has reached its goal stays even if it couldn't be done today, so its reward
        // can still be claimed.
        if (quest && task.Score < quest->Goal && std::ranges::count(impossible, quest->ID) > 0)
            RandomQuest(place);
    }
    ReplaceClaimed();
}

void DataSSPTask::AddQuestScore(SeasonTask quest, int points)
{
    if (points <= 0 || !SeasonPassManager::CanShowButton() || !SeasonPassManager::CanShowDailyTask())
        return;
    for (int place = 1; place <= kPlaces; ++place)
    {
        ModelSSPTaskData task = GetSSPTaskData(place);
        if (task.CurrentQuest != static_cast<int>(quest))
            continue;
        task.Score += points;
        SaveSSPState(task);
    }
}

void DataSSPTask::LoadAllDatas(std::string_view ints, std::string_view floats, std::string_view texts)
{
    DataManagerBase::LoadAllDatas(ints, floats, texts);
    // Comes after the load, so that records of the save before don't answer for the new one.
    records.Drop();
}
