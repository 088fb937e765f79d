/*
 * Holds the table of attributes that an object itself can take from a file, each with the function
 * that sets it from text. Others walk the table through ObjectAttributes or look one up by name.
 * Its order matters, because margin works with the anchor and pivot that the object has by then.
 */
#include "scene/ObjectAttributes.h"

#include "core/GameObject.h"
#include "scene/FieldText.h"

namespace
{
struct NamedAnchor
{
    std::string_view name;
    Vec2 min, max;
};

// Anchors are shares of the parent, with y growing upwards: "top" has y 1. Equal min and max pin
// the object to a point; where they differ, it stretches along that axis.
constexpr NamedAnchor kAnchors[] = {
    {"stretch", {0, 0}, {1, 1}},        {"top-left", {0, 1}, {0, 1}},     {"top", {0.5f, 1}, {0.5f, 1}},
    {"top-right", {1, 1}, {1, 1}},      {"left", {0, 0.5f}, {0, 0.5f}},   {"middle", {0.5f, 0.5f}, {0.5f, 0.5f}},
    {"right", {1, 0.5f}, {1, 0.5f}},    {"bottom-left", {0, 0}, {0, 0}},  {"bottom", {0.5f, 0}, {0.5f, 0}},
    {"bottom-right", {1, 0}, {1, 0}},   {"stretch-top", {0, 1}, {1, 1}},  {"stretch-middle", {0, 0.5f}, {1, 0.5f}},
    {"stretch-bottom", {0, 0}, {1, 0}}, {"stretch-left", {0, 0}, {0, 1}}, {"stretch-center", {0.5f, 0}, {0.5f, 1}},
    {"stretch-right", {1, 0}, {1, 1}},
};

void SetAnchor(GameObject& object, std::string_view text)
{
    for (const auto& anchor : kAnchors)
        if (anchor.name == text)
            return object.Anchor(anchor.min, anchor.max);
    // A text that is no known name is read as numbers, so a misspelt name ends in the error for
    // numbers.
    const auto numbers = FieldText::Numbers(text);
    if (numbers.size() != 2 && numbers.size() != 4)
        throw BadText("the name of an anchor, two or four numbers expected");
    // With two numbers, size - 2 is 0, so max repeats min. Four numbers are min x, min y, max x,
    // max y.
    object.Anchor({numbers[0], numbers[1]}, {numbers[numbers.size() - 2], numbers.back()});
}

// Where the object stretches, it stays this far from its parent's edges: one number, or left, top, right, bottom.
void SetMargin(GameObject& object, std::string_view text)
{
    auto sides = FieldText::Numbers(text);
    if (sides.size() == 1)
        sides.resize(4, sides[0]);
    if (sides.size() != 4)
        throw BadText("one or four numbers expected");
    // Near is left and bottom, far is right and top, since the text starts at the left and goes on
    // by way of the top.
    const Vec2 nearEdge{sides[0], sides[3]}, farEdge{sides[2], sides[1]}, pivot = object.Pivot();
    const Vec2 span = object.AnchorMax() - object.AnchorMin();
    Vec2 growth = object.Growth(), offset = object.Offset();
    // Only stretched axes are changed. On the other one the size set before stays, so a bar can
    // take its width from margin and its height from size.
    if (span.x != 0)
    {
        // Left 10 and right 30 make the object 40 narrower than its anchors' span. With the pivot
        // at 0.5 the offset is 10 * 0.5 - 30 * 0.5 = -10, which moves the middle towards the
        // smaller margin.
        growth.x = -nearEdge.x - farEdge.x;
        offset.x = nearEdge.x * (1 - pivot.x) - farEdge.x * pivot.x;
    }
    if (span.y != 0)
    {
        growth.y = -nearEdge.y - farEdge.y;
        offset.y = nearEdge.y * (1 - pivot.y) - farEdge.y * pivot.y;
    }
    // Checked before anything is written, so a refused margin leaves the object unchanged.
    if (span == Vec2{})
        throw BadText("only an object with a stretching anchor has margins");
    object.Growth(growth);
    object.Offset(offset);
}

// Taken in this order, size comes before margin, which replaces it on stretched axes, and an
// offset replaces the one that margin worked out.
constexpr ObjectAttribute kAttributes[] = {
    {"name", [](GameObject& object, std::string_view text) { object.Name(std::string(text)); }},
    {"tag", [](GameObject& object, std::string_view text) { object.Tag(std::string(text)); }},
    {"active", [](GameObject& object, std::string_view text) { object.Active(FieldText::YesOrNo(text)); }},
    {"persistent", [](GameObject& object, std::string_view text) { object.Persistent(FieldText::YesOrNo(text)); }},
    {"anchor", SetAnchor},
    {"pivot", [](GameObject& object, std::string_view text) { object.Pivot(FieldText::Point(text)); }},
    {"size", [](GameObject& object, std::string_view text) { object.Growth(FieldText::Point(text)); }},
    {"margin", SetMargin},
    {"offset", [](GameObject& object, std::string_view text) { object.Offset(FieldText::Point(text)); }},
    {"position", [](GameObject& object, std::string_view text) { object.LocalPosition(FieldText::Point(text)); }},
    {"rotation", [](GameObject& object, std::string_view text) { object.Rotation(FieldText::Number(text)); }},
    {"scale", [](GameObject& object, std::string_view text) { object.Scale(FieldText::Point(text)); }},
    {"depth", [](GameObject& object, std::string_view text) { object.Depth(FieldText::Number(text)); }},
};
}

std::span<const ObjectAttribute> ObjectAttributes()
{
    return kAttributes;
}

const ObjectAttribute* FindObjectAttribute(std::string_view name)
{
    // The result points into the constant table and stays valid; nullptr means that no attribute
    // has this name.
    for (const auto& attribute : kAttributes)
        if (attribute.name == name)
            return &attribute;
    return nullptr;
}
