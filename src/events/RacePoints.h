#pragma once

#include "foundation/EventDispatcher.h"
#include "ui/Image.h"
#include "ui/Label.h"

// The race on other screens: what the running level has brought so far, or what all won levels have. Hidden while the
// player takes part in none.
class RacePoints final : public Component
{
public:
    Ref<GameObject> panel;
    Ref<Image> icon;
    std::vector<SpriteName> icons; // by what the race counts
    Ref<Label> txtScore, txtTime;  // txtTime may be missing
    bool ofAllLevels = false;

    void OnEnable() override;
    void OnDisable() override;

private:
    void OnScore(EventName event, const EventData& data);
    void ShowTime();

    RoutineHandle countdown;
};
FIELDS(RacePoints, panel, icon, icons, txtScore, txtTime, ofAllLevels)
