#pragma once

#include <cstdint>
#include <functional>
#include <span>
#include <vector>

struct Rows
{
    int begin = 0, end = 0; // from the first to before the last

    bool operator==(const Rows&) const = default;
    bool Empty() const { return begin >= end; }
};

// The pixels of a large texture that lie packed in a file. They are unpacked strip by strip as they are drawn, and
// their memory is given back once nobody has drawn them for a while.
class PackedPixels
{
public:
    // Fills in the pixels of a strip, over the whole width.
    using Unpack = std::function<void(int strip, std::span<std::uint32_t> pixels)>;

    PackedPixels(int width, int height, int stripRows, Unpack unpack);
    ~PackedPixels();
    PackedPixels(const PackedPixels&) = delete;
    PackedPixels& operator=(const PackedPixels&) = delete;

    int Width() const { return width; }
    int Height() const { return height; }

    // To be called in each frame that draws these rows. Tells which had to be unpacked.
    Rows Use(Rows drawn);
    const std::uint32_t* Pixels() const { return pixels; } // of the rows in use
    std::vector<Rows> InUse() const;

    // Whether using these rows leaves the frame on time. Always, unless somebody watches.
    bool IsQuick(Rows drawn) const;
    static void StayOnTime();

    static void BeginFrame();

private:
    int FirstOf(Rows drawn) const; // the first row of their first strip
    std::size_t PixelsBefore(std::size_t strip) const;
    void GiveBackUnused();
    void GiveBack(std::size_t firstStrip, std::size_t endStrip);

    const int width, height, stripRows;
    const Unpack unpack;
    std::uint32_t* pixels = nullptr;
    std::vector<std::uint32_t> lastUse; // of each strip, as a frame; 0 while it is packed
};
