#pragma once

#include <string_view>

// Logs how long each phase of the start took.
class StartLog
{
public:
    void Done(std::string_view phase);

private:
    double last = 0;
};
