#pragma once

#include <array>
#include <string>

// What the testers' panel can do, by window and row. A row without a name isn't shown.
struct TesterCommand
{
    const char* name = "";
    void (*run)() = nullptr;
};

struct TesterWindow
{
    const char* caption;
    std::array<TesterCommand, 5> rows;
    std::string (*note)() = nullptr; // stands there in place of rows
};

const std::array<TesterWindow, 7>& TesterWindows();
