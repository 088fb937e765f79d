#pragma once

#include "draw/Sprite.h"

// Cuts the nurse's hair to the head that she wears.
class NurseMask final : public Component
{
public:
    std::vector<SpriteName> sprMask; // of the heads that come with the game
    Ref<Sprite> spriteMask;

    void OnFirstFrame() override;
};
FIELDS(NurseMask, sprMask, spriteMask)
