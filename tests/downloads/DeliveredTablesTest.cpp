#include "startup/FromTheStart.h"

#include "ContentServer.h"
#include "LevelPlayer.h"
#include "foundation/GameConfigManager.h"
#include "foundation/GameConstan.h"
#include "foundation/TableGameConfig.h"
#include "seasonal/TableSeasonPassReward.h"
#include "storage/Files.h"
#include "storage/Records.h"

#include <nlohmann/json.hpp>

namespace
{
enum class Damage
{
    OnlyFirstRow,
    OnlyLastRow,
    EmptyLists,
    ShortLists,
    Zeros,
    Negative,
    Huge
};

Json OnlyRow(const Json& table, bool last)
{
    if (!table.is_structured() || table.empty())
        return table;
    const auto row = last ? std::prev(table.end()) : table.begin();
    return table.is_object() ? Json{{row.key(), *row}} : Json::array({*row});
}

Json Damaged(Json value, Damage damage, bool inRow = false)
{
    if (damage == Damage::OnlyFirstRow || damage == Damage::OnlyLastRow)
        return OnlyRow(value, damage == Damage::OnlyLastRow);
    const bool hasRows = value.is_array() && !value.empty() && value[0].is_object();
    if (damage == Damage::EmptyLists && value.is_array() && !hasRows)
        return inRow ? Json::array() : value;
    if (damage == Damage::ShortLists && value.is_array() && value.size() > 1)
        value.erase(value.begin() + 1, value.end());
    if (value.is_number() && damage >= Damage::Zeros)
        return damage == Damage::Zeros ? 0 : damage == Damage::Negative ? -1 : 100'000'000;
    if (value.is_structured())
        for (auto& item : value)
            item = Damaged(item, damage, true);
    return value;
}

// Somebody who has got tables from the content server before.
class DeliveredTables : public FromTheStart
{
protected:
    DeliveredTables() { Preferences::SetString("VersionApp", GameConstan::AppVersion); }
    static Json BuiltIn(const std::string& table)
    {
        return ParseJson(Files::Read(Files::ShippedFolder() / "Data" / (table + ".json")).value());
    }
    static void Deliver(const std::string& table, const Json& json)
    {
        Files::Write(Files::DataFolder() / "Database" / (table + ".json"), json.dump());
    }

    const ContentServer server{"nothing new"};
};

// Every table of the game at once.
class DamagedTables : public DeliveredTables, public testing::WithParamInterface<Damage>
{
};
}

TEST_P(DamagedTables, StillLetALevelBeginAndEnd)
{
    for (const auto& entry : std::filesystem::directory_iterator(Files::ShippedFolder() / "Data"))
    {
        const std::string table = entry.path().stem().string();
        Deliver(table, Damaged(BuiltIn(table), GetParam()));
    }
    ASSERT_TRUE(ReachesMap());
    ASSERT_TRUE(BeginsLevel());
    EXPECT_TRUE(LevelPlayer(game, kAttentive).GoOn(600).ended);
}
INSTANTIATE_TEST_SUITE_P(All, DamagedTables,
                         testing::Values(Damage::OnlyFirstRow, Damage::OnlyLastRow, Damage::EmptyLists,
                                         Damage::ShortLists, Damage::Zeros, Damage::Negative, Damage::Huge));

TEST_F(DeliveredTables, AWayOverAPointThatIsNotThereDoesNotHoldTheNurse)
{
    Json routes = BuiltIn("NurseRoutes_1");
    for (auto& ways : routes)
        for (auto& points : ways)
            points = {1000};
    Deliver("NurseRoutes_1", routes);
    ASSERT_TRUE(ReachesMap());
    ASSERT_TRUE(BeginsLevel());
    EXPECT_TRUE(LevelPlayer(game, kAttentive).GoOn(600).won);
}

TEST_F(DeliveredTables, APatientAsksForNothingThatIsStillLocked)
{
    Json orders = BuiltIn("CusOrder_1");
    for (auto& level : orders)
        level["List_ID_Order"] = {8, 11, 202};
    Deliver("CusOrder_1", orders);
    ASSERT_TRUE(ReachesMap());
    ASSERT_TRUE(BeginsLevel());
    EXPECT_TRUE(LevelPlayer(game, kAttentive).GoOn(600).won);
}

TEST_F(DeliveredTables, MayHoldMoreAndOtherValues)
{
    Json config = BuiltIn("Game_config"), levels = BuiltIn("GamePlay_1");
    config["MaxHeart"] = 9;
    config["LevelShowBigSale"] = {4};
    config["NewMember"] = "of a later version";
    levels["41"] = levels["40"];
    levels["1"]["Goal1"] = 2;
    Deliver("Game_config", config);
    Deliver("GamePlay_1", levels);
    ASSERT_TRUE(ReachesMap());
    EXPECT_EQ(GameConfigManager::Instance->tableGameConfig.MaxHeart, 9);
    ASSERT_TRUE(BeginsLevel());
    EXPECT_EQ(GameSetting::Goal1, 2);
}

TEST_F(DeliveredTables, MayBelongToASeasonThatTheGameDoesNotShip)
{
    Json rewards = BuiltIn("SeasonPass_rewardT1");
    rewards["1"]["Point"] = 77;
    Deliver("SeasonPass_rewardT13", rewards);
    Deliver("SeasonPass_rewardT14", OnlyRow(rewards, false));
    GameSetting::_stateDatabase = STATEDATABASE::DEV;
    const auto load = [](const char* table) { return TableFiles::Load<OrderedMap<std::string, SSPRewardData>>(table); };
    EXPECT_EQ(load("SeasonPass_rewardT13").Row(0).second.Point, 77);
    EXPECT_THROW(load("SeasonPass_rewardT14"), BadValue);
}
