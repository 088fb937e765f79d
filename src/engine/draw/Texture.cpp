#include "draw/Texture.h"

namespace
{
int textureCount = 0;
}

Texture::Texture(int width, int height, const std::uint32_t* pixels, bool opaque)
    : width(width), height(height), id(textureCount++), pixels(pixels), opaque(opaque)
{
}

void Texture::Changed(bool rewritten)
{
    ++changes;
    rewrites += rewritten;
}
