#include "draw/Texture.h"

#include "draw/HalfSize.h"

#include <algorithm>
#include <cmath>
#include <tuple>

namespace
{
int textureCount = 0;
std::vector<std::pair<int, std::uint32_t>> freeIds; // with a count of rewrites that nobody has seen yet
}

struct Texture::Smaller
{
    Smaller(std::vector<std::unique_ptr<PackedPixels>> copies, bool opaque) : texture(std::move(copies), opaque) {}
    Smaller(std::vector<std::uint32_t> made, int width, int height, bool opaque)
        : pixels(std::move(made)), texture(width, height, pixels.data(), opaque)
    {
    }

    const std::vector<std::uint32_t> pixels;
    const Texture texture;
};

Texture::Texture(int width, int height, const std::uint32_t* pixels, bool opaque)
    : width(width), height(height), id(textureCount), pixels(pixels), opaque(opaque), changes{{0, height}}
{
    if (freeIds.empty())
    {
        ++textureCount;
        return;
    }
    std::tie(id, rewrites) = freeIds.back();
    freeIds.pop_back();
}

Texture::Texture(std::vector<std::unique_ptr<PackedPixels>> copies, bool opaque)
    : Texture(copies.front()->Width(), copies.front()->Height(), nullptr, opaque)
{
    changes.clear();
    packed = std::move(copies.front());
    copies.erase(copies.begin());
    if (!copies.empty())
        half = std::make_unique<Smaller>(std::move(copies), opaque);
}

Texture::~Texture()
{
    freeIds.emplace_back(id, rewrites + 1);
}

Rows Texture::RowsOf(float from, float to) const
{
    constexpr float kNeighbours = 0.5f; // are read as well
    const float rows = static_cast<float>(height);
    return {static_cast<int>(std::floor(std::min(from, to) * rows - kNeighbours)),
            static_cast<int>(std::ceil(std::max(from, to) * rows + kNeighbours))};
}

void Texture::Use(float from, float to) const
{
    if (!packed)
        return;
    AddChange(packed->Use(RowsOf(from, to)));
    pixels = packed->Pixels();
}

bool Texture::IsQuick(float from, float to) const
{
    return !packed || !half || packed->IsQuick(RowsOf(from, to));
}

const Texture& Texture::Half() const
{
    if (half)
        return half->texture;
    Use(0, 1);
    half = std::make_unique<Smaller>(HalfSize(pixels, width, height), HalfOf(width), HalfOf(height), opaque);
    return half->texture;
}

void Texture::AddChange(Rows rows) const
{
    if (rows.Empty())
        return;
    std::erase_if(changes,
                  [&rows](const Rows& other)
                  {
                      if (other.end < rows.begin || rows.end < other.begin)
                          return false;
                      rows = {std::min(rows.begin, other.begin), std::max(rows.end, other.end)};
                      return true;
                  });
    changes.push_back(rows);
}

void Texture::Changed(int top, int bottom, bool rewritten)
{
    AddChange({top, bottom});
    rewrites += rewritten;
}

std::vector<Rows> Texture::TakeChanges() const
{
    return std::exchange(changes, {});
}

std::vector<Rows> Texture::AllRows() const
{
    return packed ? packed->InUse() : std::vector<Rows>{{0, height}};
}
