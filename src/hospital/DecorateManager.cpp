/*
 * Turns the decoration table and the player's purchases into the sorted list for display, and
 * tells whether something can be built. Both rest on the unlock data of the current hospital.
 * TakeOverOldSaves first copies purchases from the older list by world map into that data, which
 * is why SortListDecor begins with it.
 */
#include "hospital/DecorateManager.h"

#include "data/DataManager.h"
#include "data/GameData.h"
#include "foundation/ConnectDB.h"
#include "foundation/GameSetting.h"

namespace
{
// The items of a hospital in the old list of its world map.
struct OldItems
{
    int hospital, first, last, shift;
};
// Old id minus shift is the id in the hospital: in hospital 2, the old 31 to 62 become 1 to 32. In
// hospital 4 the ids stay as they are.
constexpr OldItems kOldItems[] = {{1, 1, 30, 0}, {2, 31, 62, 30}, {3, 63, 94, 62}, {4, 95, 226, 0}};

// The column of the item in that place of the table; an item that isn't open yet leads to the one before.
int ColumnOf(int place, bool open)
{
    // Places count from 1, and two share a column: 5 and 6 lie in column 2. If the item in place 5
    // isn't open, column 1 is taken.
    return open && place % 2 == 1 ? place / 2 : place / 2 - 1;
}
}

void DecorateManager::SortListDecor()
{
    TakeOverOldSaves();
    lstItemDecor.clear();
    numItemDone = 0;
    int place = 0;
    for (const auto& [id, row] : ConnectDB::dictDecorate)
    {
        ++place;
        ItemDecorCfg& item = lstItemDecor.emplace_back(row);
        item.isDone = DataManager::GetItemDecorUnlock(GameSetting::IDHospital(), item.ID);
        if (!item.isDone && numItemDone == 0)
            numItemDone = ColumnOf(place, item.LevelUnlock <= GameData::OnGetLevel());
    }
    // Being stable, the sort keeps the table's order among the bought items and among the others.
    std::ranges::stable_sort(lstItemDecor, std::greater(), &ItemDecorCfg::isDone);
}

bool DecorateManager::CanBuild(bool hasCards)
{
    const int level = GameData::OnGetLevel(), cards = DataManager::GetDataWorldmap(GameSetting::IDWorldMap).TotalCard();
    return std::ranges::any_of(ConnectDB::dictDecorate,
                               [=](const auto& row)
                               {
                                   const ItemDecorCfg& item = row.second;
                                   // Without hasCards the price in cards is left out, and only
                                   // level and purchase decide.
                                   return item.LevelUnlock <= level && (!hasCards || item.Star <= cards) &&
                                          !DataManager::GetItemDecorUnlock(GameSetting::IDHospital(), item.ID);
                               });
}

void DecorateManager::TakeOverOldSaves()
{
    const int hospital = GameSetting::IDHospital();
    const auto old = std::ranges::find(kOldItems, hospital, &OldItems::hospital);
    if (old == std::end(kOldItems))
        return;
    DataDecorateSync& bought = DataManager::GetDataHospital(hospital).dataDecorate;
    for (int id = old->first; id <= old->last; ++id)
    {
        ModelDecorateData item = bought.GetDecorateData(id - old->shift);
        // What is already unlocked is skipped, so this can run on every start and every sorting
        // without writing again.
        if (item.Unlock == 1 || !DataManager::GetItemDeocoUnlock(GameSetting::IDWorldMap, id))
            continue;
        item.id = id - old->shift;
        item.Unlock = 1;
        bought.SetData(item);
    }
}
