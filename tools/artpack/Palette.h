#pragma once

#include <filesystem>
#include <map>
#include <pugixml.hpp>
#include <set>
#include <string>
#include <string_view>
#include <vector>

// Colours of a drawing and what takes their place, all written "#rrggbb" in lower case.
using ColourSwaps = std::map<std::string, std::string, std::less<>>;

// Replaces every colour in one pass, so that a swap never meets the result of another.
std::string Recolour(std::string_view svg, const ColourSwaps& swaps);

// The colours written in a text.
std::set<std::string, std::less<>> ColoursIn(std::string_view svg);

// The materials of the house style, each a row of tones from light to dark.
class Palette
{
public:
    explicit Palette(const std::filesystem::path& path);

    // Replaces the whole row of one material by that of another.
    void Swap(ColourSwaps& swaps, std::string_view from, std::string_view to) const;

    // Does so for every attribute that names a material: rose="green". What isn't one must be among the others.
    ColourSwaps Swaps(pugi::xml_node node, std::initializer_list<std::string_view> others) const;

    // Any hair can have any colour, whatever it was drawn in: those of hair first, then any other material.
    ColourSwaps HairSwaps(std::string_view colour) const;

private:
    const std::vector<std::string>& Row(std::string_view material) const;

    std::map<std::string, std::vector<std::string>, std::less<>> rows;
};
