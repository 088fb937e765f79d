#pragma once

#include "seasonal/MonthlyEvent.h"
#include "server/APIBase.h"
#include "server/APIResultBase.h"

// Asks which Fashion Week it is.
struct APIFashionWeek final : APIBase
{
    APIFashionWeek() : APIBase("event_getall_config_fs") {}
};

struct FashionWeekConfig final : MonthlyEvent
{
    int id_fsw = -1; // there is none
};
FIELDS(FashionWeekConfig, id_fsw)

struct APIGetFashionWeekResult final : APIResultBase
{
    FashionWeekConfig fashionweekConfig;

    void ReadData() override;
};
