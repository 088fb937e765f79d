#pragma once

#include "scene/ClipPlayer.h"
#include "ui/Image.h"
#include "ui/Label.h"
#include "ui/ProgressBar.h"

// The bar over a little scene: its steps, and how much is done.
class StepBar final : public Component
{
public:
    enum class State
    {
        Later,
        Now,
        Done
    };

    std::vector<SpriteName> iconStepRank; // by State
    std::vector<Ref<Label>> steps;        // each with its picture
    std::vector<Ref<GameObject>> lines;   // between them
    Ref<ProgressBar> progressBar;
    Ref<Label> txtProcess;

    void ShowSteps(int count);
    void ShowStep(int step, State state, int done, int of); // from 0
    void ShowPart(int done, int of);
    void Celebrate(int step) { Get<ClipPlayer>()->Play("TopbarS" + std::to_string(step)); } // from 1

    static int Percent(int done, int of); // cut, not rounded
};
FIELDS(StepBar, iconStepRank, steps, lines, progressBar, txtProcess)
