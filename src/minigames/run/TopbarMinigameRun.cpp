/*
 * Shows the counters of a run and answers its pause button. Pulse and PlaceOf find their icon
 * through IconOf, so the place a pickup flies to and the icon that beats are the same.
 */
#include "minigames/run/TopbarMinigameRun.h"

#include "foundation/AudioManager.h"
#include "minigames/run/MiniGameRunController.h"
#include "popups/UIController.h"

void TopbarMinigameRun::OnCreate()
{
    btnPause->AddListener(
        []
        {
            // Once the run is won or has crashed, the tap does nothing and makes no sound.
            if (!MiniGameRunController::Instance->CanPause())
                return;
            AudioManager::PlaySoundClickBtn();
            UIController::InitUIQuitMinigame();
        });
}

void TopbarMinigameRun::ShowCounters(int points, int coins, int gems)
{
    txtPoint->Text(std::to_string(points));
    txtCoin->Text(std::to_string(coins));
    txtGem->Text(std::to_string(gems));
}

Ref<GameObject> TopbarMinigameRun::IconOf(RunTarget target) const
{
    switch (target)
    {
    case RunTarget::Point:
        return iconPoint;
    case RunTarget::Gem:
        return iconGem;
    case RunTarget::Coin:
        return iconCoin;
    case RunTarget::Shield:
        return objBoost;
    // Box and None both end here.
    default:
        return iconBox;
    }
}

void TopbarMinigameRun::Pulse(RunTarget target)
{
    constexpr float kSeconds = 0.2f;
    const auto icon = IconOf(target);
    Sequence().Then(ScaleTo(icon, 1.2f, kSeconds)).Then(ScaleTo(icon, 1, kSeconds)).Play(icon);
}

Vec2 TopbarMinigameRun::PlaceOf(RunTarget target) const
{
    return IconOf(target)->Position();
}

void TopbarMinigameRun::FadeVeil(float from, float to, std::function<void()> end)
{
    imgBlur->Object()->Active(true);
    // Set before the fade, so that it starts at the given value whatever the last one left behind.
    // The veil stays active afterwards.
    imgBlur->Alpha(from);
    imgBlur->FadeTo(to, 0.5f).OnEnd(std::move(end));
}
