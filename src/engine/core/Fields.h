/*
 * Turns the member names listed beside a type into tables that code can walk at run time without
 * knowing the type. FIELDS writes an overload of FieldsOwner for the type, FieldsOf finds it at
 * compile time and fills a FieldTable once, and each Field there pairs a name and an offset with a
 * function giving its ValueType. ValueTypeOf picks a Describe by the C++ type, which sets the
 * shape and the fitting function pointers. A caller finds a field, gets its address with In and
 * works on it through those pointers.
 */
#pragma once

#include "core/ForEach.h"
#include "core/Geometry.h"
#include "core/OrderedMap.h"
#include "core/Ref.h"

#include <concepts>
#include <cstddef>
#include <map>
#include <string>
#include <string_view>
#include <vector>

// Components, table rows and saved records name their fields once:
//
//     FIELDS(PiggyBankData, Free, Rank1, Rank2)          // below the struct
//     ENUM_NAMES(Anchor, Left, Middle, Right)            // names that templates may use
//
// Templates, JSON, copies and the content check all read that list.
// A trailing underscore isn't part of the stored name, so that `class_` can hold "class".

enum class FieldShape
{
    // The shape tells which pointers of a ValueType are set. Bool to Text, Point and Tint have
    // only `copy`, so for them the caller must know the C++ type behind the shape, such as Vec2
    // for Point.
    Bool,
    Int,
    Int64,
    Float,
    Double,
    Text,
    Enum,
    Point,
    Tint,
    Record,
    List,
    Map,
    Reference, // to an object or component
    Resource   // the name of a picture, template, sound …
};

// The kind is part of the type, so a ClipName can't be assigned to a SpriteName by mistake, though
// both hold just a string.
enum class ResourceKind
{
    Sprite,
    Template,
    Clip,
    Sound,
    Figure,
    Font,
    Style
};

// The name of something that stands in a file; the content check makes sure that it is there.
template <ResourceKind Kind>
struct Resource
{
    std::string name;

    Resource() = default;
    Resource(std::string text) : name(std::move(text)) {}
    Resource(const char* text) : name(text) {}
    explicit operator bool() const { return !name.empty(); }
    bool operator==(const Resource&) const = default;
};
using SpriteName = Resource<ResourceKind::Sprite>;
using TemplateName = Resource<ResourceKind::Template>;
using ClipName = Resource<ResourceKind::Clip>;
using SoundName = Resource<ResourceKind::Sound>;
using FigureName = Resource<ResourceKind::Figure>;
using FontName = Resource<ResourceKind::Font>;
using StyleName = Resource<ResourceKind::Style>;

struct FieldTable;

struct EnumName
{
    std::string_view name;
    int value;
};

// What is known of a field's type: enough to read, write, copy and check it without the type itself.
struct ValueType
{
    FieldShape shape;
    // Both pointers must lead to exactly the type that this ValueType was made for, since the
    // casts behind them check nothing.
    void (*copy)(void* to, const void* from) = nullptr;

    // Functions rather than references, so that a record may hold a list of its own type: the
    // inner description is asked for only when someone needs it, not while the outer one is still
    // being built.
    const ValueType& (*item)() = nullptr;    // List, Map: type of the values
    const FieldTable& (*record)() = nullptr; // Record
    ResourceKind resource{};                 // Resource

    std::size_t (*count)(const void* values) = nullptr; // List, Map
    // An address from here lasts only while the container keeps its items in place; resizing a
    // list may move them.
    void* (*at)(void* values, std::size_t index) = nullptr;
    void (*resize)(void* values, std::size_t count) = nullptr;             // List
    std::string (*keyAt)(const void* values, std::size_t index) = nullptr; // Map
    void* (*insert)(void* values, const std::string& key) = nullptr;       // Map; nullptr where the key is no number

    int (*getEnum)(const void* field) = nullptr;
    void (*setEnum)(void* field, int value) = nullptr;
    const std::vector<EnumName>& (*names)() = nullptr;

    Entity* (*target)(const void* field) = nullptr;       // Reference; nullptr while it is empty
    bool (*point)(void* field, Entity* target) = nullptr; // false where the target is of another type
    bool toObject = false;                                // the field takes the object, not one of its components
};

template <class T>
const ValueType& ValueTypeOf();

struct Field
{
    std::string_view name;
    std::size_t offset;
    const ValueType& (*type)();

    // The owner must be of the type whose table this is, since the offset is just added to the
    // address. Offsets of inherited fields count from the start of the base, so they hold only
    // where the base lies at the start of the derived type.
    void* In(void* owner) const { return static_cast<char*>(owner) + offset; }
    const void* In(const void* owner) const { return static_cast<const char*>(owner) + offset; }
};

// The listed fields of one type, those of its base first.
struct FieldTable
{
    std::vector<Field> fields;

    const Field* Find(std::string_view name) const;

    // Called by the lists that FIELDS writes.
    template <class Value>
    void Add(std::string_view name, std::size_t offset)
    {
        // Only one underscore goes: `class_` is stored as "class", `x__` as "x_". The view can be
        // kept because FIELDS_ONE passes a string literal.
        if (name.ends_with('_'))
            name.remove_suffix(1);
        fields.push_back({name, offset, &ValueTypeOf<Value>});
    }
};

// Ends the chain of bases: where no base has a list, FIELDS calls this List and nothing is added.
struct NoFields
{
    static void List(auto&) {}
};
// Any object pointer converts to const void*, but a pointer to a base is the better match, and the
// nearest base the best. So this one is picked only where no list fits. decltype asks just for its
// return type, hence no body.
NoFields FieldsOwner(const void*);

// The list of the nearest base that has one. Only FIELDS may ask: once the type has its own list, the answer changes.
template <class T>
using FieldsOfBase = decltype(FieldsOwner(static_cast<const T*>(nullptr)));

// The empty names with which FOR_EACH fills up expand to nothing. The type must be complete for
// offsetof, and the member accessible from outside the class.
#define FIELDS_ONE(Type, ...)                                                                                          \
    __VA_OPT__(add.template Add<decltype(Type::__VA_ARGS__)>(#__VA_ARGS__, offsetof(Type, __VA_ARGS__));)
// `Base` is settled before the type's own FieldsOwner is declared further down; in the other order
// the type would find its own list there instead of its base's. The base's fields go in first, so
// Find gives the base's field where a name occurs twice. The type must be a plain name, as it is
// pasted into another one, and the macro belongs in the type's namespace, where lookup by argument
// finds the overload.
#define FIELDS(Type, ...)                                                                                              \
    struct FieldsOf##Type                                                                                              \
    {                                                                                                                  \
        using Base = FieldsOfBase<Type>;                                                                               \
        static void List(auto& add)                                                                                    \
        {                                                                                                              \
            Base::List(add);                                                                                           \
            FOR_EACH(FIELDS_ONE, Type, __VA_ARGS__)                                                                    \
        }                                                                                                              \
    };                                                                                                                 \
    [[maybe_unused]] inline FieldsOf##Type FieldsOwner(const Type*)                                                    \
    {                                                                                                                  \
        return {};                                                                                                     \
    }

// Chosen for an enum without ENUM_NAMES. Its list is empty, so EnumText falls back to the number.
const std::vector<EnumName>& EnumNamesOf(const void*);

// Each entry brings its own comma; braces allow the one left over at the end.
#define ENUM_NAMES_ONE(Type, ...) __VA_OPT__({#__VA_ARGS__, static_cast<int>(Type::__VA_ARGS__)}, )
#define ENUM_NAMES(Type, ...)                                                                                          \
    [[maybe_unused]] inline const std::vector<EnumName>& EnumNamesOf(const Type*)                                      \
    {                                                                                                                  \
        static const std::vector<EnumName> names{FOR_EACH(ENUM_NAMES_ONE, Type, __VA_ARGS__)};                         \
        return names;                                                                                                  \
    }

// The name of an enum's value; its number where it has none.
template <class T>
std::string EnumText(T value)
{
    // Ease::OutSine stands third and has the number 2, so it gives "OutSine"; a value of 40 has no
    // name there and gives "40". Where two names share a number, the first listed wins.
    for (const auto& [name, number] : EnumNamesOf(static_cast<const T*>(nullptr)))
        if (number == static_cast<int>(value))
            return std::string(name);
    return std::to_string(static_cast<int>(value));
}

template <class T>
const FieldTable& FieldsOf()
{
    // Built at the first call and then kept unchanged, so the Field pointers that Find returns
    // stay good while the program runs.
    static const FieldTable table = []
    {
        FieldTable made;
        decltype(FieldsOwner(static_cast<const T*>(nullptr)))::List(made);
        return made;
    }();
    return table;
}

class GameObject;

namespace fields
{
template <class T>
struct Describe // records: whatever has a list of fields
{
    static void Fill(ValueType& type)
    {
        // Plain types without a Describe of their own, such as short, end up here too and stop the
        // build. A type derived from one with FIELDS passes even without its own list, and then
        // only the base's fields are seen.
        static_assert(!std::same_as<decltype(FieldsOwner(static_cast<const T*>(nullptr))), NoFields>,
                      "this type has no FIELDS");
        type.shape = FieldShape::Record;
        type.record = &FieldsOf<T>;
    }
};

template <FieldShape Shape>
struct Plain
{
    static void Fill(ValueType& type) { type.shape = Shape; }
};
template <>
struct Describe<bool> : Plain<FieldShape::Bool>
{
};
template <>
struct Describe<int> : Plain<FieldShape::Int>
{
};
template <>
struct Describe<std::int64_t> : Plain<FieldShape::Int64>
{
};
template <>
struct Describe<float> : Plain<FieldShape::Float>
{
};
template <>
struct Describe<double> : Plain<FieldShape::Double>
{
};
template <>
struct Describe<std::string> : Plain<FieldShape::Text>
{
};
template <>
struct Describe<Vec2> : Plain<FieldShape::Point>
{
};
template <>
struct Describe<Color> : Plain<FieldShape::Tint>
{
};

template <class T>
requires std::is_enum_v<T>
struct Describe<T>
{
    static void Fill(ValueType& type)
    {
        type.shape = FieldShape::Enum;
        type.getEnum = [](const void* field) { return static_cast<int>(*static_cast<const T*>(field)); };
        // Takes any number, also one without a name; whoever wants only listed values must look
        // through `names` first.
        type.setEnum = [](void* field, int value) { *static_cast<T*>(field) = static_cast<T>(value); };
        type.names = []() -> const std::vector<EnumName>& { return EnumNamesOf(static_cast<const T*>(nullptr)); };
    }
};

template <ResourceKind Kind>
struct Describe<Resource<Kind>>
{
    static void Fill(ValueType& type)
    {
        type.shape = FieldShape::Resource;
        type.resource = Kind;
    }
};

template <class T>
struct Describe<Ref<T>>
{
    static void Fill(ValueType& type)
    {
        type.shape = FieldShape::Reference;
        type.toObject = std::same_as<T, GameObject>;
        type.target = [](const void* field) -> Entity*
        {
            const Ref<T>& ref = *static_cast<const Ref<T>*>(field);
            return ref ? &*ref : nullptr;
        };
        type.point = [](void* field, Entity* target)
        {
            // A null target fails the cast just as one of another type does. The field then keeps
            // what it had, so this can't be used to empty a reference.
            T* const right = dynamic_cast<T*>(target);
            if (right)
                *static_cast<Ref<T>*>(field) = Ref<T>(right);
            return right != nullptr;
        };
    }
};

template <class T>
struct Describe<std::vector<T>>
{
    // std::vector<bool> packs its values into bits, so `at` would have no address to give.
    static_assert(!std::same_as<T, bool>, "a list of yes and no is a std::vector<int>");
    using List = std::vector<T>;
    static void Fill(ValueType& type)
    {
        type.shape = FieldShape::List;
        type.item = &ValueTypeOf<T>;
        type.count = [](const void* list) { return static_cast<const List*>(list)->size(); };
        // Throws std::out_of_range past the end; the version for maps has no such check.
        type.at = [](void* list, std::size_t index) -> void* { return &static_cast<List*>(list)->at(index); };
        type.resize = [](void* list, std::size_t count) { static_cast<List*>(list)->resize(count); };
    }
};

// Map keys travel as text. Reading a std::string key can't fail, while an int key needs a text
// that is a number from end to end.
bool KeyFrom(const std::string& text, int& key);
inline bool KeyFrom(const std::string& text, std::string& key)
{
    key = text;
    return true;
}
inline std::string KeyText(const std::string& key)
{
    return key;
}
inline std::string KeyText(int key)
{
    return std::to_string(key);
}

template <class Map, class Key, class Value>
struct DescribeMap
{
    static void Fill(ValueType& type)
    {
        type.shape = FieldShape::Map;
        type.item = &ValueTypeOf<Value>;
        type.count = [](const void* map)
        { return static_cast<std::size_t>(std::distance(Get(map).begin(), Get(map).end())); };
        type.at = [](void* map, std::size_t index) -> void* { return &Entry(*static_cast<Map*>(map), index)->second; };
        type.keyAt = [](const void* map, std::size_t index) { return KeyText(Entry(Get(map), index)->first); };
        type.insert = [](void* map, const std::string& text) -> void*
        {
            // A text that is no key returns before the map is touched. "7" and "07" reach the same
            // int key. A std::map gives the value that it already holds for a key, or else adds a
            // fresh one.
            Key key{};
            return KeyFrom(text, key) ? &(*static_cast<Map*>(map))[key] : nullptr;
        };
    }
    static const Map& Get(const void* map) { return *static_cast<const Map*>(map); }
    static auto Entry(auto& map, std::size_t index)
    {
        // The index must be below `count`. A std::map is walked entry by entry, so the cost grows
        // with the index, and an insert may shift the entries behind it.
        return std::next(map.begin(), static_cast<std::ptrdiff_t>(index));
    }
};
template <class Key, class Value>
struct Describe<OrderedMap<Key, Value>> : DescribeMap<OrderedMap<Key, Value>, Key, Value>
{
};
template <class Key, class Value, class Less>
struct Describe<std::map<Key, Value, Less>> : DescribeMap<std::map<Key, Value, Less>, Key, Value>
{
};
}

template <class T>
const ValueType& ValueTypeOf()
{
    static const ValueType type = []
    {
        ValueType made{};
        made.copy = [](void* to, const void* from) { *static_cast<T*>(to) = *static_cast<const T*>(from); };
        fields::Describe<T>::Fill(made);
        return made;
    }();
    return type;
}
