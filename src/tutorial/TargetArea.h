#pragma once

#include "core/GameObject.h"

#include <optional>

// Where something can be seen: as the interface's canvases count, whatever camera shows the object.
struct TargetArea
{
    Vec2 middle, reach; // reach: half its width and height

    static std::optional<TargetArea> Of(const GameObject& object); // none while it is hidden
};
