/*
 * Reads the built-in tables from the shipped files and walks through their nested objects and
 * arrays.
 */
#include "foundation/TableCatalogue.h"

#include "storage/Files.h"
#include "storage/Records.h"

std::vector<BuiltInTable> BuiltInTables()
{
    std::vector<BuiltInTable> tables;
    for (const auto& entry : std::filesystem::directory_iterator(Files::ShippedFolder() / "Data"))
        tables.push_back({entry.path().stem().string(), ParseJson(Files::Read(entry.path()).value())});
    return tables;
}

void ForEachRow(const Json& json, const std::function<void(const Json& row)>& visit)
{
    // An object is visited before what it contains; plain values end the descent.
    if (json.is_object())
        visit(json);
    if (json.is_structured())
        for (const auto& inner : json)
            ForEachRow(inner, visit);
}
