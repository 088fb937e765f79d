#include "LevelPlayer.h"
#include "data/DataManager.h"
#include "data/DataSyncUtils.h"
#include "startup/FromTheStart.h"

#include <climits>

namespace
{
// What a game server may send in place of the player's own save.
class ImportedSave : public FromTheStart, public testing::WithParamInterface<const char*>
{
};
}

TEST_P(ImportedSave, LetsALevelBeginAndEnd)
{
    ASSERT_TRUE(DataSyncUtils::SaveData(GetParam()));
    ASSERT_TRUE(ReachesMap());
    EXPECT_GE(GameSetting::IDHospital(), 1);
    ASSERT_TRUE(BeginsLevel());
    const bool knowsAllMachines = GameSetting::IDHospital() == 1; // the player of code
    EXPECT_TRUE(!knowsAllMachines || LevelPlayer(game, kAttentive).GoOn(900).ended);
}
INSTANTIATE_TEST_SUITE_P(
    All, ImportedSave,
    testing::Values(R"({"world1_i":"{\"level\":0,\"HospitalUnlocked\":0}"})",
                    R"({"world1_i":"{\"level\":2147483647,\"HospitalUnlocked\":2147483647}"})",
                    R"({"world1_i":"{\"level\":2147483647,\"HospitalUnlocked\":1}"})",
                    R"({"CurrentHosp":"3","world1_i":"{\"level\":45,\"HospitalUnlocked\":2}"})",
                    R"({"hospital1_f":"{\"RankDeviceItem13\":1000000000.0,\"RankNurseItem11\":-5.0}"})",
                    R"({"hospital1_f":"{\"RevenueRevenue1\":-1e30,\"DeviceSlot1\":1e30,\"DeviceSpeed1\":1e30}"})",
                    R"({"hospital1_s":"{\"Doctor1\":\"{\\\"numDoctor\\\":2,\\\"IdGender\\\":[5]}\"}"})",
                    R"({"hospital1_s":"{\"Doctor1\":\"{\\\"numDoctor\\\":900000000,\\\"IdGender\\\":null}\"}"})"));

TEST_F(ImportedSave, ANumberBeyondAllBoundsIsRefused)
{
    EXPECT_FALSE(DataSyncUtils::SaveData(R"({"world1_f":"{\"x\":1e999}"})"));
}

TEST_F(ImportedSave, AFullPurseStaysFull)
{
    ASSERT_TRUE(DataSyncUtils::SaveData(R"({"world1_i":"{\"map_coin\":2147483640}"})"));
    DataWorldmap& map = DataManager::GetDataWorldmap(1);
    map.AddCoin(100, false);
    EXPECT_EQ(map.CurrentCoin(), INT_MAX);
}
