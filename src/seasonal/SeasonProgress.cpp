/*
 * Shows the next level and the points towards it, either at once or as a routine that counts up
 * from zero. The shared flags canAutoShow and canPlayAnim choose between the two, and TellTrack
 * clears them once the track is told. With moves off the flags are left alone, so the news waits
 * for an instance that counts.
 */
#include "seasonal/SeasonProgress.h"

#include "core/Callbacks.h"
#include "foundation/EventDispatcher.h"
#include "foundation/GameConfigManager.h"
#include "seasonal/DataSeasonPass.h"
#include "seasonal/SeasonPassManager.h"
#include "seasonal/TableSeasonPassReward.h"

#include <cmath>

namespace
{
int PointsOf(int level)
{
    // Row n holds the points needed to go on from level n. at() throws past the last row, so
    // UpdateUILevel starts no count once the season is complete.
    const auto& rows = GameConfigManager::Instance->tableSSPReward.datas;
    return rows.at(static_cast<std::size_t>(level)).Point;
}
}

void SeasonProgress::UpdateUILevel()
{
    Stop();
    const bool isNewLevel = SeasonPassManager::canAutoShow;
    const bool isNew = isNewLevel || SeasonPassManager::canPlayAnim;
    // CountUp looks back at row level - 1 for a new level, which level 0 doesn't have.
    if (moves && isNew && !SeasonPassManager::IsComplete())
        counting = StartRoutine(CountUp(isNewLevel && SeasonPassManager::Record().Level > 0));
    else
        ShowNow();
}

void SeasonProgress::ShowNow()
{
    const SeasonPassManager::Progress progress = SeasonPassManager::GetProgress();
    txtLevel->Text(std::to_string(SeasonPassManager::NextLevel()));
    txtProgress->Term(progress.text);
    progressBar->Value(progress.part);
    if (moves)
        TellTrack();
}

// First the level that was reached fills up, then what is there of the next one.
Routine SeasonProgress::CountUp(bool isNewLevel)
{
    constexpr float kWait = 0.3f, kFull = 0.725f, kPart = 0.75f;
    const int level = SeasonPassManager::Record().Level;
    txtLevel->Text(std::to_string(SeasonPassManager::NextLevel() - (isNewLevel ? 1 : 0)));
    progressBar->Value(0);
    txtProgress->Text("0/" + std::to_string(PointsOf(isNewLevel ? level - 1 : level)));
    co_await Seconds{kWait};
    if (isNewLevel)
    {
        const int needed = PointsOf(level - 1);
        Fill(needed, needed, kFull);
        // Fill returns at once, so its bar is waited out here, on real time like the tween itself.
        co_await RealSeconds{kFull};
        Punch(imgtagLevel->Object(), 0.35f, 0.5f);
        co_await Seconds{kWait};
    }
    txtLevel->Text(std::to_string(SeasonPassManager::NextLevel()));
    Fill(SeasonPassManager::Record().Score, PointsOf(level), kPart);
    // A count that Stop cuts short before this leaves the flags set, so it plays again at the next
    // look.
    TellTrack();
}

void SeasonProgress::Fill(int points, int needed, float seconds)
{
    constexpr float kCounting = 0.5f;
    // 30 of 20 points gives 1 rather than 1.5, and a need of 0 is divided as 1.
    const float part = std::min(1.f, static_cast<float>(points) / static_cast<float>(std::max(needed, 1)));
    progressBar->Value(0);
    bar = progressBar->ValueTo(part, seconds).OnRealTime();
    const auto show = [this, needed](float value)
    { txtProgress->Text(std::to_string(std::lround(value)) + "/" + std::to_string(needed)); };
    number = TweenNumber(Ref<Entity>(this), 0, static_cast<float>(points), kCounting, show).OnRealTime();
}

// Its column of this level fills up, too.
void SeasonProgress::TellTrack()
{
    EventDispatcher::Instance.Dispatch(EventName::AnimSSP, SeasonPassManager::Record().Level);
    SeasonPassManager::canAutoShow = SeasonPassManager::canPlayAnim = false;
}

void SeasonProgress::Stop()
{
    // The tweens run apart from the routine and would go on moving the bar and the text without
    // it.
    counting.Stop();
    bar.Kill();
    number.Kill();
}
