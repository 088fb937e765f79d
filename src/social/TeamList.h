#pragma once

#include "social/SocialItemTeam.h"
#include "ui/ListView.h"

// Teams in a list of any length. The player's own team stays at the edge while it is out of view.
class TeamList final : public Component
{
public:
    Ref<ListView> list;
    Ref<SocialItemTeam> own; // the one at the edge, where there is one

    void Show(std::vector<TeamData> found);
    void ShowOwn(int rank, const TeamData& team); // also where the list ends before it

    void OnFrame() override { SetMask(); }
    void OnDisable() override;

private:
    Ref<GameObject> MakeRow(int index);
    void SetMask();
    bool checkInvi() const; // whether the own row is in view

    std::vector<TeamData> teams;
    int ownIndex = -1; // not in the list
    bool hasOwn = false;
};
FIELDS(TeamList, list, own)
