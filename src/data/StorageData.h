#pragma once

#include <string>
#include <string_view>
#include <vector>

// A save in a few words, by which the server client or the player chooses between two.
struct StorageData
{
    std::string deviceName, lastTimeSync;
    int playerGem = 0;
    std::string mapName; // always empty
    int levelId = 1, mapId = 1;
    int coins = 0, countUpgrade = 0;
    int won = 0;       // levels, endless ones too
    int cards = 0;     // to decorate with
    int NewestHos = 1; // the highest hospital that is open

    std::vector<int> Progress() const; // differs as soon as something was won, bought or spent

    static StorageData Local();
    static std::string DeviceName(); // of this one

    // Of the save that the server sent, and the answer it came with. What cannot be read stays as above.
    static StorageData OfServer(std::string_view save, std::string_view answer);
};
