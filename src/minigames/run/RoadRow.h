#pragma once

#include "core/Component.h"

// A row of equal pieces that pass by: what has left on the left side comes again on the right.
class RoadRow final : public Component
{
public:
    float width = 9.6f; // of one piece
    bool isFar = false; // the background, which is slower

    void OnFrame() override;
};
FIELDS(RoadRow, width, isFar)
