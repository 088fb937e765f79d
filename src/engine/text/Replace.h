#pragma once

#include <string>
#include <string_view>

// Puts the other text in place of every such part. Whether there was one.
inline bool Replace(std::string& text, std::string_view part, std::string_view by)
{
    bool found = false;
    for (auto at = text.find(part); at != text.npos; at = text.find(part, at + by.size()))
    {
        text.replace(at, part.size(), by);
        found = true;
    }
    return found;
}
