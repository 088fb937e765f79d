#pragma once

#include "core/Single.h"
#include "popups/PopWindowsBase.h"

// Shows a team.
class AboutTeamController final : public Single<AboutTeamController, PopWindowsBase>
{
public:
    bool inMain = false; // is a part of another screen

    void ClosePopup() { OnClickBtnClose(); }
};
