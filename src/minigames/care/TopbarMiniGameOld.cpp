/*
 * Keeps the counts of a scene of points and draws them through the StepBar on the same object.
 * Count changes the numbers at the moment of the tap, while DeLayUpdate and DeLayanim show them
 * later, when the clip has played. Each refresh also saves the percentage. The totals, size and
 * each step's of, have to be set before Begin.
 */
#include "minigames/care/TopbarMiniGameOld.h"

#include "data/DataManager.h"
#include "foundation/GameSetting.h"

#include <numeric>

void TopbarMiniGameOld::OnCreate()
{
    view = Get<StepBar>();
}

void TopbarMiniGameOld::Begin(int stepin)
{
    steps.front().isNow = true;
    view->ShowSteps(stepin);
    UpdateProcess();
}

void TopbarMiniGameOld::Count(const TapPointRow& row)
{
    // Only done feeds the sum and the Done picture; isComplete merely decides which step is
    // celebrated.
    if (row.Counter != 0)
        ++At(row.Counter).done;
    for (const int step : row.Now)
        At(step).isNow = true;
    for (const int step : row.Later)
        At(step).isNow = false;
    for (const int step : row.Done)
        At(step).isComplete = true;
    for (const int step : row.NotDone)
        At(step).isComplete = false;
}

int TopbarMiniGameOld::Sum() const
{
    return std::accumulate(steps.begin(), steps.end(), 0, [](int sum, const Step& step) { return sum + step.done; });
}

void TopbarMiniGameOld::UpdateProcess()
{
    for (int i = 0; i < static_cast<int>(steps.size()); ++i)
    {
        const Step& step = steps.at(static_cast<std::size_t>(i));
        // Being full wins over isNow. A step with a total of 0 is Done from the start, as 0 equals
        // 0.
        const auto state = step.done == step.of ? StepBar::State::Done
                           : step.isNow         ? StepBar::State::Now
                                                : StepBar::State::Later;
        view->ShowStep(i, state, step.done, step.of);
    }
    view->ShowPart(Sum(), size);
    SavePercent();
}

// Only those that were begun from the list of scenes have an id.
void TopbarMiniGameOld::SavePercent() const
{
    if (GameSetting::IDMiniGame == 0)
        return;
    const std::string key = "MiniLevelComplete:" + std::to_string(GameSetting::IDMiniGame);
    const auto percent = static_cast<float>(StepBar::Percent(Sum(), size));
    // Saves the best result only: after 62 from 5 of 8 taps, a new try that reaches 40 leaves the
    // 62.
    if (DataManager::GetDataModel().tutorial.GetFloat(key, 0) < percent)
        DataManager::GetDataModel().tutorial.SetFloat(key, percent);
}

void TopbarMiniGameOld::DeLayUpdate(float time)
{
    StartRoutine(IEUpdate(time));
}

Routine TopbarMiniGameOld::IEUpdate(float time)
{
    co_await Seconds{time};
    // Reads the counts after the wait, so taps made in the meantime are shown too.
    UpdateProcess();
}

void TopbarMiniGameOld::DeLayanim(float time)
{
    StartRoutine(IEAnim(time));
}

Routine TopbarMiniGameOld::IEAnim(float time)
{
    co_await Seconds{time};
    // Searches downwards for the latest finished step: with 1 and 2 complete, 2 is celebrated.
    // With none of the three complete nothing plays.
    for (int step = 3; step > 0; --step)
        if (At(step).isComplete)
        {
            view->Celebrate(step);
            break;
        }
}
