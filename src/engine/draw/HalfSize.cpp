/*
 * Shrinks a picture to half its size by averaging blocks of two by two pixels, whose rows must
 * follow each other without gaps.
 */
#include "draw/HalfSize.h"

#include <algorithm>
#include <cstddef>

std::vector<std::uint32_t> HalfSize(const std::uint32_t* pixels, int width, int height)
{
    const int halfWidth = HalfOf(width), halfHeight = HalfOf(height);
    std::vector<std::uint32_t> mixed(static_cast<std::size_t>(halfWidth) * static_cast<std::size_t>(halfHeight));
    std::uint32_t* to = mixed.data();
    for (int y = 0; y < halfHeight; ++y)
    {
        const std::uint32_t* const upper = pixels + static_cast<std::ptrdiff_t>(2 * y) * width;
        // With an odd height the last row is mixed with itself.
        const std::uint32_t* const lower = 2 * y + 1 < height ? upper + width : upper;
        for (int x = 0; x < halfWidth; ++x)
        {
            // A width of 5 gives 3 columns; the last takes pixel 4 twice.
            const int left = 2 * x, right = std::min(left + 1, width - 1);
            *to++ = Average(Average(upper[left], upper[right]), Average(lower[left], lower[right]));
        }
    }
    return mixed;
}
