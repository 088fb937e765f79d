#include "core/ComponentType.h"

#include <map>

namespace
{
std::map<std::string, const ComponentType*, std::less<>>& Registered()
{
    static std::map<std::string, const ComponentType*, std::less<>> types;
    return types;
}
}

const Operation* ComponentType::FindOperation(std::string_view wanted) const
{
    for (const auto& operation : operations)
        if (operation.name == wanted)
            return &operation;
    return nullptr;
}

void ComponentTypes::Add(ComponentType& type, std::string name)
{
    type.name = name;
    const auto [place, isNew] = Registered().emplace(std::move(name), &type);
    if (!isNew && place->second != &type)
        throw std::logic_error("two components are called " + place->first);
}

const ComponentType* ComponentTypes::Find(std::string_view name)
{
    const auto place = Registered().find(name);
    return place == Registered().end() ? nullptr : place->second;
}
