#include "hospital/DecorateManager.h"

#include "../map/RunningMap.h"

namespace
{
class Decoration : public RunningMap
{
protected:
    static void SetTable(std::vector<int> unlockLevels)
    {
        ConnectDB::dictDecorate.Clear();
        for (int id = 1; const int level : unlockLevels)
        {
            ItemDecorCfg& item = ConnectDB::dictDecorate[id];
            item.ID = id++;
            item.LevelUnlock = level;
        }
    }
    static std::vector<int> Sorted()
    {
        DecorateManager::SortListDecor();
        std::vector<int> ids;
        for (const ItemDecorCfg& item : DecorateManager::lstItemDecor)
            ids.push_back(item.ID);
        return ids;
    }
};
}

TEST_F(Decoration, WhatIsBoughtComesFirst)
{
    SetTable({1, 1, 1, 1, 1});
    Buy(4);
    Buy(2);
    EXPECT_EQ(Sorted(), (std::vector{2, 4, 1, 3, 5}));
}

TEST_F(Decoration, TheListOpensWhereSomethingIsLeftToBuy)
{
    struct Case
    {
        std::vector<int> levels, bought;
        int column;
    };
    SetLevel(5);
    for (const auto& [levels, bought, column] : {Case{{1, 1, 1, 1}, {}, 1},
                                                 {{1, 1, 9, 9}, {}, 1},
                                                 {{9, 1, 1, 1}, {}, -1},
                                                 {{1, 1, 1, 1, 1, 1}, {1, 2, 3, 4}, 2},
                                                 {{1, 1}, {1, 2}, 0}})
    {
        SetTable(levels);
        DataManager::GetDataHospital(1).dataDecorate.SetData({.id = 1, .Unlock = 0});
        for (int id = 1; id <= 6; ++id)
            DataManager::GetDataHospital(1).dataDecorate.SetData(
                {.id = id, .Unlock = std::ranges::count(bought, id) > 0 ? 1 : 0});
        Sorted();
        EXPECT_EQ(DecorateManager::numItemDone, column);
    }
}

TEST_F(Decoration, OldSavesCountInTheirHospital)
{
    DataDecorateSync& old = DataManager::GetDataWorldmap(1).dataDecorate;
    for (const auto& [hospital, oldId, id] : {std::tuple{1, 30, 30}, {2, 31, 1}, {3, 94, 32}, {4, 95, 95}})
    {
        old.SetData({.id = oldId, .Unlock = 1});
        GameSetting::IDHospital(hospital);
        DecorateManager::TakeOverOldSaves();
        EXPECT_TRUE(DataManager::GetItemDecorUnlock(hospital, id)) << hospital;
        old.SetData({.id = oldId, .Unlock = 0});
        DecorateManager::TakeOverOldSaves();
        EXPECT_TRUE(DataManager::GetItemDecorUnlock(hospital, id)) << "it stays bought";
    }
}
