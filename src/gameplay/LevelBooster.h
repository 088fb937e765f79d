#pragma once

#include "data/DataCurrency.h"

class DataFashionWeek;
struct BoostItemData;

// A booster that is chosen before a level and works in all of it.
class LevelBooster
{
public:
    static constexpr int kCount = 4;
    static const LevelBooster& At(int slot); // speed, doctors, double revenue, machines

    const BOOST_TYPE type;
    bool& selected;  // for the level that runs or comes next
    bool& unlimited; // selected for free, since its unlimited time runs

    const BoostItemData& Row() const;
    bool IsUnlocked() const;
    int Owned() const;
    int UnlimitedSeconds() const; // -1 without any

    // Takes one from the player. The three texts say for the reports why, in which popup and where in the game.
    void Spend(const char* changeType, const char* popup, const char* place) const;

private:
    using End = const ModuleText DataCurrency::*;
    LevelBooster(BOOST_TYPE type, bool& selected, bool& unlimited, End end, const char* report, const char* name,
                 void (DataFashionWeek::*task)())
        : type(type), selected(selected), unlimited(unlimited), end(end), report(report), name(name), task(task)
    {
    }

    const End end; // of the unlimited time
    const char *const report, *const name;
    void (DataFashionWeek::*const task)();
};
