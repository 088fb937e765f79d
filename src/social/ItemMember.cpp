/*
 * Shows a player as a row and decides what a tap opens: the menu for managing a member if the
 * team's leader taps somebody else, the popup about the player otherwise. Rows reach each other
 * through EventDispatcher: a tap makes the other rows close their menus, and a handover changes
 * the owner in the team record they share.
 */
#include "social/ItemMember.h"

#include "foundation/AudioManager.h"
#include "foundation/GameUtils.h"
#include "popups/UIController.h"
#include "popups/WARNING_TYPE.h"
#include "social/MemberAbout.h"

void ItemMember::OnCreate()
{
    Get<Button>()->AddListener([this] { ClickButtonDetails(); });
}

void ItemMember::OnEnable()
{
    ShowLeader(); // who may have changed while this row was hidden
    EventDispatcher::Instance.AddListener(EventName::ClickDetails, {this, &ItemMember::ResetClickDetais});
    EventDispatcher::Instance.AddListener(EventName::HandOverMember, {this, &ItemMember::HandOverMember});
}

void ItemMember::OnDisable()
{
    EventDispatcher::Instance.RemoveListener(EventName::ClickDetails, {this, &ItemMember::ResetClickDetais});
    EventDispatcher::Instance.RemoveListener(EventName::HandOverMember, {this, &ItemMember::HandOverMember});
}

void ItemMember::SetUI(const MemberData& data, const SocialDataManager::Team& team, int rank)
{
    // Both are stored before ShowLeader, which reads them. A row without a team shows no leader.
    member = data;
    teamData = team;
    txtName->Text(data.ShownName());
    txtPoint->Text(std::to_string(data.TotalLevelNormal));
    txtRank->Text(std::to_string(rank));
    picture->Show(data.avatar_id, data.avatar_frame, data.avatar_url);
    ShowLeader();
    me->Active(data.IsMe());
    // A menu left open would still be about the player this row showed before.
    memberManager->Close();
}

void ItemMember::ShowLeader()
{
    objLeader->Active(teamData && teamData->owner_id == member.id);
}

void ItemMember::ClickButtonDetails()
{
    AudioManager::PlaySoundClickBtn();
    if (!GameUtils::CheckHasInternet())
        return UIController::ShowWarning(WARNING_TYPE::NO_INTERNET);
    // This row hears it too, but ResetClickDetais skips the row with the same id.
    EventDispatcher::Instance.Dispatch(EventName::ClickDetails, member.id);
    if (teamData && teamData->IsLedByMe() && !member.IsMe())
        return memberManager->Open(member, teamData);
    // The callback holds copies, so the popup gets the tapped player even if the row is filled
    // anew before.
    UIController::InitUIMemberAbout([team = teamData, member = member](Ref<MemberAbout> popup)
                                    { popup->SetUI(team, member); });
}

// One menu is open at a time.
void ItemMember::ResetClickDetais(EventName, const EventData& data)
{
    if (std::get<int>(data) != member.id)
        memberManager->Close();
}

void ItemMember::HandOverMember(EventName, const EventData& data)
{
    memberManager->Close();
    if (!teamData)
        return;
    // Each listening row writes the same id, so the order in which they hear it doesn't matter.
    teamData->owner_id = std::get<int>(data); // all rows share it
    ShowLeader();
}
