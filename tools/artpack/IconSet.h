#pragma once

#include "Contents.h"
#include "SourceFolder.h"

#include <nlohmann/json_fwd.hpp>

// Takes single icons out of an installed icon set and puts the ink line of the house style round them.
class IconSet
{
public:
    // The list names the set and the icons that are wanted.
    IconSet(SourceFolder& folder, const std::string& list);

    // Adds each icon as "icons/NAME".
    void AddTo(Contents& contents) const;

private:
    std::shared_ptr<const Drawing> Draw(const nlohmann::json& set, pugi::xml_node icon) const;

    SourceFolder& folder;
    XmlFile list;
};
