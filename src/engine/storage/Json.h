#pragma once

#include <nlohmann/json_fwd.hpp>
#include <string>
#include <string_view>

// Reads and prints JSON texts; members keep their order.
namespace Json
{
// Throws std::runtime_error that begins with the source and the line, as in "tables/Audio.json:12: …".
nlohmann::ordered_json Parse(std::string_view text, std::string_view source);

// Without spaces or line breaks. Bytes that are no UTF-8 become U+FFFD.
std::string Print(const nlohmann::ordered_json& value);

// The number to put into JSON for a float, so that 0.1f is printed as 0.1.
double Number(float value);
}
