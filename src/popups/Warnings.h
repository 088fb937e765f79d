#pragma once

#include "popups/PopupOpener.h"

enum class WARNING_TYPE;

// Tells the player what went wrong or isn't possible yet.
struct Warnings
{
    static void ShowWarning(WARNING_TYPE type);
    // For those that set a level or length too: popup->SetTextContent(WARNING_TYPE::UNLOCK_AT, 12)
    static void InitUIWarning(const PopupLoaded& onLoaded);
};
