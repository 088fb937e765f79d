#pragma once

#include <cstdint>
#include <optional>
#include <string>
#include <string_view>

// Numbers as texts, alike on every device: "." before the fraction, "," between thousands.
namespace Numbers
{
std::string Grouped(std::int64_t number); // 1,234,567

// Up to seven digits and no zeros at the end: 1.5, 0.3333333, 2.
std::string Text(float number);

// Blanks around the number and a sign are fine; anything else, or a number that doesn't fit, gives nothing.
std::optional<int> ParseInt(std::string_view text);
std::optional<float> ParseFloat(std::string_view text);
}
