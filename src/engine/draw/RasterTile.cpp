/*
 * Draws a part of the picture anew only where its shapes changed since the last frame. After
 * Begin, Add collects the looks from back to front, and Changes compares them with the last ones
 * and plans how many of the lowest shapes the ground is to hold. BlurLate may then pick smaller
 * textures, which Expect takes note of. Draw has to come last: it brings the ground up to date and
 * sets `kept`, from which the other two learn what is left to draw.
 */
#include "draw/RasterTile.h"

#include <algorithm>

namespace
{
constexpr int kRestless = 10; // frames; what changes again within them goes on changing
constexpr std::uint32_t kBlack = 0xff000000;

ScreenRect Around(const ScreenRect& a, const ScreenRect& b)
{
    if (a.Empty())
        return b;
    return {std::min(a.left, b.left), std::min(a.top, b.top), std::max(a.right, b.right), std::max(a.bottom, b.bottom)};
}

template <class Visit>
void ForEachRow(const ScreenRect& area, int pitch, const Visit& visit)
{
    for (int y = area.top; y < area.bottom; ++y)
        visit(static_cast<std::ptrdiff_t>(y) * pitch + area.left, area.right - area.left);
}

void Copy(const std::uint32_t* from, std::uint32_t* to, int pitch, const ScreenRect& area)
{
    ForEachRow(area, pitch, [&](std::ptrdiff_t at, int count) { std::copy_n(from + at, count, to + at); });
}

void Blacken(std::uint32_t* pixels, int pitch, const ScreenRect& area)
{
    ForEachRow(area, pitch, [&](std::ptrdiff_t at, int count) { std::fill_n(pixels + at, count, kBlack); });
}
}

void RasterTile::Begin()
{
    looks.swap(lastLooks);
    looks.clear();
}

void RasterTile::Add(int number, const RasterShape& shape)
{
    // What was added before lies behind a shape that covers the whole tile, so it can't be seen
    // and needn't be compared.
    if (shape.Hides(area))
        looks.clear();
    looks.push_back({number, shape.hash, shape.bounds});
}

void RasterTile::Forget()
{
    looks.assign(1, {0, 0, area}); // like no shape that may come
    kept = 0;
}

bool RasterTile::Changes(bool hasVeil)
{
    const bool wasVeiled = std::exchange(isVeiled, hasVeil);
    const auto change = std::ranges::mismatch(looks, lastLooks, {}, &Look::hash, &Look::hash);
    // True when all shapes of the last frame are still there, with any new ones on top.
    const bool grew = change.in2 == lastLooks.end();
    if (grew && change.in1 == looks.end())
    {
        ++rested;
        return false;
    }
    const auto same = change.in1 - looks.begin();
    changed = Differences(static_cast<std::size_t>(same)).Within(area);
    PlanGround(static_cast<int>(same), grew);
    if (isVeiled && !wasVeiled)
        PlanVeil();
    return true;
}

// All that it covers is needed in each of the next frames.
void RasterTile::PlanVeil()
{
    fromPicture = false;
    // Overrules PlanGround: all but the topmost shape go on the ground.
    wanted = still = static_cast<int>(looks.size()) - 1;
}

// What surrounds all shapes that came, went or look different.
ScreenRect RasterTile::Differences(std::size_t same) const
{
    std::size_t end = looks.size(), lastEnd = lastLooks.size();
    // Equal ends are skipped too: with 10 shapes before and one put in at place 4, only the bounds
    // of that one remain.
    while (end > same && lastEnd > same && looks[end - 1].hash == lastLooks[lastEnd - 1].hash)
        --end, --lastEnd;
    ScreenRect around;
    const bool inPairs = end == lastEnd;
    for (std::size_t i = same; i < std::max(end, lastEnd); ++i)
    {
        if (inPairs && looks[i].hash == lastLooks[i].hash)
            continue;
        if (i < end)
            around = Around(around, looks[i].bounds);
        if (i < lastEnd)
            around = Around(around, lastLooks[i].bounds);
    }
    return around;
}

void RasterTile::PlanGround(int same, bool grew)
{
    const int alwaysStill = std::min(same, still);
    const bool goesOn = rested < kRestless;
    still = same;
    rested = 0;
    // The ground shows a shape that has changed, so it can't be built upon any more.
    if (kept > same)
        kept = 0;
    fromPicture = grew && kept < same; // what is new lies on top, so the picture shows the others
    // If the picture can't be used, with kept 3, same 8, still 6 and a change 2 frames ago, wanted
    // becomes 6: shapes 3 to 5 are added to the ground, while those that changed lately stay out.
    // After a longer rest the ground isn't extended.
    wanted = fromPicture ? same : goesOn ? std::max(kept, alwaysStill) : kept;
}

// Where a shape hides all that changed, what is behind it needn't be drawn.
int RasterTile::FirstSeen(const Shapes& shapes) const
{
    int first = static_cast<int>(looks.size());
    while (first > wanted)
        if (shapes[Number(--first)].Hides(changed))
            break;
    return first;
}

// Calls `visit` with the first and the end of those that are going to be drawn, and the part where they are.
template <class Visit>
void RasterTile::ForEachDrawn(const Shapes& shapes, const Visit& visit) const
{
    if (!fromPicture)
        visit(kept, wanted, area); // on the ground
    visit(FirstSeen(shapes), static_cast<int>(looks.size()), changed);
}

void RasterTile::BlurLate(Shapes& shapes, const ScaledPictures& scaled) const
{
    const auto blur = [&](int first, int end, const ScreenRect& part)
    {
        for (int i = first; i < end; ++i)
            for (RasterShape& shape = shapes[Number(i)]; scaled.IsLate(shape, part);)
                shape.UseSmallerTexture();
    };
    ForEachDrawn(shapes, blur);
}

void RasterTile::Expect(const Shapes& shapes, ScaledPictures& scaled)
{
    // Flips the lowest bit where the shape is blurred, so the sharp look of the next frame
    // compares as different.
    for (Look& look : looks)
        look.hash ^= shapes[static_cast<std::size_t>(look.number)].blurred; // so that it is drawn again
    const auto expect = [&](int first, int end, const ScreenRect& part)
    {
        for (int i = first; i < end; ++i)
            scaled.Expect(shapes[Number(i)], part);
    };
    ForEachDrawn(shapes, expect);
}

void RasterTile::Draw(const Shapes& shapes, const ScaledPictures& scaled, const Target& target)
{
    const auto fill = [&](int first, int end, std::uint32_t* pixels, const ScreenRect& part)
    {
        for (int i = first; i < end; ++i)
            scaled.FillFrom(shapes[Number(i)], {pixels, target.pitch, part});
    };
    // Before anything is drawn, as the picture still shows just the shapes that are wanted on the
    // ground.
    if (fromPicture)
        Copy(target.picture, target.ground, target.pitch, area);
    else if (wanted > kept)
    {
        if (kept == 0)
            Blacken(target.ground, target.pitch, area);
        fill(kept, wanted, target.ground, area);
    }
    kept = wanted;
    const int first = FirstSeen(shapes), end = static_cast<int>(looks.size());
    // That shape is going to cover the whole part, so neither the ground nor black has to be laid
    // below it.
    const bool hidden = first < end && shapes[Number(first)].Hides(changed);
    if (!hidden && kept > 0)
        Copy(target.ground, target.picture, target.pitch, changed);
    else if (!hidden)
        Blacken(target.picture, target.pitch, changed);
    fill(first, end, target.picture, changed);
}
