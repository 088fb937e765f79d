#pragma once

#include <functional>
#include <string>
#include <vector>

class MapButtonBase;

// A button in one of the map's two columns: when it is there, what it shows and where it leads.
// The feature's folder adds it; its template is map/buttons/ and its name.
struct MapButtonRule
{
    enum class Column
    {
        Offers, // at the right
        Events  // at the left
    };

    std::string name;
    Column column;
    std::function<bool()> isShown;
    std::function<void()> onTap;
    std::function<int()> secondsLeft = {};         // of what it stands for; below 1 the button is checked again
    std::function<void(MapButtonBase&)> fill = {}; // its labels and its notice dot, each time it is checked

    // In the order in which they stand, from the top. A second one of the same name takes its place.
    static void Add(const MapButtonRule& rule);
    static const std::vector<MapButtonRule>& All();
};
