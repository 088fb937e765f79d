/*
 * Fills a warning popup according to its WARNING_TYPE and handles its buttons. SetTextContent
 * stores the type, switches between the part for a canceled purchase and the general one, and
 * gives the latter its text through MessageOf. OnClickBtnOK reads the stored type later, to decide
 * whether closing also leads to decorating. While enabled, the popup listens for messages from
 * support and shows or hides its mark for them.
 */
#include "popups/WarningController.h"

#include "foundation/AudioManager.h"
#include "foundation/EventManager.h"
#include "hospital/DecorateManager.h" // upwards: leads to what can be decorated
#include "map/MapButtonController.h"  // upwards: leads to what can be decorated
#include "services/AIHelpServiceManager.h"

namespace
{
// Gives the key of a text, which SetTextContent hands to Term, and not the text itself.
const char* MessageOf(WARNING_TYPE type)
{
    switch (type)
    {
    case WARNING_TYPE::NO_INTERNET:
        return "No_internet_content2";
    case WARNING_TYPE::UNLOCK_AT:
        return "Unlock_at";
    case WARNING_TYPE::NAME_LENGHT:
        return "EditProfile/Name_lenght";
    case WARNING_TYPE::NO_MAIL:
        return "Social/no_message";
    case WARNING_TYPE::SERVER_ERROR:
        return "Social/Server_error";
    case WARNING_TYPE::CANT_CLAIM_GIFT_EVENT:
        return "EventRacing/Notice";
    case WARNING_TYPE::SERVER_ERROR_EVENTRACING:
        return "EventRacing/Server_error_Racing";
    case WARNING_TYPE::WARNING_DECOR:
        return "TutorialGamePlay/Complete_deco";
    case WARNING_TYPE::WARNING_LOGOUTFB:
        return "Content_Notice_Facebook";
    case WARNING_TYPE::WARNING_SOCKET:
        return "Social/UNEXPECTED_ERROR_MSG";
    case WARNING_TYPE::Chat_Msg_Input:
        return "Social/TipText_Chat_Msg_Input";
    case WARNING_TYPE::Chat_Msg_Long:
        return "Social/TipText_Chat_Msg_Long";
    case WARNING_TYPE::Member_Notice:
        return "Social/Member_Notice";
    case WARNING_TYPE::TeamName_Notice1:
        return "Social/TeamName_Notice1";
    case WARNING_TYPE::TeamName_Notice2:
        return "Social/TeamName_Notice2";
    case WARNING_TYPE::Name_Notice:
        return "Social/Name_Notice";
    case WARNING_TYPE::Try_Again1:
        return "Social/Try_Again1";
    case WARNING_TYPE::SERVER_ERROR_EmergencyRush:
        return "EmergencyRush/Server_error_Racing";
    case WARNING_TYPE::CANT_CLAIM_GIFT_EmergencyRush:
        return "EmergencyRush/Notice";
    // NO_INTERNET_PURCHASE ends here, as would a new type without a case. PURCHASE_CANCELED has
    // none either, but SetTextContent returns before it asks for a message.
    default:
        return "No_internet_content1";
    }
}
}

void WarningController::OnEnable()
{
    PopWindowsBase::OnEnable();
    EventManager::onCheckNotiMessageAIHelp += {this, &WarningController::ShowNotiMessage};
    // The event reports only what happens from now on, so the present state is read once by hand.
    ShowNotiMessage();
}

void WarningController::OnDisable()
{
    PopWindowsBase::OnDisable();
    // The counterpart to OnEnable, so that a disabled popup isn't told of messages.
    EventManager::onCheckNotiMessageAIHelp -= {this, &WarningController::ShowNotiMessage};
}

void WarningController::InitButtonEvents()
{
    PopWindowsBase::InitButtonEvents();
    On(btnOK, &WarningController::OnClickBtnOK);
    // Both buttons share one handler, so the stored type alone decides what happens besides
    // closing.
    On(btnPurchar, &WarningController::OnClickBtnOK);
    On(btnHelp, &WarningController::OnClickBtnHelp);
}

void WarningController::SetTextContent(WARNING_TYPE warningType, int levelUnlock)
{
    // Stored before the early return below, so that OnClickBtnOK doesn't act on the type of an
    // earlier warning.
    _warningType = warningType;
    const bool isPurchase = warningType == WARNING_TYPE::PURCHASE_CANCELED;
    objPurcharfail->Active(isPurchase);
    objWarning->Active(!isPurchase);
    if (isPurchase)
        return;
    // The number takes the place of parameter 0 in the text: the level for UNLOCK_AT, the length
    // for NAME_LENGHT.
    txtContent->Term(MessageOf(warningType), {{"0", std::to_string(levelUnlock)}});
    if (warningType != WARNING_TYPE::NAME_LENGHT)
        return;
    btnOK->Get<Image>()->Sprite(sprBtnRed);
}

void WarningController::ShowNotiMessage()
{
    const auto support = AIHelpServiceManager::Instance;
    btnHelp->Object()->Active(static_cast<bool>(support));
    // The test of support comes first, as without the service there is no hasNewMessage to read;
    // the mark is then hidden along with the button.
    objMessage->Active(support && support->hasNewMessage);
}

void WarningController::OnClickBtnOK()
{
    AudioManager::PlaySoundClickBtn();
    if (_warningType == WARNING_TYPE::WARNING_DECOR)
    {
        // The list is sorted before the map's button handler is called. Where there are no map
        // buttons, the popup just closes.
        DecorateManager::SortListDecor();
        if (MapButtonController::Instance)
            MapButtonController::Instance->ClickWarningDecor();
    }
    OnHide(true);
}

void WarningController::OnClickBtnHelp()
{
    AudioManager::PlaySoundClickBtn();
    // Doesn't test the instance itself: ShowNotiMessage shows this button only if it found the
    // service.
    AIHelpServiceManager::Instance->Answer();
}
