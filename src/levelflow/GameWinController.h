#pragma once

#include "ui/PopWindowsBase.h"

// The popup of a won level.
class GameWinController final : public PopWindowsBase
{
public:
    static inline Ref<GameWinController> Instance;
};
