/*
 * Walks a dotted path from an object to a field. Every part before the last leads one object down,
 * except that a component type's name right before the field picks the component.
 */
#include "scene/FieldPath.h"

#include "scene/FieldText.h"
#include "scene/ObjectAttributes.h"

FieldPath FieldPath::Find(GameObject& from, std::string_view path)
{
    FieldPath found{.object = &from, .name = path};
    std::string_view type;
    // "close.Label.text" goes down to "close", since a dot is still left after it, then takes
    // "Label" as the type and keeps "text" as the name.
    for (auto dot = path.find('.'); dot != path.npos; dot = found.name.find('.'))
    {
        const auto step = found.name.substr(0, dot);
        found.name.remove_prefix(dot + 1);
        if (found.name.find('.') == path.npos && ComponentTypes::Find(step))
            type = step;
        else
            found.object = &Below(*found.object, step);
    }
    // Without a type, an attribute of the object wins over a component's field of the same name.
    if (type.empty() && FindObjectAttribute(found.name))
        return found;
    for (const auto& component : found.object->Components())
    {
        found.component = component.get();
        found.field = component->Type().fields().Find(found.name);
        if (found.field && (type.empty() || type == component->Type().name))
            return found;
    }
    throw BadText(found.object->Name() + " has no such field");
}

GameObject& FieldPath::Below(GameObject& object, std::string_view name)
{
    if (const auto child = object.Find(name))
        return *child;
    std::vector<const GameObject*> found;
    object.ForEachBelow(
        [&](const GameObject& below)
        {
            // The walk may pass the object itself, which doesn't count as below.
            if (below.Name() == name && &below != &object)
                found.push_back(&below);
        });
    if (found.size() == 1)
        return const_cast<GameObject&>(*found.front());
    throw BadText((found.empty() ? "there is no object " : "there are several objects ") + std::string(name) + " in " +
                  object.Name());
}
