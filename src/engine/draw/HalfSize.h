#pragma once

#include <cstdint>
#include <vector>

inline int HalfOf(int length)
{
    return (length + 1) / 2;
}

// Of all four parts of two colours at once.
inline std::uint32_t Average(std::uint32_t a, std::uint32_t b)
{
    return (a | b) - ((a ^ b) >> 1 & 0x7f7f7f7f);
}

// The picture at half its width and height, each pixel mixed from four.
std::vector<std::uint32_t> HalfSize(const std::uint32_t* pixels, int width, int height);
