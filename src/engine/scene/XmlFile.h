#pragma once

#include <pugixml.hpp>
#include <string>
#include <vector>

// One content file, which knows the line of everything in it.
class XmlFile
{
public:
    // A malformed file is reported and has no elements.
    XmlFile(std::string name, std::string content);
    XmlFile(const XmlFile&) = delete;

    const std::string& Name() const { return name; }
    pugi::xml_node Root() const { return document.document_element(); }
    float Part(const pugi::xml_node& node) const; // how much of the file stands before it, 0 to 1

    void Report(const pugi::xml_node& node, const std::string& problem) const;
    void Report(const pugi::xml_attribute& attribute, const std::string& problem) const;

private:
    void Report(std::size_t offset, const std::string& problem) const;

    std::string name, content;
    std::vector<std::size_t> lineEnds; // taken before the parser writes into the text
    pugi::xml_document document;
};
