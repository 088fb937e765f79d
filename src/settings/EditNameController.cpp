/*
 * Lets the player type a name, checks it and stores it. Each change of the text recolours the OK
 * button, while the button and the input's submit both end in OnClickBtnOK, which checks again. An
 * accepted name is filtered, stored, synchronised and handed to the profile popup if that is
 * there.
 */
#include "settings/EditNameController.h"

#include "data/DataLoginUtils.h"
#include "data/DataManager.h"
#include "foundation/AudioManager.h"
#include "foundation/GameUtils.h"
#include "popups/UIController.h"
#include "popups/WARNING_TYPE.h"
#include "popups/WarningController.h"
#include "settings/EditProfileController.h"
#include "social/WordFilterManager.h" // upwards: others read it wherever they read the chat
#include "text/Utf.h"

void EditNameController::InitButtonEvents()
{
    PopWindowsBase::InitButtonEvents();
    On(btnOK, &EditNameController::OnClickBtnOK);
    ifName->WhenChanged([this](const std::string&) { SetUIBtnOK(); });
    ifName->WhenSubmitted([this](const std::string&) { OnClickBtnOK(); });
}

void EditNameController::OnFirstFrame()
{
    ifName->Select();
}

void EditNameController::OnDisable()
{
    ifName->RemoveListeners();
    PopWindowsBase::OnDisable();
}

void EditNameController::SetName(const std::string& name)
{
    ifName->Text(name);
    // Called here as well, so that the colour is right for a name set by code.
    SetUIBtnOK();
}

// Empty text is ruled out first, because front() and back() need at least one character. "Ann Lee"
// passes, "Ann " doesn't.
bool EditNameController::IsWhole() const
{
    const std::string& name = ifName->Text();
    return !name.empty() && name.front() != ' ' && name.back() != ' ';
}

// The limit itself is allowed: with nameLenght at 12, a length of 12 passes and 13 is too long.
bool EditNameController::IsTooLong() const
{
    return static_cast<int>(Utf::Length(ifName->Text())) > nameLenght;
}

// Only the picture changes. The button can still be pressed when grey, so that OnClickBtnOK can
// tell the player what is wrong.
void EditNameController::SetUIBtnOK()
{
    const bool allowed = IsWhole() && !IsTooLong();
    btnOK->Get<Image>()->Sprite(allowed ? sprBtnGreen : sprBtnGrey);
}

void EditNameController::OnClickBtnOK()
{
    if (!IsWhole())
        return refusal.Show(btnOK->Object());
    AudioManager::PlaySoundClickBtn();
    if (IsTooLong())
        return UIController::InitUIWarning([](Ref<WarningController> warning)
                                           { warning->SetTextContent(WARNING_TYPE::NAME_LENGHT, nameLenght); });
    // From here on only the filtered name is used, so the stored, the synchronised and the
    // displayed one are the same.
    const std::string name = WordFilterManager::ReplaceInName(ifName->Text());
    DataManager::GetDataModel().common.SetString(DataKey::CommonKey::PlayerName, name);
    DataLoginUtils::SyncFullName(name);
    // The profile popup's OK stores the text of its own label. Without this update it would write
    // the old name back.
    if (EditProfileController::Instance)
        EditProfileController::Instance->SetName(name);
    GameUtils::SendProfile();
    OnHide(true);
}
