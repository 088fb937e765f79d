#pragma once

#include <array>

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
};

const std::array<TesterWindow, 6>& TesterWindows();
