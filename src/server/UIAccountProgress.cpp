#include "server/UIAccountProgress.h"

#include "data/DataManager.h"
#include "data/DataSyncUtils.h"
#include "foundation/AudioManager.h"
#include "foundation/GameSetting.h"
#include "popups/UIController.h"
#include "services/ByteBrewTracking.h"
#include "ui/Image.h"

// The last one whose gift was taken.
int UIAccountProgress::ShownHospital()
{
    const int hospital = DataManager::GetDataWorldmap(GameSetting::IDWorldMap).HospitalUnlocked();
    const bool isOpened = DataManager::GetDataHospital(hospital).HospitalGift() != 0;
    return std::max(isOpened ? hospital : hospital - 1, 1);
}

void UIAccountProgress::InitButtonEvents()
{
    PopWindowsBase::InitButtonEvents();
    On(btnConfirm, &UIAccountProgress::OnClickBtnConfirm);
    On(btnCancel, &UIAccountProgress::OnClickBtnClose);
}

void UIAccountProgress::UpdateUI()
{
    PopWindowsBase::UpdateUI();
    const StorageData save = DataSyncUtils::GetLocalStorageData();
    txtMapLocal->Term("MapNavigation/Hospital_name" + std::to_string(ShownHospital()));
    txtLevelLocal->Term("LevelBold", {{"0", std::to_string(save.levelId)}});
    txtGemLocal->Text(std::to_string(save.playerGem));
    txtCoinLocal->Text(std::to_string(save.coins));
    StartRoutine(CountTimeEnableConfirm());
}

Routine UIAccountProgress::CountTimeEnableConfirm()
{
    for (; time > 0; --time)
    {
        btnConfirm->Interactable(false);
        txtConfirm->Term("Settings/Confirm_s", {{"0", std::to_string(time)}});
        co_await Seconds{1};
    }
    btnConfirm->Interactable(true);
    btnConfirm->Get<Image>()->Sprite(sprbtnRed);
    txtConfirm->Term("Settings/Confirm");
}

void UIAccountProgress::OnClickBtnConfirm()
{
    AudioManager::PlaySoundClickBtn();
    ByteBrewTracking::CustomEventTracking("Popup AccountProgress", {{"State", "ClickConfirm"}});
    UIController::InitUIConfirmDelete();
    OnHide(false);
}
