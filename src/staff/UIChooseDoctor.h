#pragma once

#include "core/Single.h"
#include "popups/PopWindowsBase.h"

// Lets the player choose which doctor comes.
class UIChooseDoctor final : public Single<UIChooseDoctor, PopWindowsBase>
{
};
