/*
 * Fills cups from one or two taps and counts those that are ready in Min, up to Max. StartWater
 * takes a cup and starts the taps that are needed; OnFrame carries on each running tap, and Finish
 * adds its cup or, when the stock is full, puts both to rest. Each tap has its own time and flag,
 * reached through Time and IsFull, while they share one bar.
 */
#include "devices/DevicesWater.h"

#include "core/Clocks.h"
#include "foundation/AudioManager.h"
#include "foundation/GameConfigManager.h"
#include "foundation/GameSetting.h"
#include "foundation/Hospitals.h"
#include "foundation/TableGameConfig.h"

namespace
{
// How fast the water runs at each level.
constexpr float kPouring[] = {0.2f, 0.2f, 0.38f, 0.45f};
constexpr const char* kIdle = "Idle";
constexpr const char* kPour = "Action";
}

void DevicesWater::UsingBoostSuperMachine()
{
    // With 0, FillOn finishes a tap at its first look and returns before it would divide by this
    // time.
    _wordTime = GameSetting::isUsingSuperMachine ? 0 : WorkTime();
}

void DevicesWater::LoadInfo()
{
    LoadLevel();
    _heartTime->Hide();
    if (IsLocked())
    {
        ShowLocked();
        return;
    }
    Max = Min = Slots();
    UsingBoostSuperMachine();
    Revenue = Hospitals::HasVitamins() ? TableRevenue() : GameConfigManager::Instance->tableGameConfig.RevenueDefault;
    Rest();
    ShowState();
}

void DevicesWater::ShowMachine(bool shown)
{
    look->Active(shown);
    ShowLights(false);
    if (!shown)
        return;
    const bool both = LevelDevices > 1;
    Water.at(1)->Object()->Active(both);
    // A single tap stands at point 0, in the middle; of two, the first takes point 1 and the
    // second point 2.
    for (std::size_t tap = 0; tap < 2; ++tap)
        Water[tap]->Object()->LocalPosition(PointWater.at(both ? tap + 1 : 0)->LocalPosition());
}

void DevicesWater::AddGroup()
{
    EnterOrder({&GameSetting::Group3, &GameSetting::List_ID_OrderCheckUp, &GameSetting::List_ID_OrderMedicineStore});
    if (!IsLocked())
        GameSetting::List_ID_OrderMedicineStore.push_back(203);
}

void DevicesWater::PauseDevices()
{
    for (const auto& tap : Water)
        tap->speed = 0;
    _aniUnlock->speed = 0;
}

void DevicesWater::StartPauseDevices()
{
    for (const auto& tap : Water)
        tap->speed = 1;
    _aniUnlock->speed = 1;
}

void DevicesWater::OnFrame()
{
    if (!Works())
        return;
    // Min is looked at again for the second tap, since the first may just have filled the last
    // missing cup.
    for (std::size_t tap = 0; tap < 2; ++tap)
        if (!IsFull(tap) && Min < Max)
            FillOn(tap);
}

void DevicesWater::FillOn(std::size_t tap)
{
    if (Time(tap) >= _wordTime)
    {
        Finish(tap);
        return;
    }
    Time(tap) += Clocks::FrameTime();
    _heartTime->Show(Time(tap) / _wordTime);
    ShowLights(true);
}

void DevicesWater::Finish(std::size_t tap)
{
    AudioManager::PlaySoundWaterEnd();
    Time(tap) = 0;
    if (++Min >= Max)
        Rest();
}

// A tap runs on until no cup is missing, so that all can be had again.
void DevicesWater::Rest()
{
    AudioManager::StopSoundWaterWorking();
    _isFinish = _isFinish1 = true;
    _timeWater = _timeWater1 = 0;
    _heartTime->Hide();
    ShowLights(false);
    for (const auto& tap : Water)
        tap->Play(kIdle);
}

// The third cup isn't missed while both taps have one ready.
void DevicesWater::StartWater()
{
    AudioManager::PlaySoundWaterStart();
    // This is the count before the cup is taken. With two taps, a cup taken from 3 starts neither,
    // from 2 the first, and from 1 both. A single tap starts at any count.
    const int stock = Min--;
    if (LevelDevices == 1 || stock <= 2)
        Begin(0);
    if (LevelDevices > 1 && stock <= 1)
        Begin(1);
    if (!_isFinish || !_isFinish1)
        AudioManager::PlaySoundWaterWorking();
    ShowFirstUse();
}

void DevicesWater::Begin(std::size_t tap)
{
    // A tap that already runs is left alone, so that its clip doesn't start over.
    if (!IsFull(tap))
        return;
    IsFull(tap) = false;
    // Levels count from 1, and those beyond the table use its last speed: level 2 gives index 1,
    // level 6 gives index 3.
    const auto level = std::min(static_cast<std::size_t>(LevelDevices), std::size(kPouring)) - 1;
    Water.at(tap)->Play(kPour, {.speed = kPouring[level]});
}

void DevicesWater::ShowLights(bool working)
{
    for (std::size_t i = 0; i < Light.size(); ++i)
        Light[i]->Active((i % 2 == 0) == working);
}
