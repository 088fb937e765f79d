#pragma once

#include "core/Single.h"
#include "popups/PopWindowsBase.h"
#include "social/SocialDataManager.h"
#include "social/TeamAbout.h"

// Tells about the player's own team. From here he leaves it, and its leader changes it.
class InfoMyTeam final : public Single<InfoMyTeam, PopWindowsBase>
{
public:
    Ref<TeamAbout> about;
    Ref<Button> btnEdit, btnLeave;

    SocialDataManager::Team teamData;

    void InitButtonEvents() override;
    void SetUITeam(const SocialDataManager::Team& team);

private:
    void ShowEditTeam();
};
FIELDS(InfoMyTeam, about, btnEdit, btnLeave)
