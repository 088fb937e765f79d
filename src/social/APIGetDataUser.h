#pragma once

#include "server/APIBase.h"

// Asks for the profiles of several players.
struct APIGetDataUser final : APIBase
{
    APIGetDataUser() : APIBase("user_data_get_list_id") {}
};
