#pragma once

#include "popups/UIController.h"

// Takes all taps for as long as it lives, also when the routine that holds it ends early.
struct TapBlocker
{
    TapBlocker() { UIController::Instance->imgOverlay->Active(true); }
    ~TapBlocker()
    {
        if (UIController::Instance)
            UIController::Instance->imgOverlay->Active(false);
    }
    TapBlocker(const TapBlocker&) = delete;
};
