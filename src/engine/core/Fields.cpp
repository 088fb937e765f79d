/*
 * Holds the parts of the field lists that need no template: the search by name, the empty list for
 * enums without names, and the reading of number keys.
 */
#include "core/Fields.h"

#include <algorithm>
#include <charconv>

const Field* FieldTable::Find(std::string_view name) const
{
    const auto field = std::find_if(fields.begin(), fields.end(), [&](const Field& f) { return f.name == name; });
    return field == fields.end() ? nullptr : &*field;
}

const std::vector<EnumName>& EnumNamesOf(const void*)
{
    static const std::vector<EnumName> none;
    return none;
}

bool fields::KeyFrom(const std::string& text, int& key)
{
    // The whole text must be the number: "12a" stops early and fails, and so does an empty text.
    const char* const end = text.data() + text.size();
    const auto [stopped, error] = std::from_chars(text.data(), end, key);
    return error == std::errc() && stopped == end;
}
