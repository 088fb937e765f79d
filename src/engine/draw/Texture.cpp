#include "draw/Texture.h"

#include <algorithm>
#include <tuple>
#include <vector>

namespace
{
int textureCount = 0;
std::vector<std::pair<int, std::uint32_t>> freeIds; // with a count of rewrites that nobody has seen yet

// Of all four parts of two colours at once.
std::uint32_t Average(std::uint32_t a, std::uint32_t b)
{
    return (a | b) - ((a ^ b) >> 1 & 0x7f7f7f7f);
}
}

Texture::Texture(int width, int height, const std::uint32_t* pixels, bool opaque)
    : width(width), height(height), id(textureCount), pixels(pixels), opaque(opaque), changedBottom(height)
{
    if (freeIds.empty())
    {
        ++textureCount;
        return;
    }
    std::tie(id, rewrites) = freeIds.back();
    freeIds.pop_back();
}

Texture::~Texture()
{
    freeIds.emplace_back(id, rewrites + 1);
}

struct Texture::Smaller
{
    std::vector<std::uint32_t> pixels;
    Texture texture;
};

const Texture& Texture::Half() const
{
    if (!half)
    {
        const int halfWidth = (width + 1) / 2, halfHeight = (height + 1) / 2;
        std::vector<std::uint32_t> mixed(static_cast<std::size_t>(halfWidth) * static_cast<std::size_t>(halfHeight));
        std::uint32_t* to = mixed.data();
        for (int y = 0; y < halfHeight; ++y)
        {
            const std::uint32_t* const upper = pixels + static_cast<std::ptrdiff_t>(2 * y) * width;
            const std::uint32_t* const lower = 2 * y + 1 < height ? upper + width : upper;
            for (int x = 0; x < halfWidth; ++x)
            {
                const int left = 2 * x, right = std::min(left + 1, width - 1);
                *to++ = Average(Average(upper[left], upper[right]), Average(lower[left], lower[right]));
            }
        }
        const std::uint32_t* const data = mixed.data(); // which moving leaves where it is
        half.reset(new Smaller{std::move(mixed), Texture(halfWidth, halfHeight, data, opaque)});
    }
    return half->texture;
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
