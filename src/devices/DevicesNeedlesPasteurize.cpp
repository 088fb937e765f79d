/*
 * Runs a machine that adds one portion to its stock per run. StartNeedlesPasteurize sets _isReady,
 * OnFrame counts the time and calls Finish, and TakeNeedlesPasteuriz takes a portion out. The
 * working sound is tied to _isReady, so StopWork is the way to end a run.
 */
#include "devices/DevicesNeedlesPasteurize.h"

#include "core/Clocks.h"
#include "foundation/AudioManager.h"
#include "foundation/GameConfigManager.h"
#include "foundation/GameSetting.h"
#include "foundation/TableGameConfig.h"

namespace
{
const std::vector<float> kWorkSpeeds{0.9f, 1.15f, 1.3f, 1.45f, 1.6f}; // of its clip, by level from 1
}

void DevicesNeedlesPasteurize::UsingBoostSuperMachine()
{
    // A time of 0 makes OnFrame finish on its first pass after the start.
    _wordTime = GameSetting::isUsingSuperMachine ? 0 : WorkTime();
}

void DevicesNeedlesPasteurize::LoadInfo()
{
    LoadLevel();
    if (IsLocked())
    {
        ShowLocked();
        return;
    }
    Revenue = GameConfigManager::Instance->tableGameConfig.RevenueDefault;
    UsingBoostSuperMachine();
    Max = 1;
    Min = 0;
    _time = 0;
    // Has to run while _isReady still tells whether the machine was working, or its sound would
    // play on after a reload.
    StopWork();
    _isFinish = false;
    ShowState();
}

void DevicesNeedlesPasteurize::AddGroup()
{
    EnterOrder({&GameSetting::List_ID_OrderCheckUp, &GameSetting::List_ID_OrderMedicineStore});
}

void DevicesNeedlesPasteurize::OnFrame()
{
    if (!Works() || !_isReady)
        return;
    // The frame that reaches the full time only counts, and the following one finishes.
    if (_time < _wordTime)
        _time += Clocks::FrameTime();
    else
        Finish();
}

void DevicesNeedlesPasteurize::OnDisable()
{
    DevicesMachine::OnDisable();
    StopWork();
}

void DevicesNeedlesPasteurize::StopWork()
{
    // Asked first so that an idle machine doesn't stop the sound.
    if (_isReady)
        AudioManager::StopSoundMTTWorking();
    _isReady = false;
}

void DevicesNeedlesPasteurize::Finish()
{
    AudioManager::PlaySoundMTTEnd();
    StopWork();
    _isFinish = true;
    ++Min;
    _time = 0;
    _animation->Play(OfLevel(idleFinish));
}

void DevicesNeedlesPasteurize::StartNeedlesPasteurize()
{
    AudioManager::PlaySoundMTTStart();
    AudioManager::PlaySoundMTTWorking();
    _isFinish = false;
    _isReady = true;
    _animation->Play(OfLevel(action), {.speed = OfLevel(kWorkSpeeds)});
}

void DevicesNeedlesPasteurize::TakeNeedlesPasteuriz()
{
    --Min;
    // If a new run has begun since, _isFinish is false and the working clip goes on undisturbed.
    if (_isFinish)
        _animation->Play(OfLevel(idle));
}
