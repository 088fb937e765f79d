/*
 * Sterilizes tools by the steps of DevicesMaker, with sounds of its own and states named after the
 * product. AddGroup puts unlocked items into the orders of hospital 3, and Needs leaves out the
 * syringe where plain ones are used.
 */
#include "devices/DevicesSterilizer.h"

#include "data/GameData.h"
#include "foundation/AudioManager.h"
#include "foundation/GameSetting.h"
#include "foundation/Hospitals.h"

std::string DevicesSterilizer::ShownLevelKey() const
{
    // The ending keeps the key of the second machine apart from that of the first. IDMachines is 1
    // until SterilizationArea sets it to 2.
    return DevicesMaker::ShownLevelKey() + (IDMachines == 2 ? "-2" : "");
}

int DevicesSterilizer::Coins() const
{
    return DevicesMaker::Coins() + TableRevenue();
}

// In hospital 3 these rows of the unlocks stand for what patients may need at the check-up and customers in the
// pharmacy.
void DevicesSterilizer::AddGroup()
{
    if (GameSetting::IDHospital() != 3)
        return;
    // A row that is missing from the table or above the player's level is skipped.
    for (const int row : {6, 9, 13})
        if (const auto item = GameSetting::LoadInfoItem_.find(row);
            item != GameSetting::LoadInfoItem_.end() && GameData::OnGetLevel() >= item->second.Lv_unlock_Item)
            for (auto* const orders : {&GameSetting::List_ID_OrderCheckUp, &GameSetting::List_ID_OrderMedicineStore})
                orders->push_back(item->second.ID_Order_Item);
}

std::vector<int> DevicesSterilizer::Needs() const
{
    std::vector<int> needs = DevicesMaker::Needs();
    if (Hospitals::HasPlainSyringes())
        std::erase(needs, Thing::kSyringe);
    return needs;
}

void DevicesSterilizer::PlaySounds()
{
    AudioManager::Sound_Sterilizer_start();
    AudioManager::Sound_Sterilizer_working();
}

void DevicesSterilizer::StopSounds()
{
    AudioManager::StopMusic(AudioType::Sound_Sterilizer_working);
}

void DevicesSterilizer::Finished()
{
    AudioManager::Sound_Sterilizer_end();
}

std::string DevicesSterilizer::StateWith(const std::string& state, int product) const
{
    // For example, "idle" with product 14 becomes "idle-14".
    return state + "-" + std::to_string(product);
}
