/*
 * Reads an XML file whole, parses it with pugixml and keeps the text beside the tree. Pugixml
 * tells places as offsets into the text, and LineAt turns these into the line numbers of the
 * errors.
 */
#include "XmlFile.h"

#include <algorithm>
#include <fstream>
#include <sstream>

std::string ReadText(const std::filesystem::path& path)
{
    std::ifstream file(path, std::ios::binary);
    std::ostringstream text;
    if (!file || !(text << file.rdbuf()))
        throw std::runtime_error("can't read " + path.string());
    return text.str();
}

XmlFile::XmlFile(const std::filesystem::path& path) : XmlFile(path.string(), ReadText(path)) {}

XmlFile::XmlFile(std::string name, std::string text) : name(std::move(name)), text(std::move(text))
{
    // The parameter has been moved from, hence `this->`. load_buffer parses a copy, so the kept
    // text stays whole for LineAt.
    const pugi::xml_parse_result result = document.load_buffer(this->text.data(), this->text.size());
    if (!result)
        throw SourceError(this->name, LineAt(result.offset), result.description());
}

SourceError XmlFile::Error(pugi::xml_node at, const std::string& what) const
{
    return {name, LineAt(at.offset_debug()), what};
}

std::string XmlFile::Need(pugi::xml_node node, const char* attribute) const
{
    const pugi::xml_attribute found = node.attribute(attribute);
    if (!found)
        throw Error(node, std::string("<") + node.name() + "> needs the attribute \"" + attribute + "\"");
    return found.value();
}

int XmlFile::LineAt(ptrdiff_t offset) const
{
    const ptrdiff_t end = std::clamp<ptrdiff_t>(offset, 0, std::ssize(text));
    return 1 + static_cast<int>(std::count(text.begin(), text.begin() + end, '\n'));
}
