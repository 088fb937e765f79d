#pragma once

#include "Newcomer.h"
#include "life/LifeRecord.h"

#include <filesystem>
#include <functional>
#include <memory>

// Somebody's whole life with the game, by taps on the real screens: two sessions a day, a start of the game for each, a
// weekend and a week away, until the last level and some endless ones are won.
class Life
{
public:
    struct Plan
    {
        Habits habits;
        int seed = 1;
        int lastLevel = LifeRecord::kLevels;
        int endless = 5;         // levels after it
        bool isBrief = false;    // one level a day, and he ends the game on the popup that says it is won
        bool isLive = false;     // a session every two weeks for a year, each with new content from a server
        bool staysOpen = false;  // the game is never closed: see Night.h
        bool hasDevices = false; // two on one account, by turns
        double killedWithin = 0; // seconds, at a random moment; 0 is never
        std::function<void(const LifeRecord& record)> afterSession = {};
    };

    explicit Life(Plan plan);

    bool Play(); // false when something was wrong; then the save is kept

    const LifeRecord& Record() const { return *record; }
    const std::filesystem::path& Save() const { return save; }

private:
    void PlaySession();
    void StartAnother();
    std::filesystem::path Device() const; // of this session: its folder
    void GoOnLater();                     // another time

    const Plan plan;
    const std::filesystem::path save;
    const std::shared_ptr<LifeRecord> record;
    int sessions = 0;
};
