#pragma once

#include <span>
#include <string_view>

class GameObject;

// What files may say of an object itself. In this order, since later ones depend on earlier ones.
struct ObjectAttribute
{
    std::string_view name;
    void (*set)(GameObject& object, std::string_view text); // throws BadText
};

std::span<const ObjectAttribute> ObjectAttributes();
const ObjectAttribute* FindObjectAttribute(std::string_view name);
