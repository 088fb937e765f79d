#pragma once

#include "core/GameObject.h"

class TemplateShelf;

// The shipped templates, by their path below assets/prefabs: "UI/Map/UIStore", with or without "Prefabs/" before it.
class Templates
{
public:
    // The model itself, which is never shown; empty when there is none.
    static Ref<GameObject> Find(std::string_view name);
    static bool Exists(std::string_view name);

    // A new object like it, with all its hooks run; empty when there is no such template.
    static Ref<GameObject> Create(std::string_view name, Ref<GameObject> parent = {});

    // Reads changed templates, scenes and clips anew when they are next asked for. What already stands in the game
    // stays as it is.
    static void Reload();

    static TemplateShelf& Shelf();
};
