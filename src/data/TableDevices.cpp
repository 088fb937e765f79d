#include "data/TableDevices.h"

#include "foundation/GameSetting.h"

std::string TableDevices::ShownKey(const std::string& device)
{
    return DataKey::DataLevelUpgrade::LV_Unlock + std::to_string(GameSetting::IDHospital()) + device;
}
