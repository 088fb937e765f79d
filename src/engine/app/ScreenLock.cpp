#include "app/ScreenLock.h"

#include <SDL.h>
#include <SDL_syswm.h>

void ScreenLock::Read(const SDL_SysWMEvent& event)
{
    if (event.msg->subsystem != SDL_SYSWM_X11)
        return;
    const XEvent& told = event.msg->msg.x11.event;
    if (told.type == FocusIn || told.type == FocusOut)
        taken = told.type == FocusOut && told.xfocus.mode == NotifyGrab ? SDL_GetTicks64() : 0;
}

bool ScreenLock::HasBegun()
{
    constexpr Uint64 kLongest = 3000; // milliseconds for which a key of the desktop's own, as for the volume, is held
    if (taken == 0)
        return false;
    if (SDL_GetGlobalMouseState(nullptr, nullptr) != 0) // the window is dragged about
        taken = SDL_GetTicks64();
    if (SDL_GetTicks64() - taken < kLongest)
        return false;
    taken = 0;
    return true;
}
