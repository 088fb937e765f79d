#pragma once

#include "foundation/TableFiles.h"

// An upgrade with its ranks; what its two lists mean depends on the group.
struct UpgradeItemData
{
    std::string Group;
    int ID = 0;
    std::string NameGroup;
    int LevelUnlock = 0, MaxRank = 0;
    std::vector<int> Property1, Default, Property2;
    std::vector<int> Price; // of the next rank
    int PlusPrice = 0;      // added for each rank beyond the list
    std::string NameKey, DetailKey, EffectKey1, EffectKey2, EffectProperty1, EffectProperty2;
    std::string IconName;
    int ChangeIcon = 0; // 1: a picture for each rank
    int ItemType = 0;
    int DevicesUpgradeImage = 0;
    std::vector<int> IndexRCM; // what to recommend first, by rank
};
FIELDS(UpgradeItemData, Group, ID, NameGroup, LevelUnlock, MaxRank, Property1, Default, Property2, Price, PlusPrice,
       NameKey, DetailKey, EffectKey1, EffectKey2, EffectProperty1, EffectProperty2, IconName, ChangeIcon, ItemType,
       DevicesUpgradeImage, IndexRCM)

// The upgrades of one hospital.
struct UpgradeData
{
    std::vector<UpgradeItemData> Nurse, Doctor, AutoDevice, Device, Revenue, Patience;

    static constexpr const char* TABLE_NAME = "table_upgrade_";

    // Also copies the values that levels start from into the game state.
    static UpgradeData LoadLocalCfg(int hospitalID);
    void Complete() const;
};
FIELDS(UpgradeData, Nurse, Doctor, AutoDevice, Device, Revenue, Patience)
