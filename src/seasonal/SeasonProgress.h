#pragma once

#include "core/Routine.h"
#include "core/Tween.h"
#include "ui/Image.h"
#include "ui/Label.h"
#include "ui/ProgressBar.h"

// How far it is to the next level of the season, and which one that is. What was won since the last look is counted up.
class SeasonProgress final : public Component
{
public:
    Ref<Label> txtLevel, txtProgress;
    Ref<ProgressBar> progressBar;
    Ref<Image> imgtagLevel;
    bool moves = true; // counts up what is new, and tells the track

    void OnEnable() override { UpdateUILevel(); }
    void OnDisable() override { Stop(); }

    void UpdateUILevel();

private:
    Routine CountUp(bool isNewLevel);
    void Fill(int points, int needed, float seconds);
    void ShowNow();
    void TellTrack();
    void Stop();

    RoutineHandle counting;
    Tween bar, number;
};
FIELDS(SeasonProgress, txtLevel, txtProgress, progressBar, imgtagLevel, moves)
