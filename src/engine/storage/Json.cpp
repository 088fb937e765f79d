#include "storage/Json.h"

#include <charconv>
#include <nlohmann/json.hpp>

nlohmann::ordered_json Json::Parse(std::string_view text, std::string_view source)
{
    try
    {
        return nlohmann::ordered_json::parse(text);
    }
    catch (const nlohmann::ordered_json::parse_error& error)
    {
        const auto line = 1 + std::count(text.begin(), text.begin() + std::min(error.byte, text.size()), '\n');
        const std::string_view reason = error.what(); // "[…] parse error at line 3, column 1: …"
        throw std::runtime_error(std::string(source) + ":" + std::to_string(line) +
                                 std::string(reason.substr(reason.find(": "))));
    }
    catch (const nlohmann::ordered_json::exception& error) // a number too large
    {
        throw std::runtime_error(std::string(source) + ": " + error.what());
    }
}

std::string Json::Print(const nlohmann::ordered_json& value)
{
    return value.dump(-1, ' ', false, nlohmann::ordered_json::error_handler_t::replace);
}

double Json::Number(float value)
{
    std::array<char, 32> digits{};
    const auto end = std::to_chars(digits.data(), digits.data() + digits.size(), value).ptr;
    double number = value;
    std::from_chars(digits.data(), end, number);
    return number;
}
