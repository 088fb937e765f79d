#pragma once

#include "app/TestGame.h"
#include "life/LifeRecord.h"

#include <fstream>

// Watches a game that is played, writes down how it went, and what must never happen: a fault in the log, a popup over
// a running level, somebody who can't go on.
class Witness
{
public:
    static constexpr const char* kWay =
        "taps.txt"; // beside the save: all that were made between the levels, and what came by itself
    static constexpr const char* kPicture = "fault"; // of each kind of fault, with its number

    Witness(const TestGame& game, LifeRecord& record);
    ~Witness();
    Witness(const Witness&) = delete;
    Witness& operator=(const Witness&) = delete;

    void Look(); // each frame
    void Tell(const std::string& fault);
    void TellStuck(const std::string& fault); // which ends this life

    LifeRecord& Record() { return record; }
    TenLevels& Row(); // of the level that is played, or comes next

private:
    void Write(const std::string& what); // beside the save
    void CountTime();
    void CountPopups();
    void CountEnds();
    void CountLoss();
    void WriteWin();
    void CheckPopups();
    void CheckAnswers();

    const TestGame& game;
    LifeRecord& record;
    std::ofstream way;
    std::string front;            // the popup that was seen last
    std::string seen;             // where somebody would tap
    double covered = 0;           // seconds with a popup over the running level
    double dead = 0;              // seconds for which something has looked ready and nothing could be tapped
    double unlooked = 0;          // seconds since that was last asked
    double aside = 0, inside = 0; // seconds since the last level ran, and since this one began
    double touched = 0;           // when
    bool won = false, lost = false;
};
