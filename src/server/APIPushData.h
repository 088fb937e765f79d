#pragma once

#include "server/APIBase.h"
#include "server/APIResultBase.h"
#include "server/ServerSave.h"

// Uploads the save.
struct APIPushData final : APIBase
{
    APIPushData(std::string save, bool isForced);
};

struct APIPushDataResult final : APIResultBase
{
    int showChoicePopup = 0; // refused with 1: another device has written in between
    int needReLogin = 0;     // refused with 1
    std::string lastTimeSync;
    ServerSave save;

    void ReadData() override;
};
