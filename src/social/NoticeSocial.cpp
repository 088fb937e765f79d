/*
 * Asks for confirmation, sends the matching request and spreads the news once it is answered.
 * SetUI sets the text, the kind of notice and the member concerned; Confirm later picks the action
 * by that kind, so SetUI has to come first. The request's callback hides the popup if it still
 * exists and raises an event, which MyTeamController for one uses to drop a kicked member.
 */
#include "social/NoticeSocial.h"

#include "core/Callbacks.h"
#include "foundation/AudioManager.h"
#include "foundation/EventDispatcher.h"
#include "foundation/EventManager.h"
#include "foundation/I18nManager.h"
#include "popups/UIController.h"
#include "popups/WARNING_TYPE.h"
#include "social/SocialDataManager.h"
#include "social/SocialManager.h"
#include "social/TeamRequests.h"
#include "social/TeamServer.h"
#include "text/Utf.h"

void NoticeSocial::SetUI(const std::string& text, TypeNotice type, int idMemberClick)
{
    txtContent->Text(text);
    Type = type;
    idMemClick = idMemberClick;
    // Two buttons only for leaving and kicking; the other kinds, HandOver included, switch btnNo
    // off and keep btnCancel, which confirms.
    const bool asks = type == TypeNotice::LeaveTeam || type == TypeNotice::KickMember;
    btnNo->Object()->Active(asks);
    if (asks)
        btnCancel->Get<Image>()->Sprite(sprbtnRed);
}

void NoticeSocial::InitButtonEvents()
{
    PopWindowsBase::InitButtonEvents();
    On(btnCancel, &NoticeSocial::Confirm);
    On(btnNo, &NoticeSocial::OnClose);
}

void NoticeSocial::Confirm()
{
    switch (Type)
    {
    case TypeNotice::LeaveTeam:
        return LeaveTeam();
    case TypeNotice::KickMember:
        return KickTeam();
    case TypeNotice::HandOver:
        return HandOver();
    case TypeNotice::KickedMember:
        // Closing is not enough here: CheckJoinTeam runs first, if there is a manager, and then
        // the popup closes as for None.
        if (SocialManager::instance)
            SocialManager::instance->CheckJoinTeam();
        [[fallthrough]];
    case TypeNotice::None:
        return OnClose();
    }
}

void NoticeSocial::ShowWarningLeave(const TeamData& team)
{
    AudioManager::PlaySoundClickBtn();
    // Three cases: an ordinary member may leave, a leader who is alone may leave too, but the
    // leader of a team of 5 gets None, whose button only closes the popup.
    const bool isLeader = team.IsLedByMe(), isAlone = team.member == 1;
    const char* const term = !isLeader ? "Social/LeaveTeam2" : isAlone ? "Social/Leave_Notice" : "Social/LeaveTeam1";
    const TypeNotice type = isLeader && !isAlone ? TypeNotice::None : TypeNotice::LeaveTeam;
    UIController::InitNoticeSocial([term, type](Ref<NoticeSocial> popup)
                                   { popup->SetUI(I18nManager::GetTextI18n(term), type, 0); });
}

void NoticeSocial::LeaveTeam()
{
    AudioManager::PlaySoundClickBtn();
    const auto left = [popup = Ref<NoticeSocial>(this)](const APIResultBase&)
    {
        // The stored data goes first, so whoever handles the event finds no team any more.
        SocialDataManager::Instance->ResetData();
        EventManager::RaiseTeamDataEvent({}, {});
        if (popup)
            popup->OnHide(true);
    };
    TeamServer::Ask("APITeamLeave", APITeamLeave(), left);
}

void NoticeSocial::KickTeam()
{
    AudioManager::PlaySoundClickBtn();
    const auto gone = [popup = Ref<NoticeSocial>(this), member = idMemClick](const APIResultBase&)
    {
        if (popup)
            popup->OnHide(true);
        EventDispatcher::Instance.Dispatch(EventName::KickMember, member);
    };
    TeamServer::Ask("APITeamKick", APITeamKick(idMemClick), gone);
}

void NoticeSocial::HandOver()
{
    const std::string word = Utf::WithoutMarks(I18nManager::GetTextI18n("Social/Yes")),
                      written = Utf::WithoutMarks(enterYes->Text());
    // If the word is Yes, then Yes and yes pass but YES doesn't. The test for empty keeps a blank
    // field from matching an empty word.
    if (written.empty() || (written != word && written != Utf::ToLower(word)))
        return UIController::ShowWarning(WARNING_TYPE::Try_Again1);
    AudioManager::PlaySoundClickBtn();
    const auto done = [popup = Ref<NoticeSocial>(this), member = idMemClick](const APIResultBase&)
    {
        if (popup)
            popup->OnHide(true);
        EventDispatcher::Instance.Dispatch(EventName::HandOverMember, member);
    };
    TeamServer::Ask("APIChangeLeaderTeam", APIChangeLeaderTeam(idMemClick), done);
}
