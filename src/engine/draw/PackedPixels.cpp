#include "draw/PackedPixels.h"

#include <algorithm>
#include <limits>
#include <new>
#include <sys/mman.h>

namespace
{
constexpr std::uint32_t kPause = 60;         // frames from one look for unused strips to the next
constexpr std::uint32_t kKept = 10 * kPause; // frames for which an unused one stays
constexpr std::uintptr_t kMemoryPage = 4096;

std::uint32_t frame = 1;
std::size_t mostPerFrame = std::numeric_limits<std::size_t>::max(), unpackedNow = 0; // bytes

std::vector<PackedPixels*>& All()
{
    static std::vector<PackedPixels*> all;
    return all;
}

// Only an address: the system hands out memory for what is written.
std::uint32_t* Reserve(std::size_t count)
{
    constexpr int kHow = MAP_PRIVATE | MAP_ANONYMOUS | MAP_NORESERVE;
    void* const place = mmap(nullptr, count * sizeof(std::uint32_t), PROT_READ | PROT_WRITE, kHow, -1, 0);
    if (place == MAP_FAILED)
        throw std::bad_alloc();
    return static_cast<std::uint32_t*>(place);
}

// All at once costs half of what it costs page by page. Older systems can't.
void FetchMemory(std::span<std::uint32_t> place)
{
#ifdef MADV_POPULATE_WRITE
    const auto begin = reinterpret_cast<std::uintptr_t>(place.data()), before = begin % kMemoryPage;
    madvise(reinterpret_cast<void*>(begin - before), place.size_bytes() + before, MADV_POPULATE_WRITE);
#endif
}
}

PackedPixels::PackedPixels(int width, int height, int stripRows, Unpack unpack)
    : width(width), height(height), stripRows(stripRows), unpack(std::move(unpack)),
      lastUse(static_cast<std::size_t>((height + stripRows - 1) / stripRows))
{
    All().push_back(this);
}

PackedPixels::~PackedPixels()
{
    std::erase(All(), this);
    if (pixels)
        munmap(pixels, PixelsBefore(lastUse.size()) * sizeof *pixels);
}

std::size_t PackedPixels::PixelsBefore(std::size_t strip) const
{
    const std::size_t rowsBefore =
        std::min(strip * static_cast<std::size_t>(stripRows), static_cast<std::size_t>(height));
    return rowsBefore * static_cast<std::size_t>(width);
}

int PackedPixels::FirstOf(Rows drawn) const
{
    return std::max(drawn.begin, 0) / stripRows * stripRows;
}

Rows PackedPixels::Use(Rows drawn)
{
    if (!pixels)
        pixels = Reserve(PixelsBefore(lastUse.size()));
    Rows fresh;
    for (int row = FirstOf(drawn); row < std::min(drawn.end, height); row += stripRows)
    {
        const auto strip = static_cast<std::size_t>(row / stripRows);
        if (std::exchange(lastUse[strip], frame) != 0)
            continue;
        const std::span place(pixels + PixelsBefore(strip), pixels + PixelsBefore(strip + 1));
        FetchMemory(place);
        unpack(row / stripRows, place);
        unpackedNow += place.size_bytes();
        fresh = {fresh.Empty() ? row : fresh.begin, std::min(row + stripRows, height)};
    }
    return fresh;
}

std::vector<Rows> PackedPixels::InUse() const
{
    std::vector<Rows> found;
    for (int row = 0; row < height; row += stripRows)
        if (lastUse[static_cast<std::size_t>(row / stripRows)] != 0)
        {
            if (found.empty() || found.back().end < row)
                found.push_back({row, row});
            found.back().end = std::min(row + stripRows, height);
        }
    return found;
}

bool PackedPixels::IsQuick(Rows drawn) const
{
    if (unpackedNow < mostPerFrame)
        return true;
    for (int row = FirstOf(drawn); row < std::min(drawn.end, height); row += stripRows)
        if (lastUse[static_cast<std::size_t>(row / stripRows)] == 0)
            return false;
    return true;
}

void PackedPixels::StayOnTime()
{
    constexpr std::size_t kFewMilliseconds = 6'000'000;
    mostPerFrame = kFewMilliseconds;
}

void PackedPixels::BeginFrame()
{
    unpackedNow = 0;
    if (++frame % kPause == 0)
        for (PackedPixels* const packed : All())
            packed->GiveBackUnused();
}

void PackedPixels::GiveBackUnused()
{
    const auto isUnused = [](std::uint32_t use) { return use != 0 && use + kKept < frame; };
    auto first = std::find_if(lastUse.begin(), lastUse.end(), isUnused);
    while (first != lastUse.end())
    {
        const auto end = std::find_if_not(first, lastUse.end(), isUnused);
        GiveBack(static_cast<std::size_t>(first - lastUse.begin()), static_cast<std::size_t>(end - lastUse.begin()));
        std::fill(first, end, 0);
        first = std::find_if(end, lastUse.end(), isUnused);
    }
}

void PackedPixels::GiveBack(std::size_t firstStrip, std::size_t endStrip)
{
    // What shares a page of memory with a neighbour stays.
    const auto begin = reinterpret_cast<std::uintptr_t>(pixels + PixelsBefore(firstStrip)) + kMemoryPage - 1;
    const auto end = reinterpret_cast<std::uintptr_t>(pixels + PixelsBefore(endStrip));
    const std::uintptr_t from = begin / kMemoryPage * kMemoryPage, to = end / kMemoryPage * kMemoryPage;
    if (from < to)
        madvise(reinterpret_cast<void*>(from), to - from, MADV_DONTNEED);
}
