/*
 * Declares the panel of the player's team: a header, a member list and a menu button, with a
 * global handle to the panel while it is enabled.
 */
#pragma once

#include "foundation/EventDispatcher.h"
#include "social/MemberList.h"
#include "social/TeamAbout.h"

// The player's own team and its members.
class MyTeamController final : public Component
{
public:
    static inline Ref<MyTeamController> Instance; // while it is shown

    Ref<TeamAbout> about;
    Ref<MemberList> members;
    Ref<Button> btnMenu;

    void OnCreate() override;
    void OnEnable() override;
    void OnDisable() override;

    void SetData(const SocialDataManager::Team& team, const std::vector<MemberData>& memberDatas);
    void SetUITeam(const SocialDataManager::Team& team);

private:
    void ShowTeamDetails();
    void EventKickTeam(EventName, const EventData& data);

    // Null until the first SetUITeam, and the menu button opens nothing till then.
    SocialDataManager::Team teamData;
};
FIELDS(MyTeamController, about, members, btnMenu)
