#pragma once

#include "data/DataDecorateSync.h"
#include "data/DataKey.h"
#include "data/ModuleValue.h"

// Progress on one world map.
class DataWorldmap final : public DataManagerBase
{
public:
    explicit DataWorldmap(int id);
    void SetPrefix(std::string value) override;

    const int idWorldmap;
    DataDecorateSync dataDecorate;

    const ModuleInt Level{this, DataKey::WorldmapKey::Level, 1}; // the next to play
    const ModuleInt CurrentCoin{this, DataKey::WorldmapKey::Coin};
    const ModuleInt CountUpgrade{this, DataKey::WorldmapKey::CountUpgrade};
    const ModuleInt HospitalUnlocked{this, DataKey::WorldmapKey::HospitalUnlocked, 1}; // the highest one
    const ModuleInt TotalKeys{this, DataKey::WorldmapKey::WorldmapKeys};
    const ModuleInt TotalCard{this, DataKey::WorldmapKey::WorldmapCard, 1}; // to decorate with

    // The purse may fall below 0: who takes from it looks first. DataManager changes it with its reports.
    void SetCoin(int value, bool raiseEvents);
    void AddCoin(int value, bool raiseEvents) { SetCoin(CurrentCoin() + value, raiseEvents); }
    void MinusCoin(int value, bool raiseEvents) { SetCoin(CurrentCoin() - value, raiseEvents); }
};
