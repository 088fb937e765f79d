#pragma once

#include "draw/PackedPixels.h"

#include <memory>

// Pixels that shapes are filled with: 0xAARRGGBB, alpha multiplied in. They live as long as the texture.
class Texture
{
public:
    Texture(int width, int height, const std::uint32_t* pixels, bool opaque = false);
    // `copies` are its pixels and then smaller ones made ahead, each half as large as the one before.
    explicit Texture(std::vector<std::unique_ptr<PackedPixels>> copies, bool opaque = false);
    ~Texture();
    Texture(const Texture&) = delete;
    Texture& operator=(const Texture&) = delete;

    // The same, or a smaller copy if that would come too late for this frame, which is to show it from one height to
    // another, 0 to 1.
    const Texture& Show(float from, float to) const;
    // Whether there is a smaller copy, and no time left in this frame to get these rows ready, as it does otherwise.
    bool IsLate(Rows rows) const { return packed && half && !packed->Prepare(rows, true); }
    // To be called before these rows of the pixels are read.
    void Read(Rows rows) const;

    bool IsPacked() const { return static_cast<bool>(packed); }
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
    // Rows that a renderer with a copy of its own has to read anew. What it has is noted in `copied`, at first empty.
    std::vector<Rows> TakeChanges(std::vector<bool>& copied) const;

private:
    struct Smaller;

    int width, height, id;
    mutable const std::uint32_t* pixels;
    std::unique_ptr<PackedPixels> packed;
    bool opaque;
    std::uint32_t rewrites = 0;
    mutable std::unique_ptr<Smaller> half;
    mutable Rows changes;
};
