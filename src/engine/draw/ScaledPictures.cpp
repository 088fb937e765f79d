/*
 * Keeps scaled pieces of pictures, so that later frames copy them instead of scaling again. Expect
 * goes through the shapes of a frame, reads the texture parts they need and lets Make queue a job
 * for each piece worth keeping. Scale then fills these pieces on the workers, drops old ones and
 * moves on to the next frame number. FillFrom has to come after it, as a queued piece is blank
 * until then. Jobs point to their shapes, which must stay in place from Expect to Scale.
 */
#include "draw/ScaledPictures.h"

#include <algorithm>

namespace
{
constexpr int kPieceWidth = 128, kPieceHeight = 64;
constexpr unsigned kOften = 5;    // frames after its first; what moves slowly looks the same in some, too
constexpr unsigned kLasting = 60; // frames; what was used for that long will be used again
constexpr int kFewestPixels = 64; // of a picture; below, looking it up takes as long as scaling it

bool IsScaled(const RasterShape& shape)
{
    // An unpacked texture that is copied without scaling gains nothing from a second copy.
    const bool isReady = shape.copied && !shape.texture->IsPacked();
    return shape.straight && !isReady && shape.steps.width * std::int64_t{shape.steps.height} >= kFewestPixels;
}

std::uint64_t KeyOf(const TexelSteps& steps, int row, int column)
{
    // Row and column take 32 bits each, so no two pieces of a picture share a number. The last
    // shift brings upper bits down to the lower ones, which choose the place in `sights`.
    const auto number = static_cast<std::uint64_t>(row) << 32 | static_cast<std::uint32_t>(column);
    const std::uint64_t mixed = (steps.hash ^ number) * 0x9e3779b97f4a7c15u;
    return mixed ^ mixed >> 32;
}

// Calls `visit` with the key and the place of each piece that lies in the area.
template <class Visit>
void ForEachPiece(const RasterShape& shape, const ScreenRect& area, const Visit& visit)
{
    const TexelSteps& steps = shape.steps;
    const ScreenRect whole{steps.left, steps.top, steps.left + steps.width, steps.top + steps.height};
    const ScreenRect seen = shape.bounds.Within(area);
    if (seen.Empty())
        return;
    // The 1 taken off keeps out a piece that is only bordered on: 64 seen rows from the top end in
    // row 63 / 64 = 0, not 1.
    for (int row = (seen.top - steps.top) / kPieceHeight; row <= (seen.bottom - 1 - steps.top) / kPieceHeight; ++row)
        for (int column = (seen.left - steps.left) / kPieceWidth; column <= (seen.right - 1 - steps.left) / kPieceWidth;
             ++column)
        {
            // Pieces at the right and bottom are cut to the picture: a width of 300 gives 128, 128
            // and 44.
            const int left = steps.left + column * kPieceWidth, top = steps.top + row * kPieceHeight;
            visit(KeyOf(steps, row, column),
                  ScreenRect{left, top, left + kPieceWidth, top + kPieceHeight}.Within(whole));
        }
}
}

// What moves by parts of a pixel or grows looks different each time; keeping that would only cost.
bool ScaledPictures::IsSeenOften(std::uint64_t key)
{
    // Another key in the same place starts the count again, which only delays keeping a piece.
    Sight& sight = sights[key % sights.size()];
    if (sight.key != key)
        sight = {key, frame};
    // Counts a frame once, however many shapes ask in it. The first sight counts as 0, so a piece
    // seen in each frame from 1 on is seen often in frame 6.
    sight.times += std::exchange(sight.frame, frame) != frame;
    return sight.times >= kOften;
}

void ScaledPictures::Expect(const RasterShape& shape, const ScreenRect& area)
{
    if (!IsScaled(shape))
        return shape.ReadTexture(area.Within(shape.bounds));
    ForEachPiece(shape, area,
                 [&](std::uint64_t key, const ScreenRect& place)
                 {
                     if (IsKnown(key))
                         return;
                     // IsSeenOften comes first so that it also counts in frames without room.
                     if (IsSeenOften(key) && HasRoom())
                         Make(key, shape, place);
                     else
                         shape.ReadTexture(place.Within(area));
                 });
}

bool ScaledPictures::IsLate(const RasterShape& shape, const ScreenRect& area) const
{
    if (!IsScaled(shape))
        return shape.IsLate(area.Within(shape.bounds));
    bool late = false;
    ForEachPiece(shape, area,
                 [&](std::uint64_t key, const ScreenRect& place)
                 { late = late || (!pieces.contains(key) && shape.IsLate(place.Within(area).Within(shape.bounds))); });
    return late;
}

bool ScaledPictures::IsKnown(std::uint64_t key)
{
    const auto known = pieces.find(key);
    if (known == pieces.end())
        return false;
    known->second.used = frame;
    return true;
}

void ScaledPictures::Make(std::uint64_t key, const RasterShape& shape, const ScreenRect& place)
{
    // The whole piece is scaled, even what lies outside the area, so all of its texels are needed.
    shape.ReadTexture(place);
    const auto count = static_cast<std::size_t>((place.right - place.left) * (place.bottom - place.top));
    Piece& piece = pieces[key];
    piece = {std::make_unique<std::uint32_t[]>(count), count, frame, frame};
    // Counted at once, so that HasRoom already knows of it when the next piece asks.
    pixels += count;
    newPixels += count;
    jobs.push_back({&shape, place, piece.pixels.get()});
}

void ScaledPictures::Scale(Workers& workers)
{
    const auto scale = [this](int i)
    {
        const Job& job = jobs[static_cast<std::size_t>(i)];
        // A shifted copy of the shape puts the piece's corner at 0, 0. White keeps the texture's
        // own colours; each shape's colour comes in when FillFrom lays the piece.
        RasterShape piece = *job.shape;
        piece.steps.left -= job.area.left;
        piece.steps.top -= job.area.top;
        piece.bounds = {0, 0, job.area.right - job.area.left, job.area.bottom - job.area.top};
        piece.color = 0xffffffff;
        Fill(piece, {job.pixels, piece.bounds.right, piece.bounds});
    };
    workers.Run(static_cast<int>(jobs.size()), scale);
    jobs.clear();
    newPixels = 0;
    if (pixels >= most)
    {
        // First goes what was used for fewer than 60 frames. If three quarters are still taken,
        // the frame number as limit lets go of everything that this frame didn't use, as no piece
        // is older than that.
        Forget(kLasting);
        if (pixels >= most / 4 * 3)
            Forget(frame);
    }
    // Only after Forget, which tells by the number what this frame used.
    ++frame;
}

void ScaledPictures::Forget(unsigned lasting)
{
    std::erase_if(pieces,
                  [=, this](const auto& entry)
                  {
                      const Piece& piece = entry.second;
                      const bool goes = piece.used != frame && piece.used - piece.made < lasting;
                      pixels -= goes ? piece.count : 0;
                      return goes;
                  });
}

void ScaledPictures::FillFrom(const RasterShape& shape, const RasterTarget& target) const
{
    if (!IsScaled(shape))
        return Fill(shape, target);
    const auto fill = [&](std::uint64_t key, const ScreenRect& place)
    {
        const ScreenRect area = place.Within(shape.bounds).Within(target.area);
        const auto found = pieces.find(key);
        // A piece that isn't kept is scaled straight into the target, only within its own area, so
        // no pixel is mixed twice.
        if (found == pieces.end())
            return Fill(shape, {target.pixels, target.pitch, area});
        const int width = place.right - place.left;
        const std::uint32_t* from =
            found->second.pixels.get() + (area.top - place.top) * width + area.left - place.left;
        for (int y = area.top; y < area.bottom; ++y, from += width)
            Lay(from, shape.color, target.pixels + static_cast<std::ptrdiff_t>(y) * target.pitch + area.left,
                area.right - area.left);
    };
    ForEachPiece(shape, target.area, fill);
}
