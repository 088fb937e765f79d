#include "core/Log.h"
#include "core/World.h"
#include "data/DataFashion.h"
#include "data/DataIAP.h"
#include "data/DataManager.h"
#include "data/DataSocial.h"
#include "data/DataSyncUtils.h"
#include "engine/TemporaryFolder.h"
#include "events/DataEmergencyRush.h"
#include "storage/Files.h"
#include "storage/Preferences.h"
#include "storage/Records.h"

#include <gmock/gmock.h>

using testing::HasSubstr;
using testing::Not;

namespace
{
using Categories = OrderedMap<std::string, std::string>;

// The export as the server sends it back: each category holds its text.
std::string FromServer(const std::string& exported)
{
    Categories save;
    for (auto& [category, content] : FromText<OrderedMap<std::string, Categories>>(exported))
        save[category] = content["ch"];
    return ToText(save);
}

// A player who has done something in every kind of category.
class Save : public testing::Test
{
protected:
    Save()
    {
        Files::DataFolder(folder.path);
        Preferences::Open(folder.path / "preferences.db");
    }

    static void Play()
    {
        DataModel& model = DataManager::GetDataModel();
        model.currency.CurrentGem(120);
        model.common.SetString("player_name", "Zoë 🏥 \"Z\"");
        model.social.fbToken("secret-token");
        model.iap.TotalBuyIAP(4.99f);
        model.eventEmergencyRush.SetInt("IDER", 12);
        model.fashion.SetModelFashion(1, {.id = 3, .type = 1, .Unlock = 1});
        DataManager::GetDataWorldmap(1).Level(41);
        DataManager::GetDataHospital(2).SetFloat("RankDeviceItem21", 3);
        DataManager::GetDataHospital(2).dataDecorate.SetData({.id = 12, .Unlock = 1, .ShowOption = 0});
        Preferences::SetString("achievement", R"({"3":{"id":3,"sc":120,"lv":2,"re":3}})");
    }

    // What a killed game leaves, read by the next one.
    void Restart()
    {
        World::Clear();
        Preferences::Open(folder.path / "preferences.db");
    }

    TemporaryFolder folder;
};
}

TEST_F(Save, OfANewPlayerIsEmptyButWhole)
{
    const auto save = FromText<OrderedMap<std::string, Categories>>(DataSyncUtils::ToJson());
    EXPECT_EQ(save.Count(), 18 * 3 + 7 * 4 + 6);
    EXPECT_EQ(save.Row(0).first, "social_i");
    for (const auto& [category, content] : save)
    {
        const bool isModule = category.ends_with("_i") || category.ends_with("_f") || category.ends_with("_s");
        EXPECT_EQ(*content.Find("ch"), isModule ? "{}" : "") << category;
    }
}

TEST_F(Save, ReadsTheSameAfterARestart)
{
    Play();
    const std::string before = DataSyncUtils::ToJson();
    Restart();
    EXPECT_EQ(DataManager::GetDataModel().common.GetString("player_name"), "Zoë 🏥 \"Z\"");
    EXPECT_EQ(DataSyncUtils::ToJson(), before);
}

TEST_F(Save, ComesBackWholeFromTheServer)
{
    Play();
    Preferences::SetInt("SyncUserId", 77);
    Preferences::SetString("SyncDeviceId", "tablet");
    Preferences::SetInt("some_feature", 1);
    const std::string exported = DataSyncUtils::ToJson();

    DataSyncUtils::DeleteAllKeyWithIgnore();
    DataSyncUtils::ReloadGameDatas();
    EXPECT_EQ(DataManager::m_DataCurrency().CurrentGem(), 0);
    EXPECT_EQ(DataManager::GetDataHospital(2).dataDecorate.GetDecorateData(12).Unlock, 0);
    EXPECT_EQ(DataManager::GetDataModel().eventEmergencyRush.GetInt("IDER"), 0);

    EXPECT_TRUE(DataSyncUtils::SaveData(FromServer(exported)));
    EXPECT_EQ(DataSyncUtils::ToJson(), exported);
    EXPECT_EQ(DataManager::GetDataModel().eventEmergencyRush.GetInt("IDER"), 12);
    EXPECT_EQ(Preferences::GetInt("SyncUserId"), 77);
    EXPECT_EQ(Preferences::GetString("SyncDeviceId"), "tablet");
    EXPECT_FALSE(Preferences::HasKey("some_feature"));
}

TEST_F(Save, StaysAsItIsWhenTheServersCannotBeRead)
{
    Play();
    Preferences::SetString("DB_URL", "https://tables.example.com");
    const std::string before = DataSyncUtils::ToJson();
    std::string logged;
    Log::Listen([&](LogLevel, const std::string& line) { logged += line + "\n"; });

    for (const auto* const save : {
             R"({"social_s":"{\"fbToken\":\"secret-token)",
             R"(["currency_i"])",
             R"({"currency_i":"{\"player_gem\":\"many\"}","social_s":"{\"fbToken\":\"secret-token\"}"})",
             R"({"social_s":"{\"fbToken\":\"secret-token"})",
             R"({"season_pass":{"1":{}}})",
             R"({"decorate_hospital1":"[]"})",
         })
    {
        EXPECT_FALSE(DataSyncUtils::SaveData(save)) << save;
        EXPECT_EQ(DataSyncUtils::ToJson(), before) << save;
    }
    EXPECT_THAT(logged, HasSubstr("currency_i"));
    EXPECT_THAT(logged, Not(HasSubstr("secret-token")));

    EXPECT_TRUE(DataSyncUtils::SaveData(R"({"DB_URL":"https://elsewhere.example.com","currency_i":{"player_gem":5}})"));
    EXPECT_EQ(Preferences::GetString("DB_URL"), "https://tables.example.com");
    EXPECT_EQ(DataManager::m_DataCurrency().CurrentGem(), 5);
}

TEST_F(Save, OfTheServerLeavesTheDeviceAndTheSamePlayerWhatNoSaveCarries)
{
    const struct
    {
        const char* key;
        bool isDevices;
    } cases[] = {{"Sold_com.piggy", true},      {"Open_Notification", true}, {"Device_Vibration", true},
                 {"EventEmergencyRush", false}, {"WelcomeBack_i", false},    {"WelcomeBack_s", false},
                 {"FirstTimeClaimGift", false}, {"RankMinigameRun", false}};
    for (const bool isSamePlayer : {true, false})
    {
        for (const auto& [key, isDevices] : cases)
            Preferences::SetString(key, "{}");
        ASSERT_TRUE(DataSyncUtils::SaveData(R"({"currency_i":{"player_gem":5}})", isSamePlayer));
        for (const auto& [key, isDevices] : cases)
            EXPECT_EQ(Preferences::HasKey(key), isDevices || isSamePlayer) << key;
    }
}

TEST_F(Save, KeepsTheAccessTokenEncipheredOnTheDevice)
{
    Play();
    const std::string exported = DataSyncUtils::ToJson();
    EXPECT_THAT(exported, HasSubstr("secret-token"));
    const auto expectEnciphered = []
    {
        EXPECT_EQ(DataManager::m_DataSocial().fbToken(), "secret-token");
        EXPECT_THAT(Preferences::GetString("social_s"), Not(HasSubstr("secret-token")));
        EXPECT_THAT(ToText(DataSyncUtils::dictDataSync.At("social_s").ch), Not(HasSubstr("secret-token")));
    };
    expectEnciphered();
    DataSyncUtils::SaveData(FromServer(exported));
    expectEnciphered();

    using std::filesystem::perms;
    const auto permissions = std::filesystem::status(folder.path / "device.key").permissions();
    EXPECT_EQ(permissions & (perms::group_all | perms::others_all), perms::none);
}

TEST_F(Save, TakesAchievementsAsListsToo)
{
    DataSyncUtils::SaveData(R"({"achievement":"{\"3\":[3,120,2,\"3\"],\"4\":[4,1,1],\"5\":{\"id\":5,\"sc\":9}}"})");
    EXPECT_EQ(Preferences::GetString("achievement"),
              R"({"3":{"id":3,"sc":120,"lv":2,"re":3},"5":{"id":5,"sc":9,"lv":0,"re":0}})");
}

TEST_F(Save, IsSummedUpForTheChoiceBetweenTwo)
{
    Play();
    DataManager::GetDataWorldmap(1).CurrentCoin(900);
    const StorageData local = DataSyncUtils::GetLocalStorageData();
    const StorageData server = DataSyncUtils::GetServerStorageData(
        FromServer(DataSyncUtils::ToJson()),
        R"({"other_info":"{\"device_name\":\"phone\"}","last_time_sync":"2026/01/02 03:04:05"})");
    for (const StorageData& save : {local, server})
    {
        EXPECT_EQ(save.playerGem, 120);
        EXPECT_EQ(save.levelId, 41);
        EXPECT_EQ(save.coins, 900);
        EXPECT_EQ(save.NewestHos, 1);
    }
    EXPECT_EQ(server.deviceName, "phone");
    EXPECT_EQ(server.lastTimeSync, "2026/01/02 03:04:05");

    const StorageData unreadable = DataSyncUtils::GetServerStorageData("{", "");
    EXPECT_EQ(unreadable.mapId, 1);
    EXPECT_EQ(unreadable.levelId, 1);
}
