#pragma once

#include "data/DataKey.h"
#include "data/ModuleValue.h"

// The calendar of presents for coming back every day.
class DataDailyBonus final : public DataManagerBase
{
public:
    std::string StorageKeyPrefix() const override { return DataKey::DataCategory::DailyBonus; }

    const ModuleInt LastDay{this, "last_idx", 0, {0, 29}}; // days claimed in this round
    const ModuleInt RoundLogin{this, "RoundLogin"};        // rounds that are through
    const ModuleText NextTime{this, "next_time"};          // the end of the day of the last claim
    const ModuleInt KeyDailyBonus{this, "KeyDailyBonus"};  // 1: the calendar is this one, not that of an old version
};
