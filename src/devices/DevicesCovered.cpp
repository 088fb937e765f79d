/*
 * Holds what the large machines share: level and dust sheet, animation speed, work time and
 * lasting sounds. LoadInfo prepares a machine for the level, and LoadLevelUp adds the unveiling or
 * the upgrade effect. A subclass starts its work, sets sounds if one goes on, and calls WorkOn
 * each frame until it returns true.
 */
#include "devices/DevicesCovered.h"

#include "core/Clocks.h"
#include "foundation/AudioManager.h"
#include "foundation/GameConfigManager.h"
#include "foundation/GameSetting.h"
#include "foundation/TableGameConfig.h"

namespace
{
constexpr double kBeforeBuff = 0.6; // seconds
}

void DevicesCovered::OnDisable()
{
    Devices::OnDisable();
    Silence();
}

void DevicesCovered::Silence()
{
    // Clearing the flag in the same step makes a second call do nothing, so StopSounds runs once
    // per start.
    if (std::exchange(sounds, false))
        StopSounds();
}

void DevicesCovered::UsingBoostSuperMachine()
{
    _wordTime = GameSetting::isUsingSuperMachine ? QuickTime() : WorkTime();
}

int DevicesCovered::Coins() const
{
    return GameConfigManager::Instance->tableGameConfig.RevenueDefault;
}

void DevicesCovered::LoadInfo()
{
    ReadLevel();
    // A machine that is unlocked but was never shown stays covered until its unveiling.
    Uncover(!IsLocked() && LevelDevices_Old > 0);
    if (IsLocked())
        return;
    Revenue = Coins();
    UsingBoostSuperMachine();
    Reset();
}

void DevicesCovered::Uncover(bool uncovered)
{
    isUnlock = uncovered;
    // Under the sheet it takes taps only while it is locked.
    Touchable(uncovered ? TakesTaps() : IsLocked());
    if (sheet)
        sheet->Active(!uncovered);
}

void DevicesCovered::LoadLevelUp()
{
    LoadInfo();
    if (!IsLocked() && LevelDevices != LevelDevices_Old)
        StartRoutine(IeDeLayAniUpLevel(LevelDevices_Old > 0));
}

Routine DevicesCovered::IeDeLayAniUpLevel(bool isCheck)
{
    StoreShownLevel();
    if (isCheck)
        PlayClip("AniDevicesLevelUp");
    else
    {
        AudioManager::Sound_UnlockDevices();
        if (sheet)
            sheet->Get<ClipPlayer>()->Play("unveil");
    }
    co_await Seconds{kBeforeBuff};
    ShowBuff();
    Uncover(true);
}

void DevicesCovered::PauseDevices()
{
    if (_animation)
        _animation->speed = 0;
    if (moves)
        moves->speed = 0;
}

void DevicesCovered::StartPauseDevices()
{
    if (_animation)
        _animation->speed = 1;
    if (moves)
        moves->speed = pace;
}

void DevicesCovered::ShowState(const std::string& state, float seconds)
{
    if (_animation && _animation->Has(state))
        _animation->Play(state);
    if (!moves || !moves->Has(state))
        return;
    // Stretches the clip over the work: 2 seconds of clip for 8 seconds of work give a pace of
    // 0.25. The pace is kept, as StartPauseDevices needs it after a pause.
    pace = seconds > 0 ? moves->Length(state) / seconds : 1;
    moves->speed = isPause ? 0 : pace;
    moves->Play(state);
}

bool DevicesCovered::WorkOn()
{
    // Tested before the division below, so a work time of 0 ends here at once.
    if (_time >= _wordTime)
    {
        _time = 0;
        if (_heartTime)
            _heartTime->Hide();
        return true;
    }
    _time += Clocks::FrameTime();
    if (_heartTime)
        _heartTime->Show(_time / _wordTime);
    return false;
}
