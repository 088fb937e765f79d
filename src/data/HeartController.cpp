#include "data/HeartController.h"

#include "core/Clocks.h"
#include "data/DataIAP.h"
#include "data/DataManager.h"
#include "data/PurchaseKeys.h"
#include "foundation/DateTimeUtils.h"
#include "foundation/GameConfigManager.h"
#include "foundation/GameUtils.h"
#include "foundation/TableGameConfig.h"
#include "seasonal/SeasonPassManager.h" // upwards: the season's gold pass holds more lives

#include <limits>

namespace
{
DataCurrency& Currency()
{
    return DataManager::m_DataCurrency();
}

// The earliest date stands for a text that is none.
DateTime SavedTime(const char* key)
{
    DateTime time;
    DateTimeUtils::TryParseExactFormat(Currency().GetString(key), time);
    return time;
}

void SaveTime(const char* key, DateTime time)
{
    Currency().SetString(key, DateTimeUtils::ToStringFormatExact(time));
}

// Earlier versions saved both times by the local clock; one had KeyTimeHeart in UTC already, but didn't say so. So that
// time is only moved back: lives may come too early once, but not too late.
void MoveToUtc()
{
    constexpr const char* kIsMoved = "TimeInfinityIsUtc";
    if (Currency().GetInt(kIsMoved, 0) != 0)
        return;
    Currency().SetInt(kIsMoved, 1);
    const auto ahead = static_cast<double>(Clocks::LocalOffset());
    DateTime since;
    if (ahead > 0 && DateTimeUtils::TryParseExactFormat(Currency().GetString(HeartController::KeyTimeHeart), since))
        SaveTime(HeartController::KeyTimeHeart, since.AddSeconds(-ahead));
    if (const double left = SavedTime(HeartController::KeyTimeInfinity) - DateTime::LocalNow(); left > 0)
        Currency().SetEnd(HeartController::KeyTimeInfinity, DateTime::UtcNow(), left);
}

int Clamped(std::int64_t number)
{
    return static_cast<int>(std::clamp<std::int64_t>(number, 0, std::numeric_limits<int>::max()));
}
}

int HeartController::GetMaxHeart()
{
    if (!GameConfigManager::Instance)
        return 5;
    const TableGameConfig& config = GameConfigManager::Instance->tableGameConfig;
    const std::string goldPass = std::to_string(SeasonPassManager::ID()) + DataKey::IAPKey::GoldPassPurchased;
    return DataManager::GetDataModel().iap.GetInt(goldPass) == 1 ? config.MaxHeartSSP : config.MaxHeart;
}

int HeartController::GetRestoreTime()
{
    return GameConfigManager::Instance->tableGameConfig.RestoreTime;
}

int HeartController::GetCurrentHeart()
{
    return Currency().CurrentHeart();
}

bool HeartController::MayPlay()
{
    return CheckHasTimeInfinity() || GetCurrentHeart() > 0;
}

bool HeartController::CheckMaxHeart()
{
    return GetCurrentHeart() >= GetMaxHeart();
}

void HeartController::AddHeart(int numHeart, bool raiseEvents)
{
    const int before = GetCurrentHeart();
    const int most = std::max(before, GetMaxHeart()); // there may be more than now allowed: nobody takes them back
    Currency().SetHeart(std::min(Clamped(std::int64_t{before} + std::max(numHeart, 0)), most), raiseEvents);
}

void HeartController::MinusHeart(bool raiseEvents)
{
    if (CheckHasTimeInfinity())
        return;
    SetTimeHeart();
    if (GetCurrentHeart() >= 1)
        Currency().MinusHeart(1, true);
    else if (raiseEvents)
        DataManagerEvent::RaiseCurrencyEvents(REWARD_TYPE::HEART);
}

void HeartController::SetNumHeart(int numHeart)
{
    const int most = GetMaxHeart();
    if (numHeart < most)
        SetTimeHeart();
    Currency().SetHeart(std::min(numHeart, most), true);
}

std::string HeartController::GetTimeHeart()
{
    MoveToUtc();
    return Currency().GetString(KeyTimeHeart);
}

bool HeartController::CheckHasTimeHeart()
{
    return !GetTimeHeart().empty();
}

void HeartController::SetTimeHeart()
{
    if (!CheckHasTimeHeart())
        SaveTime(KeyTimeHeart, DateTime::UtcNow());
}

void HeartController::DeleteKeyCountTime()
{
    if (CheckHasTimeHeart())
        Currency().SetString(KeyTimeHeart, "");
}

void HeartController::RestoreHearts()
{
    if (CheckMaxHeart())
        return DeleteKeyCountTime();
    if (!CheckHasTimeHeart()) // there can be more than before, or the save lacks it
        return SetTimeHeart();

    const std::int64_t restoreTime = std::max(GetRestoreTime(), 1);
    const auto passed = static_cast<std::int64_t>(DateTime::UtcNow() - SavedTime(KeyTimeHeart));
    if (passed < 0) // the clock was set back
        SaveTime(KeyTimeHeart, DateTime::UtcNow());
    if (passed < restoreTime)
        return;
    const int restored = Clamped(passed / restoreTime);
    DeleteKeyCountTime(); // before anybody hears of the new lives, and looks here again
    if (restored < GetMaxHeart() - GetCurrentHeart())
        SetTimeHeart();
    AddHeart(restored, true);
}

void HeartController::AddTimeSecondsInfinity(int secondsTime, bool raiseEvents)
{
    MoveToUtc();
    const DateTime now = DateTime::UtcNow();
    Currency().LimitEnd(KeyTimeInfinity, now);
    const double left = SavedTime(KeyTimeInfinity) - now;
    Currency().SetEnd(KeyTimeInfinity, now, (left >= 1 ? left : 0) + secondsTime);
    if (raiseEvents)
        DataManagerEvent::RaiseCurrencyEvents(REWARD_TYPE::INFINITY_HEART);
}

void HeartController::SetTimeInfinity(int numSecond)
{
    DeleteKeyCountInfinity();
    AddTimeSecondsInfinity(numSecond, true);
}

bool HeartController::CheckHasTimeInfinity()
{
    return GetTotalTimeRemainInfinity() > 0;
}

int HeartController::GetTotalTimeRemainInfinity()
{
    if (Currency().GetString(KeyTimeInfinity).empty())
        return 0;
    MoveToUtc();
    Currency().LimitEnd(KeyTimeInfinity, DateTime::UtcNow());
    const double left = SavedTime(KeyTimeInfinity) - DateTime::UtcNow();
    if (left < 0)
        DeleteKeyCountInfinity();
    return Clamped(static_cast<std::int64_t>(left));
}

void HeartController::DeleteKeyCountInfinity()
{
    Currency().SetString(KeyTimeInfinity, "");
}

int HeartController::TimeSecondsInfinityBackup()
{
    return Currency().GetInt(KeyTimeInfinityBackup, 0);
}

void HeartController::TimeSecondsInfinityBackup(int seconds)
{
    Currency().SetInt(KeyTimeInfinityBackup, seconds);
}

void HeartController::StartInfinityBackup()
{
    const int seconds = TimeSecondsInfinityBackup();
    if (seconds <= 0)
        return;
    AddTimeSecondsInfinity(seconds, false);
    TimeSecondsInfinityBackup(0);
}

void HeartController::OnCountTimeHeart(Ref<Label> txtTime, int timeSeconds)
{
    txtTime->Text(GameUtils::GetTimeStringUIMap(timeSeconds));
}
