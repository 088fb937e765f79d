#pragma once

#include "server/APIBase.h"
#include "server/APIResultBase.h"

// The week's treasure path, as the server has it.
struct EventEndless
{
    int id = 0, status = 0; // status 0: there is none
    std::string time_from, time_to;
};

struct APIEventEndless final : APIBase
{
    APIEventEndless() : APIBase("event_EndlessTreasure_get_event_info_this_week", Sender::Player) {}
};

struct APIGetDataEventEndless final : APIResultBase
{
    EventEndless event;

    void ReadData() override
    {
        Read("id", event.id);
        Read("status", event.status);
        Read("time_from", event.time_from);
        Read("time_to", event.time_to);
    }
};
