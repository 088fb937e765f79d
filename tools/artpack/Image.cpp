#include "Image.h"

#include <algorithm>

namespace
{
constexpr int kRim = 1;

bool IsClear(uint32_t pixel)
{
    return pixel >> 24 == 0;
}

uint32_t Average(const uint32_t* colours, int count)
{
    uint32_t red = 0, green = 0, blue = 0;
    for (int i = 0; i < count; ++i)
    {
        red += colours[i] >> 16 & 255;
        green += colours[i] >> 8 & 255;
        blue += colours[i] & 255;
    }
    const uint32_t n = static_cast<uint32_t>(count);
    return red / n << 16 | green / n << 8 | blue / n;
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
    if (right < 0)
        return {};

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

void Unmultiply(Image& image)
{
    for (uint32_t& pixel : image.pixels)
    {
        const uint32_t alpha = pixel >> 24;
        if (alpha == 0 || alpha == 255)
            continue;
        const auto plain = [&](int shift)
        { return std::min(255u, ((pixel >> shift & 255) * 255 + alpha / 2) / alpha) << shift; };
        pixel = alpha << 24 | plain(16) | plain(8) | plain(0);
    }
}

void Bleed(Image& image)
{
    const Image source = image;
    for (int y = 0; y < image.height; ++y)
        for (int x = 0; x < image.width; ++x)
        {
            if (!IsClear(source.At(x, y)))
                continue;
            uint32_t near[8];
            int count = 0;
            for (int ny = std::max(0, y - 1); ny <= std::min(image.height - 1, y + 1); ++ny)
                for (int nx = std::max(0, x - 1); nx <= std::min(image.width - 1, x + 1); ++nx)
                    if (!IsClear(source.At(nx, ny)))
                        near[count++] = source.At(nx, ny);
            if (count > 0)
                image.At(x, y) = Average(near, count);
        }
}
