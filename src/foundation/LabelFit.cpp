/*
 * Of measures a label as it is laid out now, and WorseThan compares two such measurements, naming
 * the first fault that English doesn't share.
 */
#include "foundation/LabelFit.h"

#include "ui/Label.h"

#include <cmath>

LabelFit LabelFit::Of(const Label& label)
{
    const TextLayout& letters = label.Letters();
    const Vec2 place = label.Object()->LocalRect().size;
    const Affine world = label.Object()->World();
    // The length of (c, d) is the scale along one axis, so a rotated label keeps its letter size.
    return {.text = label.Text(),
            .size = label.Look().size * letters.scale * std::hypot(world.c, world.d),
            .tooWide = place.x > 0 ? std::max(letters.size.x - place.x, 0.0f) : 0,
            .tooHigh = place.y > 0 ? std::max(letters.size.y - place.y, 0.0f) : 0,
            .cutsWord = letters.broken};
}

std::string LabelFit::WorseThan(const LabelFit& english) const
{
    constexpr float kSmaller = 0.7f, kReadable = 20, kSeen = 4;
    if (english.size < 1) // has grown from nothing, or will
        return {};
    if (cutsWord && !english.cutsWord)
        return "cuts a word";
    if (tooWide > english.tooWide + kSeen || tooHigh > english.tooHigh + kSeen)
        return "sticks out of its place";
    // With English at 30, sizes below 21 are reported; with English at 24, 19 is too, although it
    // is above 16.8, because it falls under 20.
    if (size < english.size * kSmaller || (size < kReadable && english.size >= kReadable))
        return "has letters of " + std::to_string(std::lround(size)) + " in place of " +
               std::to_string(std::lround(english.size));
    return {};
}
