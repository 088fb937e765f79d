#pragma once

#include "draw/RasterShape.h"

// Where shapes are filled: one part of a picture, addressed like the whole.
struct RasterTarget
{
    std::uint32_t* pixels; // of the picture's upper left corner
    int pitch;             // pixels from row to row
    ScreenRect area;       // the part that is written
};

void Fill(const RasterShape& shape, const RasterTarget& target);

// Lays pixels over others, one on one. The tint changes nothing where it is 0xffffffff.
void Lay(const std::uint32_t* source, std::uint32_t tint, std::uint32_t* pixels, int count);
