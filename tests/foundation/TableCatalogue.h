#pragma once

#include <functional>
#include <nlohmann/json.hpp>

// A built-in table, read as plain JSON.
struct BuiltInTable
{
    std::string name;
    nlohmann::ordered_json json;
};

std::vector<BuiltInTable> BuiltInTables();

// Calls `visit` for every object with members in a table, whole rows as well as what is inside them.
void ForEachRow(const nlohmann::ordered_json& json,
                const std::function<void(const nlohmann::ordered_json& row)>& visit);
