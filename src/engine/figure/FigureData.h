#pragma once

#include "figure/FigureAnimation.h"

#include <map>
#include <string_view>

// What all figures of one kind share: their parts and animations, from assets/figures/NAME.xml. Needs no pictures.
class FigureData
{
public:
    struct Part
    {
        std::string name;
        int look = 0;         // that it has when no animation says otherwise
        float swing = 0;      // how far it trails behind, for hair
        bool still = false;   // stays on the floor when the figure as a whole moves, like its shadow
        bool upright = false; // doesn't turn with the part that it hangs on, like a leg below a bent body
    };
    // Now and then a part has another look for a moment.
    struct Blink
    {
        int part;
        int from, to;
    };

    static constexpr int kPlain = 0; // the picture that is called like the part
    static constexpr int kNone = 1;  // no picture

    // Reads the file at first use; nullptr when there is none, which is logged once.
    static const FigureData* Find(std::string_view name);
    static bool Exists(std::string_view name);
    static void Forget(const std::string& prefix); // those whose names begin so

    const FigureAnimation* Animation(std::string_view name) const;
    int PartIndex(std::string_view name) const; // -1 when there is none
    int LookIndex(std::string_view name) const; // -1 when no animation uses it

    std::string pictures{};                   // what the names of its pictures begin with
    std::vector<Part> parts{{.name = "all"}}; // the whole figure, then from back to front
    std::vector<std::string> looks{"plain", "none"};
    std::vector<Blink> blinks;
    std::map<std::string, FigureAnimation, std::less<>> animations;
};
