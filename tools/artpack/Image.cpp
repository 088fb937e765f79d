/*
 * Cuts images down to what can be seen in them and copies images into larger ones, row by row.
 */
#include "Image.h"

#include <algorithm>

namespace
{
constexpr int kRim = 1;

bool IsClear(uint32_t pixel)
{
    return pixel >> 24 == 0;
}
}

Image Trim(const Image& image)
{
    int left = image.width, top = image.height, right = -1, bottom = -1;
    for (int y = 0; y < image.height; ++y)
        for (int x = 0; x < image.width; ++x)
            if (!IsClear(image.At(x, y)))
            {
                left = std::min(left, x);
                right = std::max(right, x);
                top = std::min(top, y);
                bottom = y;
            }
    // Nothing but clear pixels leaves right at -1, and the result is an empty image of size 0.
    if (right < 0)
        return {};

    // New pixels start as 0, so the rim is clear. One visible pixel at (3, 4) gives a 3 by 3 image
    // whose left and top lie 2 and 3 further in.
    Image result(right - left + 1 + 2 * kRim, bottom - top + 1 + 2 * kRim);
    result.left = image.left + left - kRim;
    result.top = image.top + top - kRim;
    for (int y = top; y <= bottom; ++y)
        std::copy_n(&image.pixels[static_cast<size_t>(y) * image.width + left], right - left + 1,
                    &result.At(kRim, y - top + kRim));
    return result;
}

void Paste(Image& target, const Image& image, int x, int y)
{
    for (int row = 0; row < image.height; ++row)
        std::copy_n(&image.pixels[static_cast<size_t>(row) * image.width], image.width, &target.At(x, y + row));
}
