#pragma once

#include "core/Fields.h"

// How far a call to the game server got, as reports say it.
enum class State_ConnectServer
{
    StartConnect,
    Connected,
    ConnectError
};
ENUM_NAMES(State_ConnectServer, StartConnect, Connected, ConnectError)
