#pragma once

#include "core/Fields.h"

// The kind of scene in front.
enum class StateGame
{
    None,
    GAMEPLAY,
    MAP,
    MAINMENU,
    MINIGAME,
    DOWNLOAD
};
ENUM_NAMES(StateGame, None, GAMEPLAY, MAP, MAINMENU, MINIGAME, DOWNLOAD)

// Where the configuration tables come from.
enum class STATEDATABASE
{
    DEV,  // plain files, a downloaded one before the built-in one
    LIVE, // the same, but enciphered
    LOCAL // built-in plain files only
};
ENUM_NAMES(STATEDATABASE, DEV, LIVE, LOCAL)
