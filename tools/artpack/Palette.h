#pragma once

#include <filesystem>
#include <map>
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

    bool Has(std::string_view material) const { return rows.contains(material); }
    std::vector<std::string> Materials() const;

    // Replaces the whole row of one material by that of another. Both must exist.
    void Swap(ColourSwaps& swaps, std::string_view from, std::string_view to) const;

private:
    std::map<std::string, std::vector<std::string>, std::less<>> rows;
};
