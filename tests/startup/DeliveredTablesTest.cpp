/*
 * Damages one shipped table, delivers it and plays a level with it to see whether the game still
 * gets to an end. The environment steers the run: TABLE and DAMAGE are required, COLUMN and LEVEL
 * are optional. The result goes to the output as one line.
 */
#include "startup/DeliveredTables.h"

#include "LevelPlayer.h"
#include "data/DataManager.h"
#include "foundation/GameSetting.h"

namespace
{
// Keeps the first or the last row and the kind of table: [a, b, c] becomes [c], and an object
// keeps the key of its row. Empty tables and plain values come back as they are.
Json OnlyRow(const Json& table, bool last)
{
    if (!table.is_structured() || table.empty())
        return table;
    const auto row = last ? std::prev(table.end()) : table.begin();
    return table.is_object() ? Json{{row.key(), *row}} : Json::array({*row});
}

// "nolists" empties the lists of the rows, "short" leaves one entry in each list, "zero" makes every number 0.
Json Damaged(Json value, const std::string& damage, bool inRow = false)
{
    // These two cut the table itself and don't go down into its rows.
    if (damage == "first" || damage == "last")
        return OnlyRow(value, damage == "last");
    const bool hasRows = value.is_array() && !value.empty() && value[0].is_object();
    // A list of plain values is emptied inside a row, but a table that is such a list itself stays
    // whole.
    if (damage == "nolists" && value.is_array() && !hasRows)
        return inRow ? Json::array() : value;
    // This applies to the table as well, so one with many rows keeps its first.
    if (damage == "short" && value.is_array() && value.size() > 1)
        value.erase(value.begin() + 1, value.end());
    if (value.is_number())
        return damage == "zero" ? Json(0) : damage == "minus" ? Json(-1) : damage == "huge" ? Json(2147483647) : value;
    if (value.is_structured())
        for (auto& item : value)
            item = Damaged(item, damage, true);
    return value;
}
}

// Once the name is met, every number below it is replaced: "b" and 5 turn {"b": [1, 2]} into {"b":
// [5, 5]}. Whole numbers are stored without a fraction, so that they stay integers in the file.
void Column(Json& value, const std::string& name, double number, bool within)
{
    if (value.is_number() && within)
        value = number == std::trunc(number) ? Json(static_cast<std::int64_t>(number)) : Json(number);
    else if (value.is_object())
        for (auto& [key, item] : value.items())
            Column(item, name, number, within || key == name);
    else if (value.is_array())
        for (auto& item : value)
            Column(item, name, number, within);
}

TEST_F(DeliveredTables, Scratch)
{
    const std::string table = std::getenv("TABLE"), damage = std::getenv("DAMAGE");
    Json json = BuiltIn(table);
    // With a column DAMAGE is read as a number, otherwise as the name of a kind of damage.
    if (const char* const column = std::getenv("COLUMN"))
        Column(json, column, std::stod(damage), false);
    else
        json = Damaged(json, damage);
    Deliver(table, json);
    if (const char* const level = std::getenv("LEVEL"))
        DataManager::GetDataWorldmap(1).Level(std::stoi(level));
    ASSERT_TRUE(ReachesMap());
    ASSERT_TRUE(BeginsLevel());
    const auto result = LevelPlayer(game, kAttentive).GoOn(900);
    EXPECT_TRUE(result.ended);
    std::cout << "RESULT " << result.won << " " << result.seconds << "\n";
}
