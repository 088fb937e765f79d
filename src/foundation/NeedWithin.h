#pragma once

#include "storage/Records.h"

// For the few numbers of a table without which no level could be begun or ended. A table that has others isn't taken.
inline void NeedWithin(const char* name, double value, double least, double most)
{
    if (!(value >= least && value <= most))
        throw BadValue(std::string(name) + " can't be " + ToText(value));
}

inline void NeedWithin(const char* name, const std::vector<float>& values, double least, double most)
{
    for (const float value : values)
        NeedWithin(name, value, least, most);
}
