#pragma once

#include "social/MemberList.h"
#include "social/TeamList.h"

// The best teams and players, of the world or of the player's country. Each board is fetched when it is first seen.
class RatingsController final : public Component
{
public:
    Ref<Button> btnTopTeam, btnTopPlayers;
    Ref<Button> btnTopGlobalTeam, btnTopCountryTeam, btnTopGlobalPlayers, btnTopCountryPlayers;
    Ref<GameObject> GroupTeam, GroupPlayers;
    Ref<TeamList> topGlobalTeam, topCountryTeam;
    Ref<MemberList> topGlobalPlayers, topCountryPlayers;
    std::vector<SpriteName> sprBtn; // a tab that isn't chosen, and one that is

    void OnCreate() override;
    void OnEnable() override;

private:
    enum Board
    {
        TeamsOfWorld,
        TeamsOfCountry,
        PlayersOfWorld,
        PlayersOfCountry,
        Count
    };
    void Open(Board board);
    void Load(Board board);
    void CheckRankMyTeam();
    void ShowTab(const Ref<Button>& tab, bool isChosen) const;

    bool isLoaded[Count] = {};
    int shownTeam = 0; // the player's, when the boards were seen last
};
FIELDS(RatingsController, btnTopTeam, btnTopPlayers, btnTopGlobalTeam, btnTopCountryTeam, btnTopGlobalPlayers,
       btnTopCountryPlayers, GroupTeam, GroupPlayers, topGlobalTeam, topCountryTeam, topGlobalPlayers,
       topCountryPlayers, sprBtn)
