#pragma once

#include "draw/RasterFill.h"
#include "draw/Workers.h"

#include <memory>
#include <unordered_map>

// Pictures at the size that they have on the screen: what stands still or moves by whole pixels is scaled once and
// copied from then on. They are kept in pieces, so that of a large one only what is seen is scaled.
class ScaledPictures
{
public:
    void MostPixels(std::size_t kept, std::size_t newInFrame)
    {
        most = kept;
        mostNew = newInFrame;
    }

    // Whether a part that isn't kept would have to be unpacked, and this frame has no time for it.
    bool IsLate(const RasterShape& shape, const ScreenRect& area) const;

    // First all that a frame is going to fill, then what of it has become worth keeping.
    void Expect(const RasterShape& shape, const ScreenRect& area);
    void Scale(Workers& workers);

    // Like Fill, from any thread.
    void FillFrom(const RasterShape& shape, const RasterTarget& target) const;

    std::size_t Pixels() const { return pixels; } // that are kept

private:
    struct Piece
    {
        std::unique_ptr<std::uint32_t[]> pixels;
        std::size_t count = 0;
        unsigned made = 0, used = 0; // in which frame
    };
    struct Sight
    {
        std::uint64_t key = 0;
        unsigned frame = 0, times = 0;
    };
    struct Job
    {
        const RasterShape* shape;
        ScreenRect area;
        std::uint32_t* pixels;
    };

    bool IsKnown(std::uint64_t key); // and used now
    bool IsSeenOften(std::uint64_t key);
    bool HasRoom() const { return pixels < most && newPixels < mostNew; }
    void Make(std::uint64_t key, const RasterShape& shape, const ScreenRect& place);
    void Forget(unsigned lasting); // what the last frame didn't show, if it was used for fewer frames

    std::size_t most = 0, mostNew = 0, pixels = 0;
    std::size_t newPixels = 0; // in this frame
    unsigned frame = 1;
    std::unordered_map<std::uint64_t, Piece> pieces;
    std::vector<Sight> sights = std::vector<Sight>(1 << 14); // by the last bits of their keys; a later one takes over
    std::vector<Job> jobs;
};
