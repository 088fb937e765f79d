/*
 * Lets the player found a team for gems. ResetUI fills the form and shows the price; OnCreateTeam
 * checks the name, then the money, and sends the request. Pay runs only when the server has
 * accepted it, and then loads the new team's data.
 */
#include "social/CreateTeamController.h"

#include "core/Callbacks.h"
#include "data/GameData.h"
#include "foundation/AudioManager.h"
#include "foundation/GameConfigManager.h"
#include "foundation/TableGameConfig.h"
#include "popups/UIController.h"
#include "popups/WARNING_TYPE.h"
#include "services/ByteBrewTracking.h"
#include "social/SocialDataManager.h"
#include "social/TeamRequests.h"
#include "social/TeamServer.h"
#include "store/Purchase.h"
#include "text/Utf.h"

namespace
{
Purchase NewTeam()
{
    const int price = GameConfigManager::Instance->tableGameConfig.GemCreateTeam;
    return {.price = price, .changeType = "Create_Team", .detail = "Create_Team"};
}

// Only now it costs something: the server has taken it.
void Pay(const Purchase& team)
{
    team.Buy();
    ByteBrewTracking::TrackSocial({{"Type", "CreateTeam"}});
    TeamServer::Cover();
    const auto loaded = [](bool isLoaded)
    {
        // Lifted before the result is looked at, so the cover goes on failure too. The team is
        // already paid for by then.
        TeamServer::Uncover();
        if (!isLoaded)
            TeamServer::Say(WARNING_TYPE::SERVER_ERROR);
    };
    SocialDataManager::Instance->LoadTeamDatas(loaded); // the hub hears of a new team by itself
}
}

void CreateTeamController::OnCreate()
{
    btnCreate->AddListener([this] { OnCreateTeam(); });
    // Three units light the button, two do not. This is only its look: OnCreateTeam relies on
    // CheckName.
    form->_txtTeamName->WhenChanged([this](const std::string& name) { ShowActive(Utf::Length(name) > 2); });
}

void CreateTeamController::ResetUI()
{
    form->Fill({.require_star = TeamForm::kLowestLevel}, GameData::OnGetLevel() - 1);
    txtNumGem->Text(std::to_string(NewTeam().price));
    ShowActive(NewTeam().Missing() == 0);
}

void CreateTeamController::ShowActive(bool isActive)
{
    imgBtnCreate->Sprite(isActive ? sprActive : sprDeActive);
}

void CreateTeamController::OnCreateTeam()
{
    AudioManager::PlaySoundClickBtn();
    const Purchase team = NewTeam();
    if (!form->CheckName())
        return;
    if (team.Missing() > 0)
        return team.OfferMissing();
    // The purchase is captured by value, so Pay uses the price checked above even if the config
    // changes while the server answers. A refusal costs nothing.
    TeamServer::Ask(
        "APICreateTeam", APICreateTeam(form->Read()), [team](const APIResultBase&) { Pay(team); },
        TeamForm::SayRefusal);
}
