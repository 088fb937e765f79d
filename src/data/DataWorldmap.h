#pragma once

#include "data/DataDecorateSync.h"
#include "data/DataKey.h"
#include "data/ModuleValue.h"
#include "foundation/Hospitals.h"

// Progress on one world map.
class DataWorldmap final : public DataManagerBase
{
public:
    explicit DataWorldmap(int id);
    void SetPrefix(std::string value) override;

    static constexpr int kMost = 1'000'000'000;
    static constexpr int kLastLevel = 9998; // what tables open at 9999 never opens

    const int idWorldmap;
    DataDecorateSync dataDecorate;

    const ModuleInt Level{this, DataKey::WorldmapKey::Level, 1, {1, kLastLevel}}; // the next to play
    const ModuleInt CurrentCoin{this, DataKey::WorldmapKey::Coin};
    const ModuleInt CountUpgrade{this, DataKey::WorldmapKey::CountUpgrade, 0, {0, kMost}};
    // The highest one; the next after the last once that is built.
    const ModuleInt HospitalUnlocked{this, DataKey::WorldmapKey::HospitalUnlocked, 1, {1, Hospitals::kLast + 1}};
    const ModuleInt TotalKeys{this, DataKey::WorldmapKey::WorldmapKeys, 0, {0, kMost}};
    const ModuleInt TotalCard{this, DataKey::WorldmapKey::WorldmapCard, 1, {0, kMost}}; // to decorate with

    // The purse may fall below 0: who takes from it looks first. DataManager changes it with its reports.
    void SetCoin(int value, bool raiseEvents);
    void AddCoin(std::int64_t value, bool raiseEvents); // a full one stays full
    void MinusCoin(std::int64_t value, bool raiseEvents) { AddCoin(-value, raiseEvents); }
};
