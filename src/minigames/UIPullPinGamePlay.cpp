/*
 * Tapping btnHome pauses the running mini-game; with no controller, or while CanPause refuses, the
 * tap is dropped before any sound or report.
 */
#include "minigames/UIPullPinGamePlay.h"

#include "foundation/AudioManager.h"
#include "minigames/PullPinGameController.h"
#include "services/ByteBrewTracking.h"

void UIPullPinGamePlay::BtnRetry()
{
    const auto game = PullPinGameController::Instance;
    if (!game || !game->CanPause())
        return;
    AudioManager::PlaySoundClickBtn();
    if (ByteBrewTracking::step == 9)
        ByteBrewTracking::TrackUserOpenToCompleteLevel1(30);
    game->Pause();
}
