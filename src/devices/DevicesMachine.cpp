/*
 * Switches a machine between its parcel and its unpacked look, and plays the step up when its
 * level differs from the one last shown. LoadLevelUp makes that comparison and starts a routine
 * that either plays an upgrade or opens the parcel. ShowLocked and ShowUnlocked keep isUnlock,
 * touch and the two figures in step.
 */
#include "devices/DevicesMachine.h"

#include "foundation/AudioManager.h"

namespace
{
constexpr double kUnpacking = 3, kBeforeBuff = 0.6; // seconds
}

void DevicesMachine::LoadLevelUp()
{
    LoadInfo();
    if (!IsLocked() && LevelDevices != LevelDevices_Old)
        StartRoutine(IeDeLayAniUpLevel(LevelDevices_Old > 0));
}

void DevicesMachine::PauseDevices()
{
    _animation->speed = _aniUnlock->speed = 0;
}

void DevicesMachine::StartPauseDevices()
{
    _animation->speed = _aniUnlock->speed = 1;
}

void DevicesMachine::ShowState()
{
    // Goes by the level last shown, not the current one, so a machine that was just bought stays
    // in its parcel until LoadLevelUp has it opened.
    if (LevelDevices_Old > 0)
        ShowUnlocked();
    else
        ShowLocked();
}

void DevicesMachine::ShowLocked()
{
    isUnlock = false;
    Touchable(IsLocked()); // not while it is unpacked
    ShowMachine(false);
    _aniUnlock->Object()->Active(true);
    _aniUnlock->Play(Ani_Lock);
}

void DevicesMachine::ShowUnlocked()
{
    isUnlock = true;
    Touchable(true);
    _aniUnlock->Object()->Active(false);
    ShowMachine(true);
}

void DevicesMachine::ShowMachine(bool shown)
{
    _animation->Object()->Active(shown);
    if (shown)
        _animation->Play(OfLevel(idle));
}

Routine DevicesMachine::IeDeLayAniUpLevel(bool isCheck)
{
    // This comes before the first wait, so the level counts as shown even while the clip still
    // runs. The caller has already worked out isCheck from the old level, which may no longer tell
    // the two cases apart here.
    StoreShownLevel();
    if (isCheck)
    {
        PlayClip("AniDevicesLevelUp");
        co_await Seconds{kBeforeBuff};
        ShowBuff();
        co_return;
    }
    AudioManager::Sound_UnlockDevices();
    _aniUnlock->Play(Ani_Unlock, {.loop = false});
    co_await Seconds{kUnpacking};
    ShowBuff();
    ShowUnlocked();
    const auto look = Machine();
    // The full size has to be read before the machine is shrunk, as it is the target of the
    // growth: a scale of 1 starts at 0.3 and returns to 1.
    const Vec2 size = look->Scale(); // it grows out of its parcel
    look->Scale(size * 0.3f);
    ScaleTo(look, size, 0.25f).Curve(Ease::OutBack);
}
