#pragma once

#include <cstdint>
#include <filesystem>
#include <string>

// Unpacks zip archives.
namespace Archive
{
struct Limits
{
    std::int64_t entries = 20'000;
    std::int64_t bytes = 2'000'000'000; // of everything in it, unpacked
    std::string only = {};              // the one outermost file or folder that it may hold; empty: any
    bool isPack = false;                // that one is an archive in its turn, and has to open
    std::string holds = {};             // and to hold this file
};

// Puts what the archive holds into the folder, each of its outermost files and folders in place of the old one.
// False, after one line in the log, when it is damaged, beyond the limits or leads elsewhere: then nothing changed.
[[nodiscard]] bool Unpack(const std::filesystem::path& archive, const std::filesystem::path& folder,
                          const Limits& limits = {});
}
