#pragma once

#include "core/Component.h"

// A tap on it empties the nurse's queue.
class NurseRemoveClick final : public Component
{
public:
    void OnRelease(const PointerEvent&) override;
};
