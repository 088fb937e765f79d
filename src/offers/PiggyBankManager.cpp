/*
 * Fills the piggy bank, times its sale and empties it again. AddGem raises the saved gems up to
 * Rank2 and starts the end of the offer, which CheckTime corrects each time the map asks
 * CanShowButton. A purchase sets a mark that hides the offer, and the gems stay until
 * ResetDataPurchased. The gems, the end and the mark are saved, while autoShow and GemCurrent live
 * in memory.
 */
#include "offers/PiggyBankManager.h"

#include "foundation/GameSetting.h"
#include "foundation/GameUtils.h"
#include "foundation/SavedValue.h"
#include "foundation/StoredTime.h"
#include "foundation/TimeUtils.h"
#include "map/MapButtonController.h"
#include "offers/OfferRules.h"
#include "offers/OfferTime.h"

namespace
{
namespace Keys = DataKey::IAPKey;

constexpr OfferTime kTime{Keys::PiggyBankTime};
constexpr SavedInt kHasRestarted{"ResetTimePiggy"}; // on this device

bool IsUnlocked(int levelsLater = 0)
{
    return GameUtils::CheckUnlockFeature(OfferRules::Levels().Level_unlock_Piggy + levelsLater);
}

bool IsOver()
{
    return StoredTime::HasPassed(kTime.Text());
}

void Empty()
{
    kTime.Clear();
    // A stored 0 differs from no value at all, for which Gem() falls back to the table's Free.
    PiggyBankManager::Gem(0);
    PiggyBankManager::GemCurrent = -1;
    MapButtonController::CheckButton(PiggyBankManager::kButton);
}

// Below Rank1 no end may stand. From Rank1 on, the time starts anew once, even over a running one,
// and kHasRestarted prevents a second time. With ranks of 100 and 200, 150 gems get Time1 and 200
// get Time2.
void CheckTime()
{
    const int gems = PiggyBankManager::Gem();
    const PiggyBankData& row = PiggyBankManager::data();
    if (gems < row.Rank1)
    {
        if (kTime.IsSet())
            kTime.Clear();
    }
    else if (kHasRestarted() == 0)
    {
        kTime.Start(gems < row.Rank2 ? row.Time1 : row.Time2);
        kHasRestarted(1);
    }
    // Either time may have set the end, so the longer one is the limit; the shorter would cut a
    // valid end.
    kTime.Limit(std::max(row.Time1, row.Time2));
}
}

const PiggyBankData& PiggyBankManager::data()
{
    return GameConfigManager::Instance->tablePiggyBank.data;
}

StoreItemData PiggyBankManager::Pack()
{
    StoreItemData pack;
    pack.Name = "PiggyBank";
    pack.Price = data().Price;
    pack.Bundle = data().Bundle;
    pack.Rewards = {{REWARD_TYPE::GEM, Gem()}};
    return pack;
}

int PiggyBankManager::Gem()
{
    return OfferRules::Saved().GetInt(Keys::PiggyBankGem, data().Free);
}

void PiggyBankManager::Gem(int gems)
{
    OfferRules::Saved().SetInt(Keys::PiggyBankGem, gems);
}

int PiggyBankManager::GetRank()
{
    return CanBuyPiggyBank() ? 2 : 1;
}

bool PiggyBankManager::CanBuyPiggyBank()
{
    return Gem() >= data().Rank1;
}

bool PiggyBankManager::HasUnseenGems()
{
    // With 40 gems seen and 55 in the bank this is true; the -1 of a fresh start gives false.
    return GemCurrent >= 0 && GemCurrent < Gem();
}

bool PiggyBankManager::IsFull()
{
    return GemCurrent >= data().Rank2;
}

int PiggyBankManager::GetAddGem()
{
    const int level = GameSetting::DifficultLevel();
    const float factor = level == 3 ? data().SuperHard : level == 2 ? data().Hard : data().Regular;
    // The gain depends on the gems before it is added, so the level that lifts the bank over Rank1
    // still counts with GemLevel1.
    return static_cast<int>(factor * static_cast<float>(CanBuyPiggyBank() ? data().GemLevel2 : data().GemLevel1));
}

void PiggyBankManager::AddGem()
{
    const bool couldBuy = CanBuyPiggyBank();
    // With Rank2 at 200, 195 gems and a gain of 10 give 200, so the comparison below can test for
    // equality.
    const int gems = std::min(Gem() + GetAddGem(), data().Rank2);
    if (gems == data().Rank2)
    {
        autoShow = true;
        kTime.Start(data().Time2);
    }
    else if (gems >= data().Rank1 && !kTime.IsSet() && GameSetting::piggyRemote == 1)
    {
        // Time1 does not replace an end that is already set, unlike Time2 above.
        autoShow = true;
        kTime.Start(data().Time1);
    }
    Gem(gems);
    // Catches the step over Rank1 when the branch above was not taken, for example because
    // piggyRemote is not 1.
    if (!couldBuy && CanBuyPiggyBank())
        autoShow = true;
}

bool PiggyBankManager::CanShowButton()
{
    CheckTime();
    return IsUnlocked() && !OfferRules::IsSet(Keys::PiggyBankPurchased) && !IsOver();
}

bool PiggyBankManager::CanShowButtonGamewin()
{
    return IsUnlocked(1) && !OfferRules::IsSet(Keys::PiggyBankPurchased) && !IsOver();
}

bool PiggyBankManager::CanAutoShowPopup()
{
    // The exchange comes last, so a locked or already bought bank does not use up autoShow.
    return IsUnlocked() && !OfferRules::IsSet(Keys::PiggyBankPurchased) && std::exchange(autoShow, false);
}

bool PiggyBankManager::HasEnd()
{
    return kTime.IsSet();
}

int PiggyBankManager::GetTimeCountDown()
{
    return kTime.SecondsLeft();
}

void PiggyBankManager::SaveData()
{
    OfferRules::Saved().SetInt(Keys::PiggyBankPurchased, 1);
}

void PiggyBankManager::ResetData()
{
    constexpr double kDay = 24 * 3600, kKept = 3 * kDay; // after its end
    if (GameSetting::piggyRemote == 0 || OfferRules::IsSet(Keys::PiggyBankPurchased))
        return;
    const DateTime end = DateTime::Parse(kTime.Text()).value_or(DateTime());
    // Counted up to tomorrow's time stamp: an end two days before it keeps the bank, one three
    // days before it does not.
    if (TimeUtils::GetTomorrowTimeStamp() - end < kKept)
        return;
    Empty();
}

void PiggyBankManager::ResetDataPurchased()
{
    if (GameSetting::piggyRemote == 0)
        return;
    OfferRules::Saved().SetInt(Keys::PiggyBankPurchased, 0);
    Empty();
}
