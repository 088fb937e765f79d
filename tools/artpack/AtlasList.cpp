#include "AtlasList.h"

#include <sstream>

namespace
{
constexpr double kNoLimit = 100;
}

AtlasList::AtlasList(SourceFolder& folder, const std::string& file)
    : folder(folder), list(folder.Path(file)), palette(folder.Path(list.Need(list.Root(), "palette")))
{
}

Contents AtlasList::Read(const std::string& atlas)
{
    const pugi::xml_node node = list.Root().find_child_by_attribute("atlas", "name", atlas.c_str());
    if (!node)
        throw list.Error(list.Root(), "no atlas is called \"" + atlas + "\"");

    Contents contents;
    for (const pugi::xml_node child : node.children())
    {
        const std::string_view kind = child.name();
        if (kind == "drawings")
            AddDrawings(contents, child);
        else if (kind == "backdrop")
            AddBackdrop(contents, child);
        else if (child.type() == pugi::node_element)
            throw list.Error(child, "an atlas has no <" + std::string(kind) + ">");
    }
    return contents;
}

// <drawings files="devices/*.svg"/> keeps their names; <drawings files="devices/bed.svg" name="devices/bed-green"
// rose="green"/> adds one of them in other colours.
void AtlasList::AddDrawings(Contents& contents, pugi::xml_node node)
{
    const std::string pattern = list.Need(node, "files");
    const std::string name = node.attribute("name").value();
    const std::vector<std::string> files = folder.Find(pattern);
    if (files.empty())
        throw list.Error(node, "no drawing fits \"" + pattern + "\"");
    if (!name.empty() && files.size() > 1)
        throw list.Error(node, "one name for several drawings");

    const ColourSwaps swaps = Swaps(node);
    for (const std::string& file : files)
        contents.Add(name.empty() ? file.substr(0, file.rfind('.')) : name, folder.Load(file), swaps,
                     node.attribute("max-scale").as_double(kNoLimit));
}

// Layers baked into one opaque picture, cut into columns when it is too wide for some graphics chips.
void AtlasList::AddBackdrop(Contents& contents, pugi::xml_node node)
{
    ImageRequest request{.whole = true, .opaque = true, .maxScale = node.attribute("max-scale").as_double(kNoLimit)};
    std::istringstream files(list.Need(node, "layers"));
    for (std::string file; files >> file;)
        request.layers.push_back({folder.Load(file), "", Swaps(node)});
    if (request.layers.empty())
        throw list.Error(node, "a backdrop without layers");

    const Drawing& first = *request.layers.front().drawing;
    const Drawing::Box box = first.ViewBox();
    const Point anchor = first.Anchor();
    const int columns = node.attribute("columns").as_int(1);
    if (columns < 1)
        throw list.Error(node, "a backdrop needs at least one column");

    Picture picture{list.Need(node, "name"), {box.left - anchor.x, box.top - anchor.y, box.width, box.height}};
    picture.findParts = false;
    for (int i = 0; i < columns; ++i)
    {
        request.area = {box.left + box.width * i / columns, box.top, box.width / columns, box.height};
        picture.parts.push_back({.name = "column-" + std::to_string(i + 1),
                                 .parent = "",
                                 .image = contents.Add(request),
                                 .pivot = {},
                                 .origin = {-anchor.x, -anchor.y}});
    }
    contents.Add(std::move(picture));
}

// Every attribute that names a material swaps it for another: rose="green".
ColourSwaps AtlasList::Swaps(pugi::xml_node node) const
{
    ColourSwaps swaps;
    for (const pugi::xml_attribute attribute : node.attributes())
    {
        if (!palette.Has(attribute.name()))
            continue;
        if (!palette.Has(attribute.value()))
            throw list.Error(node, "the palette has no material \"" + std::string(attribute.value()) + "\"");
        palette.Swap(swaps, attribute.name(), attribute.value());
    }
    return swaps;
}
