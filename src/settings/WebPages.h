#pragma once

#include "foundation/TableFiles.h"

// The game's pages in the web, from a table. Without an address the privacy page that comes with the game is shown.
struct WebPages
{
    std::string Policy, Store; // "https://…"

    static constexpr const char* TABLE_NAME = "WebPages";
    static WebPages Load() { return TableFiles::Load<WebPages>(TABLE_NAME); }

    static void ShowPolicy();
    static bool ShowStore(); // false when there is no internet, which the player is told
};
FIELDS(WebPages, Policy, Store)
