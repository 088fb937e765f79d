#pragma once

#include "core/Single.h"
#include "popups/PopWindowsBase.h"

// Explains the season. Its template shows everything.
class SSPInfoController final : public Single<SSPInfoController, PopWindowsBase>
{
public:
    static constexpr NamePopups Namepopup = NamePopups::UISSPInfo;
};
FIELDS(SSPInfoController)
