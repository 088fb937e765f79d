#pragma once

#include "core/Single.h"
#include "popups/PopWindowsBase.h"

// Shows a member of a team.
class MemberAbout final : public Single<MemberAbout, PopWindowsBase>
{
public:
    void ClosePopup() { OnClickBtnClose(); }
};
