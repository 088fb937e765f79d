#pragma once

#include "core/Fields.h"

#include <nlohmann/json_fwd.hpp>
#include <stdexcept>

using Json = nlohmann::ordered_json;

// A value that doesn't fit its field; the text names the place, such as "Pack[2].Price".
class BadValue final : public std::runtime_error
{
public:
    using std::runtime_error::runtime_error;
};

enum class Reading
{
    Exact,
    Lenient // also takes numbers for texts and texts for numbers
};

// Fills a value from JSON by its list of fields. A missing member keeps what it had, an unknown one is ignored.
void ReadValue(void* value, const ValueType& type, const Json& json, Reading reading = Reading::Exact);

template <class T>
void FromJson(const Json& json, T& value, Reading reading = Reading::Exact)
{
    ReadValue(&value, ValueTypeOf<T>(), json, reading);
}

template <class T>
T FromJson(const Json& json, Reading reading = Reading::Exact)
{
    T value{};
    FromJson(json, value, reading);
    return value;
}

// Throws BadValue, which names the line; the caller adds the file.
Json ParseJson(std::string_view text);
std::string JsonText(const Json& json);

// The same straight from and to text, for callers that need no document in between.
void ReadText(void* value, const ValueType& type, std::string_view text, Reading reading = Reading::Exact);
std::string WriteText(const void* value, const ValueType& type);

template <class T>
T FromText(std::string_view text, Reading reading = Reading::Exact)
{
    T value{};
    ReadText(&value, ValueTypeOf<T>(), text, reading);
    return value;
}

template <class T>
std::string ToText(const T& value)
{
    return WriteText(&value, ValueTypeOf<T>());
}
