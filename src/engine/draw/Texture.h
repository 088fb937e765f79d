#pragma once

#include <cstdint>
#include <functional>
#include <memory>
#include <span>
#include <utility>

// Pixels that shapes are filled with: 0xAARRGGBB, alpha multiplied in. They live as long as the texture.
class Texture
{
public:
    // `smaller` holds copies made ahead, each half as large as the one before.
    Texture(int width, int height, const std::uint32_t* pixels, bool opaque = false,
            std::span<const std::uint32_t* const> smaller = {});
    ~Texture();
    Texture(const Texture&) = delete;
    Texture& operator=(const Texture&) = delete;

    // What brings in its pixels. Nobody reads them before Use().
    void BeforeUse(std::function<void()> call) { beforeUse = std::move(call); }
    void Use() const
    {
        if (beforeUse)
            std::exchange(beforeUse, {})();
    }

    int Width() const { return width; }
    int Height() const { return height; }
    const std::uint32_t* Pixels() const { return pixels; }
    bool Opaque() const { return opaque; }
    int Id() const { return id; } // counts from 0, for a renderer's own list; a later texture may take it over

    // The same at half the size, for when it is shown small; made at first use unless it was given. Not for textures
    // that change.
    const Texture& Half() const;

    // Tells that rows were filled; `rewritten` when what was drawn before looks different now.
    void Changed(int top, int bottom, bool rewritten = false);
    std::uint32_t Rewrites() const { return rewrites; }
    // The rows changed since the renderer last asked, from first to before last.
    std::pair<int, int> TakeChanges() const;

private:
    struct Smaller;

    int width, height, id;
    const std::uint32_t* pixels;
    std::span<const std::uint32_t* const> smaller;
    bool opaque;
    std::uint32_t rewrites = 0;
    mutable std::function<void()> beforeUse;
    mutable std::unique_ptr<Smaller> half;
    mutable int changedTop = 0, changedBottom = 0;
};
