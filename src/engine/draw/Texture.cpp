/*
 * Gives shapes their pixels, either from memory that the caller keeps or from packed copies that
 * are made ready on demand. A packed texture holds the largest copy itself and nests the smaller
 * ones in `half`, so Show walks down that chain until a copy is ready in time. The id and the
 * count of rewrites together tell a renderer which content it has seen, and TakeChanges hands it
 * the rows to fetch.
 */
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

    // Has to stand before `texture`, which is given its address while being built.
    const std::vector<std::uint32_t> pixels;
    const Texture texture;
};

Texture::Texture(int width, int height, const std::uint32_t* pixels, bool opaque)
    : width(width), height(height), id(textureCount), pixels(pixels), opaque(opaque)
{
    if (freeIds.empty())
    {
        ++textureCount;
        return;
    }
    // A reused id goes on from its old count plus one, so the new content isn't taken for the old.
    std::tie(id, rewrites) = freeIds.back();
    freeIds.pop_back();
}

Texture::Texture(std::vector<std::unique_ptr<PackedPixels>> copies, bool opaque)
    : Texture(copies.front()->Width(), copies.front()->Height(), nullptr, opaque)
{
    packed = std::move(copies.front());
    copies.erase(copies.begin());
    // The smallest copy has nothing below it that Show could fall back on.
    if (copies.empty())
        packed->Stay();
    else
        half = std::make_unique<Smaller>(std::move(copies), opaque);
}

Texture::~Texture()
{
    freeIds.emplace_back(id, rewrites + 1);
}

const Texture& Texture::Show(float from, float to) const
{
    if (!packed)
        return *this;
    constexpr float kNeighbours = 0.5f; // are read as well
    const float length = static_cast<float>(height);
    // At a height of 100, 0.2 to 0.5 gives rows 19 to 51. Nothing is clamped here: 0 to 1 gives -1
    // to 101.
    const Rows rows{static_cast<int>(std::floor(std::min(from, to) * length - kNeighbours)),
                    static_cast<int>(std::ceil(std::max(from, to) * length + kNeighbours))};
    if (half && !packed->Prepare(rows, false))
        return half->texture.Show(from, to);
    packed->Show(rows);
    return *this;
}

void Texture::Read(Rows rows) const
{
    if (!packed)
        return;
    packed->Read(rows);
    // Null for a packed texture until its first reading.
    pixels = packed->Pixels();
}

const Texture& Texture::Half() const
{
    if (half)
        return half->texture;
    Read({0, height});
    half = std::make_unique<Smaller>(HalfSize(pixels, width, height), HalfOf(width), HalfOf(height), opaque);
    return half->texture;
}

void Texture::Changed(int top, int bottom, bool rewritten)
{
    // One range has to cover everything: 10 to 20 and then 40 to 50 become 10 to 50.
    changes = changes.Empty() ? Rows{top, bottom} : Rows{std::min(changes.begin, top), std::max(changes.end, bottom)};
    rewrites += rewritten;
}

std::vector<Rows> Texture::TakeChanges(std::vector<bool>& copied) const
{
    if (packed)
        return packed->TakeMissing(copied);
    const Rows changed = std::exchange(changes, {});
    // A first reading takes all rows, which include the changes just cleared.
    if (copied.empty())
    {
        copied = {true};
        return {{0, height}};
    }
    return changed.Empty() ? std::vector<Rows>() : std::vector<Rows>{changed};
}
