#pragma once

#include "core/Single.h"
#include "popups/PopWindowsBase.h"

// The privacy page that comes with the game.
class PolicyPage final : public Single<PolicyPage, PopWindowsBase>
{
};
FIELDS(PolicyPage)
