/*
 * Finds what a track moves and writes the track's value for a given time there. The constructor
 * settles on one of three ways: a component's field in memory, a number of the object itself from
 * the table below, or an object's attribute that is set from text. Show asks the track which key
 * is reached, then mixes the numbers of two keys, or writes a key's text when another key is
 * reached.
 */
#include "scene/ClipTarget.h"

#include "scene/FieldPath.h"
#include "scene/FieldText.h"
#include "scene/ObjectAttributes.h"

// What changes smoothly of an object itself.
struct ObjectNumbers
{
    std::string_view name;
    Vec2 (*get)(const GameObject& object);
    void (*set)(GameObject& object, Vec2 value);
};

namespace
{
// Single numbers travel in x with y at 0, so that one pair of signatures serves them all. Note
// that "size" moves the object's Growth.
constexpr ObjectNumbers kOfObject[] = {
    {"offset", [](const GameObject& object) { return object.Offset(); },
     [](GameObject& object, Vec2 value) { object.Offset(value); }},
    {"position", [](const GameObject& object) { return object.LocalPosition(); },
     [](GameObject& object, Vec2 value) { object.LocalPosition(value); }},
    {"scale", [](const GameObject& object) { return object.Scale(); },
     [](GameObject& object, Vec2 value) { object.Scale(value); }},
    {"size", [](const GameObject& object) { return object.Growth(); },
     [](GameObject& object, Vec2 value) { object.Growth(value); }},
    {"pivot", [](const GameObject& object) { return object.Pivot(); },
     [](GameObject& object, Vec2 value) { object.Pivot(value); }},
    {"rotation",
     [](const GameObject& object) {
         return Vec2{object.Rotation(), 0};
     },
     [](GameObject& object, Vec2 value) { object.Rotation(value.x); }},
    {"depth",
     [](const GameObject& object) {
         return Vec2{object.Depth(), 0};
     },
     [](GameObject& object, Vec2 value) { object.Depth(value.x); }},
};

// Each shape let in here needs its branch in Write, whose default takes what is left for a colour.
bool IsSmooth(FieldShape shape)
{
    return shape == FieldShape::Float || shape == FieldShape::Double || shape == FieldShape::Int ||
           shape == FieldShape::Point || shape == FieldShape::Tint;
}

// Points and colours lie in memory as their numbers.
static_assert(sizeof(Vec2) == 2 * sizeof(float) && sizeof(Color) == 4 * sizeof(float));
}

// Takes ".x" or ".a" from the end of the path.
int ClipTarget::ChannelIn(std::string_view& path)
{
    // "dim.color.a" becomes the path "dim.color" with channel 3. Points and colours share the low
    // indices, as each counts from its own first number.
    static constexpr std::pair<std::string_view, int> channels[] = {{".x", 0}, {".y", 1}, {".r", 0},
                                                                    {".g", 1}, {".b", 2}, {".a", 3}};
    for (const auto& [name, index] : channels)
        if (path.ends_with(name))
        {
            path.remove_suffix(name.size());
            return index;
        }
    return -1;
}

ClipTarget::ClipTarget(GameObject& from, const ClipTrack& track)
{
    std::string_view path = track.field;
    // Cuts the channel off, so it has to come before the path is looked up.
    channel = ChannelIn(path);
    const auto found = FieldPath::Find(from, path);
    object = Ref<GameObject>(found.object);
    if (found.component)
    {
        component = Ref<Component>(found.component);
        // Points straight into the component, so it may be used only while the component lives;
        // Show asks for that each time.
        value = found.Value();
        type = &found.field->type();
        return;
    }
    const auto numbers = std::find_if(std::begin(kOfObject), std::end(kOfObject),
                                      [&](const ObjectNumbers& known) { return known.name == found.name; });
    if (numbers != std::end(kOfObject))
        ofObject = numbers;
    else
        setText = FindObjectAttribute(found.name)->set;
}

void ClipTarget::Show(const ClipTrack& track, float time)
{
    // type is set only for a component's field, so an object's own values need just the object.
    if (!object || (type && !component))
        return; // it went while the clip was running
    const auto [reached, way] = track.At(time);
    const ClipKey& key = track.keys[reached];
    if (ofObject || (type && IsSmooth(type->shape)))
    {
        auto numbers = key.numbers;
        // way differs from 0 only between two keys, so the key after the reached one exists here.
        if (way != 0)
            for (std::size_t i = 0; i < numbers.size(); ++i)
                numbers[i] = Mix(numbers[i], track.keys[reached + 1].numbers[i], way);
        Write(numbers);
    }
    else if (std::exchange(shown, reached) != reached)
        Write(key.text);
}

void ClipTarget::Write(const std::array<float, 4>& numbers) const
{
    const auto put = [&](float* to, int count)
    {
        // With channel 3 only the fourth number is written. A key of "0.5" holds 0.5 in all four
        // places, so the opacity finds its value there.
        for (int i = 0; i < count; ++i)
            if (channel < 0 || channel == i)
                to[i] = numbers[static_cast<std::size_t>(i)];
    };
    if (ofObject)
    {
        // Read first, so that a track for x alone leaves y as it is.
        Vec2 now = ofObject->get(*object);
        put(&now.x, 2);
        ofObject->set(*object, now);
        return;
    }
    switch (type->shape)
    {
    case FieldShape::Float:
        *static_cast<float*>(value) = numbers[0];
        break;
    case FieldShape::Double:
        *static_cast<double*>(value) = static_cast<double>(numbers[0]);
        break;
    // Rounds to the nearest, halves away from zero: 2.5 becomes 3.
    case FieldShape::Int:
        *static_cast<int*>(value) = static_cast<int>(std::lround(numbers[0]));
        break;
    case FieldShape::Point:
        put(&static_cast<Vec2*>(value)->x, 2);
        break;
    // Only a colour gets here, since Show sends on no shape that IsSmooth refuses.
    default:
        put(&static_cast<Color*>(value)->r, 4);
        break;
    }
}

void ClipTarget::Write(const std::string& text) const
{
    if (setText)
        setText(*object, text);
    else
        FieldText::Read(value, *type, text, {});
}
