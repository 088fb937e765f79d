#pragma once

#include "social/ItemMember.h"
#include "ui/ListView.h"

// Players in a list of any length. The player's own row stays at the edge while it is out of view.
class MemberList final : public Component
{
public:
    Ref<ListView> list;
    Ref<ItemMember> own; // the one at the edge, where there is one

    void Show(std::vector<MemberData> players, const SocialDataManager::Team& team);

    void OnFrame() override { SetMask(); }
    void OnDisable() override;

private:
    Ref<GameObject> MakeRow(int index);
    void SetMask();
    bool checkInvi() const; // whether the own row is in view

    std::vector<MemberData> members;
    SocialDataManager::Team teamData;
    int ownIndex = -1; // not in the list
};
FIELDS(MemberList, list, own)
