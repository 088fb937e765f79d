/*
 * Tells at which hospital and level something locked opens, then closes or leads on to the map's
 * play button. OnCreate binds the buttons and Show rewrites the text before it activates the
 * object, so one popup can serve one locked entry after another.
 */
#include "minigames/FinkeyMinigame.h"

#include "core/Callbacks.h"
#include "foundation/AudioManager.h"
#include "foundation/I18nExtension.h"
#include "map/MapButtonController.h"
#include "minigames/MiniGameLevel.h"

void FinkeyMinigame::OnCreate()
{
    btnFindKey->AddListener(Bound(this, &FinkeyMinigame::FindKey));
    btnClose->AddListener(Bound(this, &FinkeyMinigame::OnClickBtnClose));
}

void FinkeyMinigame::Show(int hospital, int level)
{
    AudioManager::PlaySoundClickBtn();
    const std::string name = I18nExtension::GetTextI18n("MapNavigation/Hospital_name" + std::to_string(hospital));
    txtContent->Term("MiniGame/UnlockAt", {{"0", name}, {"1", std::to_string(level)}});
    Object()->Active(true);
}

void FinkeyMinigame::FindKey()
{
    AudioManager::PlaySoundClickBtn();
    MiniGameLevel::Instance->OnHide(true);
    // Without a map controller the click only hides the list.
    if (MapButtonController::Instance)
        MapButtonController::Instance->ClickBtnPlay();
}

void FinkeyMinigame::OnClickBtnClose()
{
    AudioManager::PlaySoundClickClose();
    Object()->Active(false);
}
