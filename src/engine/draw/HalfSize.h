#pragma once

#include <cstdint>
#include <vector>

inline int HalfOf(int length)
{
    return (length + 1) / 2;
}

// The picture at half its width and height, each pixel mixed from four.
std::vector<std::uint32_t> HalfSize(const std::uint32_t* pixels, int width, int height);
