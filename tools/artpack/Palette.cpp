/*
 * Finds the colours written in SVG text and replaces them, with swaps worked out from a palette of
 * materials. EachColour is the one scanner behind both Recolour and ColoursIn, so they agree on
 * what counts as a colour. Palette reads its rows of tones from JSON and pairs the tones of two
 * rows, in the form that Recolour takes.
 */
#include "Palette.h"

#include "XmlFile.h"

#include <algorithm>
#include <cctype>
#include <nlohmann/json.hpp>

namespace
{
constexpr size_t kColourLength = 7; // "#rrggbb"

// Calls found(colour, place) for every colour in the text.
void EachColour(std::string_view text, auto found)
{
    for (size_t at = text.find('#'); at != text.npos; at = text.find('#', at + 1))
    {
        std::string colour(text.substr(at, kColourLength));
        const bool whole = colour.size() == kColourLength && std::all_of(colour.begin() + 1, colour.end(), ::isxdigit);
        // Eight digits, as in "#4a2a45ff", are not taken for a colour of six with something after
        // it.
        const bool longer = at + kColourLength < text.size() && std::isalnum(text[at + kColourLength]);
        if (!whole || longer)
            continue;
        std::ranges::transform(colour, colour.begin(), ::tolower);
        found(colour, at);
    }
}

// Tones are told apart as light, base, shade and deep; a row of two has only base and shade.
int FirstTone(const std::vector<std::string>& row)
{
    return row.size() == 2 ? 1 : 0;
}
}

std::string Recolour(std::string_view svg, const ColourSwaps& swaps)
{
    std::string result(svg);
    EachColour(svg,
               [&](const std::string& colour, size_t at)
               {
                   // Places are found in svg but used in result, so each replacement must be seven
                   // characters long too, or all later places would be off.
                   if (const auto swap = swaps.find(colour); swap != swaps.end())
                       result.replace(at, kColourLength, swap->second);
               });
    return result;
}

std::set<std::string, std::less<>> ColoursIn(std::string_view svg)
{
    std::set<std::string, std::less<>> colours;
    EachColour(svg, [&](const std::string& colour, size_t) { colours.insert(colour); });
    return colours;
}

Palette::Palette(const std::filesystem::path& path)
{
    try
    {
        nlohmann::json::parse(ReadText(path)).get_to(rows);
    }
    catch (const nlohmann::json::exception& error)
    {
        throw std::runtime_error(path.string() + ": " + error.what());
    }
}

void Palette::Swap(ColourSwaps& swaps, std::string_view from, std::string_view to) const
{
    const auto& source = Row(from);
    const auto& target = Row(to);
    const int last = static_cast<int>(target.size()) - 1;
    // Four tones onto two: -1, 0, 1, 2 are clamped to 0, 0, 1, 1. Two onto four: 1 and 2, the base
    // and the shade.
    for (int i = 0; i < std::ssize(source); ++i)
        swaps[source[i]] = target[std::clamp(i + FirstTone(source) - FirstTone(target), 0, last)];
}

ColourSwaps Palette::Swaps(pugi::xml_node node, std::initializer_list<std::string_view> others) const
{
    ColourSwaps swaps;
    for (const pugi::xml_attribute attribute : node.attributes())
        if (std::ranges::find(others, attribute.name()) == others.end())
            Swap(swaps, attribute.name(), attribute.value());
    return swaps;
}

ColourSwaps Palette::HairSwaps(std::string_view colour) const
{
    const std::string natural = "hair-" + std::string(colour);
    // The view points into natural, which must therefore live until the loop ends. For "brown" the
    // row "hair-brown" is taken if there is one, otherwise a material called "brown".
    const std::string_view target = rows.contains(natural) ? std::string_view(natural) : colour;
    ColourSwaps swaps;
    for (const auto& [material, tones] : rows)
        if (material.starts_with("hair-"))
            Swap(swaps, material, target);
    return swaps;
}

const std::vector<std::string>& Palette::Row(std::string_view material) const
{
    const auto row = rows.find(material);
    if (row == rows.end())
        throw std::runtime_error("the palette has no material \"" + std::string(material) + "\"");
    return row->second;
}
