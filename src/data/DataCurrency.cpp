/*
 * Keeps gems, hearts, cash and boosters as numbers in the save, and unlimited use as the moment
 * when it ends. Changes are worked out by Sum, which holds a balance within its range, then
 * stored, and only then announced, so a listener that reads the balance finds the new one. Gems
 * and boosters are also told to Balance for the reports; hearts and cash are not. Each end of
 * unlimited use is stored together with its beginning, by which LimitEnd notices a clock that was
 * set back.
 */
#include "data/DataCurrency.h"

#include "data/Balance.h"
#include "data/Boosters.h"
#include "data/DataManager.h"
#include "data/HeartController.h"
#include "foundation/ConnectDB.h"
#include "foundation/DateTimeUtils.h"
#include "foundation/RewardGrants.h"
#include "foundation/StoredTime.h"
#include "foundation/TimeUtils.h"

#include <limits>

namespace
{
using namespace DataKey::CurrencyKey;

constexpr const char* kSince = "_Since"; // after the key of an end

// nullptr for what has no unlimited use.
DataKey::Key UntilKey(REWARD_TYPE unlimited)
{
    const Booster* const booster = Boosters::FindUnlimited(unlimited);
    return booster ? booster->until : nullptr;
}

// No balance falls below 0, nor does a very large one turn over.
int Sum(int balance, std::int64_t change)
{
    // The change comes in 64 bits, so the sum can't overflow before it is clamped: 5 - 8 gives 0.
    return static_cast<int>(std::clamp<std::int64_t>(balance + change, 0, std::numeric_limits<int>::max()));
}
}

void DataCurrency::CurrentGem(int value)
{
    SetInt(PlayerGem, std::max(value, 0));
}

void DataCurrency::SetGem(int value, TYPE_ECONOMY type, const std::string& changeType, const std::string& detail,
                          bool raiseEvents)
{
    CurrentGem(value);
    if (raiseEvents)
        DataManagerEvent::RaiseCurrencyEvents(REWARD_TYPE::GEM);
    // Tells the whole new balance, not the difference from the old one.
    Balance::Tell({"GEM", value, false, type, changeType, detail});
}

void DataCurrency::AddGem(int value, TYPE_ECONOMY type, const std::string& changeType, const std::string& detail,
                          bool raiseEvents)
{
    CurrentGem(Sum(CurrentGem(), value));
    if (raiseEvents)
        DataManagerEvent::RaiseCurrencyEvents(REWARD_TYPE::GEM);
    // Tells the amount asked for, even if the balance was capped.
    Balance::Tell({"GEM", value, false, type, changeType, detail});
}

void DataCurrency::MinusGem(int value, const std::string& changeType, const std::string& detail, bool raiseEvents)
{

    // Widened before the sign is turned, as the lowest int has no positive counterpart. With 5
    // gems, taking 8 leaves 0 while 8 are reported, so whoever sells something has to compare the
    // price with the balance first.
    CurrentGem(Sum(CurrentGem(), -std::int64_t{value}));
    if (raiseEvents)
        DataManagerEvent::RaiseCurrencyEvents(REWARD_TYPE::GEM);
    Balance::Tell({"GEM", value, true, TYPE_ECONOMY::SPENT, changeType, detail});
}

int DataCurrency::CurrentHeart()
{
    // HeartController is asked for the maximum only while no number is stored.
    return HasKey(PlayerHeart) ? GetInt(PlayerHeart) : GetInt(PlayerHeart, HeartController::GetMaxHeart());
}

void DataCurrency::CurrentHeart(int value)
{
    SetInt(PlayerHeart, std::max(value, 0));
}

void DataCurrency::SetHeart(int value, bool raiseEvents)
{
    CurrentHeart(value);
    if (raiseEvents)
        DataManagerEvent::RaiseCurrencyEvents(REWARD_TYPE::HEART);
}

void DataCurrency::AddHeart(int value, bool raiseEvents)
{
    SetHeart(Sum(CurrentHeart(), value), raiseEvents);
}

void DataCurrency::MinusHeart(int value, bool raiseEvents)
{
    SetHeart(Sum(CurrentHeart(), -std::int64_t{value}), raiseEvents);
}

void DataCurrency::CurrentUSD(int value)
{
    SetInt(PlayerUSD, std::max(value, 0));
}

void DataCurrency::SetUSD(int value, bool)
{
    CurrentUSD(value);
}

void DataCurrency::AddUSD(int value, bool)
{
    CurrentUSD(Sum(CurrentUSD(), value));
}

void DataCurrency::MinusUSD(int value, bool)
{
    CurrentUSD(Sum(CurrentUSD(), -std::int64_t{value}));
}

int DataCurrency::GetBoost(BOOST_TYPE type)
{
    const Booster* const booster = Boosters::Find(type);
    if (!booster)
        return 0;
    // A stored count comes first, even if it is 0. The table's Unlock is the stock only of a
    // booster that was never counted.
    if (HasKey(booster->count))
        return GetInt(booster->count);
    const BoostItemData* const row = ConnectDB::dictBooster.Find(booster->row);
    return row ? GetInt(booster->count, row->Unlock) : 0; // without its table the player's first stock stays open
}

std::string DataCurrency::GetBoostName(BOOST_TYPE type)
{
    return Boosters::Find(type) ? EnumText(type) : std::string();
}

// The one place where a booster's count is written. It doesn't tell Balance, so each caller does
// that itself.
void DataCurrency::Change(BOOST_TYPE type, int value, bool raiseEvents)
{
    const Booster* const booster = Boosters::Find(type);
    if (!booster)
        return;
    SetInt(booster->count, std::max(value, 0));
    if (raiseEvents)
        DataManagerEvent::RaiseCurrencyEvents(RewardGrants::ConvertBoostTypeToRewardType(type));
}

void DataCurrency::AddBoost(BOOST_TYPE type, const std::string& changeType, const std::string& detail,
                            TYPE_ECONOMY typeEconomy, int value, bool raiseEvents)
{
    // GetBoost includes the first stock: with 3 from the table and nothing stored, adding 2 stores
    // 5.
    Change(type, Sum(GetBoost(type), value), raiseEvents);
    Balance::Tell({EnumText(type), value, false, typeEconomy, changeType, detail});
}

void DataCurrency::MinusBoost(BOOST_TYPE type, const std::string& changeType, const std::string& detail, int value,
                              bool raiseEvents)
{
    Change(type, Sum(GetBoost(type), -std::int64_t{value}), raiseEvents);
    Balance::Tell({EnumText(type), value, true, TYPE_ECONOMY::SPENT, changeType, detail});
}

void DataCurrency::SetBoost(BOOST_TYPE type, const std::string& changeType, const std::string& detail, int value,
                            bool raiseEvents)
{
    Change(type, value, raiseEvents);
    Balance::Tell({EnumText(type), value, false, TYPE_ECONOMY::EARN, changeType, detail});
}

void DataCurrency::AddBoostInfi(REWARD_TYPE type, const std::string& changeType, const std::string& detail,
                                TYPE_ECONOMY typeEconomy, int value, bool)
{
    if (const DataKey::Key key = UntilKey(type))
    {
        const DateTime now = TimeUtils::GetStableServerTime();
        // Has to come before the end is read, or time from a wrong clock would be carried on.
        LimitEnd(key, now);
        const std::string stored = GetString(key, "");
        DateTime until = now;
        // What is left is kept and the new seconds are added. At 12:00 with an end at 12:10, 300
        // seconds lead to 12:15; with an end at 11:00 nothing is left, and they lead to 12:05. A
        // stored text that can't be read as a date is left as it is.
        if (stored.empty() || DateTimeUtils::TryParseExactFormat(stored, until))
            SetEnd(key, now, std::max(until, now) - now + value);
    }
    Balance::Tell({EnumText(type), value, false, typeEconomy, changeType, detail});
}

void DataCurrency::SetBoostInfi(REWARD_TYPE type, const std::string& changeType, const std::string& detail, int value,
                                bool)
{
    if (const DataKey::Key key = UntilKey(type))
        SetEnd(key, TimeUtils::GetStableServerTime(), value);
    Balance::Tell({EnumText(type), value, false, TYPE_ECONOMY::EARN, changeType, detail});
}

void DataCurrency::SetEnd(const std::string& key, DateTime now, double seconds)
{
    SetString(key, DateTimeUtils::ToStringFormatExact(now.AddSeconds(seconds)));
    // Begins at now even when time was only added, since the seconds passed in already include the
    // rest. LimitEnd needs both dates to belong together.
    SetString(key + kSince, DateTimeUtils::ToStringFormatExact(now));
}

void DataCurrency::LimitEnd(const std::string& key, DateTime now)
{
    DateTime since, end;
    // Acts only if the clock is known, both dates can be read, the beginning is still to come and
    // the end lies after it. With 14:00 to 14:30 stored and the clock at 13:00, the half hour is
    // kept and now runs from 13:00 to 13:30.
    if (TimeUtils::IsKnown(now) && DateTimeUtils::TryParseExactFormat(GetString(key + kSince), since) && since > now &&
        DateTimeUtils::TryParseExactFormat(GetString(key), end) && end > since)
        SetEnd(key, now, end - since);
}

void DataCurrency::LimitBoostsInfi()
{
    for (const Booster& booster : Boosters::All())
        if (booster.until)
            LimitEnd(booster.until, TimeUtils::GetStableServerTime());
}
