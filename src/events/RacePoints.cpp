#include "events/RacePoints.h"

#include "core/Tween.h"
#include "events/EventRacingManager.h"
#include "foundation/GameUtils.h"
#include "foundation/MonoExtensions.h"

void RacePoints::OnEnable()
{
    const bool takesPart = EventRacingManager::TakesPart();
    panel->Active(takesPart);
    if (!takesPart)
        return;
    icon->Sprite(icons.at(static_cast<std::size_t>(EventRacingManager::IDEvent() - 1)));
    txtScore->Text(std::to_string(ofAllLevels ? EventRacingManager::ScoreERCurrent() : EventRacingManager::score));
    if (!ofAllLevels)
        EventDispatcher::Instance.AddListener(EventName::UpdateUIScoreEventRacing, {this, &RacePoints::OnScore});
    if (txtTime)
        countdown = MonoExtensions::EverySecond(this, &RacePoints::ShowTime);
}

void RacePoints::OnDisable()
{
    EventDispatcher::Instance.RemoveListener(EventName::UpdateUIScoreEventRacing, {this, &RacePoints::OnScore});
    countdown.Stop();
}

void RacePoints::OnScore(EventName, const EventData&)
{
    txtScore->Text(std::to_string(EventRacingManager::score));
    icon->Object()->Scale(1);
    Punch(icon->Object(), 0.2f, 0.3f);
}

void RacePoints::ShowTime()
{
    if (const int left = EventRacingManager::SecondsToEnd(); left > 0)
        txtTime->Text(GameUtils::GetTimeStringUIMap(left));
}
