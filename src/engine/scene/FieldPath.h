#pragma once

#include "core/GameObject.h"

// The field that a path leads to from an object: "text" is one of its own components' fields, "close.sprite" one of the
// object "close" below it, "Label.text" picks one of several components.
struct FieldPath
{
    GameObject* object = nullptr;
    Component* component = nullptr; // nullptr: the name says something of the object itself, such as "scale"
    const Field* field = nullptr;
    std::string_view name;

    // Throws BadText where there is nothing of that name.
    static FieldPath Find(GameObject& from, std::string_view path);

    // The child of that name, or the only object of that name further down.
    static GameObject& Below(GameObject& object, std::string_view name);

    void* Value() const { return field->In(static_cast<void*>(component)); }
};
