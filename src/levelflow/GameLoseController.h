#pragma once

#include "ui/PopWindowsBase.h"

// The popup of a lost level.
class GameLoseController final : public PopWindowsBase
{
public:
    static inline Ref<GameLoseController> Instance;
};
