#pragma once

#include "ui/Image.h"

// The part of the square from 0 0 to 1 1 that a fill covers: its corners in order, from the one that all triangles
// share.
struct FillShape
{
    std::array<Vec2, 7> corners;
    std::size_t count = 0;

    void Add(Vec2 corner) { corners[count++] = corner; }
    static FillShape Of(FillWay way, float fill);
};

// Draws that part of a picture, or of a plain area. Borders are stretched like the rest.
void DrawFilled(DrawList& list, const Picture* picture, const Affine& at, const Rect& area, Color color, FillWay way,
                float fill);
