/*
 * Offers teams to join. When enabled it asks the server for them until an answer has brought some,
 * and then keeps that list; the search button opens the popup for finding others.
 */
#include "social/JoinTeamController.h"

#include "core/Callbacks.h"
#include "foundation/AudioManager.h"
#include "popups/UIController.h"
#include "social/TeamRequests.h"
#include "social/TeamResults.h"
#include "social/TeamServer.h"

void JoinTeamController::OnCreate()
{
    btnSearch->AddListener(
        []
        {
            AudioManager::PlaySoundClickBtn();
            UIController::InitUIFindTeam();
        });
}

void JoinTeamController::OnEnable()
{
    if (!isLoaded)
        LoadTeam();
}

void JoinTeamController::LoadTeam()
{
    const auto show = [this](const APITeamListResult& result)
    {
        isLoaded = !result.teamDatas.empty(); // else it is asked again
        objNoResults->Active(!isLoaded);
        teams->Show(result.teamDatas);
    };
    // isLoaded changes when an answer arrives, so enabling this again before that sends another
    // request.
    TeamServer::Ask<APITeamListResult>("APITeamOfferJoin", APITeamOfferJoin(), Bound(this, show));
}
