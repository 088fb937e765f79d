#include "storage/Records.h"

#include <charconv>
#include <cmath>
#include <limits>
#include <nlohmann/json.hpp>

namespace
{
void Read(void* value, const ValueType& type, const Json& json, Reading reading, const std::string& place);

[[noreturn]] void Fail(const std::string& place, const Json& json, const char* expected)
{
    throw BadValue((place.empty() ? "the value" : place) + ": " + expected + " expected, found " +
                   json.dump(-1, ' ', false, Json::error_handler_t::replace).substr(0, 60));
}

double Number(const Json& json, Reading reading, const std::string& place)
{
    if (json.is_number())
        return json.get<double>();
    if (reading == Reading::Lenient && json.is_boolean())
        return json.get<bool>();
    if (reading == Reading::Lenient && json.is_string())
    {
        const auto& text = json.get_ref<const std::string&>();
        double number = 0;
        const char* const end = text.data() + text.size();
        const auto [stopped, error] = std::from_chars(text.data(), end, number);
        if (text.empty() || (error == std::errc() && stopped == end && std::isfinite(number)))
            return number;
    }
    Fail(place, json, "a number");
}

template <class Whole>
Whole WholeNumber(const Json& json, Reading reading, const std::string& place)
{
    using Limits = std::numeric_limits<Whole>;
    if (json.is_number_integer())
    {
        const bool fits = json.is_number_unsigned()
                              ? json.get<std::uint64_t>() <= static_cast<std::uint64_t>(Limits::max())
                              : json.get<std::int64_t>() >= Limits::min();
        return fits ? json.get<Whole>() : (Fail(place, json, "a smaller number"), Whole{});
    }
    if (reading == Reading::Lenient && json.is_string())
    {
        const auto& text = json.get_ref<const std::string&>(); // a double would lose the last digits of a long one
        Whole whole{};
        const char* const end = text.data() + text.size();
        const auto [stopped, error] = std::from_chars(text.data(), end, whole);
        if (error == std::errc() && stopped == end)
            return whole;
    }
    const double number = Number(json, reading, place);
    const double whole = reading == Reading::Lenient ? std::trunc(number) : number;
    const double end = std::ldexp(1.0, Limits::digits); // the first one that doesn't fit
    if (whole != std::trunc(number) || whole < -end || whole >= end)
        Fail(place, json, "a whole number");
    return static_cast<Whole>(whole);
}

std::string Text(const Json& json, Reading reading, const std::string& place)
{
    if (json.is_string())
        return json.get<std::string>();
    if (reading == Reading::Lenient && json.is_primitive())
        return json.dump();
    Fail(place, json, "a text");
}

int EnumValue(const ValueType& type, const Json& json, Reading reading, const std::string& place)
{
    if (json.is_string())
    {
        for (const auto& [name, value] : type.names())
            if (name == json.get_ref<const std::string&>())
                return value;
    }
    return WholeNumber<int>(json, reading, place);
}

void ReadRecord(void* record, const FieldTable& table, const Json& json, Reading reading, const std::string& place)
{
    if (!json.is_object())
        Fail(place, json, "an object");
    for (const auto& field : table.fields)
        if (const auto member = json.find(field.name); member != json.end())
            Read(field.In(record), field.type(), *member, reading,
                 (place.empty() ? "" : place + ".") + std::string(field.name));
}

void ReadList(void* list, const ValueType& type, const Json& json, Reading reading, const std::string& place)
{
    if (!json.is_array())
        Fail(place, json, "a list");
    type.resize(list, 0);
    type.resize(list, json.size()); // all rows first: what points at one must not see it move
    for (std::size_t i = 0; i < json.size(); ++i)
        Read(type.at(list, i), type.item(), json[i], reading, place + "[" + std::to_string(i) + "]");
}

void ReadMap(void* map, const ValueType& type, const Json& json, Reading reading, const std::string& place)
{
    if (!json.is_object())
        Fail(place, json, "an object");
    for (const auto& [key, member] : json.items())
    {
        void* const value = type.insert(map, key);
        if (!value)
            throw BadValue(place + ": the key \"" + key + "\" is no whole number");
        Read(value, type.item(), member, reading, place + "[" + key + "]");
    }
}

Vec2 Point(const Json& json, Reading reading, const std::string& place)
{
    if (!json.is_array() || json.size() != 2)
        Fail(place, json, "two numbers");
    return {static_cast<float>(Number(json[0], reading, place)), static_cast<float>(Number(json[1], reading, place))};
}

void Read(void* value, const ValueType& type, const Json& json, Reading reading, const std::string& place)
{
    if (json.is_null())
        return;
    switch (type.shape)
    {
    case FieldShape::Bool:
        if (!json.is_boolean() && reading == Reading::Exact)
            Fail(place, json, "true or false");
        *static_cast<bool*>(value) = json.is_string() ? json == "true" || json == "True" || json == "1"
                                                      : Number(json, Reading::Lenient, place) != 0;
        break;
    case FieldShape::Int:
        *static_cast<int*>(value) = WholeNumber<int>(json, reading, place);
        break;
    case FieldShape::Int64:
        *static_cast<std::int64_t*>(value) = WholeNumber<std::int64_t>(json, reading, place);
        break;
    case FieldShape::Float:
        *static_cast<float*>(value) = static_cast<float>(Number(json, reading, place));
        break;
    case FieldShape::Double:
        *static_cast<double*>(value) = Number(json, reading, place);
        break;
    case FieldShape::Text:
        *static_cast<std::string*>(value) = Text(json, reading, place);
        break;
    case FieldShape::Resource: // every kind of name is laid out alike
        *static_cast<SpriteName*>(value) = Text(json, reading, place);
        break;
    case FieldShape::Enum:
        type.setEnum(value, EnumValue(type, json, reading, place));
        break;
    case FieldShape::Point:
        *static_cast<Vec2*>(value) = Point(json, reading, place);
        break;
    case FieldShape::Record:
        ReadRecord(value, type.record(), json, reading, place);
        break;
    case FieldShape::List:
        ReadList(value, type, json, reading, place);
        break;
    case FieldShape::Map:
        ReadMap(value, type, json, reading, place);
        break;
    case FieldShape::Tint:
    case FieldShape::Reference:
        throw BadValue(place + ": such a field can't be stored");
    }
}

void* Writable(const void* value) // the table has one accessor for reading and writing
{
    return const_cast<void*>(value);
}

// Writing goes straight into the text: saves are written at every change.
void Write(std::string& text, const void* value, const ValueType& type);

template <class Number>
void WriteNumber(std::string& text, Number number)
{
    std::array<char, 32> digits{};
    const auto end = std::to_chars(digits.data(), digits.data() + digits.size(), number).ptr;
    text.append(digits.data(), end);
}

// In the shortest form that reads back equal: 0.1f as 0.1, not as 0.10000000149011612.
template <class Number>
void WriteDecimal(std::string& text, Number number)
{
    if (!std::isfinite(number))
    {
        text += "null";
        return;
    }
    const std::size_t start = text.size();
    WriteNumber(text, number);
    if (text.find_first_not_of("-0123456789", start) == std::string::npos)
        text += ".0"; // it stays a decimal for whoever reads it
}

bool NeedsCare(char character)
{
    return character < ' ' || character > '~' || character == '"' || character == '\\';
}

void WriteString(std::string& text, std::string_view value)
{
    if (std::ranges::any_of(value, NeedsCare))
    {
        text += JsonText(std::string(value));
        return;
    }
    text += '"';
    text += value;
    text += '"';
}

void WriteRecord(std::string& text, const void* record, const FieldTable& table)
{
    text += '{';
    for (const auto& field : table.fields)
    {
        if (text.back() != '{')
            text += ',';
        WriteString(text, field.name);
        text += ':';
        Write(text, field.In(record), field.type());
    }
    text += '}';
}

void WriteList(std::string& text, const void* list, const ValueType& type)
{
    text += '[';
    for (std::size_t i = 0; i < type.count(list); ++i)
    {
        if (i > 0)
            text += ',';
        Write(text, type.at(Writable(list), i), type.item());
    }
    text += ']';
}

void WriteMap(std::string& text, const void* map, const ValueType& type)
{
    text += '{';
    for (std::size_t i = 0; i < type.count(map); ++i)
    {
        if (i > 0)
            text += ',';
        WriteString(text, type.keyAt(map, i));
        text += ':';
        Write(text, type.at(Writable(map), i), type.item());
    }
    text += '}';
}

void Write(std::string& text, const void* value, const ValueType& type)
{
    switch (type.shape)
    {
    case FieldShape::Bool:
        text += *static_cast<const bool*>(value) ? "true" : "false";
        break;
    case FieldShape::Int:
        WriteNumber(text, *static_cast<const int*>(value));
        break;
    case FieldShape::Int64:
        WriteNumber(text, *static_cast<const std::int64_t*>(value));
        break;
    case FieldShape::Float:
        WriteDecimal(text, *static_cast<const float*>(value));
        break;
    case FieldShape::Double:
        WriteDecimal(text, *static_cast<const double*>(value));
        break;
    case FieldShape::Text:
        WriteString(text, *static_cast<const std::string*>(value));
        break;
    case FieldShape::Resource:
        WriteString(text, static_cast<const SpriteName*>(value)->name);
        break;
    case FieldShape::Enum:
        WriteNumber(text, type.getEnum(value));
        break;
    case FieldShape::Point:
    {
        const Vec2& point = *static_cast<const Vec2*>(value);
        text += '[';
        WriteDecimal(text, point.x);
        text += ',';
        WriteDecimal(text, point.y);
        text += ']';
        break;
    }
    case FieldShape::Record:
        WriteRecord(text, value, type.record());
        break;
    case FieldShape::List:
        WriteList(text, value, type);
        break;
    case FieldShape::Map:
        WriteMap(text, value, type);
        break;
    case FieldShape::Tint:
    case FieldShape::Reference:
        throw BadValue("such a field can't be stored");
    }
}

// The library walks through a document by calling itself, until there is no stack left.
void RefuseDeep(std::string_view text)
{
    constexpr int kDeepest = 100;
    int depth = 0;
    bool quoted = false;
    for (std::size_t i = 0; i < text.size(); ++i)
    {
        const char character = text[i];
        if (character == '"')
            quoted = !quoted;
        else if (quoted)
            i += character == '\\';
        else if (character == '[' || character == '{')
        {
            if (++depth > kDeepest)
                throw BadValue("more than " + std::to_string(kDeepest) + " brackets within each other");
        }
        else if (character == ']' || character == '}')
            --depth;
    }
}
}

void ReadValue(void* value, const ValueType& type, const Json& json, Reading reading)
{
    Read(value, type, json, reading, "");
}

Json ParseJson(std::string_view text)
{
    RefuseDeep(text);
    try
    {
        return Json::parse(text);
    }
    catch (const Json::parse_error& error)
    {
        const auto stop = std::min(error.byte, text.size());
        const auto line = 1 + std::count(text.begin(), text.begin() + static_cast<std::ptrdiff_t>(stop), '\n');
        throw BadValue("line " + std::to_string(line) + ": " + error.what());
    }
    catch (const Json::exception& error) // such as a number beyond all bounds
    {
        throw BadValue(error.what());
    }
}

std::string JsonText(const Json& json)
{
    return json.dump(-1, ' ', false, Json::error_handler_t::replace);
}

void ReadText(void* value, const ValueType& type, std::string_view text, Reading reading)
{
    ReadValue(value, type, ParseJson(text), reading);
}

std::string WriteText(const void* value, const ValueType& type)
{
    std::string text;
    Write(text, value, type);
    return text;
}
