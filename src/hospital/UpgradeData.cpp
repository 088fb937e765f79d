/*
 * Loads the upgrade table of one hospital and copies starting values into the lists of
 * GameSetting. Lists of the same kind run in parallel: one index means the same device, revenue or
 * patience upgrade in each.
 */
#include "hospital/UpgradeData.h"

#include "foundation/GameConfigManager.h"
#include "foundation/GameSetting.h"

UpgradeData UpgradeData::LoadLocalCfg(int hospitalID)
{
    auto table = TableFiles::Load<UpgradeData>(TABLE_NAME + std::to_string(hospitalID));

    GameSetting::SpeedHealing_Default =
        static_cast<float>(GameConfigManager::Instance->tableGameConfig.SpeedHealing_Default);
    // Emptied first, so that loading another hospital replaces the old entries rather than adding
    // to them.
    GameSetting::DeviceID.clear();
    GameSetting::DeviceSlot.clear();
    GameSetting::DeviceSpeed.clear();
    for (const auto& device : table.Device)
    {
        GameSetting::DeviceID.push_back(device.ID);
        // Index 0 is the value of the first rank; an empty list makes at throw.
        GameSetting::DeviceSlot.push_back(device.Property1.at(0));
        GameSetting::DeviceSpeed.push_back(static_cast<float>(device.Property2.at(0)));
    }
    GameSetting::RevenueID.clear();
    GameSetting::RevenueCoin.clear();
    for (const auto& revenue : table.Revenue)
    {
        GameSetting::RevenueID.push_back(revenue.ID);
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
