#include "data/GameData.h"

#include "data/DataManager.h"
#include "foundation/GameConfigManager.h"
#include "foundation/GameSetting.h"
#include "foundation/UpgradeData.h"
#include "popups/RunningGame.h"

namespace
{
class UpgradeEffects : public RunningGame
{
protected:
    void SetUp() override
    {
        auto& nurse = GameConfigManager::Instance->upgradeData.Nurse;
        nurse.resize(2);
        nurse[0].Property1 = {1, 2, 3};
        nurse[1].Property1 = {100, 10, 10, 20};
    }
};
}

TEST_F(UpgradeEffects, TheNurseGrowsWithHerRanksButNotBeyondTheTable)
{
    EXPECT_EQ(GameData::GetNumTray(), 1);
    GameData::SetRankUpgrade("RankNurseItem11", 3);
    EXPECT_EQ(GameData::GetNumTray(), 3);
    GameData::SetRankUpgrade("RankNurseItem11", 7);
    EXPECT_EQ(GameData::GetNumTray(), 3);
    EXPECT_EQ(DataManager::GetDataWorldmap(1).CountUpgrade(), 2);

    const struct
    {
        float rank, speed;
    } cases[] = {{1, 100}, {3, 121}, {4, 172.8f}, {9, 172.8f}};
    for (const auto& [rank, speed] : cases)
    {
        GameData::SetRankUpgrade("RankNurseItem12", rank);
        EXPECT_NEAR(GameData::GetSpeedNurse(), speed, 0.001f) << rank;
    }

    GameData::SetRankUpgrade("RankNurseItem12", 1);
    EXPECT_EQ(GameData::GetMoreAdsNurseSpeed(), 0);
    GameSetting::MoreAdsNurseSpeed = 10;
    EXPECT_FLOAT_EQ(GameData::GetMoreAdsNurseSpeed(), 10);
}

TEST_F(UpgradeEffects, AFirstReadFixesTheValue)
{
    EXPECT_EQ(GameData::GetSpeed(4, 12), 12);
    EXPECT_EQ(GameData::GetSpeed(4, 30), 12);
    EXPECT_EQ(DataManager::GetDataHospital(1).GetFloat("DeviceSpeed4"), 12);
}

TEST_F(UpgradeEffects, HiredDoctorsAreKept)
{
    EXPECT_EQ(GameData::GetDataDoctor(5).numDoctor, 0);
    EXPECT_EQ(DataManager::GetDataHospital(1).GetString("Doctor5"), R"({"numDoctor":0,"IdGender":null})");
    GameData::SetDataDoctor(5, 1);
    GameData::SetDataDoctor(5, 0);
    EXPECT_EQ(GameData::GetDataDoctor(5).IdGender, (std::vector{1, 0}));
    EXPECT_EQ(DataManager::GetDataHospital(1).GetString("Doctor5"), R"({"numDoctor":2,"IdGender":[1,0]})");
}
