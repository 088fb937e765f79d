/*
 * Decides which packs of Great Deals a player sees, when they open and when they come back.
 * GroupId picks the table row, and with it the packs and the flag that marks a purchase.
 * CanShowButton doesn't only answer: it also limits the time, plans the return and starts a time
 * that isn't set. CanAutoShowPopup builds on it, and ResetData starts the offer anew once the
 * planned return is near.
 */
#include "offers/GreatDealsManager.h"

#include "data/DataManager.h"
#include "data/GameData.h"
#include "foundation/DateTimeUtils.h"
#include "foundation/GameSetting.h"
#include "foundation/GameUtils.h"
#include "foundation/SavedValue.h"
#include "foundation/StoredTime.h"
#include "offers/OfferRules.h"
#include "offers/OfferTime.h"

namespace
{
namespace Keys = DataKey::IAPKey;

constexpr OfferTime kTime{Keys::GreatDealsTime};
constexpr SavedInt kNextBigSale{"CountLevelShowBigSale"};

int GroupId()
{
    DataIAP& saved = OfferRules::Saved();
    const int groups = static_cast<int>(GameConfigManager::Instance->tableGreatDealsABTest.datas.size());
    const int id = saved.GetInt(Keys::IDPackGreatDeal);
    // An id without a row falls back to kFirstGroup, or to the last row of a shorter table. An
    // empty table gives 0, which Group answers with its blank row.
    int valid = id >= 1 && id <= groups ? id : std::min(GreatDealsManager::kFirstGroup, groups);
    if (OfferRules::IsSet(Keys::NoAdsPackage1) && groups >= GreatDealsManager::kGroupWithoutAds)
        valid = GreatDealsManager::kGroupWithoutAds;
    if (valid != id)
        saved.SetInt(Keys::IDPackGreatDeal, valid);
    return valid;
}

DataKey::Key PurchasedKey()
{
    // Groups other than 2 and 3 share the first flag.
    switch (GroupId())
    {
    case 2:
        return Keys::GreatDealsPurchased_2;
    case 3:
        return Keys::GreatDealsPurchased_3;
    default:
        return Keys::GreatDealsPurchased;
    }
}

std::string ReturnsAt()
{
    return DataManager::GetDataModel().common.GetString(DataKey::CommonKey::TimeResetGreatDeal);
}

void ReturnsAt(const std::string& time)
{
    DataManager::GetDataModel().common.SetString(DataKey::CommonKey::TimeResetGreatDeal, time);
}

void PlanReturn()
{
    // The pause counts from the offer's end, not from now. If that end can't be read, the stored
    // return stays as it is.
    if (const auto end = DateTime::Parse(kTime.Text()))
        ReturnsAt(DateTimeUtils::ToStringFormatExact(end->AddDays(OfferRules::Config().TimeReActive_BigSale)));
}

double LongestWait()
{
    constexpr double kDay = 24 * 3600;
    // The full time of the offer plus the pause: 86400 seconds and 3 days make 345600.
    return GreatDealsManager::data().Time + OfferRules::Config().TimeReActive_BigSale * kDay;
}

const StoreItemData* Find(int id)
{
    const auto& packs = OfferRules::Catalogue().GreatDeals;
    const auto found = std::ranges::find(packs, id, &StoreItemData::ID);
    return found == packs.end() ? nullptr : &*found;
}

StoreItemData PackByHistory()
{
    const auto& packs = OfferRules::Catalogue().GreatDeals;
    // The later purchase is asked about first, because whoever made both is due the third pack and
    // not the second.
    if (OfferRules::IsSet(Keys::GreatDealsPurchased_2))
        return packs.at(2);
    if (OfferRules::IsSet(Keys::GreatDealsPurchased))
        return packs.at(1);
    if (!OfferRules::HasSpent())
        return packs.at(0);
    return packs.at(OfferRules::IsSet(Keys::NoAdsPackage1) ? 2 : 1);
}

bool IsBought()
{
    return OfferRules::IsSet(Keys::GreatDealsPurchased) || OfferRules::IsSet(Keys::GreatDealsPurchased_2) ||
           OfferRules::IsSet(Keys::GreatDealsPurchased_3);
}

// Each listed level but the first brings the offer on once; the last one does after every win.
bool IsBigSaleLevel()
{
    const std::vector<int>& levels = OfferRules::Config().LevelShowBigSale;
    const int level = GameData::OnGetLevel();
    const auto reached = std::ranges::count_if(levels, [=](int listed) { return level >= listed; });
    if (reached == 0 || levels.size() < 2)
        return false;
    // The list has to ascend, since the number of levels reached serves as the index of the next.
    // With 10, 20 and 30, level 10 stores 20 and says no, level 20 stores 30 and says yes, 21 says
    // no. From 30 on the index stays at the last entry and the answer is yes.
    const int next = levels[std::min(static_cast<std::size_t>(reached), levels.size() - 1)];
    // 0 means that no level is stored yet.
    if (kNextBigSale() == 0)
        kNextBigSale(next);
    if (level < kNextBigSale())
        return false;
    kNextBigSale(next);
    return true;
}
}

const TableGreatDealsItem& GreatDealsManager::Group()
{
    static const TableGreatDealsItem none;
    const int id = GroupId();
    const auto& groups = GameConfigManager::Instance->tableGreatDealsABTest.datas;
    // Ids count from 1 and rows from 0, so group 3 is row 2.
    return groups.empty() ? none : groups.at(static_cast<std::size_t>(id - 1));
}

StoreItemData GreatDealsManager::data()
{
    const StoreItemData* const pack = Find(Group().IDPackDefault);
    // An id that isn't in the catalogue leaves the choice to what was bought before.
    return pack ? *pack : PackByHistory();
}

std::vector<StoreItemData> GreatDealsManager::Packs()
{
    const TableGreatDealsItem& group = Group();
    std::vector<StoreItemData> packs;
    if (group.TypeUI == 0)
        packs.push_back(data());
    // A TypeUI of 0 has data() in the first place, so IDPack1 is skipped. An id of 0 leaves its
    // place out, and an unknown one becomes the second pack.
    for (const int id : {group.TypeUI == 0 ? 0 : group.IDPack1, group.IDPack2, group.IDPack3})
        if (id != 0)
            packs.push_back(Find(id) ? *Find(id) : OfferRules::Catalogue().GreatDeals.at(1));
    // Keeps the list from being empty, which GetSaleMax relies on: std::ranges::max needs at least
    // one element.
    if (packs.empty())
        packs.push_back(data());
    return packs;
}

StoreItemData GreatDealsManager::ShopPack()
{
    const StoreItemData* const pack = Group().TypeUI == 0 ? nullptr : Find(Group().IDPackShop);
    return pack ? *pack : data();
}

bool GreatDealsManager::CanShowButton()
{
    // Limit goes first, because PlanReturn reads the end from kTime.
    if (kTime.Limit(data().Time))
        PlanReturn();
    if (ReturnsAt().empty())
        PlanReturn();
    // Has to stand before Start, or the time would begin for an offer that is locked or bought.
    if (!GameUtils::CheckUnlockFeature(OfferRules::Levels().Level_unlock_GreatDeal) ||
        OfferRules::IsSet(PurchasedKey()))
        return false;
    if (!kTime.IsSet())
        kTime.Start(data().Time);
    return kTime.Runs();
}

bool GreatDealsManager::CanAutoShowPopup()
{
    if (!CanShowButton())
        return false;
    // The first call that gets this far says yes and sets the flag.
    if (!std::exchange(GameSetting::FirstTimeShowGreatDeal, true))
        return true;
    // Reading the flag uses it up, so it brings the offer on once.
    if (std::exchange(GameSetting::canShowGreatDeal, false))
    {
        OfferRules::Saved().SetInt(Keys::GreatDealsShowLost, 1);
        return true;
    }
    constexpr int kLastHospital = 2;
    // IsBigSaleLevel comes last because a yes moves the stored level on; asked earlier, it could
    // use up a level that another condition then refuses.
    if (!GameSetting::canAutoShowBigSale || IsBought() ||
        GameData::OnGetLevel() >= GameSetting::TotalLevelHos(kLastHospital) || !IsBigSaleLevel())
        return false;
    GameSetting::canAutoShowBigSale = false;
    return true;
}

int GreatDealsManager::GetTimeCountDown()
{
    return kTime.SecondsLeft();
}

int GreatDealsManager::GetSaleMax()
{
    return std::ranges::max(Packs(), {}, &StoreItemData::Sale).Sale;
}

void GreatDealsManager::SaveData()
{
    OfferRules::Saved().SetInt(PurchasedKey(), 1);
    kTime.Clear();
    ReturnsAt("");
}

void GreatDealsManager::ResetData()
{
    constexpr double kHour = 3600;
    // Before its level the offer would run out unseen.
    const double wait = StoredTime::Until(ReturnsAt()).value_or(0);
    // With 3599 seconds left the offer already starts, with 3600 it waits. A return that can't be
    // read counts as 0 and starts it, too.
    if (!GameUtils::CheckUnlockFeature(OfferRules::Levels().Level_unlock_GreatDeal) ||
        (wait >= kHour && wait <= LongestWait())) // beyond that the clock was ahead
        return;
    // Left empty, so that the next CanShowButton plans the return from the new end.
    ReturnsAt("");
    kTime.Start(data().Time);
    OfferRules::Saved().SetInt(Keys::GreatDealsShowLost, 0);
    OfferRules::Saved().SetInt(Keys::IconNoticeGreatDeals, 0);
}
