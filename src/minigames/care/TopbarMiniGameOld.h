#pragma once

#include "minigames/care/StepBar.h"
#include "minigames/care/TableMiniGamePoints.h"

#include <array>

// How far the player has come in a scene of points to tap. The best part is kept for the list of scenes.
class TopbarMiniGameOld final : public Component
{
public:
    struct Step
    {
        int done = 0, of = 0;
        bool isNow = false, isComplete = false;
    };
    std::array<Step, 4> steps;
    int size = 0; // counted taps of the whole scene

    void OnCreate() override;
    void Begin(int stepin); // with that many steps
    void Count(const TapPointRow& row);
    int Sum() const;

    void UpdateProcess();
    void DeLayUpdate(float time);
    void DeLayanim(float time);

private:
    Step& At(int number) { return steps.at(static_cast<std::size_t>(number - 1)); }
    void SavePercent() const;
    Routine IEUpdate(float time);
    Routine IEAnim(float time);

    Ref<StepBar> view;
};
FIELDS(TopbarMiniGameOld)
