/*
 * Checks the content of the shipped tables in two ways. Some tests walk the raw JSON of all tables
 * with BuiltInTables and ForEachRow and pick rows by the names of their members, which also
 * reaches tables that no loader is called for here. Others load the tables through ConnectDB,
 * GameConfigManager and UpgradeData, and check the counts, order and values that rules rely on.
 * Much of the loaded data lives in shared state, so those tests call the loader, and where needed
 * set the hospital, before they read it.
 */
#include "core/GameObject.h"
#include "foundation/ConnectDB.h"
#include "foundation/GameConfigManager.h"
#include "foundation/GameSetting.h"
#include "foundation/Hospitals.h"
#include "foundation/TableCatalogue.h"
#include "foundation/TableGameConfig.h"
#include "foundation/TableHospitals.h"
#include "foundation/TableRewardConfig.h"
#include "foundation/UpgradeData.h"
#include "offers/TableRewardDontGiveUp.h"
#include "retention/TableAchievement.h"
#include "retention/TableDailyBonus.h"
#include "retention/TableIDPatient.h"
#include "seasonal/TableFashionWeek.h"
#include "storage/Files.h"
#include "store/StoreTypeTable.h"
#include "store/TableGreatDealsABTest.h"
#include "store/TableStore.h"

namespace
{
// A table's whole reading and completing, as the game does it at its start and before a level.
void LoadEverything()
{
    // Has to come first: the last step writes through GameConfigManager::Instance, which this
    // component provides.
    GameObject::Create("tables")->Add<GameConfigManager>();
    ConnectDB::LoadDataGame();
    ConnectDB::LoadBoostData();
    ConnectDB::LoadDataDecorate();
    ConnectDB::LoadCountry();
    ConnectDB::LoadCountryT1();
    ConnectDB::LoadConfigTypeUser();
    ConnectDB::LoadSetFashionIAP();
    ConnectDB::LoadFashionName();
    ConnectDB::LoadIAPPrice();
    ConnectDB::LoadDataAdsInterRemote();
    ConnectDB::LoadDataAdsInterEndLess();
    ConnectDB::LoadInfoTestButton();
    ConnectDB::LoadInfoLevel(1);
    ConnectDB::LoadInfoItem(1);
    ConnectDB::LoadInfoDoctor(1);
    ConnectDB::LoadInfoAdsUpgrade();
    GameConfigManager::Instance->upgradeData = UpgradeData::LoadLocalCfg(1);
}

// Names two parallel lists of a row: the entry at a place in `quantities` belongs to the type at
// the same place in `types`.
struct RewardLists
{
    const char *types, *quantities;
};
// The spellings are those of the tables and have to match letter for letter. A pair that fits no
// row is passed over in silence. A type list may stand here with several partners, as ListIDReward
// does.
constexpr RewardLists kRewards[] = {{"ListIDReward", "NumReward"},
                                    {"ListIDReward", "ListReward"},
                                    {"ListIDreward", "NunReward"},
                                    {"ListRewardID", "ListReward"},
                                    {"ListIDReward_1", "Reward_1"},
                                    {"ListIDReward_2", "Reward_2"},
                                    {"ListIDReward_3", "Reward_3"},
                                    {"IDReward", "Reward"},
                                    {"List_Reward", "Num_Reward"},
                                    {"ListID", "ListReward"},
                                    {"ListID_2", "ListReward_2"},
                                    {"ListID", "Num"},
                                    {"ListID", "RewardID"},
                                    {"ListRewardType", "ListQuantity"},
                                    {"ID_Reward", "Num_Reward"},
                                    {"BoxRewardID", "BoxReward"},
                                    {"Gold_id_reward", "Gold_reward"},
                                    {"Free_id_reward", "Free_reward"},
                                    {"Id_reward", "Reward"},
                                    {"RewardID", "RewardNum"},
                                    {"ListRewardIDPack1", "ListRewardPack1"},
                                    {"ListRewardIDPack2", "ListRewardPack2"},
                                    {"ListRewardIDPack3", "ListRewardPack3"}};

// Which member of which table names a text, and what the game puts before and after it.
struct TermMember
{
    // `table` is only the start of a table's name, so "IAP_" covers each table that begins with
    // it. The key looked up is `before`, the member's value and `after` in a row.
    const char *table, *member, *before, *after = "";
};
// A member can be listed more than once: an Achievement with ID 3 needs both
// "Achievement/Content3" and "Achievement/Content3_Noti", and an EffectKey needs one text ending
// in 1 and one ending in 2.
constexpr TermMember kTerms[] = {{"BoostConfig", "I2_name", "Boost/"},
                                 {"BoostConfig", "I2_infor", "Boost/"},
                                 {"DontGiveUp", "EffectKey", "Boost/", "1"},
                                 {"DontGiveUp", "EffectKey", "Boost/", "2"},
                                 {"Hospital", "Name", "MapNavigation/"},
                                 {"Achievement", "ID", "Achievement/Content"},
                                 {"Achievement", "ID", "Achievement/Content", "_Noti"},
                                 {"Patient_1", "ID", "Patient/Content"},
                                 {"Memory", "ListMemory", "Memories/Content"},
                                 {"Avatar", "KeyI2", "EditProfile/"},
                                 {"Language", "Name", "Settings/Languages_"},
                                 {"Event_Happines_Task", "KeysI2", "Happiness/"},
                                 {"SeasonPass_dailyQuest", "Keyi2", "SeasonPass/"},
                                 {"IAP_", "Name", "IAP/"},
                                 {"Fashion", "KeyI2", "Fashion/"},
                                 {"Fashion", "KeyI2Lock", "Fashion/"},
                                 {"Fashion", "Collect", "Fashion/"},
                                 {"table_upgrade_", "NameKey", "Upgrade/"},
                                 {"table_upgrade_", "DetailKey", "Upgrade/"},
                                 {"table_upgrade_", "EffectKey1", "Upgrade/"},
                                 {"table_upgrade_", "EffectKey2", "Upgrade/"},
                                 {"table_upgrade_", "EffectProperty1", "Upgrade/"},
                                 {"table_upgrade_", "EffectProperty2", "Upgrade/"},
                                 {"Tutorials", "I2KeyConversation", ""}};

std::string TextOf(const Json& value)
{
    // dump() would keep the quotes around a string, so only other values go through it: the number
    // 3 becomes "3".
    return value.is_string() ? value.get<std::string>() : value.dump();
}
}

TEST(TableContent, AllTablesLoad)
{
    LoadEverything();
    EXPECT_TRUE(GameConfigManager::loadConfigCompleted);
}

TEST(TableContent, RewardsAreOfAKnownTypeAndHaveAQuantity)
{
    const auto& known = EnumNamesOf(static_cast<const REWARD_TYPE*>(nullptr));
    const auto isKnown = [&](int type)
    { return std::ranges::any_of(known, [&](const EnumName& name) { return name.value == type; }); };

    // Counts the pairs of lists found, so that the test can't pass just because renamed members no
    // longer match.
    int checked = 0;
    for (const auto& table : BuiltInTables())
        ForEachRow(table.json,
                   [&](const Json& row)
                   {
                       for (const auto& [types, quantities] : kRewards)
                       {
                           // Both members must be known to exist before they are read, as [] on a
                           // constant JSON object needs the key to be present. Rows with a single
                           // type instead of a list are left out.
                           if (!row.contains(types) || !row.contains(quantities) || !row[types].is_array())
                               continue;
                           EXPECT_EQ(row[types].size(), row[quantities].size()) << table.name << " " << row;
                           for (const auto& type : row[types])
                               EXPECT_TRUE(isKnown(type)) << table.name << " " << row;
                           ++checked;
                       }
                   });
    EXPECT_GT(checked, 500);
}

TEST(TableContent, EveryTermHasAText)
{
    Json texts;
    // The English files are merged into one object, since a term is looked up without its file.
    for (const auto& entry : std::filesystem::directory_iterator(Files::ShippedFolder() / "Texts/English"))
        texts.update(ParseJson(Files::Read(entry.path()).value()));
    for (const auto& table : BuiltInTables())
        for (const auto& [name, member, before, after] : kTerms)
        {
            // This table begins with "IAP_" too, but its names aren't looked up.
            if (!table.name.starts_with(name) || table.name == "IAP_PickOneOffer")
                continue;
            // The names from the structured binding are copied into captures of their own, as not
            // every compiler lets a lambda capture them directly.
            ForEachRow(table.json,
                       [&, member = member, before = before, after = after](const Json& row)
                       {
                           if (!row.contains(member))
                               return;
                           const Json& value = row[member];
                           // A single value is wrapped in an array, so that one loop serves both
                           // shapes. An empty string asks for no text.
                           for (const auto& part : value.is_array() ? value : Json::array({value}))
                               EXPECT_TRUE(part == "" || texts.contains(before + TextOf(part) + after))
                                   << table.name << " needs " << before << TextOf(part) << after;
                       });
        }
}

TEST(TableContent, EveryProductHasItsPrice)
{
    ConnectDB::LoadIAPPrice();
    for (const auto& table : BuiltInTables())
        ForEachRow(table.json,
                   [&](const Json& row)
                   {
                       // Each member that may name a product is paired with the member that holds
                       // its price in the same row; BundlePack1 goes with Price1.
                       for (const auto& [product, price] : {std::pair{"Bundle", "Price"},
                                                            {"BundleID", "Price"},
                                                            {"BundlePack", "Price"},
                                                            {"BundlePack1", "Price1"},
                                                            {"BundlePack2", "Price2"}})
                       {
                           if (!row.contains(product) || row[product] == "")
                               continue;
                           const float* const known = ConnectDB::dictPriceIAP.Find(row[product].get<std::string>());
                           // Leaves only this visit of the lambda, so later rows are still
                           // checked, and keeps the null pointer from being read below.
                           ASSERT_TRUE(known) << table.name << " sells " << row[product];
                           // The JSON number is narrowed to float first, since 4.99 as a double
                           // isn't equal to 4.99 as a float.
                           EXPECT_EQ(*known, row[price].get<float>()) << table.name << " " << row;
                       }
                   });
}

TEST(TableContent, EachCatalogueSellsEveryPackOnce)
{
    // Works because the struct consists of members of one type: with ten shelves and only nine
    // named in FIELDS, the left side is one Packs too small.
    EXPECT_EQ(FieldsOf<TableStore>().fields.size() * sizeof(TableStore::Packs), sizeof(TableStore))
        << "a shelf that its FIELDS don't name stays empty";
    for (const int tier : {1, 2, 3})
    {
        const auto store = TableFiles::Load<TableStore>(TableStore::TABLE_NAME + std::to_string(tier));
        EXPECT_EQ(store.NoAds.size(), 5u);
        EXPECT_EQ(store.HolidayOffer_1.size(), 4u);
        EXPECT_EQ(store.Pack.size(), 4u);
        EXPECT_GE(store.Gem.size(), 3u);
        EXPECT_GE(store.GreatDeals.size(), 3u);
        for (const auto* const two : {&store.StarterPack, &store.HolidayOffer_2, &store.HelloSummer})
            EXPECT_EQ(two->size(), 2u);
        EXPECT_EQ(store.Pack[0].Sale, 0);
        for (int amount = 0; const StoreItemData& gems : store.Gem)
        {
            // exchange hands back the previous amount and stores the present one: each gem pack
            // must bring more than the one before, and the first more than 0.
            EXPECT_GT(gems.ListReward[0], std::exchange(amount, gems.ListReward[0]));
            EXPECT_EQ(gems.Sale, 0);
        }
        for (const int id : {42, 43, 44}) // are known as those without adverts
            EXPECT_NE(std::ranges::find(store.NoAds, id, &StoreItemData::ID), store.NoAds.end());
    }
}

// An order is delivered by its product alone.
TEST(TableContent, APackHasItsIdAndItsProductForItself)
{
    // Lives outside the loop over the tables, unlike `ids`: a product belongs to one pack
    // throughout the tables, while an ID has to be unique only within its own table.
    std::map<std::string, std::string> sellers;
    for (const auto& table : BuiltInTables())
    {
        std::set<int> ids;
        ForEachRow(table.json,
                   [&](const Json& row)
                   {
                       if (!row.contains("Bundle") || !row.contains("ListRewardID"))
                           return;
                       EXPECT_TRUE(ids.insert(row["ID"].get<int>()).second) << table.name << " " << row;
                       const std::string product = row["Bundle"].get<std::string>();
                       const std::string seller = row["Name"].get<std::string>() + " " + row["ID"].dump();
                       // emplace keeps the first seller of a product. The same pack may therefore
                       // turn up in several tables, as long as its name and ID agree; an empty
                       // product is never entered.
                       EXPECT_TRUE(product.empty() || sellers.emplace(product, seller).first->second == seller)
                           << table.name << " sells " << product << " as " << seller;
                   });
    }
}

TEST(TableContent, RowsThatRulesAddressByPositionAreThere)
{
    LoadEverything();
    auto& config = *GameConfigManager::Instance;

    const auto& hospitals = config.tableHospitals.At(1);
    // Stops here on another size, as the lines below index up to place 6.
    ASSERT_EQ(hospitals.size(), 7u);
    for (int i = 0; const int last : {40, 100, 160, 220, 280, 340})
        EXPECT_EQ(hospitals[static_cast<std::size_t>(i++)].LastLevel(), last);
    EXPECT_EQ(hospitals[6].ComingSoon, 1);

    EXPECT_EQ(config.tableIDPatient.datas.size(), 45u);
    EXPECT_EQ(config.tableDailyBonus.datas.size(), 30u);
    EXPECT_EQ(config.tableAchievement.datas.size(), 29u);
    EXPECT_EQ(config.tableStoreType.datas.size(), 3u);
    EXPECT_EQ(config.tableGreatDealsABTest.datas.size(), 3u);
    EXPECT_EQ(config.tableRewardDontGiveUp.datas.size(), 6u);
    EXPECT_EQ(config.tableFashionWeek.datas.size(), 13u);
    EXPECT_EQ(config.tableStore->NoAds.size(), 5u);
    EXPECT_EQ(config.tableStore->HolidayOffer_1.size(), 4u);
    // Three rows more than the limit are needed: a LimitAdsMap of 5 asks for at least 8 rows.
    EXPECT_GE(config.tableRewardConfig.AdsMap.size(),
              3u + static_cast<std::size_t>(config.tableGameConfig.LimitAdsMap));

    for (int place = 1; const auto& achievement : config.tableAchievement.datas)
    {
        // IDs count up from 1 without a gap, so achievement n is found at place n - 1.
        EXPECT_EQ(achievement.ID, place++);
        EXPECT_EQ(achievement.ListLevel.size(), static_cast<std::size_t>(achievement.MaxLevel));
        EXPECT_EQ(achievement.ListGemReward.size(), achievement.ListLevel.size());
    }
}

TEST(TableContent, TheHospitalsThatAreBuiltAreOpen)
{
    LoadEverything();
    // Holds in both directions: a built hospital marked as coming soon fails, and so does an open
    // one beyond kLast.
    for (const HospitalItemData& hospital : GameConfigManager::Instance->tableHospitals.At(1))
        EXPECT_EQ(hospital.ComingSoon == 0, hospital.ID <= Hospitals::kLast) << hospital.ID;
}

TEST(TableContent, UpgradesHaveAValueAndAPriceForEachRank)
{
    LoadEverything();
    for (int hospital = 1; hospital <= Hospitals::kLast; ++hospital)
    {
        // Each hospital's table is loaded directly, since LoadEverything keeps only that of
        // hospital 1.
        const UpgradeData table = UpgradeData::LoadLocalCfg(hospital);
        EXPECT_EQ(table.Nurse.size(), 2u);
        EXPECT_EQ(table.Doctor.size(), 5u);
        EXPECT_EQ(table.AutoDevice.size(), 2u);
        EXPECT_GE(table.Revenue.size(), 5u);
        EXPECT_EQ(table.Patience.size(), hospital == 2 ? 7u : 5u);
        for (const auto* rows :
             {&table.Nurse, &table.Doctor, &table.AutoDevice, &table.Device, &table.Revenue, &table.Patience})
            for (const auto& row : *rows)
            {
                const auto ranks = static_cast<std::size_t>(row.MaxRank);
                if (row.Group == "Doctor") // all further ranks cost the same
                {
                    EXPECT_EQ(row.PlusPrice, 0);
                    // One price serves for a doctor's further ranks, so the lengths below aren't
                    // asked of these rows.
                    continue;
                }
                // The first rank needs no price, so 5 ranks have 4 prices but 5 entries in
                // IndexRCM.
                EXPECT_EQ(row.Price.size() + 1, ranks) << row.NameKey;
                EXPECT_EQ(row.IndexRCM.size(), ranks) << row.NameKey;
                // The values may stand in one list or be split over both; 3 and 3 values serve 3 +
                // 3 - 1 = 5 ranks.
                EXPECT_TRUE(row.Group == "AutoDevice" ||
                            std::max({row.Property1.size(), row.Property2.size(),
                                      row.Property1.size() + row.Property2.size() - 1}) >= ranks)
                    << row.NameKey;
            }
        for (int place = 1; const auto& device : table.Device)
            EXPECT_EQ(device.ID, place++);
        for (const auto& revenue : table.Revenue)
            EXPECT_GE(revenue.Property2.at(0), 20);
    }
}

TEST(TableContent, BoostersHaveTheirPriceAndDecorationsTheirPlace)
{
    LoadEverything();
    for (const auto& [id, booster] : ConnectDB::dictBooster)
        EXPECT_GT(booster.Price, 0) << booster.Boost;
    for (int hospital = 1; hospital <= Hospitals::kLast; ++hospital)
    {
        // LoadDataDecorate is given no hospital and goes by the one set here.
        GameSetting::IDHospital(hospital);
        ConnectDB::LoadDataDecorate();
        for (const auto& [id, item] : ConnectDB::dictDecorate)
            EXPECT_NE(item.Pos_options_1, "") << hospital << " " << item.Name;
    }
}

// Rows of the unlocks that stand for something that patients may need at the check-up, or customers in the pharmacy.
TEST(TableContent, SomeRowsOfTheUnlocksAreThingsThatCanBeBrought)
{
    GameObject::Create("tables")->Add<GameConfigManager>();
    constexpr int kRecord = 7;
    const std::set<int> simple{1, 3, 4, 5, 6, 8, 9, 13, 14, 15, 16, 17};
    for (int hospital = 1; hospital <= Hospitals::kLast; ++hospital)
    {
        ConnectDB::LoadInfoItem(hospital);
        const auto& rows = GameSetting::LoadInfoItem_;
        // Looks for the row by its order 7, which is not the row with key 7 that is tested below.
        const auto desk =
            std::ranges::find_if(rows, [](const auto& row) { return row.second.ID_Order_Item == kRecord; });
        // `desk` is dereferenced further down, so a hospital without such a row must stop the test
        // here.
        ASSERT_NE(desk, rows.end()) << hospital;
        EXPECT_TRUE(simple.contains(rows.at(7).ID_Order_Item)) << hospital;
        EXPECT_LE(rows.at(7).Lv_unlock_Item, desk->second.Lv_unlock_Item) << hospital;
    }
    ConnectDB::LoadInfoItem(3);
    for (const auto& [row, order] : {std::pair{6, 8}, {9, 14}, {13, 15}})
        EXPECT_EQ(GameSetting::LoadInfoItem_.at(row).ID_Order_Item, order);
}
