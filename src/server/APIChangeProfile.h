#pragma once

#include "server/APIBase.h"

// Tells the game server the player's new name and pictures.
struct APIChangeProfile final : APIBase
{
    APIChangeProfile() : APIBase("user_change_profile", Sender::Player) {}
};
