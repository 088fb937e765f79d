#pragma once

#include <cstddef>
#include <cstdint>
#include <vector>

// Pixels as 0xAARRGGBB with alpha multiplied in, and where they lie in the drawing they were cut from.
struct Image
{
    int width = 0, height = 0;
    int left = 0, top = 0;
    std::vector<uint32_t> pixels;

    Image() = default;
    Image(int width, int height) : width(width), height(height), pixels(static_cast<size_t>(width) * height) {}

    uint32_t& At(int x, int y) { return pixels[static_cast<size_t>(y) * width + x]; }
    uint32_t At(int x, int y) const { return pixels[static_cast<size_t>(y) * width + x]; }

    // Equal pixels, wherever they lay.
    bool LooksLike(const Image& other) const { return width == other.width && pixels == other.pixels; }
};

// Cuts the clear edges off, down to a rim of one pixel that keeps turned edges smooth.
Image Trim(const Image& image);

// Copies the image onto another, which must have room for it.
void Paste(Image& target, const Image& image, int x, int y);
