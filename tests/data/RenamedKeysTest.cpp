#include "data/RenamedKeys.h"
#include "data/DataManager.h"
#include "data/DataSyncUtils.h"
#include "storage/Preferences.h"

#include <gtest/gtest.h>

namespace
{
using namespace DataKey;

class RenamedKeysTest : public testing::Test
{
protected:
    RenamedKeysTest()
    {
        RenamedKeys::list = {{DataCategory::Currency, "purse", "gems"},
                             {DataCategory::Currency, "gems", CurrencyKey::PlayerGem},
                             {DataCategory::WorldMap, "stage", WorldmapKey::Level},
                             {DataCategory::Hospital, "Healing1", "_SpeedDoctorHealing1"},
                             {DataCategory::Common, "nick", CommonKey::PlayerName}};
    }
    static void ExpectAll()
    {
        EXPECT_EQ(DataManager::m_DataCurrency().CurrentGem(), 120);
        EXPECT_EQ(DataManager::GetDataWorldmap(1).Level(), 41);
        EXPECT_EQ(DataManager::GetDataHospital(2).GetFloat("_SpeedDoctorHealing1"), 1.5f);
        EXPECT_EQ(DataManager::GetDataModel().common.GetString(CommonKey::PlayerName), "Zoë");
        EXPECT_EQ(DataManager::GetDataModel().common.GetString("purse"), "of another module");
    }

    static constexpr const char* kOldSave = R"({"currency_i":{"purse":120,"player_usd":3},"world1_i":{"stage":41},)"
                                            R"("hospital2_f":{"Healing1":1.5},)"
                                            R"("common_s":{"nick":"Zoë","purse":"of another module"}})";
};
}

TEST_F(RenamedKeysTest, AnOldSaveOfThisDeviceIsReadAndWrittenUnderTheNewNames)
{
    Preferences::SetString("currency_i", R"({"purse":120,"player_usd":3})");
    Preferences::SetString("world1_i", R"({"stage":41})");
    Preferences::SetString("hospital2_f", R"({"Healing1":1.5})");
    Preferences::SetString("common_s", R"({"nick":"Zoë","purse":"of another module"})");
    ExpectAll();

    DataManager::m_DataCurrency().CurrentUSD(4);
    EXPECT_EQ(Preferences::GetString("currency_i"), R"({"player_usd":4,"player_gem":120})");
    DataSyncUtils::ReloadGameDatas();
    ExpectAll();
}

TEST_F(RenamedKeysTest, SoIsOneOfTheServerAndItsSummary)
{
    DataManager::m_DataCurrency().CurrentGem(7);
    const StorageData summary = DataSyncUtils::GetServerStorageData(kOldSave, "");
    EXPECT_EQ(summary.playerGem, 120);
    EXPECT_EQ(summary.levelId, 41);
    ASSERT_TRUE(DataSyncUtils::SaveData(kOldSave));
    ExpectAll();
    EXPECT_EQ(DataSyncUtils::ToJson().find("stage"), std::string::npos);
}

TEST_F(RenamedKeysTest, WhatWasWrittenUnderTheNewNameStays)
{
    Preferences::SetString("currency_i", R"({"gems":120,"player_gem":0})");
    EXPECT_EQ(DataManager::m_DataCurrency().CurrentGem(), 0);
    EXPECT_FALSE(DataManager::m_DataCurrency().HasKey("gems"));
}
