#pragma once

#include "data/BOOST_TYPE.h"
#include "gameplay/DGU_TYPE.h"
#include "gameplay/TableDontGiveUp.h"

#include <string>

// What helps a level on that is about to be lost: for a booster, for gems, or for an advert.
class LevelHelp
{
public:
    LevelHelp() = default;
    explicit LevelHelp(DGU_TYPE type) : type(type) {}

    const DontGiveUpData& Row() const;
    BOOST_TYPE Booster() const;
    int Owned() const;
    int MissingGems() const; // 0 when they pay for it

    // One a kind and level, so many a day, and only for who is short of gems.
    bool MayWatchAdvert() const;

    void PayBooster() const;
    void PayGems() const;
    void Give() const;          // for a booster or gems
    void GiveForAdvert() const; // which has been watched

private:
    bool& WatchedAdvert() const;
    std::string Name() const;
    void GoOn(int amount) const;
    void CountUse() const;

    DGU_TYPE type = DGU_TYPE::NMC;
};
