#pragma once

#include "core/GameObject.h"
#include "ui/CanvasGroup.h"

// Lets a label blink slowly; it needs a group on the same object.
class AnimTextAlpha final : public Component
{
public:
    void OnFirstFrame() override { Get<CanvasGroup>()->FadeTo(0.5f, 0.5f).Loops(-1).BackAndForth(); }
};
FIELDS(AnimTextAlpha)
