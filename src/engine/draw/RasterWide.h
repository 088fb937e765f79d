#pragma once

#include <cstdint>

// A way over a texture, all of it at least a texel from its edge. Places are texels in 1/65536.
struct TextureWalk
{
    const std::uint32_t* texels;
    int pitch;
    int u, v, stepU, stepV;
};

// Processors of the last ten years mix four pixels at once, which is twice as fast.
bool CanFillWide();

// Lays `count` pixels of the texture over the others, which must be a multiple of four.
// `tint` holds blue, green, red and alpha, where 256 changes nothing.
void FillWide(const TextureWalk& walk, std::uint64_t tint, std::uint32_t* pixels, int count);

// Lays `count` pixels over others, one on one; it must be a multiple of eight.
void LayWide(const std::uint32_t* source, std::uint64_t tint, std::uint32_t* pixels, int count);
