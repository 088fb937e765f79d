/*
 * Switches between four boards, teams and players of the world and of the country, and loads each
 * when it is first opened. The tabs lead to Open, which shows one board and calls Load if isLoaded
 * is still false for it. The answer fills the board and sets that flag, so going back needs no
 * request. A change of team clears the flags of both team boards.
 */
#include "social/RatingsController.h"

#include "core/Callbacks.h"
#include "data/DataManager.h"
#include "data/DataSocial.h"
#include "foundation/AudioManager.h"
#include "social/PlayerCountry.h"
#include "social/TeamRequests.h"
#include "social/TeamResults.h"
#include "social/TeamServer.h"

void RatingsController::OnCreate()
{
    const auto leads = [this](const Ref<Button>& tab, Board board)
    {
        tab->AddListener(
            [this, board]
            {
                AudioManager::PlaySoundClickBtn();
                Open(board);
            });
    };
    leads(btnTopTeam, TeamsOfWorld);
    leads(btnTopPlayers, PlayersOfWorld);
    leads(btnTopGlobalTeam, TeamsOfWorld);
    leads(btnTopCountryTeam, TeamsOfCountry);
    leads(btnTopGlobalPlayers, PlayersOfWorld);
    leads(btnTopCountryPlayers, PlayersOfCountry);
}

void RatingsController::OnEnable()
{
    for (const auto& tab : {btnTopCountryTeam, btnTopCountryPlayers}) // it may not be known yet
        tab->Object()->Active(!PlayerCountry().empty());
    // std::exchange stores the new team and returns the old one for the comparison. This has to
    // precede Open, which would otherwise keep showing the board with the former team's row.
    if (const int team = DataManager::m_DataSocial().TeamID(); std::exchange(shownTeam, team) != team)
        isLoaded[TeamsOfWorld] = isLoaded[TeamsOfCountry] = false; // each has the own one's row
    Open(TeamsOfWorld);
}

void RatingsController::Open(Board board)
{
    const bool isTeams = board == TeamsOfWorld || board == TeamsOfCountry;
    GroupTeam->Active(isTeams);
    GroupPlayers->Active(!isTeams);
    ShowTab(btnTopTeam, isTeams);
    ShowTab(btnTopPlayers, !isTeams);
    // The main tab of the open group can't be tapped, so it doesn't throw a country board back to
    // the world one.
    btnTopTeam->Interactable(!isTeams);
    btnTopPlayers->Interactable(isTeams);
    // Both arrays must keep the order of Board's values, as the loop compares the position with
    // board.
    const Ref<Component> boards[] = {topGlobalTeam, topCountryTeam, topGlobalPlayers, topCountryPlayers};
    const Ref<Button> tabs[] = {btnTopGlobalTeam, btnTopCountryTeam, btnTopGlobalPlayers, btnTopCountryPlayers};
    for (int i = 0; i < Count; ++i)
    {
        boards[i]->Object()->Active(i == board);
        ShowTab(tabs[i], i == board);
    }
    if (!isLoaded[board])
        Load(board);
}

void RatingsController::ShowTab(const Ref<Button>& tab, bool isChosen) const
{
    tab->Get<Image>()->Sprite(sprBtn.at(isChosen ? 1 : 0));
}

void RatingsController::Load(Board board)
{
    const auto showTeams = [this, board](const APITeamListResult& result)
    {
        // Set with the answer and not with the request, so opening the board again before that
        // asks again.
        isLoaded[board] = true;
        (board == TeamsOfWorld ? topGlobalTeam : topCountryTeam)->Show(result.teamDatas);
        // Only the world board gets the own team's rank, and only after Show has filled it.
        if (board == TeamsOfWorld)
            CheckRankMyTeam();
    };
    // Generic, because the two player boards have different result types that both hold memDatas.
    const auto showPlayers = [this, board](const auto& result)
    {
        isLoaded[board] = true;
        (board == PlayersOfWorld ? topGlobalPlayers : topCountryPlayers)->Show(result.memDatas, nullptr);
    };
    switch (board)
    {
    case TeamsOfWorld:
        return TeamServer::Ask<APITeamListResult>("APITeamTopGlobal", APITeamTopGlobal(), Bound(this, showTeams));
    case TeamsOfCountry:
        return TeamServer::Ask<APITeamListResult>("APITeamTopCountry", APITeamTopCountry(), Bound(this, showTeams));
    case PlayersOfWorld:
        return TeamServer::Ask<APIPlayersTopGlobalResult>("APITeamTopGlobal", APIPlayersTopGlobal(),
                                                          Bound(this, showPlayers));
    case PlayersOfCountry:
        return TeamServer::Ask<APIPlayersTopCountryResult>("APITeamTopCountry", APIPlayersTopCountry(),
                                                           Bound(this, showPlayers));
    case Count:
        return;
    }
}

// The board may end before it.
void RatingsController::CheckRankMyTeam()
{
    if (!SocialDataManager::Instance->IsJoinTeam())
        return;
    const auto show = [this](const APIGetRankTeamResult& result)
    {
        // Without success the board stays as Show left it.
        if (result.IsSucessRequest())
            topGlobalTeam->ShowOwn(result.datas.rank, result.datas);
    };
    APIServerManager::SendPostAPI<APIGetRankTeamResult>(APIGetRankTeam(), Bound(this, show));
}
