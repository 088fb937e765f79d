#pragma once

#include "draw/Texture.h"

// A picture as it looks blurred: small and soft, to be stretched over the whole screen.
class Backdrop
{
public:
    Backdrop(const std::uint32_t* picture, int pitch, int width, int height);

    const Texture& Picture() const { return texture; }

private:
    const int width, height; // of the small one
    std::vector<std::uint32_t> pixels;
    Texture texture;
};
