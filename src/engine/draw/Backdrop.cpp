#include "draw/Backdrop.h"

#include "draw/HalfSize.h"

#include <algorithm>
#include <utility>

namespace
{
constexpr int kPart = 8;     // pixels of the picture to one of the small one
constexpr int kRowStep = 2;  // every second row tells enough
constexpr int kSoftened = 2; // times

int PartOf(int length)
{
    return (length + kPart - 1) / kPart;
}

// The mean of all colours in a square, two parts of them at once.
std::uint32_t MeanOf(const std::uint32_t* picture, int pitch, int width, int height)
{
    constexpr std::uint32_t kParts = 0xff00ff;
    std::uint32_t redAndBlue = 0, green = 0, count = 0;
    for (int y = 0; y < height; y += kRowStep, picture += kRowStep * static_cast<std::ptrdiff_t>(pitch))
        for (int x = 0; x < width; ++x, ++count)
        {
            redAndBlue += picture[x] & kParts;
            green += picture[x] >> 8 & 0xff;
        }
    return 0xff000000 | (redAndBlue >> 16) / count << 16 | green / count << 8 | (redAndBlue & 0xffff) / count;
}

// Mixes each pixel of a row or column with its neighbours.
void Soften(std::uint32_t* pixel, std::ptrdiff_t step, int count)
{
    std::uint32_t before = *pixel;
    for (int i = 1; i <= count; ++i, pixel += step)
    {
        const std::uint32_t now = *pixel, next = i < count ? pixel[step] : now;
        *pixel = Average(now, Average(std::exchange(before, now), next));
    }
}
}

Backdrop::Backdrop(const std::uint32_t* picture, int pitch, int fullWidth, int fullHeight)
    : width(PartOf(fullWidth)), height(PartOf(fullHeight)),
      pixels(static_cast<std::size_t>(width) * static_cast<std::size_t>(height)),
      texture(width, height, pixels.data(), true)
{
    for (int i = 0; std::uint32_t & pixel : pixels)
    {
        const int left = i % width * kPart, top = i / width * kPart;
        pixel = MeanOf(picture + static_cast<std::ptrdiff_t>(top) * pitch + left, pitch,
                       std::min(kPart, fullWidth - left), std::min(kPart, fullHeight - top));
        ++i;
    }
    for (int round = 0; round < kSoftened; ++round)
    {
        for (int y = 0; y < height; ++y)
            Soften(pixels.data() + static_cast<std::ptrdiff_t>(y) * width, 1, width);
        for (int x = 0; x < width; ++x)
            Soften(pixels.data() + x, width, height);
    }
}
