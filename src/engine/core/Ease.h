#pragma once

#include "core/Fields.h"

// How a tween spreads its way over its time.
enum class Ease
{
    Linear,
    InSine,
    OutSine,
    InOutSine,
    InQuad,
    OutQuad,
    InOutQuad,
    InCubic,
    OutCubic,
    InOutCubic,
    InExpo,
    OutExpo,
    InBack,
    OutBack,
    InOutBack,
    InElastic,
    OutElastic,
    InBounce,
    OutBounce
};
ENUM_NAMES(Ease, Linear, InSine, OutSine, InOutSine, InQuad, OutQuad, InOutQuad, InCubic, OutCubic, InOutCubic, InExpo,
           OutExpo, InBack, OutBack, InOutBack, InElastic, OutElastic, InBounce, OutBounce)

// From 0 at t = 0 to 1 at t = 1.
float Eased(Ease ease, float t);
