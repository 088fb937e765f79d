#include "seasonal/SeasonCountdown.h"

#include "foundation/GameUtils.h"
#include "foundation/MonoExtensions.h"
#include "seasonal/SeasonPassManager.h"
#include "ui/Label.h"

void SeasonCountdown::OnEnable()
{
    ticks = MonoExtensions::EverySecond(this, &SeasonCountdown::Tick);
}

void SeasonCountdown::Tick()
{
    const int left = SeasonPassManager::GetTimeCountDown();
    if (left > 0)
        return Get<Label>()->Text(GameUtils::GetTimeStringUIMap(left));
    Get<Label>()->Term("IAP/Ended");
    ticks.Stop();
    if (popup)
        popup->OnHide(true);
}
