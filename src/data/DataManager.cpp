#include "data/DataManager.h"

#include "data/Balance.h"
#include "data/DataAchievement.h"
#include "data/DataIAP.h"
#include "data/NewDay.h"
#include "data/PurchaseKeys.h"
#include "foundation/DateTimeUtils.h"
#include "foundation/TYPE_ECONOMY.h"
#include "foundation/TimeUtils.h"

namespace
{
using DataKey::CommonKey::TimeNextDay;

constexpr double kDay = 24 * 60 * 60;

// Whether the mark that the last call left lies on an earlier day. A mark that is no date counts as long ago.
bool IsNewDay(DataManagerBase& common, DateTime endOfDay)
{
    if (!common.HasKey(TimeNextDay))
        return false;
    DateTime mark;
    DateTimeUtils::TryParseExactFormat(common.GetString(TimeNextDay, "0"), mark);
    return endOfDay - mark >= kDay;
}

void ResetCounts(DataModel& model)
{
    using namespace DataKey::CommonKey;
    for (const auto key : {Show_SSP_Firstime, Show_DailyReward, HeartAdsCount, GameWinAdsCount, GameLoseAdsCount})
        model.common.SetInt(key, 0);
    for (const auto key : {HeartAdsNextTime, GameWinAdsNextTime, GameLoseAdsNextTime})
        model.common.SetString(key, "0");
    model.iap.SetInt(DataKey::IAPKey::ShowEventEndlessWin, 0);
    for (const auto key : {CountAdsNurseSpeed, CountAdsDoctorSpeed, CointAdsCusPatience, CointAdsCoinEarning,
                           WatchAdsPassLeve, DGUAdsCount})
        model.common.SetInt(key, 0);
}
}

void DataManager::OnPause(bool paused)
{
    if (paused)
        dataModel.achievement.SavePlayedTime();
}

void DataManager::OnQuit()
{
    dataModel.achievement.SavePlayedTime();
}

Ref<DataManager> DataManager::GetInstance()
{
    if (!Instance)
        GameObject::Create("DataManager")->Add<DataManager>();
    return Instance;
}

DataWorldmap& DataManager::GetDataWorldmap(int idWorldmap)
{
    return GetDataModel().dataWorldmapCurrency.try_emplace(idWorldmap, idWorldmap).first->second;
}

DataHospital& DataManager::GetDataHospital(int Id)
{
    return GetDataModel().hospital.try_emplace(Id, Id).first->second;
}

int DataManager::GetNewestMap()
{
    const auto& worldmaps = GetDataModel().dataWorldmapCurrency;
    return worldmaps.empty() ? 1 : worldmaps.rbegin()->first;
}

int DataManager::GetWorldmapCoin(int mapId)
{
    return GetDataWorldmap(mapId).CurrentCoin();
}

void DataManager::AddWorldmapCoin(int mapId, int value, const std::string& changeType, const std::string& detail,
                                  TYPE_ECONOMY type, bool raiseEvents)
{
    GetDataWorldmap(mapId).AddCoin(value, raiseEvents);
    Balance::Tell({"COIN", value, false, type, changeType, detail});
}

void DataManager::MinusWorldmapCoin(int mapId, int value, const std::string& changeType, const std::string& detail,
                                    bool raiseEvents)
{
    GetDataWorldmap(mapId).MinusCoin(value, raiseEvents);
    Balance::Tell({"COIN", value, true, TYPE_ECONOMY::SPENT, changeType, detail});
}

void DataManager::SetWorldmapCoin(int mapId, int value, const std::string& changeType, const std::string& detail,
                                  bool raiseEvents)
{
    GetDataWorldmap(mapId).SetCoin(value, raiseEvents);
    Balance::Tell({"COIN", value, false, TYPE_ECONOMY::FORCESET, changeType, detail});
}

bool DataManager::CheckBuyItemDeoco(int mapID, int itemId)
{
    return GetDataWorldmap(mapID).dataDecorate.GetDecorateData(itemId).ShowOption == 1;
}

bool DataManager::GetItemDeocoUnlock(int mapID, int itemId)
{
    return GetDataWorldmap(mapID).dataDecorate.GetDecorateData(itemId).Unlock == 1;
}

bool DataManager::CheckShowItemDeoco(int hosID, int itemId)
{
    return GetDataHospital(hosID).dataDecorate.GetDecorateData(itemId).ShowOption == 1;
}

bool DataManager::GetItemDecorUnlock(int hosID, int itemId)
{
    return GetDataHospital(hosID).dataDecorate.GetDecorateData(itemId).Unlock == 1;
}

int DataManager::GetTutorial(std::string_view key)
{
    return GetDataModel().tutorial.GetInt(key, 0);
}

void DataManager::SetTutorial(std::string_view key, int state)
{
    GetDataModel().tutorial.SetInt(key, state);
}

void DataManager::RecordTimePlayed()
{
    const auto manager = GetInstance();
    if (!manager->timePlayed.Running())
        manager->timePlayed = manager->StartRoutine(manager->CountTimePlayed());
}

Routine DataManager::CountTimePlayed()
{
    for (;;)
    {
        dataModel.achievement.PlayForXHour(1);
        co_await RealSeconds{1};
    }
}

void DataManager::CheckResetNewDay()
{
    DataModel& model = GetDataModel();
    const DateTime endOfDay = TimeUtils::GetTomorrowTimeStamp();
    if (IsNewDay(model.common, endOfDay))
    {
        ResetCounts(model);
        NewDay::Begin();
    }
    model.common.SetString(TimeNextDay, DateTimeUtils::ToStringFormatExact(endOfDay));
    model.currency.LimitBoostsInfi();
}
