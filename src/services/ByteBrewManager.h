#pragma once

#include "core/Component.h"
#include "foundation/GameConstan.h"
#include "services/Analytics.h"

// Reports which version of the game has started.
class ByteBrewManager final : public Component
{
public:
    void OnFirstFrame() override { Analytics::Send(std::string("StartVersion_") + GameConstan::AppVersion); }
};
