#pragma once

#include "social/TeamList.h"

// Teams that would be glad of the player, and the way to others.
class JoinTeamController final : public Component
{
public:
    Ref<TeamList> teams;
    Ref<Button> btnSearch;
    Ref<GameObject> objNoResults;

    void OnCreate() override;
    void OnEnable() override;

private:
    void LoadTeam();

    bool isLoaded = false;
};
FIELDS(JoinTeamController, teams, btnSearch, objNoResults)
