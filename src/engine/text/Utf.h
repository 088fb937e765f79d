#pragma once

#include <cstddef>
#include <string>
#include <string_view>

// Texts are UTF-8. Lengths and places that tables, rules and servers speak of count UTF-16 units, as here.
namespace Utf
{
constexpr char32_t kReplacement = 0xFFFD; // stands for what cannot be read

// Takes the first character off the text, which must not be empty.
char32_t TakeFirst(std::string_view& text);
void Append(std::string& text, char32_t character);

bool IsValid(std::string_view text);
std::size_t Length(std::string_view text);
// A character of which only one half lies inside is left out.
std::string Part(std::string_view text, std::size_t from, std::size_t count = std::string::npos);

std::string ToUpper(std::string_view text);
std::string ToLower(std::string_view text);
std::string WithoutMarks(std::string_view text); // "Sí" is "Si": not every keyboard has them at hand

// The Unicode category in two letters, such as "Lu" for a capital.
std::string_view Category(char32_t character);
}
