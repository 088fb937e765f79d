/*
 * Fills the two halves of the popup with the numbers of both saves and ties a button to each
 * choice. ShowInfo binds the buttons; SetUnreadable changes the wording and hides the server's
 * numbers but binds nothing. A press ends in Choose, which runs the callback it was given and then
 * closes the popup.
 */
#include "server/ConfirmLogin.h"

#include "foundation/AudioManager.h"
#include "foundation/GameConfigManager.h"
#include "foundation/GameSetting.h"
#include "foundation/StoredTime.h"
#include "foundation/TableHospitals.h"
#include "tutorial/TutorialManage.h"

namespace
{
// The next one may be open before it exists.
int LastBuilt(int hospital)
{
    const auto& hospitals = GameConfigManager::Instance->tableHospitals.At(GameSetting::IDWorldMap);
    const auto isBuilt = [hospital](const HospitalItemData& row) { return row.ID <= hospital && row.ComingSoon == 0; };
    // Counting gives the ID as long as the IDs run from 1 without a gap: with 1 to 3 built and 4
    // still to come, a save at 4 shows 3. A save below the first row shows 1.
    return std::max(1, static_cast<int>(std::ranges::count_if(hospitals, isBuilt)));
}
}

void ConfirmLogin::ShowInfo(Take takeServer, const StorageData& server, Take takeLocal, const StorageData& local)
{
    const auto show = [](const StorageData& save, const Ref<Label>& map, const Ref<Label>& level, const Ref<Label>& gem,
                         const Ref<Label>& coin, const Ref<Label>& device)
    {
        map->Term("MapNavigation/Hospital_name" + std::to_string(LastBuilt(save.NewestHos)));
        level->Term("LevelBold", {{"0", std::to_string(save.levelId)}});
        gem->Text(std::to_string(save.playerGem));
        coin->Text(std::to_string(save.coins));
        device->Text(save.deviceName);
    };
    show(server, txtMapServer, txtLevelServer, txtGemServer, txtCoinServer, txtDeviceServer);
    show(local, txtMapLocal, txtLevelLocal, txtGemLocal, txtCoinLocal, txtDeviceLocal);
    txtTimeServer->Text(server.lastTimeSync);
    txtTimeLocal->Text(StoredTime::In(0));
    TutorialManage::StopOnTutorials();
    On(btnConfirmServer, [this, takeServer = std::move(takeServer)] { Choose(takeServer); });
    On(btnConfirmLocal, [this, takeLocal = std::move(takeLocal)] { Choose(takeLocal); });
}

void ConfirmLogin::SetUnreadable()
{
    txtMessage->Term("Account/Unreadable");
    txtConfirm->Term("Popup/Later");
    objNumbers->Active(false);
}

void ConfirmLogin::Choose(const Take& take)
{
    AudioManager::PlaySoundClickBtn();
    take();
    // The callback may already have brought this popup down, and it must not be hidden twice.
    if (!Dying())
        OnHide(true);
}
