/*
 * Closes the window once 2.5 seconds of frame time have passed.
 */
#include "gameplay/NotBedController.h"

#include "core/Clocks.h"

void NotBedController::OnFrame()
{
    _time += Clocks::FrameTime();
    if (_time >= kSeconds)
        OnClickBtnClose();
}
