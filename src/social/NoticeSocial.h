#pragma once

#include "core/Single.h"
#include "popups/PopWindowsBase.h"

// Asks or tells something about the team.
class NoticeSocial final : public Single<NoticeSocial, PopWindowsBase>
{
public:
    void OnClose() { OnClickBtnClose(); }
};
