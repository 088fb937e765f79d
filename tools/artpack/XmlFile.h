#pragma once

#include "SourceError.h"

#include <filesystem>
#include <pugixml.hpp>
#include <string>

std::string ReadText(const std::filesystem::path& path);

// An XML text that knows the line of each of its elements.
class XmlFile
{
public:
    explicit XmlFile(const std::filesystem::path& path);
    XmlFile(std::string name, std::string text);

    pugi::xml_node Root() const { return document.document_element(); }
    const std::string& Text() const { return text; }
    const std::string& Name() const { return name; }

    SourceError Error(pugi::xml_node at, const std::string& what) const;

    // Calls action(child) for each child element. A fault that names no place of its own gets the child's.
    void ForEachChild(pugi::xml_node node, auto action) const
    {
        for (const pugi::xml_node child : node.children())
            try
            {
                if (child.type() == pugi::node_element)
                    action(child);
            }
            catch (const SourceError&)
            {
                throw;
            }
            catch (const std::exception& error)
            {
                throw Error(child, error.what());
            }
    }

    // The attribute's text; its absence is an error.
    std::string Need(pugi::xml_node node, const char* attribute) const;

private:
    int LineAt(ptrdiff_t offset) const;

    std::string name;
    std::string text;
    pugi::xml_document document;
};
