#pragma once

#include <cstdint>

struct SDL_SysWMEvent;

// Notices that the screen is locked. Under X11 a lock takes the keyboard away and leaves the window its focus, and SDL
// says nothing of that.
class ScreenLock
{
public:
    void Read(const SDL_SysWMEvent& event); // the desktop's own words
    bool HasBegun();                        // asked once a frame, and true once for each lock

private:
    std::uint64_t taken = 0; // since when another program has the keyboard for itself
};
