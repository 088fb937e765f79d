#pragma once

#include "seasonal/MonthlyEvent.h"
#include "server/APIBase.h"
#include "server/APIResultBase.h"

// Asks which season it is.
struct APIGetSeasonPass final : APIBase
{
    APIGetSeasonPass() : APIBase("event_getall_config_ssp") {}
};

struct SeasonPassConfig final : MonthlyEvent
{
    int id_ssp = -1; // there is no season
};
FIELDS(SeasonPassConfig, id_ssp)

struct APIGetSeasonPassResult final : APIResultBase
{
    SeasonPassConfig sspConfig;

    void ReadData() override;
};
