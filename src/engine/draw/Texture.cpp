#include "draw/Texture.h"

#include "draw/HalfSize.h"

#include <algorithm>
#include <tuple>
#include <vector>

namespace
{
int textureCount = 0;
std::vector<std::pair<int, std::uint32_t>> freeIds; // with a count of rewrites that nobody has seen yet
}

Texture::Texture(int width, int height, const std::uint32_t* pixels, bool opaque,
                 std::span<const std::uint32_t* const> smaller)
    : width(width), height(height), id(textureCount), pixels(pixels), smaller(smaller), opaque(opaque),
      changedBottom(height)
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
        if (smaller.empty())
            Use();
        auto made = smaller.empty() ? HalfSize(pixels, width, height) : std::vector<std::uint32_t>();
        const std::uint32_t* const data = smaller.empty() ? made.data() : smaller.front();
        const auto rest = smaller.empty() ? smaller : smaller.subspan(1);
        half.reset(new Smaller{std::move(made), Texture(HalfOf(width), HalfOf(height), data, opaque, rest)});
        if (beforeUse)
            half->texture.BeforeUse([this] { Use(); });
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
