#pragma once

#include "foundation/EventDispatcher.h"
#include "social/MemberManager.h"
#include "social/PlayerPicture.h"
#include "ui/Label.h"

// A player in a list: a member of a team, or a row of a board, which has no team.
class ItemMember final : public Component
{
public:
    Ref<Label> txtName, txtPoint, txtRank;
    Ref<PlayerPicture> picture;
    Ref<GameObject> objLeader, me; // seen on the leader's row and on the player's own
    Ref<MemberManager> memberManager;

    MemberData member;
    SocialDataManager::Team teamData;

    void OnCreate() override;
    void OnEnable() override;
    void OnDisable() override;

    void SetUI(const MemberData& data, const SocialDataManager::Team& team, int rank);

private:
    void ShowLeader();
    void ClickButtonDetails();
    void ResetClickDetais(EventName, const EventData& data);
    void HandOverMember(EventName, const EventData& data);
};
FIELDS(ItemMember, txtName, txtPoint, txtRank, picture, objLeader, me, memberManager)
