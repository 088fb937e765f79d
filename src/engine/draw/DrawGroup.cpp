/*
 * Holds the layer names in one shared list, whose positions are the layer numbers, so a later Set
 * can change what a number means.
 */
#include "draw/DrawGroup.h"

#include "core/Log.h"

namespace
{
std::vector<std::string>& Names()
{
    static std::vector<std::string> names{"Default"};
    return names;
}
}

void DrawLayers::Set(std::vector<std::string> names)
{
    Names() = std::move(names);
}

int DrawLayers::Index(std::string_view name)
{
    const auto& names = Names();
    const auto found = std::find(names.begin(), names.end(), name);
    if (found != names.end())
        return static_cast<int>(found - names.begin());
    Log::Once(LogLevel::Warning, "no sorting layer is called \"" + std::string(name) + "\"");
    return 0;
}
