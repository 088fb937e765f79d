#pragma once

#include "storage/Records.h"

#include <vector>

// How the values of a Socket.IO packet are written: the name of an event, then its arguments.
struct JsonSocketEncoder
{
    static std::string Encode(const std::vector<Json>& values);
    static std::vector<Json> Decode(std::string_view text); // throws BadValue
};
