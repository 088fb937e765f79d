/*
 * Draws single icons of a JSON icon set as small SVG drawings with an ink outline. The list file
 * names the set, whose JSON is parsed once and shared by every icon listed. Each icon's body is
 * recoloured, then laid over a widened copy of itself that is all ink, so the ink shows round the
 * edges.
 */
#include "IconSet.h"

#include <nlohmann/json.hpp>
#include <sstream>

namespace
{
constexpr const char* kInk = "#4a2a45";
constexpr double kFile = 96, kIcon = 88, kLine = 4; // as wide as the icons drawn by hand

// Swaps written as "#old=#new #old=#new": an icon set has colours of its own.
ColourSwaps ReadSwaps(const std::string& text)
{
    ColourSwaps swaps;
    std::istringstream words(text);
    for (std::string word; words >> word;)
    {
        const size_t equals = word.find('=');
        if (equals == word.npos)
            throw std::runtime_error("a colour swap is written #old=#new, not " + word);
        // Recolour looks colours up in lower case, so the left side must be written that way. The
        // last of several swaps for one colour counts.
        swaps[word.substr(0, equals)] = word.substr(equals + 1);
    }
    return swaps;
}

// Makes the same shapes all ink: widened by a line, they become the outline.
void TurnToInk(pugi::xml_node shapes)
{
    for (const pugi::xml_node shape : shapes.children())
    {
        TurnToInk(shape);
        pugi::xml_node own = shape;
        own.remove_attribute("opacity");
        own.remove_attribute("fill-opacity");
        // A shape without a fill takes the ink from the group round it, and "none" stays so that
        // hollow shapes don't fill up.
        if (pugi::xml_attribute fill = own.attribute("fill"); fill && std::string_view(fill.value()) != "none")
            fill.set_value(kInk);
    }
}

std::string Silhouette(const std::string& body)
{
    pugi::xml_document shapes;
    // A body may have several shapes side by side, with no single root round them.
    shapes.load_string(body.c_str(), pugi::parse_fragment);
    TurnToInk(shapes);
    std::ostringstream text;
    shapes.save(text, "", pugi::format_raw | pugi::format_no_declaration);
    return text.str();
}
}

IconSet::IconSet(SourceFolder& folder, const std::string& list) : folder(folder), list(folder.Path(list)) {}

void IconSet::AddTo(Contents& contents) const
{
    const auto set = nlohmann::json::parse(ReadText(folder.PackagePath(list.Need(list.Root(), "set"))));
    const auto add = [&](pugi::xml_node icon)
    { contents.Add("icons/" + list.Need(icon, "name"), Draw(set, icon), {}); };
    list.ForEachChild(list.Root(), add);
}

std::shared_ptr<const Drawing> IconSet::Draw(const nlohmann::json& set, pugi::xml_node icon) const
{
    const std::string wanted = icon.attribute("from").as_string(icon.attribute("name").value());
    const auto found = set.at("icons").find(wanted);
    if (found == set.at("icons").end())
        throw std::runtime_error("the icon set has no \"" + wanted + "\"");

    const std::string body =
        Recolour(found->at("body").get<std::string>(), ReadSwaps(icon.attribute("colours").value()));
    const double size = found->value("width", set.value("width", 16.0));
    // The line is taken off first: an icon 16 wide gets scale 80 / 16 = 5 and corner (96 - 80) / 2
    // = 8. Its stroke is 2 * 4 / 5 = 1.6 units, which is 8 in the file, and the outer half of that
    // makes it reach from 4 to 92, the 88 of kIcon.
    const double scale = (kIcon - 2 * kLine) / size;
    const double corner = (kFile - size * scale) / 2;

    std::ostringstream svg;
    svg << "<svg xmlns=\"http://www.w3.org/2000/svg\" xmlns:xlink=\"http://www.w3.org/1999/xlink\" viewBox=\"0 0 "
        << kFile << ' ' << kFile << "\"><g transform=\"translate(" << corner << ' ' << corner << ") scale(" << scale
        << ")\"><g fill=\"" << kInk << "\" stroke=\"" << kInk << "\" stroke-width=\"" << 2 * kLine / scale
        << "\" stroke-linejoin=\"round\">" << Silhouette(body) << "</g>" << body << "</g></svg>";
    return std::make_shared<const Drawing>(XmlFile("icon " + wanted, svg.str()));
}
