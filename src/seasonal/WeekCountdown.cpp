#include "seasonal/WeekCountdown.h"

#include "foundation/GameUtils.h"
#include "foundation/MonoExtensions.h"
#include "seasonal/DataFashionWeek.h"

void WeekCountdown::OnEnable()
{
    ticks.Stop();
    ticks = MonoExtensions::EverySecond(this, &WeekCountdown::Tick);
}

void WeekCountdown::Tick()
{
    const int left = DataFashionWeek::GetTimeCountDown();
    Get<Label>()->Text(GameUtils::GetTimeStringUIMap(std::max(left, 0)));
    if (left > 0)
        return;
    ticks.Stop();
    if (popup)
        popup->OnHide(true);
}
