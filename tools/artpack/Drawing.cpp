/*
 * Reads the viewBox, anchor, border and named parts of an SVG drawing and tells which colours a
 * part uses. The constructor throws when numbers are missing or malformed, so a finished Drawing
 * has a viewBox with a real size. ColourWalk serves Colours: it follows references out of a part,
 * such as to a gradient, because what they lead to is seen in the part too.
 */
#include "Drawing.h"

#include <algorithm>
#include <map>
#include <sstream>

namespace
{
// The ids that an element points at, as "url(#id)" or "#id".
std::vector<std::string> References(pugi::xml_node element)
{
    std::vector<std::string> ids;
    for (const pugi::xml_attribute attribute : element.attributes())
    {
        const std::string value = attribute.value();
        // "url(#glow)" gives glow: the id begins at 5 and the bracket is at 9, so 4 characters are
        // taken. A value that begins with # can also be a colour like #ff0000, so that form counts
        // only in attributes such as href and xlink:href.
        if (value.starts_with("url(#"))
            ids.push_back(value.substr(5, value.find(')') - 5));
        else if (value.starts_with('#') && std::string_view(attribute.name()).ends_with("href"))
            ids.push_back(value.substr(1));
    }
    return ids;
}

// Gathers colours from an element, its children and all that they refer to.
class ColourWalk
{
public:
    // The whole drawing is indexed first, as a reference may point to any place in it.
    explicit ColourWalk(pugi::xml_node root) { Index(root); }

    void Visit(pugi::xml_node element)
    {
        for (const pugi::xml_attribute attribute : element.attributes())
            colours.merge(ColoursIn(attribute.value()));
        // Following each id just once also ends circles of references. An unknown id gives a null
        // node, which has neither attributes nor children and so adds nothing.
        for (const std::string& id : References(element))
            if (visited.insert(id).second)
                Visit(byId[id]);
        for (const pugi::xml_node child : element.children())
            Visit(child);
    }

    std::set<std::string, std::less<>> colours;

private:
    void Index(pugi::xml_node element)
    {
        if (const pugi::xml_attribute id = element.attribute("id"))
            byId[id.value()] = element;
        for (const pugi::xml_node child : element.children())
            Index(child);
    }

    std::map<std::string, pugi::xml_node> byId;
    std::set<std::string> visited;
};
}

Drawing::Drawing(XmlFile file) : source(std::move(file))
{
    const pugi::xml_node root = source.Root();
    if (std::string_view(root.name()) != "svg")
        throw source.Error(root, "not an SVG drawing");
    source.Need(root, "viewBox");
    const std::vector<double> box = Numbers(root, "viewBox", 4);
    viewBox = {box[0], box[1], box[2], box[3]};
    if (viewBox.width <= 0 || viewBox.height <= 0)
        throw source.Error(root, "the viewBox is empty");

    // The centre, unless data-anchor says otherwise: a viewBox of 0 0 40 20 gives 20, 10.
    anchor = {viewBox.left + viewBox.width / 2, viewBox.top + viewBox.height / 2};
    if (root.attribute("data-anchor"))
    {
        const std::vector<double> at = Numbers(root, "data-anchor", 2);
        anchor = {at[0], at[1]};
    }
    if (root.attribute("data-slice"))
    {
        const std::vector<double> slice = Numbers(root, "data-slice", 4);
        border = {slice[0], slice[1], slice[2], slice[3]};
    }
    // Comes after the anchor is settled, as a part without a pivot takes that instead.
    ReadParts();
}

void Drawing::ReadParts()
{
    // Only groups directly below the root count, and one without an id is no part.
    for (const pugi::xml_node group : source.Root().children("g"))
    {
        const std::string name = group.attribute("id").value();
        if (name.empty())
            continue;
        Part part{name, group.attribute("data-parent").value(), anchor};
        if (group.attribute("data-pivot"))
        {
            const std::vector<double> pivot = Numbers(group, "data-pivot", 2);
            part.pivot = {pivot[0], pivot[1]};
        }
        parts.push_back(part);
    }
}

const Drawing::Part* Drawing::FindPart(std::string_view name) const
{
    const auto found = std::ranges::find(parts, name, &Part::name);
    // Points into parts, so it lives no longer than the drawing. Of two parts with the same name,
    // the first is found.
    return found == parts.end() ? nullptr : &*found;
}

std::set<std::string, std::less<>> Drawing::Colours(const std::string& part) const
{
    // The whole text already holds whatever a reference inside the drawing could lead to, so no
    // walk is needed.
    if (part.empty())
        return ColoursIn(source.Text());
    ColourWalk walk(source.Root());
    walk.Visit(source.Root().find_child_by_attribute("g", "id", part.c_str()));
    return walk.colours;
}

std::vector<double> Drawing::Numbers(pugi::xml_node node, const char* attribute, size_t count) const
{
    std::istringstream text(node.attribute(attribute).value());
    std::vector<double> numbers;
    for (double number; text >> number;)
        numbers.push_back(number);
    // Reading stops at the end or at the first thing that isn't a number, and eof tells which:
    // "1,2" stops at the comma. A missing attribute gives no numbers and fails by the count.
    if (!text.eof() || numbers.size() != count)
        throw source.Error(node, std::string(attribute) + " needs " + std::to_string(count) + " numbers");
    return numbers;
}
