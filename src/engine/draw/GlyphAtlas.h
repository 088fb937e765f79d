#pragma once

#include "draw/Texture.h"

#include <cstdint>

// A letter ready to be drawn: white, to be tinted.
struct DrawnGlyph
{
    const Texture* texture = nullptr; // nullptr for a space
    int x, y, width, height;          // in the texture
    int left, top;                    // from the pen on the base line to its upper left corner, y downwards
};

// What of a letter is drawn.
struct GlyphLook
{
    int font;
    std::uint32_t glyph;
    int size;    // in 1/64 pixels
    int outline; // how much thicker it is on each side, in 1/64 pixels
    int shift;   // how far right of a whole pixel it stands, in quarters

    auto operator<=>(const GlyphLook&) const = default;
};

// Draws each letter once at the size in which it is shown, so that texts are always sharp.
class GlyphAtlas
{
public:
    // One that would come too late for this frame has no texture yet.
    static const DrawnGlyph& Find(const GlyphLook& look);
    // Forgets all letters when there are too many. Only between two frames.
    static void Tidy();
};
