#include "scene/XmlFile.h"

#include "scene/Problems.h"

namespace
{
// Trees are built, copied and drawn by functions that call themselves. Empty when all is well.
pugi::xml_node TooDeep(const pugi::xml_node& root)
{
    constexpr int kDeepest = 100;
    int depth = 0;
    for (pugi::xml_node node = root; node;)
    {
        if (depth > kDeepest)
            return node;
        if (const auto child = node.first_child())
        {
            node = child;
            ++depth;
            continue;
        }
        for (; depth > 0 && !node.next_sibling(); --depth)
            node = node.parent();
        node = depth > 0 ? node.next_sibling() : pugi::xml_node();
    }
    return {};
}
}

XmlFile::XmlFile(std::string name, std::string text) : name(std::move(name)), content(std::move(text))
{
    for (std::size_t end = content.find('\n'); end != content.npos; end = content.find('\n', end + 1))
        lineEnds.push_back(end);
    const auto result =
        document.load_buffer_inplace(content.data(), content.size(), pugi::parse_default, pugi::encoding_utf8);
    if (!result)
    {
        document.reset();
        Report(static_cast<std::size_t>(result.offset), result.description());
    }
    else if (const pugi::xml_node deep = TooDeep(Root()))
    {
        Report(deep, "too deep");
        document.reset();
    }
}

float XmlFile::Part(const pugi::xml_node& node) const
{
    return node ? static_cast<float>(node.offset_debug()) / static_cast<float>(content.size()) : 0;
}

void XmlFile::Report(const pugi::xml_node& node, const std::string& problem) const
{
    Report(static_cast<std::size_t>(node.offset_debug()), problem);
}

void XmlFile::Report(const pugi::xml_attribute& attribute, const std::string& problem) const
{
    // Parsed in place, names lie in the text itself.
    Report(static_cast<std::size_t>(attribute.name() - content.data()),
           std::string(attribute.name()) + "=\"" + attribute.value() + "\": " + problem);
}

void XmlFile::Report(std::size_t offset, const std::string& problem) const
{
    const auto line = 1 + (std::lower_bound(lineEnds.begin(), lineEnds.end(), offset) - lineEnds.begin());
    Problems::Report(name + ":" + std::to_string(line) + ": " + problem);
}
