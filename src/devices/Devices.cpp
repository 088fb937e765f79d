#include "devices/Devices.h"

#include "core/Clocks.h"
#include "data/DataManager.h"
#include "data/GameData.h"
#include "foundation/AudioManager.h"
#include "foundation/EventManager.h"
#include "foundation/GameConfigManager.h"
#include "foundation/GameSetting.h"
#include "foundation/I18nExtension.h"
#include "staff/NurseController.h"
#include "storage/Preferences.h"
#include "tutorial/TutorialManage.h"
#include "ui/Selection.h"
#include "ui/TapArea.h"

namespace
{
int UnlockLevel(int order, int otherwise)
{
    for (const auto& [row, item] : GameSetting::LoadInfoItem_)
        if (item.ID_Order_Item == order)
            return item.Lv_unlock_Item;
    return otherwise;
}
}

void Devices::OnEnable()
{
    EventManager::onUsingBoostSuperMachine += {this, &Devices::UsingBoostSuperMachine};
    LevelUnlock = UnlockLevel(ID_Order, LevelUnlock);
    LoadInfo(); // which may switch it off again
}

void Devices::OnDisable()
{
    EventManager::onUsingBoostSuperMachine -= {this, &Devices::UsingBoostSuperMachine};
}

void Devices::OnFirstFrame()
{
    AddGroup();
}

void Devices::OnRelease(const PointerEvent&)
{
    if (!GameSetting::LevelRuns() || Selection::Current())
        return;
    if (const std::string way = HowToOpen(); !way.empty())
        refusal.Show(Object(), way);
    else if (!isStart)
        ClickDevices();
}

void Devices::UsingBoostSuperMachine()
{
    if (GameSetting::isUsingSuperMachine)
        _wordTime = 0;
}

void Devices::ClickDevices()
{
    AudioManager::PlaySoundClickDevice();
    PlayClip("tapped");
    const auto nurse = NurseController::Instance;
    nurse->Add(Ref<Devices>(this));
    if (!nurse->L_ObjShowClick.empty())
        objShowClick = nurse->L_ObjShowClick.back();
}

std::string Devices::ShownLevelKey() const
{
    return TableDevices::ShownKey(std::to_string(static_cast<int>(Id_Devices)));
}

void Devices::LoadInfo()
{
    if (sheet)
        sheet->Active(IsLocked());
}

void Devices::LoadLevel()
{
    LoadLevel(DataKey::DataUpgradeKey::RankDeviceItem, GameConfigManager::Instance->upgradeData.Device);
}

void Devices::LoadLevel(const char* key, const std::vector<UpgradeItemData>& upgrades)
{
    const float rank = GameData::GetRankUpgrade(key + std::to_string(GameSetting::IDHospital()) + Name, 1);
    const int highest = upgrades.at(static_cast<std::size_t>(std::stoi(Name) - 1)).MaxRank;
    LevelDevices = std::clamp(static_cast<int>(rank), 1, highest);
    LevelDevices_Old = DataManager::GetDataModel().tableDevices.GetInt(ShownLevelKey(), 0);
}

// What has been shown stays open, though another version of the tables may open it later.
bool Devices::IsLocked() const
{
    return GameData::OnGetLevel() < LevelUnlock &&
           DataManager::GetDataModel().tableDevices.GetInt(ShownLevelKey(), 0) == 0;
}

std::string Devices::HowToOpen() const
{
    constexpr int kNobodysLevel = 9999; // of what is still to come
    if (!IsLocked())
        return {};
    if (LevelUnlock >= kNobodysLevel)
        return I18nExtension::GetTextI18n("Level/OpensLater");
    return I18nExtension::GetTextI18n("Unlock_at", {{"0", std::to_string(LevelUnlock)}});
}

int Devices::TableRevenue() const
{
    const auto row = static_cast<std::size_t>(ID_TableRevenue);
    const auto coins = static_cast<float>(GameSetting::RevenueCoin.at(row));
    return static_cast<int>(GameData::GetRevenue(GameSetting::RevenueID.at(row), coins));
}

float Devices::WorkTime() const
{
    constexpr float kLongest = 600; // whatever a save says
    const auto row = static_cast<std::size_t>(ID_TableDevices);
    return std::min(GameData::GetSpeed(GameSetting::DeviceID.at(row), std::trunc(GameSetting::DeviceSpeed.at(row))),
                    kLongest);
}

int Devices::Slots() const
{
    const auto row = static_cast<std::size_t>(ID_TableDevices);
    const auto slots = static_cast<float>(GameSetting::DeviceSlot.at(row));
    return static_cast<int>(GameData::GetSlot(GameSetting::DeviceID.at(row), slots));
}

void Devices::StoreShownLevel() const
{
    DataManager::GetDataModel().tableDevices.SetInt(ShownLevelKey(), LevelDevices);
}

bool Devices::Works()
{
    const bool runs = GameSetting::LevelRuns();
    if (runs == isPause)
        runs ? StartPauseDevices() : PauseDevices();
    isPause = !runs;
    return runs;
}

void Devices::Touchable(bool value)
{
    if (const auto area = Get<TapArea>())
        area->Enabled(value);
}

void Devices::EnterOrder(std::initializer_list<std::vector<int>*> lists) const
{
    if (!IsLocked())
        for (auto* const list : lists)
            list->push_back(ID_Order);
}

void Devices::PlayClip(std::string_view name) const
{
    if (const auto player = Get<ClipPlayer>(); player && player->Has(name))
        player->Play(name);
}

void Devices::ShowBuff() const
{
    AudioManager::Sound_Unlock_Arrow_up();
    if (Eff_Buff)
        Eff_Buff->Play();
}

void Devices::ShowFirstUse()
{
    const std::string key = "FirstTimeUseDevice" + std::to_string(static_cast<int>(Id_Devices));
    if (!bubbleFirstTimeUse || Preferences::HasKey(key))
        return;
    bubbleFirstTimeUse->Active(true);
    StartRoutine(HideBubbleFirst());
    Preferences::SetString(key, "Ok");
}

Routine Devices::HideBubbleFirst()
{
    const Until over([end = Clocks::Game() + 2.5] { return Clocks::Game() >= end || TutorialManage::isTutorial; });
    co_await over;
    bubbleFirstTimeUse->Active(false);
}
