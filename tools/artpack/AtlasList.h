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

    // Atlases are made at scale 1 and, unless the list says otherwise, at 2.
    int LargestScale(const std::string& atlas) const;

private:
    pugi::xml_node Find(const std::string& atlas) const;
    void Add(Contents& contents, pugi::xml_node node);
    void AddDrawings(Contents& contents, pugi::xml_node node);
    std::vector<std::string> Files(pugi::xml_node node);
    void CheckPart(pugi::xml_node node, const Drawing& drawing, const std::string& part) const;
    std::vector<ImageRequest::Layer> Details(pugi::xml_node node);
    void AddBackdrop(Contents& contents, pugi::xml_node node);

    SourceFolder& folder;
    XmlFile list;
    Palette palette;
};
