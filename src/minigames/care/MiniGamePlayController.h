#pragma once

#include "core/Single.h"
#include "core/Tween.h"
#include "draw/Particles.h"
#include "minigames/care/StepBar.h"

class ActionMinigame;

// A little scene in which things are dragged to their places, one after the other.
class MiniGamePlayController final : public Single<MiniGamePlayController>
{
public:
    Ref<GameObject> objFocus, objHand;       // a frame round the next place, and a hand that shows the way there
    std::vector<Ref<ActionMinigame>> things; // in their order
    bool isGameWin = false;

    void OnCreate() override;
    void OnFirstFrame() override;
    void OnFrame() override;

    int StepsDone() const { return idStepComplete; }

private:
    Ref<ActionMinigame> Next() const;
    void ShowNext();
    void ShowHand();
    Routine Arrive(Ref<ActionMinigame> thing);
    void UpdateProcess();

    int idStepComplete = 0;
    bool isArriving = false; // the last thing's clip runs
    Tween tween;             // of the hand
    Ref<StepBar> bar;
};
FIELDS(MiniGamePlayController, objFocus, objHand, things)
