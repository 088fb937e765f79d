#pragma once

#include "core/Component.h"

// Makes its object larger or smaller by the shape of the screen.
class ScalerObj final : public Component
{
public:
    float baseWidth = 1920, baseHeight = 1080;

    void OnCreate() override;
};
FIELDS(ScalerObj, baseWidth, baseHeight)
