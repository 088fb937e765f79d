/*
 * Checks that the pictures which the built-in tables refer to can be drawn. Each test fetches a
 * table by name, puts picture names together from its rows and hands them to ExpectDrawn, which
 * wants at least one part for each.
 */
#include "draw/BuiltFiles.h"
#include "draw/Picture.h"
#include "foundation/TableCatalogue.h"
#include "scene/Pack.h"

namespace
{
using Json = nlohmann::ordered_json;

// Returns a copy of the table, or a null Json if no built-in table has that name.
Json Table(const std::string& name)
{
    for (const auto& table : BuiltInTables())
        if (table.name == name)
            return table.json;
    return {};
}

void ExpectDrawn(const std::string& picture)
{
    EXPECT_FALSE(Pictures::Parts(picture).empty()) << picture;
}
}

TEST(TablePictures, OutfitsAreDrawnOnTheNurseAndForTheWardrobe)
{
    const auto pack = Pack::Open(BuiltFolder("packs") / "fashion");
    const Json outfits = Table("FashionName");
    for (const auto& [id, outfit] : outfits.items())
    {
        for (const char* kind : {"Accessory", "Bangs", "Body", "Hair", "Head", "Leg"})
            ExpectDrawn("people/" + outfit.at(kind).get<std::string>());
        // The worn parts above are named by the row's fields, but these icons by the row's key.
        for (const char* icon : {"FashionHair/", "FashionBody/", "FashionShoer/", "FashionAccessory/"})
            ExpectDrawn("AslatFolder/" + (icon + id));
    }
}

TEST(TablePictures, PortraitsAndTheirFramesAreDrawn)
{
    const Json table = Table("Avatar");
    for (const char* kind : {"Avatar", "Frame"})
        for (const auto& row : table.at(kind))
            ExpectDrawn("AslatFolder/Avatars/" + std::string(kind) + "_" + row.at("ID").dump());
}

// Upgrades that nobody can reach yet are shown at their first rank.
TEST(TablePictures, UpgradesAreDrawnAtEachRank)
{
    const Json table = Table("table_upgrade_1");
    for (const auto& [group, rows] : table.items())
        for (const auto& row : rows)
        {
            const std::string icon = "Res1/Upgrade/" + row.at("IconName").get<std::string>();
            const int ranks = row.at("LevelUnlock") == 9999 ? 1 : row.at("MaxRank").get<int>();
            // A row whose DevicesUpgradeImage is not 0 is skipped by the loop condition. With
            // ChangeIcon 1 and MaxRank 3 the names end in 1, 2 and 3; otherwise each rank shares
            // one icon.
            for (int rank = 1; rank <= ranks && row.at("DevicesUpgradeImage") == 0; ++rank)
                ExpectDrawn(row.at("ChangeIcon") == 1 ? icon + std::to_string(rank) : icon);
        }
}
