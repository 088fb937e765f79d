#pragma once

#include "foundation/SingletonPersistent.h"
#include "social/MemberData.h"
#include "social/TeamData.h"

#include <functional>
#include <map>
#include <memory>

// What the game server has told of the player's team. Every screen shows and changes this one record.
class SocialDataManager final : public SingletonPersistent<SocialDataManager>
{
public:
    using Team = std::shared_ptr<TeamData>;
    using Members = std::vector<MemberData>;

    // Who was met so far, by their ids.
    static inline std::map<int, TeamData> dictTeamDatas;
    static inline std::map<int, MemberData> dictMemberDatas;

    Team prevTeamData;            // before the last change
    Members memberDatas;          // of the current team
    bool fetchDataSucess = false; // the server has answered since the game was started

    void OnEnable() override;
    void OnDisable() override;

    // Empty until the first answer; afterwards a team without members of ours stands for none.
    const Team& teamData() const { return m_teamData; }
    void teamData(Team team);
    bool IsJoinTeam() const { return m_teamData && m_teamData->IsMine(); }

    // Asks for it; `callback` always comes. With `raise` EventManager::onTeamDataEvent tells of it.
    void LoadTeamDatas(std::function<void(bool isLoaded)> callback = {}, bool raise = true);
    void Take(const Team& team, Members members); // and remembers it with the save
    void ResetData() { Take(std::make_shared<TeamData>(), {}); }

    static void GetTeamData(int id, const std::function<void(const TeamData&)>& found);
    static void GetUserData(int id, const std::function<void(const MemberData&)>& found);

private:
    void OnAfterLogin(bool isLoggedIn, bool);
    void Reload() { LoadTeamDatas(); }
    void OnAcceptOrReject(bool) { LoadTeamDatas(); }
    void OnTeamEdit();
    void OnLogout();
    void ReloadMyProfileData();

    Team m_teamData;
};
