#include "data/SaveImport.h"

#include "core/Log.h"
#include "data/DeviceKeys.h"
#include "data/ModelAchievementData.h"
#include "storage/Records.h"

#include <algorithm>
#include <nlohmann/json.hpp>

// What is logged here never quotes the save: it carries the player's access token.
namespace
{
bool IsList(std::string_view category)
{
    return std::ranges::find(SaveImport::kLists, category) != std::end(SaveImport::kLists);
}

std::string Text(std::string_view category, const Json& value)
{
    if (value.is_null())
        return {};
    if (value.is_string())
        return value.get<std::string>();
    if (value.is_structured() && !IsList(category))
        return JsonText(value);
    throw BadValue("a text expected");
}

// Throws when the module that the text is for could not read it.
void Check(std::string_view category, std::string_view text)
{
    if (category.ends_with("_i"))
        FromText<OrderedMap<std::string, int>>(text);
    else if (category.ends_with("_f"))
        FromText<OrderedMap<std::string, float>>(text);
    else if (category.ends_with("_s"))
        FromText<OrderedMap<std::string, std::string>>(text);
    else if (!text.empty() && (IsList(category) || category.starts_with("decorate_")) && !ParseJson(text).is_object())
        throw BadValue("an object expected");
}

// Empty for a list that is too short.
std::optional<ModelAchievementData> Achievement(const Json& value)
{
    if (value.is_string())
        return Achievement(ParseJson(value.get_ref<const std::string&>()));
    if (value.is_object())
        return FromJson<ModelAchievementData>(value);
    const auto numbers = FromJson<std::vector<int>>(value, Reading::Lenient);
    if (numbers.size() < 4)
        return {};
    return ModelAchievementData{.id = numbers[0], .sc = numbers[1], .lv = numbers[2], .re = numbers[3]};
}

// The server has them as [id, count, level, announced] too. Empty when they cannot be read.
std::string Achievements(std::string_view rawJson)
{
    if (rawJson.empty())
        return {};
    try
    {
        const Json list = ParseJson(rawJson);
        OrderedMap<int, ModelAchievementData> achievements;
        for (const Json& value : list)
            if (const auto achievement = Achievement(value))
                achievements[achievement->id] = *achievement;
        return ToText(achievements);
    }
    catch (const BadValue& error)
    {
        Log::Error(std::string("the achievements of the server's save are left out: ") + error.what());
        return {};
    }
}
}

std::optional<OrderedMap<std::string, std::string>> SaveImport::Read(std::string_view save)
{
    if (save.empty())
        return OrderedMap<std::string, std::string>();
    std::string place = "the whole";
    try
    {
        const Json json = ParseJson(save);
        OrderedMap<std::string, std::string> preferences;
        if (json.empty()) // servers write a player without a save as a list, too
            return preferences;
        if (!json.is_object())
            throw BadValue("an object expected");

        for (const auto& [category, value] : json.items())
        {
            place = category;
            std::string text = Text(category, value);
            if (category == DataKey::DataCategory::Achievement)
                text = Achievements(text);
            const bool isLeftOut = text.empty() && !IsList(category); // an empty list takes the place of the one here
            if (category.empty() || isLeftOut || DeviceKeys::Contains(category))
                continue;
            Check(category, text);
            preferences[category] = std::move(text);
        }
        return preferences;
    }
    catch (const BadValue&)
    {
        Log::Error("the server's save isn't taken over, this cannot be read in it: " + place);
        return {};
    }
}
