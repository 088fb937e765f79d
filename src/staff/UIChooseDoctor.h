#pragma once

#include "core/Single.h"
#include "ui/PopWindowsBase.h"

// Lets the player choose which doctor comes.
class UIChooseDoctor final : public Single<UIChooseDoctor, PopWindowsBase>
{
};
