#pragma once

#include <cstdint>
#include <span>

// Room for many pixels. It costs only an address until it is fetched from the system, and can be given back in parts.
class PixelMemory
{
public:
    // `whole` when nearly all of it is going to be used: then it comes in large pieces, which is much quicker.
    PixelMemory(std::size_t pixels, bool whole);
    ~PixelMemory();
    PixelMemory(const PixelMemory&) = delete;
    PixelMemory& operator=(const PixelMemory&) = delete;

    std::uint32_t* Pixels() const { return pixels; }

    void Fetch(std::span<std::uint32_t> part) const;
    void GiveBack(std::span<std::uint32_t> part) const; // its pixels are lost

private:
    std::size_t size; // in bytes
    void* start;
    std::uint32_t* pixels;
};
