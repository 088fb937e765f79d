#pragma once

#include "core/Fields.h"

#include <nlohmann/json.hpp>

// Every built-in table, read as plain JSON, with the type that the game reads it as.
struct BuiltInTable
{
    std::string name;
    const ValueType* type; // nullptr where no type is known for the name
    nlohmann::ordered_json json;
};

std::vector<BuiltInTable> BuiltInTables();

// Calls `visit` for every object with members in a table, whole rows as well as what is inside them.
void ForEachRow(const nlohmann::ordered_json& json,
                const std::function<void(const nlohmann::ordered_json& row)>& visit);
