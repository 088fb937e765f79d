#pragma once

#include "draw/ScaledPictures.h"

// A part of the picture, drawn anew only where it changed. What lies below everything that moves is kept apart and
// copied: the ground.
class RasterTile
{
public:
    explicit RasterTile(const ScreenRect& area) : area(area) {}

    // For each frame: the shapes that touch it, from back to front, then whether it looks different now. A veil is a
    // last shape that fades away in the next frames.
    void Begin();
    void Add(int number, const RasterShape& shape);
    bool Changes(bool hasVeil);
    void Forget(); // what was drawn is gone
    const ScreenRect& Changed() const { return changed; }
    const ScreenRect& Area() const { return area; }

    using Shapes = std::vector<RasterShape>; // of the whole frame, by number
    struct Target
    {
        std::uint32_t *picture, *ground;
        int pitch;
    };
    void BlurLate(Shapes& shapes, const ScaledPictures& scaled) const; // that it would draw
    void Expect(const Shapes& shapes, ScaledPictures& scaled);
    void Draw(const Shapes& shapes, const ScaledPictures& scaled, const Target& target);

private:
    struct Look
    {
        int number;
        std::uint64_t hash;
        ScreenRect bounds;
    };

    std::size_t Number(int place) const
    {
        return static_cast<std::size_t>(looks[static_cast<std::size_t>(place)].number);
    }
    ScreenRect Differences(std::size_t same) const;
    void PlanGround(int same, bool grew);
    void PlanVeil();
    int FirstSeen(const Shapes& shapes) const;
    template <class Visit>
    void ForEachDrawn(const Shapes& shapes, const Visit& visit) const;

    ScreenRect area, changed;
    std::vector<Look> looks, lastLooks; // of its shapes, now and in the last frame
    int rested = 0;                     // frames since it last changed
    int still = 0;                      // how many of its first shapes that change left as they were
    int kept = 0;                       // how many the ground holds
    int wanted = 0;                     // how many it will
    bool fromPicture = false;           // they are what the picture shows
    bool isVeiled = false;
};
