/*
 * Turns attribute texts into field values, led by the field's ValueType. Read picks a parser by
 * shape; lists are cut into parts that go through Read again, one per entry. References and
 * actions get their objects from the caller's find function, so NeedsObjects tells the caller
 * which texts must wait until the objects are there. Whatever doesn't fit throws BadText.
 */
#include "scene/FieldText.h"

#include "core/GameObject.h"
#include "scene/Action.h"

#include <charconv>

namespace
{
constexpr std::string_view kBlanks = " \t\r\n";

// The whole text must be one number: "12px", an empty text, blanks around it and values too large
// for the type all throw.
template <class Number>
Number Parse(std::string_view text, const char* expected)
{
    Number number{};
    const char* const end = text.data() + text.size();
    const auto [stopped, error] = std::from_chars(text.data(), end, number);
    if (error != std::errc() || stopped != end)
        throw BadText(std::string(expected) + " expected");
    return number;
}

Color Tint(std::string_view text)
{
    if (text.size() != 7 && text.size() != 9)
        throw BadText("a colour like #rrggbb or #rrggbbaa expected");
    float parts[4] = {1, 1, 1, 1};
    // Each round reads two hex digits, the first from places 1 and 2. Seven characters give three
    // rounds and leave alpha at 1; nine give four. "#ff8000" becomes 1, 0.502, 0, 1.
    for (std::size_t i = 0; 2 * i + 1 < text.size(); ++i)
    {
        unsigned part = 0;
        const char* const end = text.data() + 2 * i + 3;
        // Parsing must reach the end of the pair, so "#f" followed by a letter that is no hex
        // digit fails too.
        if (text[0] != '#' || std::from_chars(end - 2, end, part, 16).ptr != end)
            throw BadText("a colour like #rrggbb or #rrggbbaa expected");
        parts[i] = static_cast<float>(part) / 255;
    }
    return {parts[0], parts[1], parts[2], parts[3]};
}

int EnumValue(const ValueType& type, std::string_view text)
{
    // An enum without listed names is written as its number.
    if (type.names().empty())
        return Parse<int>(text, "a whole number");
    std::string known;
    for (const auto& [name, value] : type.names())
    {
        if (name == text)
            return value;
        // Gathered on the way, so that the message can list every name that would have fitted.
        known += " " + std::string(name);
    }
    throw BadText("one of these expected:" + known);
}

std::string_view WithoutHash(std::string_view text)
{
    // A lone "#" names nothing and is refused as well.
    if (text.size() < 2 || text[0] != '#')
        throw BadText("a reference like #name expected");
    return text.substr(1);
}

// Sets a reference to the object itself or to the first of its components that the reference's
// type accepts. An empty text or "-" leaves the value as it was.
void Point(void* value, const ValueType& type, std::string_view text, const FieldText::FindObject& find)
{
    if (text.empty() || text == "-") // the second one in lists, whose other entries keep their places
        return;
    GameObject& object = find(WithoutHash(text));
    if (type.toObject)
    {
        type.point(value, &object);
        return;
    }
    // point answers whether the component was of the right type, so the search ends at the first
    // true.
    for (const auto& component : object.Components())
        if (type.point(value, component.get()))
            return;
    throw BadText(std::string(text) + " has no component of that type");
}

void ReadAction(Action& action, std::string_view text, const FieldText::FindObject& find)
{
    // The last dot parts the operation from the object, whose path may have dots itself:
    // "#menu.close.Hide" looks for "menu.close" and calls "Hide" there.
    const auto dot = text.rfind('.');
    if (dot == text.npos)
        throw BadText("a call like #object.Operation expected");
    const GameObject& object = find(WithoutHash(text.substr(0, dot)));
    const auto operation = text.substr(dot + 1);
    // The first component that lists the operation is taken, so a name that two components share
    // goes to the earlier one.
    for (const auto& component : object.Components())
        if (component->Type().FindOperation(operation))
        {
            action = {Ref<Component>(component.get()), std::string(operation)};
            return;
        }
    throw BadText("no component of " + std::string(text.substr(0, dot)) + " lists the operation " +
                  std::string(operation));
}

bool IsAction(const ValueType& type)
{
    // An action is a record by shape; the address of its field list tells it from other records.
    return type.record == &FieldsOf<Action>;
}

void ReadList(void* list, const ValueType& type, std::string_view text, const FieldText::FindObject& find)
{
    const ValueType& item = type.item();
    const auto words = FieldText::Words(text);
    // A point takes two words, so "0 1 5 6" is two points and "0 1 5" is an error. In a list a
    // single number can't stand for both.
    const std::size_t each = item.shape == FieldShape::Point ? 2 : 1;
    if (words.size() % each != 0)
        throw BadText("pairs of numbers expected");
    // Emptied first, so that the entries are made anew: a "-" would otherwise leave an old
    // reference in its place.
    type.resize(list, 0);
    type.resize(list, words.size() / each);
    for (std::size_t i = 0; i < words.size(); i += each)
    {
        // The words are views into one text, so a part can reach from the start of its first word
        // to the end of its last, blanks between included. For the second point of "0 1 5 6" that
        // is "5 6".
        const char* const begin = words[i].data();
        const auto& last = words[i + each - 1];
        const std::string_view part(begin, static_cast<std::size_t>(last.data() + last.size() - begin));
        FieldText::Read(type.at(list, i / each), item, part, find);
    }
}
}

std::vector<std::string_view> FieldText::Words(std::string_view text)
{
    std::vector<std::string_view> words;
    for (auto begin = text.find_first_not_of(kBlanks); begin != text.npos;)
    {
        // The last word has no blank behind it; the search then gives npos, which is cut to the
        // text's length.
        const auto end = std::min(text.find_first_of(kBlanks, begin), text.size());
        words.push_back(text.substr(begin, end - begin));
        begin = text.find_first_not_of(kBlanks, end);
    }
    return words;
}

float FieldText::Number(std::string_view text)
{
    return Parse<float>(text, "a number");
}

std::vector<float> FieldText::Numbers(std::string_view text)
{
    // A blank text gives an empty list and no error, so callers check the count.
    std::vector<float> numbers;
    for (const auto word : Words(text))
        numbers.push_back(Number(word));
    return numbers;
}

bool FieldText::YesOrNo(std::string_view text)
{
    // Only these two spellings count; "1" or "True" throw.
    if (text != "true" && text != "false")
        throw BadText("true or false expected");
    return text == "true";
}

Vec2 FieldText::Point(std::string_view text)
{
    const auto numbers = Numbers(text);
    if (numbers.empty() || numbers.size() > 2)
        throw BadText("two numbers expected");
    // With a single number, front and back are the same entry: "2" gives 2, 2.
    return {numbers.front(), numbers.back()};
}

bool FieldText::NeedsObjects(const ValueType& type)
{
    // Lists are asked for their entries' type, so a list of references or actions waits as well.
    return type.shape == FieldShape::Reference || IsAction(type) ||
           (type.shape == FieldShape::List && NeedsObjects(type.item()));
}

bool FieldText::IsRecord(const ValueType& type)
{
    // Actions are left out because they are written as text, like "#object.Operation".
    return type.shape == FieldShape::Record && !IsAction(type);
}

void FieldText::Read(void* value, const ValueType& type, std::string_view text, const FindObject& find)
{
    switch (type.shape)
    {
    case FieldShape::Bool:
        *static_cast<bool*>(value) = YesOrNo(text);
        break;
    case FieldShape::Int:
        *static_cast<int*>(value) = Parse<int>(text, "a whole number");
        break;
    case FieldShape::Int64:
        *static_cast<std::int64_t*>(value) = Parse<std::int64_t>(text, "a whole number");
        break;
    case FieldShape::Float:
        *static_cast<float*>(value) = Number(text);
        break;
    case FieldShape::Double:
        *static_cast<double*>(value) = Parse<double>(text, "a number");
        break;
    case FieldShape::Text:
        *static_cast<std::string*>(value) = text;
        break;
    case FieldShape::Resource:                                           // every kind of name is laid out alike
        static_cast<SpriteName*>(value)->name = text == "-" ? "" : text; // as in lists of references
        break;
    case FieldShape::Enum:
        type.setEnum(value, EnumValue(type, text));
        break;
    case FieldShape::Point:
        *static_cast<Vec2*>(value) = Point(text);
        break;
    case FieldShape::Tint:
        *static_cast<Color*>(value) = Tint(text);
        break;
    // The leading colons reach the function above; inside the class, Point would mean the one that
    // reads two numbers.
    case FieldShape::Reference:
        ::Point(value, type, text, find);
        break;
    case FieldShape::List:
        ReadList(value, type, text, find);
        break;
    case FieldShape::Record:
        if (!IsAction(type))
            throw BadText("this field is written as an element");
        ReadAction(*static_cast<Action*>(value), text, find);
        break;
    case FieldShape::Map:
        throw BadText("this field is written as elements with a key");
    }
}
