#pragma once

#include "core/GameObject.h"
#include "data/DataKey.h"
#include "data/DataManagerBase.h"
#include "foundation/NotBuilt.h"

// The current Fashion Week and the player's part in it.
class DataFashionWeek final : public DataManagerBase
{
public:
    std::string StorageKeyPrefix() const override { return DataKey::DataCategory::FashionWeek; }

    // Emeralds for using a booster
    void SetExcFreeze() { NotBuilt("Fashion Week"); }
    void SetExcInstantCare() { NotBuilt("Fashion Week"); }
    void SetExcAutoBed() { NotBuilt("Fashion Week"); }
    void SetExcDoubleSpeed() { NotBuilt("Fashion Week"); }
    void SetExcDoubleSkill() { NotBuilt("Fashion Week"); }
    void SetExcDoubleEarning() { NotBuilt("Fashion Week"); }
    void SetExcSuperMachine() { NotBuilt("Fashion Week"); }
    void SetExcPass1level() { NotBuilt("Fashion Week"); } // for a won level

    int IDBundle() { return GetInt("IDBundle"); }
    bool DownDoneFashionWeek() { return false; }
    // A template of the event's pack; empty when it isn't there.
    Ref<GameObject> LoadObject(const std::string&) { return {}; }
};
