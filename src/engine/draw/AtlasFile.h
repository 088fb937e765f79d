#pragma once

#include "draw/AtlasFormat.h"

#include <array>
#include <cstdint>
#include <functional>
#include <memory>
#include <span>
#include <string>
#include <string_view>
#include <vector>

// One page of pixels: 0xAARRGGBB in machine order (SDL_PIXELFORMAT_ARGB8888), alpha multiplied in.
struct AtlasPage
{
    int width = 0;
    int height = 0;
    bool opaque = false; // a backdrop: draw it without blending
    std::span<const uint32_t> pixels;
    std::array<const uint32_t*, AtlasFormat::kSmallerCopies> smaller = {}; // each half as large as the one before
};

// A rectangle in design pixels, measured from the anchor of the drawing, y down.
struct AtlasRect
{
    float left = 0, top = 0, width = 0, height = 0;
};

// One piece of a drawing. A joint without a picture of its own has page -1.
struct AtlasPart
{
    std::string_view name;   // empty in a drawing that has only one
    std::string_view parent; // the part that it hangs on, which may come from another picture
    int page = -1;
    int x = 0, y = 0, w = 0, h = 0; // on the page, in its pixels
    AtlasRect place;
    float pivotX = 0, pivotY = 0; // the joint it turns about, also measured from the anchor
};

// A drawing, or one part of it under the name "drawing/part". Its parts are drawn in their order.
struct AtlasPicture
{
    std::string_view name;
    AtlasRect bounds; // of the whole drawing, clear edges included
    float borderLeft = 0, borderTop = 0, borderRight = 0, borderBottom = 0;
    std::span<const AtlasPart> parts;

    bool IsSliced() const { return borderLeft + borderTop + borderRight + borderBottom > 0; }
};

// The pictures that are shown together, kept ready to be handed to the renderer. Everything it gives out lives as long
// as the atlas itself.
class AtlasFile
{
public:
    // Throws std::runtime_error when the file can't be read or isn't an atlas.
    explicit AtlasFile(const std::string& path);
    // One of so many bytes that come from elsewhere: `read` fills in the first ones, as many as there is room for. The
    // pixels stay clear until they are asked for.
    using ReadStart = std::function<bool(std::span<char> start)>;
    AtlasFile(const std::string& name, std::size_t size, ReadStart read);
    ~AtlasFile();
    AtlasFile(AtlasFile&&) noexcept;
    AtlasFile& operator=(AtlasFile&&) noexcept;

    // Nothing when the atlas has no picture of this name.
    const AtlasPicture* Find(std::string_view name) const;

    std::span<const AtlasPicture> Pictures() const { return pictures; }
    std::span<const AtlasPage> Pages() const { return pages; }

    bool HasPixels() const { return !readPixels; }
    void ReadPixels();

private:
    class Mapping;
    AtlasFile(std::unique_ptr<Mapping> mapping, const std::string& path);
    static uint64_t IndexSize(const Mapping& bytes);

    std::unique_ptr<Mapping> mapping;
    ReadStart readPixels;
    std::vector<AtlasPage> pages;
    std::vector<AtlasPart> parts;
    std::vector<AtlasPicture> pictures;
};
