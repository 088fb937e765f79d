/*
 * Writes the values of a packet as the text of one JSON array and reads them back, refusing JSON
 * of another kind with BadValue.
 */
#include "net/JsonSocketEncoder.h"

#include <nlohmann/json.hpp>

std::string JsonSocketEncoder::Encode(const std::vector<Json>& values)
{
    Json array = Json::array();
    for (const Json& value : values)
        array.push_back(value);
    return JsonText(array);
}

std::vector<Json> JsonSocketEncoder::Decode(std::string_view text)
{
    Json array = ParseJson(text);
    if (!array.is_array())
        throw BadValue("an array expected");
    return {array.begin(), array.end()};
}
