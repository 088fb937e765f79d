#pragma once

#include "Palette.h"
#include "XmlFile.h"

#include <array>
#include <optional>
#include <string>
#include <vector>

struct Point
{
    double x = 0, y = 0;
};

// One SVG file with what it says about itself: its anchor, its borders and its parts with their joints.
class Drawing
{
public:
    struct Part
    {
        std::string name; // also the id of its group
        std::string parent;
        Point pivot;
    };

    // Place and size of the picture in the drawing's own units.
    struct Box
    {
        double left = 0, top = 0, width = 0, height = 0;
    };

    explicit Drawing(XmlFile source);

    const Box& ViewBox() const { return viewBox; }
    Point Anchor() const { return anchor; }
    const std::vector<Part>& Parts() const { return parts; }
    const Part* FindPart(std::string_view name) const;

    // Left, top, right and bottom of a picture that stretches.
    const std::optional<std::array<double, 4>>& Border() const { return border; }

    // The file's text with the given colours swapped.
    std::string Svg(const ColourSwaps& swaps) const { return Recolour(source.Text(), swaps); }

    // The colours that a part shows, those of shared definitions included. An empty name means the whole drawing.
    std::set<std::string, std::less<>> Colours(const std::string& part) const;

    const std::string& FileName() const { return source.Name(); }

private:
    std::vector<double> Numbers(pugi::xml_node node, const char* attribute, size_t count) const;
    void ReadParts();

    XmlFile source;
    Box viewBox;
    Point anchor;
    std::optional<std::array<double, 4>> border;
    std::vector<Part> parts;
};
