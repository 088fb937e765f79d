#pragma once

#include <cstdint>
#include <span>

// Pixels that shapes are filled with: 0xAARRGGBB, alpha multiplied in. They live as long as the texture.
class Texture
{
public:
    Texture(int width, int height, const std::uint32_t* pixels, bool opaque = false);
    Texture(const Texture&) = delete;
    Texture& operator=(const Texture&) = delete;

    int Width() const { return width; }
    int Height() const { return height; }
    const std::uint32_t* Pixels() const { return pixels; }
    bool Opaque() const { return opaque; }
    int Id() const { return id; } // counts from 0, for a renderer's own list

    // Tells that pixels are no longer what they were. Those not drawn yet may be filled without it being heard
    // by what has been drawn, so `rewritten` says whether anything seen before looks different now.
    void Changed(bool rewritten);
    std::uint32_t Changes() const { return changes; }
    std::uint32_t Rewrites() const { return rewrites; }

private:
    int width, height, id;
    const std::uint32_t* pixels;
    bool opaque;
    std::uint32_t changes = 0, rewrites = 0;
};
