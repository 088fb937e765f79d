#pragma once

#include "server/APIBase.h"

// Tells the game server the player's new name and pictures.
class APIChangeProfile final : public APIBase
{
public:
    std::string protocol() const override { return "user_change_profile"; }
};
