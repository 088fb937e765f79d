/*
 * Turns numbers into texts and back with std::to_chars and std::from_chars, which ignore the
 * locale. Both parsers go through ParseNumber, which trims the text and then accepts it only as a
 * whole.
 */
#include "text/Numbers.h"

#include <charconv>
#include <cmath>

namespace
{
std::string_view WithoutBlanksAndPlus(std::string_view text)
{
    constexpr std::string_view blanks = " \t\r\n\v\f";
    text.remove_prefix(std::min(text.find_first_not_of(blanks), text.size()));
    text.remove_suffix(text.size() - (text.find_last_not_of(blanks) + 1));
    // std::from_chars takes a minus but no plus, so one plus is dropped here; "+-5" keeps its plus
    // and fails.
    const bool hasPlus = text.size() > 1 && text[0] == '+' && text[1] != '-';
    return text.substr(hasPlus ? 1 : 0);
}

template <class Number>
std::optional<Number> ParseNumber(std::string_view text)
{
    text = WithoutBlanksAndPlus(text);
    Number number{};
    const auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), number);
    // "12a" stops before its end and 99999999999 doesn't fit an int: both give nothing, as does an
    // empty text.
    if (error != std::errc() || end != text.data() + text.size())
        return {};
    return number;
}
}

std::string Numbers::Grouped(std::int64_t number)
{
    std::string text = std::to_string(number);
    const size_t first = number < 0 ? 1 : 0;
    // Works from the right and stops short of the sign: -1234567 becomes -1234,567, then
    // -1,234,567.
    for (size_t place = text.size(); place > first + 3;)
        text.insert(place -= 3, 1, ',');
    return text;
}

std::string Numbers::Text(float number)
{
    constexpr float longest = 1e7f; // from here on seven digits would need an exponent
    // Enough for the largest float, which has 39 digits and perhaps a sign.
    std::array<char, 64> text{};
    const auto end = std::fabs(number) < longest
                         ? std::to_chars(text.begin(), text.end(), number, std::chars_format::general, 7)
                         : std::to_chars(text.begin(), text.end(), number, std::chars_format::fixed, 0);
    return {text.begin(), end.ptr};
}

std::optional<int> Numbers::ParseInt(std::string_view text)
{
    return ParseNumber<int>(text);
}

std::optional<float> Numbers::ParseFloat(std::string_view text)
{
    const auto number = ParseNumber<float>(text);
    // std::from_chars also reads "inf" and "nan", which are refused here.
    return number && std::isfinite(*number) ? number : std::nullopt;
}
