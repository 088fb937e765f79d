/*
 * Decides for each part of the nurse's outfit whether it is owned, for sale, given by an event or
 * still to come, and carries out wearing and buying. PartsOf reads a table into parts; GetLook
 * then asks the saved data first and the events second. Wear and Buy ask again before they change
 * the save. GiveFree has to run before parts are shown, as a free part that isn't saved yet looks
 * like one for gems.
 */
#include "hospital/Wardrobe.h"

#include "data/DataFashion.h"
#include "data/DataManager.h"
#include "foundation/ConnectDB.h"
#include "foundation/GameSetting.h"
#include "foundation/GameUtils.h"
#include "foundation/TYPE_POPUP.h"
#include "foundation/TimeUtils.h"
#include "seasonal/DataFashionWeek.h"
#include "seasonal/SeasonPassManager.h"
#include "seasonal/TableFashionWeek.h"
#include "services/ByteBrewTracking.h"
#include "store/Purchase.h"

namespace
{
// How a part is had; the tables write the numbers.
enum class Source
{
    // The order has to match State in the tables: 2 is read as SeasonPass, 3 as FashionWeek. The
    // cast checks nothing, and another number counts as a part without an event.
    Free,
    Gems,
    SeasonPass,
    FashionWeek
};

Source SourceOf(const TableFashion& row)
{
    return static_cast<Source>(row.State);
}

struct Event
{
    int outfit = 0; // that it gives this month
    bool runs = false;
    bool isKnown = false; // to the player, whether it runs or not
    int month = 0;        // in which it gives the part
    int id = 0;           // under which its outfits are counted
};

Event EventOf(const TableFashion& row)
{
    if (SourceOf(row) == Source::SeasonPass)
        return {SeasonPassManager::IDFashion, SeasonPassManager::CanShowButton(),
                GameUtils::CheckUnlockFeature(GameSetting::LevelUnlock_SSP), row.MonthSSP, row.IDSeasonPass};
    // Whatever isn't of the season pass ends here, so callers ask IsOfEvent first.
    return {DataFashionWeek::IDFashion(), DataFashionWeek::CanShowButton(), false, row.MonthEvent, row.IDEvent};
}

bool IsOfEvent(const TableFashion& row)
{
    return SourceOf(row) == Source::SeasonPass || SourceOf(row) == Source::FashionWeek;
}

// What an event gave once is for sale from then on, until its month comes round again.
Wardrobe::Look LookOfEvent(const TableFashion& row)
{
    using enum Wardrobe::Look;
    const DateTime today = TimeUtils::GetStableLocalTime();
    const Event event = EventOf(row);
    // For this month's outfit the event itself decides. While it doesn't run, a season pass outfit
    // costs gems if the player has the feature, and a fashion week outfit is hidden, as isKnown is
    // false for it.
    if (row.ID == event.outfit)
        return event.runs ? FromEvent : event.isKnown ? ForGems : Hidden;
    if (today.Year() > row.Year)
        return ForGems;
    // Within the year, a part of month 3 is for sale in May, while one of month 8 is still to
    // come, unless the event's outfit number has already passed its own.
    return event.outfit > event.id || event.month < today.Month() ? ForGems : ComingSoon;
}

// Of the accessories, none at all stays the first one.
bool IsFirst(const Wardrobe::Part& part)
{
    const TableFashion& row = part.row;
    return (part.kind == TYPE_FASHION::ACCESSORY && row.ID == 0) || (IsOfEvent(row) && EventOf(row).outfit == row.ID);
}

void Tell(const char* what, const TableFashion& row, Analytics::Parameters more = {})
{
    more["Type"] = what;
    more["ID"] = std::to_string(row.ID);
    ByteBrewTracking::TrackFashion(more);
}
}

bool Wardrobe::Part::IsOwned() const
{
    return DataManager::m_DataFashion().GetFashionData(row.ID, static_cast<int>(kind)).Unlock == 1;
}

Wardrobe::Look Wardrobe::Part::GetLook() const
{
    // Owning a part outweighs its event, so SecondsLeft gives 0 for an event outfit the player
    // already has.
    if (IsOwned())
        return Worn(kind)() == row.ID ? Look::Worn : Look::Owned;
    return IsOfEvent(row) ? LookOfEvent(row) : Look::ForGems;
}

int Wardrobe::Part::SecondsLeft() const
{
    if (GetLook() != Look::FromEvent)
        return 0;
    return SourceOf(row) == Source::SeasonPass ? SeasonPassManager::GetTimeCountDown()
                                               : DataFashionWeek::GetTimeCountDown();
}

std::vector<Wardrobe::Part> Wardrobe::PartsOf(TYPE_FASHION kind)
{
    std::vector<Part> parts;
    const auto* const table = ConnectDB::GetTableFashion(static_cast<int>(kind));
    for (const auto& [key, row] : *table)
        parts.push_back({kind, row});
    std::ranges::stable_partition(parts, IsFirst);
    return parts;
}

void Wardrobe::GiveFree(TYPE_FASHION kind)
{
    for (const Part& part : PartsOf(kind))
        if (SourceOf(part.row) == Source::Free && !part.IsOwned())
            DataManager::m_DataFashion().AddFashion(part.row.ID, static_cast<int>(kind));
}

const ModuleInt& Wardrobe::Worn(TYPE_FASHION kind)
{
    // Called without an argument the value is read, with one it is written, so Wear saves through
    // this same reference.
    const DataFashion& saved = DataManager::m_DataFashion();
    return kind == TYPE_FASHION::HEAD    ? saved.currentHead
           : kind == TYPE_FASHION::BODY  ? saved.currentBody
           : kind == TYPE_FASHION::SHOES ? saved.currentShoes
                                         : saved.currentAccessory;
}

bool Wardrobe::Wear(const Part& part)
{
    if (!part.IsOwned())
        return false;
    // Has to be read before the next line writes the same number.
    const bool isNew = Worn(part.kind)() != part.row.ID;
    Worn(part.kind)(part.row.ID);
    if (isNew)
        GameUtils::SendProfile();
    Tell("Click Puton", part.row);
    return true;
}

bool Wardrobe::Buy(const Part& part)
{
    if (part.GetLook() != Look::ForGems)
        return false;
    const Purchase purchase{.price = part.row.Price, .changeType = "BuyFashion", .detail = "BuyFashion"};
    // Taken before the purchase, so that the report tells what the player had and not what was
    // left.
    const int gems = DataManager::m_DataCurrency().CurrentGem();
    if (!purchase.Buy())
    {
        purchase.OfferMissing();
        ByteBrewTracking::TrackIAPPopupShow("STORE_FULL", TYPE_POPUP::CLICK_OPEN, "Click_Upgrade");
        return false;
    }
    DataFashion& saved = DataManager::m_DataFashion();
    saved.AddFashion(part.row.ID, static_cast<int>(part.kind));
    saved.CoutItem(part.row.ID, static_cast<int>(part.kind));
    Tell("Click Buy", part.row, {{"Price", std::to_string(part.row.Price)}, {"Money", std::to_string(gems)}});
    return true;
}

REWARD_TYPE Wardrobe::RewardOf(TYPE_FASHION kind)
{
    // Kinds count from 1: number 1 gives HEAD, number 2 the reward after it. Both enums have to
    // keep the same order.
    return static_cast<REWARD_TYPE>(static_cast<int>(REWARD_TYPE::HEAD) + static_cast<int>(kind) - 1);
}
