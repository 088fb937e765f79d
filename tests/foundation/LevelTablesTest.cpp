/*
 * Checks that the levels of the shipped tables are consistent and that loading fills the game's
 * state correctly. Going through the hospitals, one test sets the hospital, loads its first level
 * and hands each level to CheckLevel, which compares the three level tables with each other and
 * with the orders that the unlocked devices can serve. The other tests load single levels, doctors
 * and amounts spent, and read back what GameSetting, GameData and the store tiers hold.
 */
#include "foundation/ConnectDB.h"

#include "core/GameObject.h"
#include "data/DataManager.h"
#include "data/GameData.h"
#include "foundation/GameConfigManager.h"
#include "foundation/GameSetting.h"
#include "foundation/Hospitals.h"
#include "foundation/LevelKind.h"
#include "foundation/TableHospitals.h"
#include "store/StoreTypeTable.h"

namespace
{
// The orders that a hospital's devices serve once the player has reached a level.
std::set<int> OrdersAt(int hospital, int level)
{
    ConnectDB::LoadInfoItem(hospital);
    std::set<int> orders;
    for (const auto& [position, item] : GameSetting::LoadInfoItem_)
        if (item.Lv_unlock_Item <= level)
            orders.insert(item.ID_Order_Item);
    // Orders above 200 depend on simple ones and become possible with them: once 1 and 3 are
    // unlocked, both 201 and 301 are.
    if (orders.contains(1) && orders.contains(3))
        orders.insert({201, 301});
    if (orders.contains(4) && orders.contains(9))
        orders.insert(202);
    if (orders.contains(5))
        orders.insert(203);
    return orders;
}

int KindOf(int order)
{
    // Gives an index into NumOrder: 5 is kind 0, 201 kind 1 and 301 kind 2.
    return order > 300 ? 2 : order > 200 ? 1 : 0;
}

// Expects the tables of this hospital's levels to be loaded already; it reloads only the unlocks,
// through OrdersAt.
void CheckLevel(int hospital, int level)
{
    SCOPED_TRACE("level " + std::to_string(level));
    const TableGameplay& play = ConnectDB::_tableGameplay.At(level);
    const TableCusOrder& customers = ConnectDB::_tableCusOrder.At(level);
    const TableinfoCus& times = ConnectDB::TableinfoCus_.At(level);

    EXPECT_EQ(play.Level, level);
    // A condition written as an "or": a level in another mode than Target passes whatever its
    // type. The later checks on Mode work in the same way.
    EXPECT_TRUE(play.Mode != LevelMode::Target || play.Type == GoalType::Coins || play.Type == GoalType::Orders);
    EXPECT_GT(play.Goal1, 0);
    EXPECT_LE(play.Goal1, play.Goal2);
    EXPECT_LE(play.Goal2, play.Goal3);
    EXPECT_TRUE(play.DifficultLevel == 0 || (play.Goal1 < play.Goal2 && play.Goal2 < play.Goal3)); // each pays more
    EXPECT_TRUE(play.Mode != LevelMode::Patients || play.Type != GoalType::Orders || play.Goal3 <= play.Cus);
    EXPECT_LE(play.Cus, 30); // as long as somebody likes to play
    EXPECT_TRUE(play.Mode != LevelMode::Time || play.Time >= 60);

    EXPECT_LE(customers.Check, customers.AllCus);
    EXPECT_GE(customers.CusOrder.at(0), 1); // the first patient of a batch always has one order
    EXPECT_LE(customers.CusOrder.at(0) + customers.CusOrder.at(1) + customers.CusOrder.at(2), customers.AllCus);
    EXPECT_TRUE(customers.CusOrder.at(2) == 0 || customers.CusOrder.at(1) > 0);

    const std::set<int> possible = OrdersAt(hospital, level);
    std::array<bool, 3> kinds{};
    for (const int order : customers.List_ID_Order)
    {
        EXPECT_TRUE(possible.contains(order)) << "order " << order;
        kinds.at(static_cast<std::size_t>(KindOf(order))) = true;
    }
    // A kind may be asked for only if the level lists at least one order of it: a NumOrder above 0
    // for kind 1 needs an order such as 201 in the list.
    for (std::size_t kind = 0; kind < kinds.size(); ++kind)
        EXPECT_TRUE(customers.NumOrder.at(kind) == 0 || kinds.at(kind)) << "orders of kind " << kind;
    EXPECT_GT(customers.NumOrder.at(0), 0);

    EXPECT_GT(times.TimeWait, 0);
    EXPECT_FALSE(times.ListCusWays.empty());
    EXPECT_FALSE(times.ListTimeInitWay.empty());
    EXPECT_FALSE(times.Sos_time_init.empty());
}

class LevelTablesTest : public testing::Test
{
protected:
    void SetUp() override { GameObject::Create("tables")->Add<GameConfigManager>(); }
};
}

TEST_F(LevelTablesTest, EveryLevelCanBePlayed)
{
    for (int hospital = 1; hospital <= Hospitals::kLast; ++hospital)
    {
        SCOPED_TRACE("hospital " + std::to_string(hospital));
        GameSetting::IDHospital(hospital);
        // The list starts at zero, so hospital 1 is at place 0.
        const HospitalItemData& row =
            GameConfigManager::Instance->tableHospitals.At(1).at(static_cast<std::size_t>(hospital - 1));
        const int first = row.UnlockLevel + 1, last = row.LastLevel();
        ConnectDB::LoadInfoLevel(first);
        // One load brings in all levels of the hospital. With 41 as first and 100 as last, the
        // table must have 60 rows, so a gap or a stray level shows up.
        EXPECT_EQ(ConnectDB::_tableGameplay.Count(), static_cast<std::size_t>(last - first + 1));
        for (int level = first; level <= last; ++level)
            CheckLevel(hospital, level);
    }
}

TEST_F(LevelTablesTest, ALevelCopiesItsRowAndItsHospital)
{
    ConnectDB::LoadInfoLevel(10);
    EXPECT_EQ(GameSetting::Level, 10);
    EXPECT_EQ(GameSetting::OpenDifficulty, ConnectDB::_tableGameplay.At(10).DifficultLevel);
    EXPECT_EQ(GameSetting::ListCusSos, ConnectDB::TableinfoCus_.At(10).NumSOS);
    EXPECT_EQ(GameSetting::CoinBed, 5);
    EXPECT_EQ(GameSetting::SpeedDoctorNPC, 3);

    constexpr int kNobodyLeaves = 13, kNoTrash = 16;
    ConnectDB::LoadInfoLevel(kNobodyLeaves);
    EXPECT_EQ(std::pair(GameSetting::Condition1, GameSetting::Condition2), std::pair(1, 0));
    ConnectDB::LoadInfoLevel(kNoTrash);
    EXPECT_EQ(std::pair(GameSetting::Condition1, GameSetting::Condition2), std::pair(0, 1));

    ConnectDB::LoadInfoLevel(10);
    ConnectDB::LoadInfoLevel(4000); // no such level: everything stays
    EXPECT_EQ(GameSetting::Level, 10);

    // In an endless run the same call arrives at another CoinBed: 6 here, with INTEndLess at 2,
    // against 5 above.
    GameSetting::Run = RunKind::EndLess;
    GameSetting::INTEndLess = 2;
    ConnectDB::LoadInfoLevel(1);
    EXPECT_EQ(GameSetting::Level, 1);
    EXPECT_EQ(GameSetting::CoinBed, 6);
}

TEST_F(LevelTablesTest, DueDoctorsAreHired)
{
    ConnectDB::LoadInfoDoctor(1); // level 1: two specialties from the start
    const auto hired = []
    {
        std::vector<int> doctors;
        // Stations count from 1, so the first number in the result belongs to station 1.
        for (int station = 1; station <= 5; ++station)
            doctors.push_back(GameData::GetDataDoctor(station).numDoctor);
        return doctors;
    };
    EXPECT_EQ(hired(), (std::vector{1, 1, 0, 0, 0}));

    GameData::SetDataDoctor(2, 1); // one more than due: nobody is sent away
    ConnectDB::LoadInfoDoctor(1);
    EXPECT_EQ(hired(), (std::vector{1, 2, 0, 0, 0}));
}

TEST_F(LevelTablesTest, SpendingLiftsABuyerIntoTheNextTier)
{
    const StoreTypeTable& tiers = GameConfigManager::Instance->tableStoreType;
    // The two bounds differ: 5 already belongs to tier 2, while 50 still does and only more than
    // 50 reaches tier 3.
    for (const auto& [spent, tier] : {std::pair{0.f, 1}, {4.99f, 1}, {5.f, 2}, {50.f, 2}, {50.01f, 3}})
    {
        GameSetting::TotalBuyIAP(spent);
        EXPECT_EQ(tiers.Tier(), tier) << spent;
    }
}
