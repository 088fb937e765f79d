/*
 * Delivers one table at a time to the game's data folder, loads the configuration as at a start,
 * and checks that a bad table is reported and the built-in one used. LoadWith does the delivery
 * and loading and returns the errors logged meanwhile, an empty text when there were none.
 */
#include "foundation/GameConfigManager.h"

#include "core/GameObject.h"
#include "core/Log.h"
#include "engine/TemporaryFolder.h"
#include "foundation/ConnectDB.h"
#include "foundation/GameConstan.h"
#include "offers/TablePickOneOffer.h"
#include "offers/TablePiggyBank.h"
#include "storage/Files.h"

namespace
{
// What the game loads at its start, with one table delivered as `text`; gives the errors.
std::string LoadWith(const std::string& table, const std::string& text)
{
    const TemporaryFolder folder;
    Files::DataFolder(folder / "player");
    Files::Write(folder / ("player/Database/" + table + ".json"), text);
    Preferences::SetString("VersionApp", GameConstan::AppVersion);

    std::string errors;
    Log::Listen([&](LogLevel level, const std::string& error)
                { level == LogLevel::Error ? void(errors += error + "\n") : void(); });
    GameConfigManager::Instance->LoadLocalConfig();
    // Emptied, so that rows found after the load must come from it.
    ConnectDB::dictAdsInterRemote.Clear();
    ConnectDB::LoadDataAdsInterRemote();
    ConnectDB::LoadInfoItem(1);
    ConnectDB::LoadInfoDoctor(1);
    ConnectDB::LoadInfoAdsUpgrade();
    ConnectDB::LoadInfoTestButton();
    // The listener holds errors by reference and has to go before that text does.
    Log::Listen({});
    return errors;
}
}

TEST(GameConfigManager, OneBadDownloadLeavesEveryTableAsBuiltIn)
{
    GameObject::Create("tables")->Add<GameConfigManager>();
    auto& config = *GameConfigManager::Instance;
    // The built-in values, read before anything is delivered. They must not be zero, or the
    // emptied tables below would pass for loaded ones.
    const int bank = config.tablePiggyBank.data.Rank1;
    const std::size_t offers = config.tableRewardPickOneOffer.datas.size(); // the last to be loaded
    ASSERT_GT(bank, 0);
    ASSERT_GT(offers, 0u);

    // Empty tables, rows with fields missing, lists where objects belong and the reverse, and a
    // file cut off in the middle.
    for (const auto& [table, text] : {std::pair{"AdsInterRemote", "{}"},
                                      {"AdsInterRemote", R"({"1": [{"Hosp": 1}]})"},
                                      {"PiggyBank", "{}"},
                                      {"PiggyBank", R"({"1": {"Rank1": 7}})"},
                                      {"Game_config", "{}"},
                                      {"Hospital", R"({"1": []})"},
                                      {"EventEndLessTreasure", R"({"1": [], "2": [{}]})"},
                                      {"LevelUnlock_Hosp1", R"({"3": [{"ID": 1}]})"},
                                      {"UnlockDoctor", "[]"},
                                      {"Avatar", "{\"1\": "}})
    {
        // Emptied in each round, so a right value cannot be left over from the round before.
        config.tablePiggyBank = {};
        config.tableRewardPickOneOffer = {};
        const std::string errors = LoadWith(table, text);

        EXPECT_NE(errors.find("Database/" + std::string(table) + ".json"), std::string::npos) << table << text;
        EXPECT_EQ(config.tablePiggyBank.data.Rank1, bank) << table << text;
        // This table is loaded last, so its rows show that a bad one earlier did not stop the
        // loading.
        EXPECT_EQ(config.tableRewardPickOneOffer.datas.size(), offers) << table << text;
        EXPECT_EQ(ConnectDB::dictAdsInterRemote.At(1).size(), 3u) << table << text;
    }
}

TEST(GameConfigManager, ATableWithoutRowsYetMayBeDeliveredSo)
{
    GameObject::Create("tables")->Add<GameConfigManager>();
    // Unlike PiggyBank above, this table may be empty without an error.
    EXPECT_EQ(LoadWith("TestButton", "{}"), "");
}
