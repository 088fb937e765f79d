#pragma once

#include "Contents.h"
#include "SourceFolder.h"

#include <string>

// The list that says which drawings go into which atlas.
class AtlasList
{
public:
    AtlasList(SourceFolder& folder, const std::string& file);

    Contents Read(const std::string& atlas);

private:
    void AddDrawings(Contents& contents, pugi::xml_node node);
    void AddBackdrop(Contents& contents, pugi::xml_node node);
    ColourSwaps Swaps(pugi::xml_node node) const;

    SourceFolder& folder;
    XmlFile list;
    Palette palette;
};
