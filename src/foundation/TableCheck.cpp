/*
 * Tries each entry of the shipped Data folder as the game would read it. The file's name selects a
 * table type, the type's reader goes over the JSON, and two searches then look for what reading
 * lets through: members without a field, and keys that stand twice. Problems are collected as text
 * instead of thrown, so one run covers all tables.
 */
#include "foundation/TableCheck.h"

#include "foundation/DataTutorial.h"
#include "foundation/TableTypes.h"
#include "storage/Files.h"

#include <nlohmann/json.hpp>
#include <regex>
#include <set>
#include <tuple>

namespace
{
// Members that no field of the game reads are misspelt, or were forgotten in the row.
void FindUnknownMembers(const Json& json, const ValueType& type, const std::string& place,
                        std::vector<std::string>& problems)
{
    if (!json.is_structured())
        return;
    for (const auto& [name, value] : json.items())
    {
        // For a list the name is the index, so a member Foo in the third entry of Data/Bar is
        // reported as Data/Bar.2.Foo.
        const std::string inner = place + "." + name;
        const bool isRecord = type.shape == FieldShape::Record;
        const Field* const field = isRecord ? type.record().Find(name) : nullptr;
        if (isRecord && !field)
            problems.push_back(inner + " is read by nobody");
        else if (field || type.item)
            FindUnknownMembers(value, field ? field->type() : type.item(), inner, problems);
    }
}

// Of two rows with one number the game sees only the last.
void FindDoubledMembers(const std::string& text, const std::string& place, std::vector<std::string>& problems)
{
    // An object that starts at depth 0 reports its keys at depth 1, hence the depth + 1 below.
    // Without the clearing there, the second of two neighbouring rows would seem to repeat the
    // names of the first.
    std::map<int, std::set<std::string>> names; // of the open objects, by depth
    const auto look = [&](int depth, Json::parse_event_t event, const Json& part)
    {
        if (event == Json::parse_event_t::object_start)
            names[depth + 1].clear();
        else if (event == Json::parse_event_t::key && !names[depth].insert(part.get<std::string>()).second)
            problems.push_back(place + " holds \"" + part.get<std::string>() + "\" twice");
        return true;
    };
    // Parsed anew from the text, because a finished Json keeps one value for each key and no
    // longer shows the double.
    std::ignore = Json::parse(text, look);
}

void Check(const std::filesystem::path& file, std::vector<std::string>& problems)
{
    const std::string name = file.stem().string(), place = "Data/" + name;
    const auto known = std::ranges::find_if(TableTypes::All(), [&](const TableTypes::Entry& entry)
                                            { return std::regex_match(name, std::regex(entry.name)); });
    if (known == TableTypes::All().end())
        return problems.push_back(place + " is read by nobody");
    try
    {
        // A file that can't be read throws here and becomes a problem in the list like the others.
        const std::string text = Files::Read(file).value();
        const Json json = ParseJson(text);
        // If this throws, both searches are skipped and the table is reported with this one error.
        known->read(json);
        FindUnknownMembers(json, known->type(), place, problems);
        FindDoubledMembers(text, place, problems);
    }
    catch (const std::exception& error)
    {
        problems.push_back(place + ": " + error.what());
    }
}
}

std::vector<TableTypes::Entry> TableTypes::entries;

std::vector<std::string> CheckTables()
{
    std::vector<std::string> problems;
    for (const auto& entry : std::filesystem::directory_iterator(Files::ShippedFolder() / "Data"))
        Check(entry.path(), problems);
    return problems;
}
