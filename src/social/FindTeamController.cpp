/*
 * Searches teams by name and lists what is found. The button and the submitted text field both
 * lead to OnSearchClick, which empties the list, asks the server and fills the list from the
 * answer. What is shown changes through List, which also hides the sign for no results.
 */
#include "social/FindTeamController.h"

#include "core/Callbacks.h"
#include "foundation/AudioManager.h"
#include "popups/UIController.h"
#include "popups/WARNING_TYPE.h"
#include "social/TeamRequests.h"
#include "social/TeamResults.h"
#include "social/TeamServer.h"

void FindTeamController::OnCreate()
{
    PopWindowsBase::OnCreate();
    _txtTeamName->WhenSubmitted([this](const std::string&) { OnSearchClick(); });
}

void FindTeamController::OnEnable()
{
    PopWindowsBase::OnEnable();
    instance = Ref<FindTeamController>(this);
}

void FindTeamController::OnDisable()
{
    PopWindowsBase::OnDisable();
    instance = {};
}

void FindTeamController::InitButtonEvents()
{
    PopWindowsBase::InitButtonEvents();
    On(btnSearch, &FindTeamController::OnSearchClick);
    On(btnResetDefaultTeam, &FindTeamController::ResetBackDefault);
}

void FindTeamController::OnSearchClick()
{
    AudioManager::PlaySoundClickBtn();
    // An empty name gets a warning and leaves the former results on the screen.
    if (_txtTeamName->Text().empty())
        return UIController::ShowWarning(WARNING_TYPE::Chat_Msg_Input);
    const auto show = [this](const APITeamListResult& result)
    {
        // List hides the sign, so it has to run before the sign is set.
        List(result.teamDatas);
        objNoResults->Active(result.teamDatas.empty());
    };
    // The former results go before the request, or they would pass for the new name's until the
    // answer comes.
    List({});
    TeamServer::Ask<APITeamListResult>("APITeamSearch", APITeamSearch(_txtTeamName->Text()), Bound(this, show));
}

void FindTeamController::ResetBackDefault()
{
    AudioManager::PlaySoundClickBtn();
    _txtTeamName->Text("");
    List({});
}

void FindTeamController::List(const std::vector<TeamData>& found)
{
    objNoResults->Active(false);
    teams->Show(found);
}
