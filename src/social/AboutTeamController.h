/*
 * Declares the team popup, which is filled through SetData, or through SetUITeam when only the
 * team itself has changed.
 */
#pragma once

#include "core/Single.h"
#include "foundation/EventDispatcher.h"
#include "popups/PopWindowsBase.h"
#include "social/MemberList.h"
#include "social/TeamAbout.h"

// Shows a team with its members, and the way into it.
class AboutTeamController final : public Single<AboutTeamController, PopWindowsBase>
{
public:
    Ref<TeamAbout> about;
    Ref<MemberList> members;
    Ref<Button> btnEdit, btnLeave, btnInfoPoint, btnJoin;

    // The team on show, set by SetUITeam; JoinTeam and EventKickTeam take its id from here.
    SocialDataManager::Team teamData;

    void OnEnable() override;
    void OnDisable() override;
    void InitButtonEvents() override;

    void SetData(const SocialDataManager::Team& team, const std::vector<MemberData>& memberDatas);
    void SetUITeam(const SocialDataManager::Team& team);

private:
    void JoinTeam();
    void ShowInfoPoint();
    void EventKickTeam(EventName, const EventData&);
};
FIELDS(AboutTeamController, about, members, btnEdit, btnLeave, btnInfoPoint, btnJoin)
