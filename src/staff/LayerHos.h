#pragma once

#include "core/Component.h"

// Drawing orders of a hospital, by number.
class LayerHos final : public Component
{
public:
    std::vector<int> layer;
};
FIELDS(LayerHos, layer)
