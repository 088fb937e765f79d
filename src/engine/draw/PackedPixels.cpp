/*
 * Keeps large textures unpacked only where they are needed, in strips of rows. Within a frame,
 * Prepare unpacks ahead as far as the budget allows, Show marks what is seen, TakeMissing lists
 * the marked strips that a renderer hasn't copied, and Read unpacks what is still packed before it
 * is used. BeginFrame counts the frames by which strips are judged, and goes round the living
 * pictures to give back memory that went unread.
 */
#include "draw/PackedPixels.h"

#include "draw/FrameBudget.h"

#include <algorithm>

namespace
{
constexpr std::uint32_t kKept = 300;            // frames for which an unread strip stays
constexpr std::size_t kLookedAt = 8;            // pictures in a frame, for unread strips
constexpr std::size_t kMostBytes = 12'000'000;  // a graphics card gets them in the same frame
constexpr double kForReading = 1.6;             // times the usual budget: what is read was seen before
constexpr std::size_t kMostGivenBack = 1 << 21; // bytes in a frame: the system takes its time for it
constexpr int kWidePage = 700; // in pixels; from there on a page holds large pictures, which are shown whole

// Starts at 1, since 0 in a strip means that it was never shown.
std::uint32_t frame = 1;
std::size_t unpackedBytes = 0; // in this frame
std::size_t looksNext = 0;     // which picture, for unread strips

std::vector<PackedPixels*>& All()
{
    static auto& all = *new std::vector<PackedPixels*>; // stays until the last picture has gone at the program's end
    return all;
}
}

// The number of strips is rounded up: 100 rows in strips of 32 make 4, the last with 4 rows.
PackedPixels::PackedPixels(int width, int height, int stripRows, Unpack unpack)
    : width(width), height(height), stripRows(stripRows), unpack(std::move(unpack)),
      strips(static_cast<std::size_t>((height + stripRows - 1) / stripRows))
{
    All().push_back(this);
}

PackedPixels::~PackedPixels()
{
    std::erase(All(), this);
}

std::size_t PackedPixels::PixelsBefore(std::size_t strip) const
{
    const std::size_t rowsBefore =
        std::min(strip * static_cast<std::size_t>(stripRows), static_cast<std::size_t>(height));
    return rowsBefore * static_cast<std::size_t>(width);
}

std::span<std::uint32_t> PackedPixels::Place(std::size_t firstStrip, std::size_t endStrip) const
{
    return {memory->Pixels() + PixelsBefore(firstStrip), memory->Pixels() + PixelsBefore(endStrip)};
}

// Includes strips that are touched only in part: with 32 rows each, rows 40 to 70 give strips 1
// and 2.
std::span<PackedPixels::Strip> PackedPixels::StripsOf(Rows rows)
{
    const int begin = std::clamp(rows.begin, 0, height) / stripRows;
    const int end = (std::clamp(rows.end, 0, height) + stripRows - 1) / stripRows;
    return std::span(strips).subspan(static_cast<std::size_t>(begin),
                                     static_cast<std::size_t>(std::max(end - begin, 0)));
}

void PackedPixels::Fetch(Strip& strip)
{
    const FrameBudget::Preparation preparation;
    if (!memory)
        memory.emplace(PixelsBefore(strips.size()), width >= kWidePage);
    // The number comes from the address, so the strip must be an element of the vector, not a
    // copy.
    const auto number = static_cast<std::size_t>(&strip - strips.data());
    const std::span<std::uint32_t> place = Place(number, number + 1);
    memory->Fetch(place);
    unpack(static_cast<int>(number), place);
    // Counts as read, or BeginFrame could give the strip back before anyone used it.
    strip.read = frame;
    strip.isUnpacked = true;
    unpackedBytes += place.size_bytes();
    if (unpackedBytes >= kMostBytes)
        FrameBudget::Spend();
}

bool PackedPixels::Prepare(Rows rows, bool reads)
{
    if (!FrameBudget::StaysOnTime())
        return true;
    const bool needsAll = reads || FrameBudget::IsCovered();
    for (Strip& strip : StripsOf(rows))
    {
        // In frame 10, a strip last shown in frame 9 passes as known, one last shown in frame 8
        // doesn't.
        const bool isKnown = !needsAll && strip.shown != 0 && strip.shown + 1 >= frame;
        if (strip.isUnpacked || isKnown)
            continue;
        // Strips unpacked so far stay, so the next attempt goes on from there.
        if (FrameBudget::IsSpent(reads ? kForReading : 1))
            return false;
        Fetch(strip);
    }
    return true;
}

void PackedPixels::Show(Rows shown)
{
    for (Strip& strip : StripsOf(shown))
        strip.shown = frame;
}

std::vector<Rows> PackedPixels::TakeMissing(std::vector<bool>& copied) const
{
    copied.resize(strips.size());
    std::vector<Rows> missing;
    for (std::size_t i = 0; i < strips.size(); ++i)
    {
        if (copied[i] || strips[i].shown != frame)
            continue;
        copied[i] = true;
        const int begin = static_cast<int>(i) * stripRows;
        // Neighbors are joined: strips 1, 2 and 4 of 32 rows become rows 32 to 96 and 128 to 160.
        if (missing.empty() || missing.back().end < begin)
            missing.push_back({begin, begin});
        missing.back().end = std::min(begin + stripRows, height);
    }
    return missing;
}

// Doesn't ask the budget: the pixels have to be there when this returns.
void PackedPixels::Read(Rows rows)
{
    for (Strip& strip : StripsOf(rows))
        if (strip.isUnpacked)
            strip.read = frame;
        else
            Fetch(strip);
}

void PackedPixels::BeginFrame()
{
    unpackedBytes = 0;
    ++frame;
    const std::vector<PackedPixels*>& all = All();
    std::size_t most = kMostGivenBack;
    for (std::size_t i = 0; i < std::min(kLookedAt, all.size()) && most > 0; ++i)
    {
        looksNext %= all.size();
        most -= all[looksNext]->GiveBackUnread(most);
        // Stays at this picture when the limit was reached, as it may have more to give.
        looksNext += most > 0;
    }
}

std::size_t PackedPixels::GiveBackUnread(std::size_t most)
{
    // A strip read in frame 10 counts as used up to frame 310.
    const auto isUsed = [](const Strip& strip) { return strip.isUnpacked && strip.read + kKept >= frame; };
    std::size_t given = 0;
    for (std::size_t first = 0, end = 0; first < strips.size() && given < most && !stays; first = end + 1)
    {
        const std::size_t before = given;
        for (end = first; end < strips.size() && !isUsed(strips[end]) && given < most; ++end)
            if (std::exchange(strips[end].isUnpacked, false))
                given += Place(end, end + 1).size_bytes();
        if (given > before) // what lies between may have come with them, in one large piece
            memory->GiveBack(Place(first, end));
    }
    // The last strip may exceed the limit, but BeginFrame subtracts the result from an unsigned
    // number, which must not fall below 0.
    return std::min(given, most);
}
