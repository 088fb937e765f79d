#include "draw/Texture.h"

#include <algorithm>

namespace
{
int textureCount = 0;
}

Texture::Texture(int width, int height, const std::uint32_t* pixels, bool opaque)
    : width(width), height(height), id(textureCount++), pixels(pixels), opaque(opaque)
{
}

void Texture::Changed(int top, int bottom, bool rewritten)
{
    const bool none = changedTop == changedBottom;
    changedTop = none ? top : std::min(changedTop, top);
    changedBottom = none ? bottom : std::max(changedBottom, bottom);
    rewrites += rewritten;
}

std::pair<int, int> Texture::TakeChanges() const
{
    return {std::exchange(changedTop, 0), std::exchange(changedBottom, 0)};
}
