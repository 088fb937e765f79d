/*
 * Works out the limits and times of the player's lives. Nothing is held in memory: each call reads
 * or writes the stored currency data, with the limits taken from the game config.
 */
#include "map/HeartController.h"

#include "data/DataManager.h"
#include "foundation/DateTimeUtils.h"
#include "foundation/GameConfigManager.h"
#include "seasonal/SeasonPassManager.h"

namespace
{
constexpr const char* KeyTimeHeart = "KeyTimeHeart";
constexpr const char* KeyTimeInfinity = "KeyTimeInfinity";
constexpr const char* KeyTimeInfinityBackup = "KeyTimeInfinityBackup";
}

int HeartController::GetMaxHeart()
{
    // Callers may ask before the config is there and get 5 then; GetRestoreTime makes no such
    // allowance and needs the config loaded.
    if (!GameConfigManager::Instance)
        return 5;
    const TableGameConfig& config = GameConfigManager::Instance->tableGameConfig;
    // The season's id is part of the key, so a gold pass raises the limit only in the season it
    // was bought for.
    const std::string goldPass = std::to_string(SeasonPassManager::ID()) + DataKey::IAPKey::GoldPassPurchased;
    return DataManager::GetDataModel().iap.GetInt(goldPass) == 1 ? config.MaxHeartSSP : config.MaxHeart;
}

int HeartController::GetRestoreTime()
{
    return GameConfigManager::Instance->tableGameConfig.RestoreTime;
}

int HeartController::GetCurrentHeart()
{
    return DataManager::m_DataCurrency().CurrentHeart();
}

bool HeartController::CheckMaxHeart()
{
    return GetCurrentHeart() >= GetMaxHeart();
}

std::string HeartController::GetTimeHeart()
{
    return DataManager::m_DataCurrency().GetString(KeyTimeHeart);
}

void HeartController::AddHeart(int numHeart, bool raiseEvents)
{
    DataCurrency& currency = DataManager::m_DataCurrency();
    // With 4 lives and a limit of 5, adding 3 gives 5. Only the upper end is held here.
    currency.SetHeart(std::min(currency.CurrentHeart() + numHeart, GetMaxHeart()), raiseEvents);
}

void HeartController::AddTimeSecondsInfinity(int secondsTime, bool raiseEvents)
{
    DataCurrency& currency = DataManager::m_DataCurrency();
    const DateTime now = DateTime::LocalNow();
    DateTime end;
    DateTimeUtils::TryParseExactFormat(currency.GetString(KeyTimeInfinity), end);
    // Time that still runs is extended, not replaced: with 600 s left, another 900 s end 1500 s
    // from now. An end that has passed counts from now instead.
    const DateTime start = end - now >= 1 ? end : now;
    currency.SetString(KeyTimeInfinity, DateTimeUtils::ToStringFormatExact(start.AddSeconds(secondsTime)));
    if (raiseEvents)
        DataManagerEvent::RaiseCurrencyEvents(REWARD_TYPE::INFINITY_HEART);
}

int HeartController::TimeSecondsInfinityBackup()
{
    return DataManager::m_DataCurrency().GetInt(KeyTimeInfinityBackup, 0);
}

void HeartController::TimeSecondsInfinityBackup(int seconds)
{
    // This overwrites what was waiting; to add to it, read the old value first.
    DataManager::m_DataCurrency().SetInt(KeyTimeInfinityBackup, seconds);
}
