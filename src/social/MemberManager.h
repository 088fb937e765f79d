#pragma once

#include "social/SocialDataManager.h"
#include "ui/Button.h"

// What the leader of a team can do with a member: a small menu over the member's row.
class MemberManager final : public Component
{
public:
    Ref<Button> btnDetails, btnHandOver, btnRemove;
    MemberData member;
    SocialDataManager::Team teamData;

    void OnCreate() override;
    void Open(const MemberData& ofMember, const SocialDataManager::Team& ofTeam);
    void Close() { Object()->Active(false); }

private:
    void ShowDetails();
    void ClickHandOver();
    void ClickRemoveMember();
};
FIELDS(MemberManager, btnDetails, btnHandOver, btnRemove)
