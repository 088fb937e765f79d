#pragma once

#include "core/Fields.h"

// What the game server says of an event that comes anew with each month. Each kind adds the name of its own number.
struct MonthlyEvent
{
    int id = 0;                                         // what the player has in one event never counts in another
    int id_bundle = 0;                                  // of its content pack; 0: it needs none
    std::string link_download = {}, flag_download = {}; // where the pack is, and its version
    std::string time_from = {}, time_to = {};           // "yyyy/MM/dd HH:mm:ss"
    std::string version = {};                           // of the games that take part, with commas between; empty: all

    bool IsForThisGame() const;
    bool HasBegun() const; // where the player is
};
FIELDS(MonthlyEvent, id, id_bundle, link_download, flag_download, time_from, time_to, version)
