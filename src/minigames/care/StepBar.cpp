/*
 * Draws what it is told and keeps no progress of its own; callers pass the counts each time. Steps
 * count from 0 here, and both parts of the progress treat a total of 0 as nothing done.
 */
#include "minigames/care/StepBar.h"

void StepBar::ShowSteps(int count)
{
    for (std::size_t i = 0; i < steps.size(); ++i)
        steps[i]->Object()->Active(static_cast<int>(i) < count);
    for (std::size_t i = 0; i < lines.size(); ++i)
        lines[i]->Active(static_cast<int>(i) + 1 < count);
}

void StepBar::ShowStep(int step, State state, int done, int of)
{
    const auto label = steps.at(static_cast<std::size_t>(step));
    // The pictures must stand in the order of State, one for each value, or at() throws.
    label->Get<Image>()->Sprite(iconStepRank.at(static_cast<std::size_t>(state)));
    label->Text(state == State::Done ? "" : std::to_string(done) + "/" + std::to_string(of));
}

int StepBar::Percent(int done, int of)
{
    // Multiplies first, as the integer division would otherwise give 0 until the end: 2 of 3 is
    // 200 / 3, so 66.
    return of == 0 ? 0 : done * 100 / of;
}

void StepBar::ShowPart(int done, int of)
{
    progressBar->ValueTo(of == 0 ? 0 : static_cast<float>(done) / static_cast<float>(of), 0.3f);
    txtProcess->Text(std::to_string(Percent(done, of)) + "%");
}
