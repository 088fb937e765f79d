#pragma once

#include "data/DataKey.h"
#include "data/ModuleValue.h"
#include "retention/RetentionKeys.h"

// The programme for players who come back after a long time. Dates are texts; an empty one isn't set.
class DataWelcomeBack final : public DataManagerBase
{
public:
    static constexpr int kDays = 3, kTasks = 4, kExtras = 3;

    std::string StorageKeyPrefix() const override { return DataKey::DataWCB::WelcomeBack; }

    const ModuleInt ClaimRewardWCB{this, DataKey::DataWCB::ClaimRewardWCB};   // the start reward was taken
    const ModuleInt OpenWelComeBack{this, DataKey::DataWCB::OpenWelcomeBack}; // the programme runs
    const ModuleText TimeOpen{this, DataKey::DataWCB::TimeOPen};

    // Of day 1, 2 or 3.
    ModuleText TimeCloseD(int day);
    ModuleInt IDTask(int day); // 1 to 4; 0 while nothing is drawn
    ModuleInt ClaimRewardTask(int day);
    // The points of a task on a day. Day 1 has only the first task.
    ModuleInt PointTask(int task, int day);

    // Of extra 1, 2 or 3.
    ModuleInt Wcb_Extra(int extra); // percent
    ModuleText Time_Extra(int extra);
};
