/*
 * Reads an entry of the atlas list and gathers the pictures it asks for in a Contents. Read finds
 * the atlas by name and hands each child element to Add, which chooses by its kind: drawings and
 * backdrops are handled here, people and icons by classes of their own. Mistakes such as an
 * unknown atlas, a pattern that fits no file or a part that doesn't exist are thrown as errors
 * tied to an element of the list. Pictures are added in the order of the list, and Atlas fills its
 * pages in that order too.
 */
#include "AtlasList.h"

#include "IconSet.h"
#include "People.h"

#include <iterator>
#include <sstream>

namespace
{
std::vector<std::string> Words(const std::string& text)
{
    std::istringstream words(text);
    // Splits at white space; empty text gives no words.
    return {std::istream_iterator<std::string>(words), {}};
}
}

// palette is read from a file that the list names, so list must stay declared before it.
AtlasList::AtlasList(SourceFolder& folder, const std::string& file)
    : folder(folder), list(folder.Path(file)), palette(folder.Path(list.Need(list.Root(), "palette")))
{
}

pugi::xml_node AtlasList::Find(const std::string& atlas) const
{
    const pugi::xml_node node = list.Root().find_child_by_attribute("atlas", "name", atlas.c_str());
    if (!node)
        throw list.Error(list.Root(), "no atlas is called \"" + atlas + "\"");
    return node;
}

int AtlasList::LargestScale(const std::string& atlas) const
{
    return Find(atlas).attribute("largest").as_int(2);
}

Contents AtlasList::Read(const std::string& atlas)
{
    const pugi::xml_node node = Find(atlas);
    Contents contents;
    list.ForEachChild(node, [&](pugi::xml_node child) { Add(contents, child); });
    return contents;
}

void AtlasList::Add(Contents& contents, pugi::xml_node node)
{
    const std::string_view kind = node.name();
    if (kind == "drawings")
        AddDrawings(contents, node);
    else if (kind == "backdrop")
        AddBackdrop(contents, node);
    else if (kind == "people")
        People(folder, palette, list.Need(node, "table")).AddTo(contents);
    else if (kind == "icons")
        IconSet(folder, list.Need(node, "list")).AddTo(contents);
    else
        throw list.Error(node, "an atlas has no <" + std::string(kind) + ">");
}

// <drawings files="devices/*.svg"/> keeps their names; <drawings files="devices/bed.svg" name="devices/bed-green"
// rose="green"/> adds one of them in other colours, under one name or several. "details" names another drawing, of
// which "parts" lie over this one; "without" names parts that are left out.
void AtlasList::AddDrawings(Contents& contents, pugi::xml_node node)
{
    const std::vector<std::string> names = Words(node.attribute("name").value());
    const std::vector<std::string> files = Files(node);
    if (!names.empty() && files.size() > 1)
        throw list.Error(node, "one name for several drawings");

    // These attributes belong to the element itself; others, such as rose="green", are left to the
    // palette. A new attribute of the element has to be named here too.
    const ColourSwaps swaps = palette.Swaps(node, {"files", "name", "details", "parts", "without"});
    // The swaps aren't handed on to the details, which keep their own colours.
    const std::vector<ImageRequest::Layer> details = Details(node);
    const std::vector<std::string> without = Words(node.attribute("without").value());
    for (const std::string& file : files)
    {
        // Contents::Add would pass over an unknown name in silence, so it is caught here.
        for (const std::string& part : without)
            CheckPart(node, *folder.Load(file), part);
        // Without a name, devices/bed.svg becomes devices/bed. Several names make several
        // pictures, but their requests are equal, so they share the images.
        for (const std::string& name : names.empty() ? std::vector{file.substr(0, file.rfind('.'))} : names)
            contents.Add(name, folder.Load(file), swaps, details, without);
    }
}

std::vector<std::string> AtlasList::Files(pugi::xml_node node)
{
    std::vector<std::string> files;
    for (const std::string& pattern : Words(list.Need(node, "files")))
    {
        const std::vector<std::string> found = folder.Find(pattern);
        if (found.empty())
            throw list.Error(node, "no drawing fits \"" + pattern + "\"");
        // A file that fits two patterns is taken twice; under its own name, that makes WriteAtlas
        // stop at two pictures called the same.
        files.insert(files.end(), found.begin(), found.end());
    }
    return files;
}

void AtlasList::CheckPart(pugi::xml_node node, const Drawing& drawing, const std::string& part) const
{
    if (!drawing.FindPart(part))
        throw list.Error(node, drawing.FileName() + " has no part \"" + part + "\"");
}

std::vector<ImageRequest::Layer> AtlasList::Details(pugi::xml_node node)
{
    std::vector<ImageRequest::Layer> details;
    if (!node.attribute("details"))
        return details;
    const std::shared_ptr<const Drawing> drawing = folder.Load(node.attribute("details").value());
    for (const std::string& part : Words(list.Need(node, "parts")))
    {
        // Contents::Add relies on this: it uses what FindPart gives without looking for null.
        CheckPart(node, *drawing, part);
        details.push_back({drawing, part});
    }
    return details;
}

// Layers baked into one opaque picture, cut into columns when it is too wide for some graphics chips.
void AtlasList::AddBackdrop(Contents& contents, pugi::xml_node node)
{
    const ColourSwaps swaps = palette.Swaps(node, {"name", "layers", "columns"});
    // Being opaque gives each column a page to itself.
    ImageRequest request{.whole = true, .opaque = true};
    for (const std::string& file : Words(list.Need(node, "layers")))
        request.layers.push_back({folder.Load(file), "", swaps});
    if (request.layers.empty())
        throw list.Error(node, "a backdrop without layers");

    // The first layer sets the area and the anchor for all of them, so the others need to be drawn
    // in the same coordinates.
    const Drawing& first = *request.layers.front().drawing;
    const Drawing::Box box = first.ViewBox();
    const Point anchor = first.Anchor();
    const int columns = node.attribute("columns").as_int(1);
    if (columns < 1)
        throw list.Error(node, "a backdrop needs at least one column");

    // Bounds are measured from the anchor, while the area of a request stays in the drawing's
    // units; the origin of each part leads from one to the other.
    Picture picture{list.Need(node, "name"), {box.left - anchor.x, box.top - anchor.y, box.width, box.height}};
    // Only the backdrop as a whole can be asked for, not a single column.
    picture.findParts = false;
    for (int i = 0; i < columns; ++i)
    {
        // A box that begins at 0 and is 1920 wide gives 3 columns with left edges at 0, 640 and
        // 1280. The area is all that changes from one request to the next, and its left edge gives
        // each column an image of its own.
        request.area = {box.left + box.width * i / columns, box.top, box.width / columns, box.height};
        picture.parts.push_back({.name = "column-" + std::to_string(i + 1),
                                 .parent = "",
                                 .image = contents.Add(request),
                                 .pivot = {},
                                 .origin = {-anchor.x, -anchor.y}});
    }
    contents.Add(std::move(picture));
}
