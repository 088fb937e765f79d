#pragma once

#include "social/TeamData.h"
#include "ui/Button.h"
#include "ui/Image.h"
#include "ui/Label.h"

// A team in a list.
class SocialItemTeam final : public Component
{
public:
    Ref<Label> txtNameTeam, txtMember, txtPoint, txtRank;
    Ref<Image> TeamLogo, imgRank; // imgRank: the medal of the first three
    Ref<Button> btnJoin;
    Ref<GameObject> mine; // marks the player's own team
    bool joins = true;    // offers to join

    TeamData teamData;

    void OnCreate() override;
    void ShowInfoTeam(int rank, const TeamData& team);

private:
    void JoinTeam() const;
    void ShowTeamDetails() const;
};
FIELDS(SocialItemTeam, txtNameTeam, txtMember, txtPoint, txtRank, TeamLogo, imgRank, btnJoin, mine, joins)
