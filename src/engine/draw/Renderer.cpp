/*
 * Holds the rectangle arithmetic that renderers share, and writes a screenshot to a PNG file.
 */
#include "draw/Renderer.h"

#include <SDL_image.h>
#include <algorithm>
#include <stdexcept>

ScreenRect ScreenRect::Within(const ScreenRect& outer) const
{
    // Rectangles that lie apart give left >= right or top >= bottom, which Empty reports.
    return {std::max(left, outer.left), std::max(top, outer.top), std::min(right, outer.right),
            std::min(bottom, outer.bottom)};
}

bool ScreenRect::Holds(const ScreenRect& inner) const
{
    return inner.left >= left && inner.top >= top && inner.right <= right && inner.bottom <= bottom;
}

bool ScreenRect::Touches(const ScreenRect& other) const
{
    // Sharing an edge isn't touching: right = 10 and left = 10 have no pixel in common.
    return left < other.right && other.left < right && top < other.bottom && other.top < bottom;
}

void Screenshot::Save(const std::string& pngFile) const
{
    auto copy = pixels; // SDL wants to be able to write
    // The surface uses the pixels of `copy` in place, so `copy` must outlive it.
    SDL_Surface* const surface =
        SDL_CreateRGBSurfaceWithFormatFrom(copy.data(), width, height, 32, width * 4, SDL_PIXELFORMAT_RGB888);
    const bool saved = surface && IMG_SavePNG(surface, pngFile.c_str()) == 0;
    SDL_FreeSurface(surface);
    if (!saved)
        throw std::runtime_error("can't write " + pngFile + ": " + SDL_GetError());
}
