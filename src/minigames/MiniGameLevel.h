#pragma once

#include "core/Component.h"

// The popup of the mini-game in which things are found by tapping.
class MiniGameLevel final : public Component
{
public:
    static inline Ref<MiniGameLevel> Instance;
};
