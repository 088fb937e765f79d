/*
 * Loads the upgrades of one hospital and spreads their starting values over the lists in
 * GameSetting. Those are parallel lists: the same index in the ID list and its neighbours means
 * the same upgrade. Complete holds the numbers of a table to their ranges.
 */
#include "foundation/UpgradeData.h"

#include "foundation/GameConfigManager.h"
#include "foundation/GameSetting.h"
#include "foundation/NeedWithin.h"
#include "foundation/TableGameConfig.h"

UpgradeData UpgradeData::LoadLocalCfg(int hospitalID)
{
    auto table = TableFiles::Load<UpgradeData>(TABLE_NAME + std::to_string(hospitalID));

    // GameConfigManager must already exist here, with its table of settings loaded.
    GameSetting::SpeedHealing_Default =
        static_cast<float>(GameConfigManager::Instance->tableGameConfig.SpeedHealing_Default);
    // The lists outlive a hospital; without clearing them, the next one's devices would be added
    // behind the old ones.
    GameSetting::DeviceID.clear();
    GameSetting::DeviceSlot.clear();
    GameSetting::DeviceSpeed.clear();
    for (const auto& device : table.Device)
    {
        GameSetting::DeviceID.push_back(device.ID);
        // The first entry of each list is the starting value. An empty list throws here.
        GameSetting::DeviceSlot.push_back(device.Property1.at(0));
        GameSetting::DeviceSpeed.push_back(static_cast<float>(device.Property2.at(0)));
    }
    GameSetting::RevenueID.clear();
    GameSetting::RevenueCoin.clear();
    for (const auto& revenue : table.Revenue)
    {
        GameSetting::RevenueID.push_back(revenue.ID);
        // For revenue the coins stand in the second list; the first isn't used here.
        GameSetting::RevenueCoin.push_back(revenue.Property2.at(0));
    }
    GameSetting::PatienceID.clear();
    GameSetting::PatienceUnlockLevel.clear();
    for (const auto& patience : table.Patience)
    {
        GameSetting::PatienceID.push_back(patience.ID);
        GameSetting::PatienceUnlockLevel.push_back(patience.LevelUnlock);
    }
    return table;
}

void UpgradeData::Complete() const
{
    constexpr int kTray = 4, kLongestWork = 600; // seconds
    // The first nurse upgrade must exist, and its first list holds places on the tray, each from 1
    // to 4.
    for (const int places : Nurse.at(0).Property1)
        NeedWithin("the tray", places, 1, kTray);
    for (const auto* const group : {&Nurse, &Doctor, &AutoDevice, &Device, &Revenue, &Patience})
        for (const auto& upgrade : *group)
            NeedWithin("MaxRank", upgrade.MaxRank, 1, 1000);
    // Zero is allowed for a device's time, unlike for the ranks above.
    for (const auto& device : Device)
        for (const int seconds : device.Property2)
            NeedWithin("a device's time", seconds, 0, kLongestWork);
}
