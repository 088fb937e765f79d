#pragma once

#include "foundation/TableFiles.h"

// A day of the welcome-back board.
struct ItemWCBTask
{
    int Day = 0;
    int Time = 0; // its end, in seconds after the board was first opened
    int ID_Reward = 0, Num_Reward = 0;
};
FIELDS(ItemWCBTask, Day, Time, ID_Reward, Num_Reward)

// The three days of the welcome-back board.
struct TableItemWCB
{
    static constexpr const char* TABLE_NAME = "WelcomeBack_Task";

    std::vector<ItemWCBTask> datas; // in the order of the file

    static TableItemWCB LoadLocalCfg();
};
