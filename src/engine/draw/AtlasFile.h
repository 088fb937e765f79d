#pragma once

#include "draw/AtlasFormat.h"

#include <cstdint>
#include <functional>
#include <memory>
#include <span>
#include <string>
#include <string_view>
#include <vector>

// The measures of a page of pixels, or of a smaller copy of one, and where it begins among the strips of the file.
struct AtlasPage
{
    int width = 0;
    int height = 0;
    std::size_t firstStrip = 0;
    bool opaque = false; // a backdrop: draw it without blending

    int Strips() const { return (height + AtlasFormat::kStripRows - 1) / AtlasFormat::kStripRows; }
    AtlasPage Half() const; // the next smaller copy; there are AtlasFormat::kSmallerCopies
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

// The pictures that are shown together. Everything it gives out lives as long as the atlas itself.
class AtlasFile
{
public:
    // Throws std::runtime_error when the file can't be read or isn't an atlas.
    explicit AtlasFile(const std::string& path);
    // One of so many bytes that lie elsewhere: `read` gets those from an offset on, or says that it can't.
    using ReadPart = std::function<bool(std::uint64_t offset, std::span<char> part)>;
    AtlasFile(const std::string& name, std::uint64_t size, ReadPart read);
    ~AtlasFile();
    AtlasFile(AtlasFile&&) noexcept;
    AtlasFile& operator=(AtlasFile&&) noexcept;

    // Nothing when the atlas has no picture of this name.
    const AtlasPicture* Find(std::string_view name) const;

    std::span<const AtlasPicture> Pictures() const { return pictures; }
    std::span<const AtlasPage> Pages() const { return pages; }

    // Pixels are 0xAARRGGBB in machine order (SDL_PIXELFORMAT_ARGB8888), alpha multiplied in. Those of a strip fill the
    // whole width; they are clear where the file is damaged.
    void Unpack(const AtlasPage& page, int strip, std::span<std::uint32_t> pixels) const;
    std::vector<std::uint32_t> Unpack(const AtlasPage& page) const;

private:
    class Index;
    class OpenFile;

    AtlasFile(const std::string& path, const std::shared_ptr<const OpenFile>& file);
    void AddPages();
    void AddParts();
    void AddPictures();

    std::string name;
    ReadPart read;
    std::unique_ptr<Index> index;
    std::vector<AtlasPage> pages;
    std::vector<AtlasPart> parts;
    std::vector<AtlasPicture> pictures;
};
