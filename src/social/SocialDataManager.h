#pragma once

#include "foundation/EventManager.h"
#include "foundation/NotBuilt.h"
#include "foundation/SingletonPersistent.h"
#include "social/TeamData.h"

// What the game server has told of the player's team.
class SocialDataManager final : public SingletonPersistent<SocialDataManager>
{
public:
    EventManager::Team m_teamData, prevTeamData;

    void LoadTeamDatas(const std::function<void()>& callback, bool)
    {
        NotBuilt("teams");
        callback();
    }
};
