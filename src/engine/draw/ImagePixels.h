#pragma once

#include <cstdint>
#include <optional>
#include <string_view>
#include <vector>

// A picture as a texture wants it: 0xAARRGGBB with alpha multiplied in, the top row first.
struct ImagePixels
{
    int width = 0, height = 0;
    std::vector<std::uint32_t> pixels;

    // From the content of a PNG or JPEG file of at most 4,096 pixels a side; empty when it is none.
    static std::optional<ImagePixels> Read(std::string_view file);
};
