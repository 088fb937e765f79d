#pragma once

#include "core/Fields.h"

// Why a balance changed, as reports say it.
enum class TYPE_ECONOMY
{
    EARN,     // rewards
    BOUGHT,   // for money
    SPENT,    // taken off
    FORCESET, // set anew, as by a mail
    BALANCE,
    BOUGHTGEM // for gems
};
ENUM_NAMES(TYPE_ECONOMY, EARN, BOUGHT, SPENT, FORCESET, BALANCE, BOUGHTGEM)
