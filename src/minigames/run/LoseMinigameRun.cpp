/*
 * Shows the points claimed and the price of going on, then either leaves for the map or resumes
 * the run. A paid retry clears the road, puts the cart on the controller's line and lastly lifts
 * the pause with GoOn. The elapsed time and the claimed rewards stay as they were.
 */
#include "minigames/run/LoseMinigameRun.h"

#include "foundation/AudioManager.h"
#include "minigames/LeaveMiniGame.h"
#include "minigames/run/CusMinigameRun.h"
#include "minigames/run/MiniGameRunController.h"
#include "minigames/run/SpawnItemMinigameRun.h"
#include "minigames/run/TopbarMinigameRun.h"
#include "store/Purchase.h"

void LoseMinigameRun::UpdateUI()
{
    const MiniGameRunController& run = *MiniGameRunController::Instance;
    txtgem->Text(std::to_string(run.data.gemRetry));
    txtPointClaimed->Text(std::to_string(run.totalPointClaim));
    TopbarMinigameRun::Instance->top->Active(false); // the player's gems stand there meanwhile
}

void LoseMinigameRun::OnFirstFrame()
{
    ShowTopbar({.showGem = true});
}

void LoseMinigameRun::InitButtonEvents()
{
    PopWindowsBase::InitButtonEvents();
    On(btnQuit, &LoseMinigameRun::ClickQuit);
    On(btnCountinue, &LoseMinigameRun::ClickCountine);
}

void LoseMinigameRun::ClickCountine()
{
    AudioManager::PlaySoundClickBtn();
    MiniGameRunController& run = *MiniGameRunController::Instance;
    const Purchase more{
        .price = run.data.gemRetry, .changeType = "RetryMinigameRunner", .detail = "RetryMinigameRunner"};
    // Has to succeed before anything of the run is changed.
    if (!more.Buy())
        return more.OfferMissing();
    SpawnItemMinigameRun::Instance->DestroyItems(true);
    // The obstacle's Touch has set line to its own lane, so a crash between two lanes still puts
    // the cart on one.
    CusMinigameRun::Instance->Place(run.Lane(run.line)->Position());
    CusMinigameRun::Instance->Drive("action");
    TopbarMinigameRun::Instance->top->Active(true);
    run.GoOn();
    OnHide(true);
}

void LoseMinigameRun::ClickQuit()
{
    LeaveMiniGame::ToMap();
    // Named by its class, because this popup's own OnClickBtnClose calls ClickQuit and would
    // recurse without end.
    PopWindowsBase::OnClickBtnClose();
}
