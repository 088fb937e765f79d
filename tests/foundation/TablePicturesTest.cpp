#include "draw/Picture.h"
#include "foundation/TableCatalogue.h"

namespace
{
using Json = nlohmann::ordered_json;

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
    for (const auto& [id, outfit] : Table("FashionName").items())
    {
        for (const char* kind : {"Accessory", "Bangs", "Body", "Hair", "Head", "Leg"})
            ExpectDrawn("people/" + outfit.at(kind).get<std::string>());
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
