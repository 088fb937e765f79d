/*
 * Runs a small menu for one team member. Open stores copies of the member and the team and shows
 * the menu; its entries then open popups filled from those copies. Handing over and removing
 * change nothing here: the popup gets the member's id and the kind of notice, and acts once the
 * player confirms.
 */
#include "social/MemberManager.h"

#include "foundation/AudioManager.h"
#include "foundation/I18nManager.h"
#include "popups/UIController.h"
#include "social/MemberAbout.h"
#include "social/NoticeSocial.h"

void MemberManager::OnCreate()
{
    btnDetails->AddListener([this] { ShowDetails(); });
    btnHandOver->AddListener([this] { ClickHandOver(); });
    btnRemove->AddListener([this] { ClickRemoveMember(); });
    // The menu's own object is a button too, and a tap on it closes the menu.
    Get<Button>()->AddListener([this] { Close(); });
}

void MemberManager::Open(const MemberData& ofMember, const SocialDataManager::Team& ofTeam)
{
    member = ofMember;
    teamData = ofTeam;
    Object()->Active(true);
}

void MemberManager::ShowDetails()
{
    AudioManager::PlaySoundClickBtn();
    Close();
    UIController::InitUIMemberAbout([team = teamData, member = member](Ref<MemberAbout> popup)
                                    { popup->SetUI(team, member); });
}

void MemberManager::ClickHandOver()
{
    AudioManager::PlaySoundClickBtn();
    UIController::InitHandOverPopup(
        [id = member.id](Ref<NoticeSocial> popup)
        { popup->SetUI(I18nManager::GetTextI18n("Social/Assign_target"), TypeNotice::HandOver, id); });
}

void MemberManager::ClickRemoveMember()
{
    AudioManager::PlaySoundClickBtn();
    UIController::InitNoticeSocial(
        [id = member.id](Ref<NoticeSocial> popup)
        { popup->SetUI(I18nManager::GetTextI18n("Social/Remove_Content"), TypeNotice::KickMember, id); });
}
