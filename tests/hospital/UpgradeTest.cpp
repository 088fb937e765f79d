#include "hospital/Upgrade.h"

#include "../map/RunningMap.h"
#include "data/GameData.h"
#include "foundation/GameConfigManager.h"
#include "foundation/UpgradeData.h"

namespace
{
class Upgrades : public RunningMap
{
protected:
    Upgrades() { Table() = UpgradeData::LoadLocalCfg(1); }

    static UpgradeData& Table() { return GameConfigManager::Instance->upgradeData; }
    // Of an id that nothing else touches.
    static Upgrade Of(UpgradeGroup group, std::vector<int> property1, std::vector<int> property2)
    {
        Upgrade upgrade;
        upgrade.group = group;
        upgrade.data.ID = 8;
        upgrade.data.MaxRank = 9;
        upgrade.data.Property1 = std::move(property1);
        upgrade.data.Property2 = std::move(property2);
        return upgrade;
    }
    static std::string Best()
    {
        const auto recommended = Upgrade::Recommended();
        return recommended.empty() ? "" : recommended[0].data.NameKey;
    }
    static void Reach(UpgradeGroup group, int id, int rank)
    {
        for (const Upgrade& upgrade : Upgrade::All())
            while (upgrade.group == group && upgrade.data.ID == id && upgrade.Rank() < rank)
                upgrade.Raise();
    }
};
}

TEST_F(Upgrades, PricesGoOnBeyondTheTable)
{
    Upgrade upgrade = Of(UpgradeGroup::Revenue, std::vector<int>(9), {10});
    upgrade.data.Price = {100, 200, 300};
    upgrade.data.PlusPrice = 50;
    for (const int price : {100, 200, 300, 350, 400, 450})
    {
        EXPECT_EQ(upgrade.NextRank().price, price);
        upgrade.Raise();
    }
}

// Of a save whose version opened it earlier, and gave more places with each rank.
TEST_F(Upgrades, WhatWasPaidForStaysOpenAndIsNotPaidForAgain)
{
    Upgrade machine = Of(UpgradeGroup::Device, {1, 2, 3}, {20, 10, 10});
    machine.data.LevelUnlock = 99;
    EXPECT_FALSE(machine.IsOpen());
    GameData::SetSlot(8, 3);
    EXPECT_TRUE(machine.IsOpen());
    EXPECT_EQ(machine.Rank(), 3);
    machine.Raise();
    EXPECT_EQ(GameData::GetSlot(8, 0), 3);
    EXPECT_EQ(GameData::GetSpeed(8, 0), 18);
}

TEST_F(Upgrades, MachinesFirstHoldMoreThenWorkFaster)
{
    const Upgrade machine = Of(UpgradeGroup::Device, {1, 2, 3}, {20, 10, 10});
    const std::pair<float, float> placesAndSeconds[] = {{2, 20}, {3, 20}, {3, 18}, {3, 16.2f}};
    for (const auto& [places, seconds] : placesAndSeconds)
    {
        machine.Raise();
        EXPECT_EQ(GameData::GetSlot(8, 0), places);
        EXPECT_FLOAT_EQ(GameData::GetSpeed(8, 0), seconds);
    }
}

TEST_F(Upgrades, RevenuesStayWhole)
{
    const Upgrade revenue = Of(UpgradeGroup::Revenue, {0, 5, 5}, {10});
    revenue.Raise();
    EXPECT_EQ(GameData::GetRevenue(8, 0), 10); // 10.5
    GameData::SetRevenue(8, 30);
    revenue.Raise();
    EXPECT_EQ(GameData::GetRevenue(8, 0), 31); // 31.5 goes to the even one: 32
}

TEST_F(Upgrades, DoctorsBelowTheDifficultyNeedFarLonger)
{
    Table().Doctor[0].Property1 = {10};
    Table().Doctor[0].Property2 = {6};
    Table().Doctor[0].MaxRank = 9;
    GameSetting::Difficulty = 3;
    Upgrade::SetTreatmentTimes();
    for (int rank = 1; const float seconds : {30, 20, 10, 9, 8, 7, 6, 6})
    {
        Reach(UpgradeGroup::Doctor, 1, rank++);
        EXPECT_EQ(GameData::GetSpeedHealing(1, 0), seconds) << rank - 1;
    }
}

TEST_F(Upgrades, WhatHelpsMostIsRecommended)
{
    SetLevel(12);
    GameSetting::Difficulty = 3;
    EXPECT_EQ(Best(), "Tray");
    Reach(UpgradeGroup::Nurse, 1, 2);
    EXPECT_EQ(Best(), "Beds");
    Reach(UpgradeGroup::Device, 1, 2);
    Reach(UpgradeGroup::Doctor, 1, 2);
    EXPECT_EQ(Best(), "Doctor_Liver"); // who can't keep up at all
    for (int doctor = 1; doctor <= 3; ++doctor)
        Reach(UpgradeGroup::Doctor, doctor, 3);
    EXPECT_EQ(Best(), "Shoes");
    for (const Upgrade& upgrade : Upgrade::Recommended())
        EXPECT_LE(upgrade.data.LevelUnlock, 12);
}

TEST_F(Upgrades, DoctorsWhoCanNotGetFasterAreNoChoice)
{
    SetLevel(40);
    Table().Doctor[0].MaxRank = 99;
    Table().Doctor[0].Property1 = {10};
    Table().Doctor[0].Property2 = {6};
    const auto isChoice = []
    {
        return std::ranges::any_of(Upgrade::Recommended(), [](const Upgrade& upgrade)
                                   { return upgrade.group == UpgradeGroup::Doctor && upgrade.data.ID == 1; });
    };
    GameSetting::Difficulty = 5;
    Reach(UpgradeGroup::Doctor, 1, 8); // 7 seconds
    EXPECT_TRUE(isChoice());
    Reach(UpgradeGroup::Doctor, 1, 9);
    EXPECT_FALSE(isChoice());
    GameSetting::Difficulty = 6;
    EXPECT_TRUE(isChoice());
}
