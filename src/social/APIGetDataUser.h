#pragma once

#include "server/APIBase.h"

// Asks for the profiles of several players.
class APIGetDataUser final : public APIBase
{
public:
    std::string protocol() const override { return "user_data_get_list_id"; }
};
