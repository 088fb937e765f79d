#include "events/InforEventPhamarcy.h"

#include "core/Tween.h"

void InforEventPhamarcy::UpdateUI()
{
    constexpr float kApart = 0.1f, kGrow = 0.2f; // seconds
    PopWindowsBase::UpdateUI();
    float delay = 0;
    for (const auto& step : lstobj)
    {
        delay += kApart;
        step->Scale(0);
        if (const auto group = step->Get<CanvasGroup>())
        {
            group->Alpha(0);
            group->FadeTo(1, delay).Delay(kApart + delay);
        }
        Sequence()
            .Pause(kApart + delay)
            .Then(ScaleTo(step, 1.025f, kGrow))
            .Then(ScaleTo(step, 1, kGrow).Curve(Ease::OutBack))
            .Play(step);
    }
}
