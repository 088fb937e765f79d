/*
 * Walks UTF-8 texts character by character with utf8proc, and measures and cuts them in UTF-16
 * units. TakeFirst and Append are the two ends of this: one takes a character off the front of a
 * view, the other writes one to a string, and both put kReplacement in place of what isn't valid.
 * Length, Part and the changes of case are loops over them.
 */
#include "text/Utf.h"

#include <utf8proc.h>

namespace
{
// From here on a character takes two units in UTF-16, though it is still one character in UTF-8.
constexpr char32_t kTwoUnitsFrom = 0x10000;

const utf8proc_uint8_t* Units(std::string_view text)
{
    return reinterpret_cast<const utf8proc_uint8_t*>(text.data());
}

// The map gives one character for one, whatever the language; malformed bytes come out as
// kReplacement.
std::string Mapped(std::string_view text, utf8proc_int32_t (*map)(utf8proc_int32_t))
{
    std::string result;
    while (!text.empty())
        Utf::Append(result, static_cast<char32_t>(map(static_cast<utf8proc_int32_t>(Utf::TakeFirst(text)))));
    return result;
}
}

// The text must not be empty, as at least one byte is taken. A malformed start costs just that
// byte, so loops over a damaged text still come to an end.
char32_t Utf::TakeFirst(std::string_view& text)
{
    utf8proc_int32_t character = 0;
    const auto size = utf8proc_iterate(Units(text), static_cast<utf8proc_ssize_t>(text.size()), &character);
    text.remove_prefix(size > 0 ? static_cast<size_t>(size) : 1);
    return size > 0 ? static_cast<char32_t>(character) : kReplacement;
}

void Utf::Append(std::string& text, char32_t character)
{
    std::array<utf8proc_uint8_t, 4> units{};
    const auto code = static_cast<utf8proc_int32_t>(character);
    const bool isCharacter = utf8proc_codepoint_valid(code);
    const auto size = utf8proc_encode_char(isCharacter ? code : kReplacement, units.data());
    text.append(units.begin(), units.begin() + size);
}

bool Utf::IsValid(std::string_view text)
{
    utf8proc_int32_t character = 0;
    while (!text.empty())
    {
        // Doesn't use TakeFirst, whose result can't tell a malformed byte from a kReplacement that
        // is really in the text.
        const auto size = utf8proc_iterate(Units(text), static_cast<utf8proc_ssize_t>(text.size()), &character);
        if (size <= 0)
            return false;
        text.remove_prefix(static_cast<size_t>(size));
    }
    return true;
}

std::size_t Utf::Length(std::string_view text)
{
    size_t length = 0;
    while (!text.empty())
        length += TakeFirst(text) < kTwoUnitsFrom ? 1 : 2;
    return length;
}

std::string Utf::Part(std::string_view text, std::size_t from, std::size_t count)
{
    std::string part;
    // Keeps the sum from overflowing, so a huge count means up to the end.
    const size_t end = count > std::string::npos - from ? std::string::npos : from + count;
    for (size_t place = 0; !text.empty() && place < end;)
    {
        const char32_t character = TakeFirst(text);
        const size_t next = place + (character < kTwoUnitsFrom ? 1 : 2);
        // A character that either edge would cut in half is left out: of "a😀b", 2 units from 0
        // give "a", and 2 units from 2 give "b".
        if (place >= from && next <= end)
            Append(part, character);
        place = next;
    }
    return part;
}

std::string Utf::ToUpper(std::string_view text)
{
    return Mapped(text, utf8proc_toupper);
}

std::string Utf::ToLower(std::string_view text)
{
    return Mapped(text, utf8proc_tolower);
}

std::string Utf::WithoutMarks(std::string_view text)
{
    // Splits letters from their marks, drops the marks and joins the rest again: "é" becomes "e",
    // but also "が" becomes "か".
    constexpr int kHow = UTF8PROC_STABLE | UTF8PROC_COMPOSE | UTF8PROC_STRIPMARK;
    utf8proc_uint8_t* mapped = nullptr;
    const auto size = utf8proc_map(Units(text), static_cast<utf8proc_ssize_t>(text.size()), &mapped,
                                   static_cast<utf8proc_option_t>(kHow));
    // utf8proc allocates the result with malloc, so it has to be freed; on an error it stays null,
    // which free accepts.
    const std::unique_ptr<utf8proc_uint8_t, decltype(&std::free)> owner(mapped, &std::free);
    // A negative size is an error, such as malformed UTF-8; the text then comes back unchanged.
    return size < 0 ? std::string(text) : std::string(mapped, mapped + size);
}

std::string_view Utf::Category(char32_t character)
{
    // The two letters of the Unicode category, such as "Lu" for a capital; they are constants of
    // the library, so the view stays valid.
    return utf8proc_category_string(static_cast<utf8proc_int32_t>(character));
}
