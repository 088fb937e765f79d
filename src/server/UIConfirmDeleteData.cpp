#include "server/UIConfirmDeleteData.h"

#include "core/Callbacks.h"
#include "foundation/AudioManager.h"
#include "foundation/GameUtils.h"
#include "foundation/I18nManager.h"
#include "popups/UIController.h"
#include "popups/WARNING_TYPE.h"
#include "server/APIServerManager.h"
#include "server/SaveUpload.h"
#include "services/ByteBrewTracking.h"
#include "text/Utf.h"
#include "ui/Image.h"

namespace
{
struct APIUserDeleteData final : APIBase
{
    APIUserDeleteData() : APIBase("user_delete_data", Sender::Id) {}
};
}

void UIConfirmDeleteData::InitButtonEvents()
{
    PopWindowsBase::InitButtonEvents();
    On(btnDelete, &UIConfirmDeleteData::OnDeleteConfirm);
    On(btnCancel, &UIConfirmDeleteData::OnClickBtnClose);
}

void UIConfirmDeleteData::OnFrame()
{
    const bool isTyped = !enterYes->Text().empty() && !isDeleting;
    if (btnDelete->Interactable() == isTyped)
        return;
    btnDelete->Interactable(isTyped);
    btnDelete->Get<Image>()->Sprite(isTyped ? sprbtnRed : sprbtnGrey);
}

void UIConfirmDeleteData::OnDeleteConfirm()
{
    const auto plain = [](const std::string& text) { return Utf::ToLower(Utf::WithoutMarks(text)); };
    if (plain(enterYes->Text()) != plain(I18nManager::GetTextI18n("Settings/Confirm")))
        return UIController::ShowWarning(WARNING_TYPE::Try_Again1);
    AudioManager::PlaySoundClickBtn();
    if (GameUtils::CheckHasInternet())
        Delete();
    else
        UIController::ShowWarning(WARNING_TYPE::NO_INTERNET);
}

// Nothing is uploaded from here on, or the account would come back. What follows doesn't depend on this popup.
void UIConfirmDeleteData::Delete()
{
    constexpr float kLongest = 30; // seconds
    isDeleting = true;
    UIController::InitUILoading(kLongest);
    SaveUpload::Instance->StopSyncAfterSeconds();
    const auto failed = [popup = Ref<UIConfirmDeleteData>(this)](int, const std::string&)
    {
        ByteBrewTracking::TrackConnectServer("API Delete User", State_ConnectServer::ConnectError);
        UIController::DestroyLoading();
        UIController::ShowWarning(WARNING_TYPE::SERVER_ERROR);
        SaveUpload::Instance->DoSyncAfterSeconds();
        if (popup)
            popup->isDeleting = false;
    };
    const auto answered = [failed, popup = Ref<UIConfirmDeleteData>(this)](const APIResultBase& result)
    {
        if (!result.IsSucessRequest())
            return failed(0, result.msg);
        UIController::DestroyLoading();
        APIServerManager::DoDeleteData();
        UIController::InitUIAccountDeleted();
        if (popup)
            popup->OnHide(false);
    };
    APIServerManager::SendPostAPI(APIUserDeleteData(), answered, failed);
}
