#pragma once

#include "core/Ease.h"
#include "core/Geometry.h"

#include <array>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

struct ClipKey
{
    float time = 0;
    std::array<float, 4> numbers{}; // of a number, a point or a colour
    std::string text;               // as it was written: what is no number changes at once
    Ease curve = Ease::InOutSine;   // of the way to this key
};

struct ClipTrack
{
    std::string field; // a path from the object that plays it: "window.scale", "dim.color.a"
    std::vector<ClipKey> keys;

    // The last key that is reached, and how far the way to the next one is gone.
    std::pair<std::size_t, float> At(float time) const;
};

struct ClipEvent
{
    float time = 0;
    std::string call; // "Operation" of a component beside the player, or "child.Operation"
};

// A named animation of an object's fields, from assets/clips/NAME.xml.
struct Clip
{
    std::string name;
    float length = 0;
    bool loop = false;
    std::vector<ClipTrack> tracks;
    std::vector<ClipEvent> events; // in the order of their times
};

// All clips, each read when it is first asked for.
class Clips
{
public:
    // Nothing when there is none, which is logged once.
    static std::shared_ptr<const Clip> Find(std::string_view name);
    static bool Exists(std::string_view name);
    static float Length(std::string_view name); // 0 when there is none

    static void Forget(const std::string& prefix); // those whose names begin so
    static void Reload();                          // reads changed files anew when they are next asked for
};
