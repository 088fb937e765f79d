#pragma once

#include <string_view>

// Logs how long each phase of the start took.
class StartLog
{
public:
    static void Done(std::string_view phase);

private:
    static inline double last = 0;
};
