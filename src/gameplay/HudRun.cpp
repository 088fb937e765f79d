/*
 * Shows an endless run's time against three goals. OnEnable places the stars along the bar, then
 * each Show fills the bar, awards the stars reached and raises the step of the patients' rules.
 * The goals must ascend, and the third must be above zero, as it is the divisor.
 */
#include "gameplay/HudRun.h"

#include "core/Tween.h"
#include "foundation/AudioManager.h"
#include "foundation/GameSetting.h"
#include "gameplay/CusController.h"
#include "gameplay/GameController.h"

namespace
{
float Goal(std::size_t star)
{
    const int goals[] = {GameSetting::Goal1, GameSetting::Goal2, GameSetting::Goal3};
    return static_cast<float>(goals[star]);
}
}

void HudRun::OnEnable()
{
    mark->Active(false);
    const float width = progressBar->Object()->Size().x;
    for (std::size_t star = 0; star < stars.size(); ++star)
    {
        const auto object = stars[star]->Object();
        // With a width of 400 and goals of 50, 100 and 200, the stars stand at -100, 0 and 200.
        object->Offset({width * (Goal(star) / Goal(2) - 0.5f), object->Offset().y});
    }
}

void HudRun::Show(const std::string& time, float seconds)
{
    txtComplete->Text(time);
    progressBar->Value(std::min(1.f, seconds / Goal(2)));
    for (std::size_t star = 0; star < stars.size(); ++star)
        CheckStar(star, seconds);
    LoadControllPlus(seconds);
}

void HudRun::CheckStar(std::size_t star, float seconds)
{
    if (won[star] || seconds < Goal(star))
        return;
    won[star] = true;
    stars[star]->Sprite(starWon);
    Punch(stars[star]->Object(), 0.6f, 0.5f);
    AudioManager::PlaySoundKey();
}

void HudRun::LoadControllPlus(float seconds)
{
    const int reached = seconds < Goal(0) ? 0 : seconds < Goal(1) ? 1 : 2;
    // Until cusInit is set, the step isn't stored, so the next Show tries again.
    if (reached <= step || CusController::Instance->cusInit == 0)
        return;
    step = reached;
    GameController::Instance->ControlPlusVariable(step);
}
