#pragma once

#include "core/OrderedMap.h"

#include <optional>
#include <string>

// The version file: what the makers of the game switch on and off for everyone, and which tables are the newest.
class VersionInfo
{
public:
    using Texts = OrderedMap<std::string, std::string>;

    // Empty, after a line in the log, when it is no flat JSON object.
    static std::optional<Texts> Parse(const std::string& text);

    // Sets everything the file can say; what it doesn't say takes its default. False where a value is no number:
    // everything from there on stays as it was.
    [[nodiscard]] static bool SetData(const Texts& lstInfo);

    static inline std::string strDBVersion; // of the tables that the file names
};
