#pragma once

#include "draw/PixelMemory.h"

#include <functional>
#include <optional>
#include <vector>

struct Rows
{
    int begin = 0, end = 0; // from the first to before the last

    bool operator==(const Rows&) const = default;
    bool Empty() const { return begin >= end; }
};

// The pixels of a large texture that lie packed in a file. They are unpacked strip by strip as they are shown, and
// their memory is given back once no renderer has read them for a while: it may keep what it made of them.
class PackedPixels
{
public:
    // Fills in the pixels of a strip, over the whole width.
    using Unpack = std::function<void(int strip, std::span<std::uint32_t> pixels)>;

    PackedPixels(int width, int height, int stripRows, Unpack unpack);
    ~PackedPixels();
    PackedPixels(const PackedPixels&) = delete;
    PackedPixels& operator=(const PackedPixels&) = delete;

    // What was unpacked once is never given back. For a small copy: it is at hand when larger ones come too late.
    void Stay() { stays = true; }

    int Width() const { return width; }
    int Height() const { return height; }

    // Before a frame shows these rows, or reads them. Says whether they will be on time, and if not, makes the next
    // one's way shorter. A renderer may have what was shown before, and then reads nothing.
    bool Prepare(Rows rows, bool reads);
    void Show(Rows shown);
    // Those shown in this frame of which a renderer has no copy yet; it notes in `copied` that it makes one.
    std::vector<Rows> TakeMissing(std::vector<bool>& copied) const;

    // Before these rows are read, in this frame or in another.
    void Read(Rows rows);
    const std::uint32_t* Pixels() const { return memory ? memory->Pixels() : nullptr; }

    static void BeginFrame();

private:
    struct Strip
    {
        std::uint32_t shown = 0, read = 0; // in which frame last
        bool isUnpacked = false;
    };

    std::size_t PixelsBefore(std::size_t strip) const;
    std::span<std::uint32_t> Place(std::size_t firstStrip, std::size_t endStrip) const;
    std::span<Strip> StripsOf(Rows rows);
    void Fetch(Strip& strip);
    std::size_t GiveBackUnread(std::size_t most); // says how many bytes it was, at most so many

    const int width, height, stripRows;
    const Unpack unpack;
    std::optional<PixelMemory> memory; // once something of it was read
    std::vector<Strip> strips;
    bool stays = false;
};
