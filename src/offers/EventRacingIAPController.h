#pragma once

#include "core/Component.h"
#include "foundation/NotBuilt.h"

// The best offer of the moment, as a part of other popups.
class EventRacingIAPController final : public Component
{
public:
    void SetActionOnBuySuccess(const std::function<void()>&) { NotBuilt("offers in popups"); }
};
