#include "data/DataManager.h"
#include "core/Clocks.h"
#include "foundation/DateTimeUtils.h"
#include "foundation/TimeUtils.h"

namespace
{
constexpr double kEvening = 1'767'311'990; // 2026/01/01 23:59:50 UTC
}

TEST(DataManager, TheDayBeginsAnewWithTheServersDay)
{
    Clocks::SetByHand(kEvening, 9 * 3600); // on the device it is morning already
    DataManagerBase& common = DataManager::GetDataModel().common;
    const auto watchedAfter = [&common](double seconds)
    {
        common.SetInt("heart_ads_count", 2);
        Clocks::Step(seconds);
        DataManager::CheckResetNewDay();
        return common.GetInt("heart_ads_count");
    };
    EXPECT_EQ(watchedAfter(0), 2); // the first call only marks the day
    EXPECT_EQ(watchedAfter(5), 2);
    EXPECT_EQ(watchedAfter(10), 0); // 00:00:05
    EXPECT_EQ(watchedAfter(60), 2);
    EXPECT_EQ(common.GetString("time_next_day"), "2026/01/02 23:59:59");

    common.SetString("time_next_day", "tomorrow");
    EXPECT_EQ(watchedAfter(1), 0);
    EXPECT_EQ(common.GetString("time_next_day"), "2026/01/02 23:59:59");
}

TEST(DataManager, KeepsOneModuleForEachPlace)
{
    EXPECT_EQ(DataManager::GetNewestMap(), 1);
    EXPECT_EQ(&DataManager::GetDataWorldmap(1), &DataManager::GetDataWorldmap(1));

    DataHospital& hospital = DataManager::GetDataHospital(3);
    hospital.dataDecorate.SetData({.id = 12, .Unlock = 1, .ShowOption = 0});
    EXPECT_EQ(Preferences::GetString("decorate_hospital3"), R"({"12":{"id":12,"Unlock":1,"ShowOption":0}})");
    EXPECT_EQ(*DataSyncUtils::dictDataSync.At("decorate_hospital3").ch.Find("12"), "[12,1,0]");
    EXPECT_TRUE(DataManager::GetItemDecorUnlock(3, 12));
    EXPECT_FALSE(DataManager::CheckShowItemDeoco(3, 12));
    EXPECT_FALSE(DataManager::GetItemDecorUnlock(2, 12));

    hospital.Key = "DeviceSlot5";
    hospital.Default = 2;
    EXPECT_EQ(hospital.Device(), 2);
    hospital.DeleteAll();
    EXPECT_FALSE(hospital.HasKey("DeviceSlot5"));
    EXPECT_TRUE(DataManager::GetItemDecorUnlock(3, 12));
}
