#pragma once

#include "net/Http.h"

#include <filesystem>

// A content server within the game's own process: it serves what lies in a folder, and the loading scene gets told its
// address. Whatever else the game asks goes on to the game server, if there is one.
class ContentServer
{
public:
    static constexpr std::string_view kAddress = "https://content";

    explicit ContentServer(std::filesystem::path folder);

private:
    HttpAnswer Answer(const HttpRequest& request) const;

    const std::filesystem::path folder;
};
