/*
 * Holds the shipped level tables of six hospitals against fixed expectations. The suite is run
 * once per hospital number, and SetUp loads that hospital's unlocks and levels into the shared
 * state of GameSetting and ConnectDB, from which the tests then read. Level numbers run on from
 * one hospital to the next, so where a hospital begins is worked out from the plan before its own.
 */
#include "core/GameObject.h"
#include "foundation/ConnectDB.h"
#include "foundation/GameConfigManager.h"
#include "foundation/GameSetting.h"

namespace
{
constexpr int kRecordDesk = 7, kWeather = 21;

// By hospital: its last level, and what its patients may ask for.
struct Plan
{
    int last;
    std::set<int> orders;
};
const Plan kPlans[] = {
    {40, {1, 3, 5, 6, 4, 9, 8, 2, 11, 7, 10}},
    {100, {1, 3, 5, 6, 4, 9, 8, 2, 11, 7, 10}},
    {160, {1, 3, 5, 6, 4, 9, 8, 2, 11, 7, 10, 13, 14, 15, 16}},
    {220, {1, 3, 5, 6, 16, 17, 22, 2, 18, 11, 7, 10}},
    {280, {1, 3, 5, 6, 4, 9, 8, 2, 11, 7, 10, 13, 14, 15, 16}},
    {340, {1, 3, 5, 6, 4, 9, 13, 14, 15, 11, 23, 7, 10, 25}},
};

class HospitalLevels : public testing::TestWithParam<int>
{
protected:
    void SetUp() override
    {
        GameObject::Create("tables")->Add<GameConfigManager>();
        GameSetting::IDHospital(GetParam());
        ConnectDB::LoadInfoItem(GetParam());
        ConnectDB::LoadInfoLevel(First());
    }
    static const Plan& ThePlan() { return kPlans[GetParam() - 1]; }
    // Hospital 3 begins at 101, one after the 100 that ends hospital 2; hospital 1 has no plan
    // before it and begins at 1.
    static int First() { return GetParam() == 1 ? 1 : kPlans[GetParam() - 2].last + 1; }

    static int OpensAt(int order)
    {
        for (const auto& [row, item] : GameSetting::LoadInfoItem_)
            if (item.ID_Order_Item == order)
                return item.Lv_unlock_Item;
        // An order that no row serves opens beyond every planned level, so a check such as "not
        // later than the record desk" still holds when there is no desk.
        return 9999;
    }
};
}

TEST_P(HospitalLevels, AskForEachOrderOfTheHospitalAndForNoOther)
{
    EXPECT_EQ(GameSetting::TotalLevelHos(GetParam()), ThePlan().last);
    std::set<int> asked;
    for (int level = First(); level <= ThePlan().last; ++level)
        for (const int order : ConnectDB::_tableCusOrder.At(level).List_ID_Order)
            if (order < 200) // more are several of these
                asked.insert(order);
    EXPECT_EQ(asked, ThePlan().orders);
}

// The record desk hands row 7 to the check-up, and the sterilizers of hospital 3 hand over three more.
TEST_P(HospitalLevels, GiveTheCheckUpOnlyWhatTheNurseCanBring)
{
    const std::set<int> portable{1, 3, 4, 5, 6, 8, 9, 13, 14, 15, 16, 17};
    // Key 7 is the row's number, whereas kRecordDesk is an order that also happens to be 7.
    const auto& row = GameSetting::LoadInfoItem_.at(7);
    EXPECT_TRUE(portable.contains(row.ID_Order_Item) && ThePlan().orders.contains(row.ID_Order_Item));
    EXPECT_LE(row.Lv_unlock_Item, OpensAt(kRecordDesk));
    if (GetParam() != 3)
        return;
    EXPECT_EQ(GameSetting::LoadInfoItem_.at(6).ID_Order_Item, 8);
    EXPECT_EQ(GameSetting::LoadInfoItem_.at(9).ID_Order_Item, 14);
    EXPECT_EQ(GameSetting::LoadInfoItem_.at(13).ID_Order_Item, 15);
}

TEST_P(HospitalLevels, AreNeverThreeTimesTheSameInARow)
{
    const auto task = [](int level)
    {
        const TableGameplay& row = ConnectDB::_tableGameplay.At(level);
        return std::tuple(row.Mode, row.Type, row.Condition1, row.Condition2);
    };
    // Each level is compared with the two before it, so hospital 1 starts at 13 against 12 and 11,
    // and hospital 2 at 43 against 42 and 41.
    for (int level = std::max(First(), 11) + 2; level <= ThePlan().last; ++level) // the first ten teach
        EXPECT_FALSE(task(level) == task(level - 1) && task(level) == task(level - 2)) << level;
}

TEST_P(HospitalLevels, NeverGoOnForTwentyWithoutSomethingNewToOperate)
{
    constexpr int kMost = 20;
    std::set<int> news{First(), ThePlan().last + 1}; // where the next hospital begins
    // Unlocks from before this hospital are moved up to its first level, and the set merges them
    // into one. Hospital 2 thus has the bounds 41 and 101, and no two neighbours may be more than
    // 20 apart.
    for (const auto& [row, item] : GameSetting::LoadInfoItem_)
        news.insert(std::max(item.Lv_unlock_Item, First()));
    for (auto next = std::next(news.begin()); next != news.end(); ++next)
        EXPECT_LE(*next - *std::prev(next), kMost) << "before level " << *next;
}

TEST_P(HospitalLevels, BeginWithWhatTheRulesExpectOfALevel)
{
    const std::map<int, int> weather{{1, 20}, {2, 53}, {3, 129}, {6, 295}};
    if (const auto level = weather.find(GetParam()); level != weather.end())
    {
        EXPECT_EQ(OpensAt(kWeather), level->second);
        EXPECT_GT(ConnectDB::_tableGameplay.At(level->second).Weather.at(0), 0);
    }
    const auto visitors = [](int level) { return ConnectDB::TableinfoCus_.At(level).Sos_time_init.at(0); };
    if (GetParam() == 2)
    {
        for (const int level : {42, 73}) // a bed for emergencies opens
            EXPECT_EQ(ConnectDB::TableinfoCus_.At(level).NumSOS.at(0), 1) << level;
    }
    if (GetParam() == 3) // the first customer of the pharmacy
    {
        EXPECT_EQ(visitors(118), 0);
        EXPECT_GT(visitors(119), 0);
    }
    if (GetParam() == 6)
    {
        for (const int level : {291, 301}) // a robot begins to work
            EXPECT_GT(ConnectDB::_tableCusOrder.At(level).Check, 0) << level;
    }
}

// The end of the range is left out: hospitals 1 to 6, as many as there are plans.
INSTANTIATE_TEST_SUITE_P(All, HospitalLevels, testing::Range(1, 7));
