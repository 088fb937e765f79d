#pragma once

#include <string>

// The configuration tables that the content server delivers in place of the built-in ones.
class ContentDatabase
{
public:
    static constexpr const char* kFolder = "Database"; // among the player's files

    // Whether the version file, or the remote configuration, names other tables than those that are there.
    static bool IsOutdated();

    // Takes the tables out of the downloaded archive. A damaged one changes nothing, and is asked for again next time.
    static bool Unpack();
};
