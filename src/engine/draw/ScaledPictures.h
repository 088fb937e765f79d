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
        unsigned used = 0; // in which frame
    };
    struct Sight
    {
        std::uint64_t key = 0;
        unsigned frame = 0;
    };
    struct Job
    {
        const RasterShape* shape;
        ScreenRect area;
        std::uint32_t* pixels;
    };

    bool WasSeenBefore(std::uint64_t key);
    void Forget();

    std::size_t most = 0, mostNew = 0, pixels = 0;
    std::size_t newPixels = 0; // in this frame
    unsigned frame = 1;
    std::unordered_map<std::uint64_t, Piece> pieces;
    std::vector<Sight> sights = std::vector<Sight>(1 << 14); // by the last bits of their keys; a later one takes over
    std::vector<Job> jobs;
};
