/*
 * Lets bad weather come after a delay and ends it with a machine, started by the nurse or by
 * itself. OnFrame counts up to StartWeather, and IeComes makes the weather stoppable a moment
 * later. StartDevicesHarmonic ends it and starts the next count, while IeSettles lets the machine
 * run out. isCheckStartWeather means that weather has begun, isWeather that it can be stopped.
 */
#include "devices/DevicesHarmonic.h"

#include "core/Clocks.h"
#include "data/DataAchievement.h"
#include "data/DataManager.h"
#include "data/GameData.h"
#include "devices/DevicesController.h"
#include "foundation/AudioManager.h"
#include "foundation/GameConfigManager.h"
#include "foundation/GameSetting.h"
#include "foundation/TableGameConfig.h"
#include "foundation/UpgradeData.h"
#include "gameplay/LevelTime.h"
#include "tutorial/TutorialManage.h"

namespace
{
constexpr std::size_t kWeatherGuard = 1; // among the automatic devices

// In these levels a hospital has its first weather, which waits for no lesson.
bool ExplainsWeather(int level)
{
    constexpr std::array kLevels{20, 53, 129, 295};
    return std::find(kLevels.begin(), kLevels.end(), level) != kLevels.end();
}

bool MayChange()
{
    // A tutorial holds back the weather, except in the levels that explain it.
    const auto tutorials = TutorialManage::Instance;
    return !tutorials || !tutorials->hasTutorial || ExplainsWeather(GameData::OnGetLevel());
}

AudioType WeatherSound()
{
    const int hospital = GameSetting::IDHospital();
    return hospital == 1                    ? AudioType::Weather_Snow_loop
           : hospital == 2 || hospital == 6 ? AudioType::Weather_Sunshine_loop
                                            : AudioType::Weather_Rain_loop;
}

float Entry(std::size_t entry)
{
    // A missing entry reads as 0, and OnFrame starts no weather for a delay of 0.
    return entry < GameSetting::Weather.size() ? GameSetting::Weather[entry] : 0;
}
}

// Its level is 2 once it switches itself on.
void DevicesHarmonic::ReadLevel()
{
    const auto& guard = GameConfigManager::Instance->upgradeData.AutoDevice.at(kWeatherGuard);
    LevelUnlock = guard.LevelUnlock;
    isAutomatic = GameData::GetDeviceAuto(guard.ID, 0) == 1;
    LevelDevices = isAutomatic ? 2 : 1;
    LevelDevices_Old = DataManager::GetDataModel().tableDevices.GetInt(ShownLevelKey(), 0);
    _ActiveAuto->Object()->Active(isAutomatic && !IsLocked());
}

void DevicesHarmonic::Reset()
{
    // Otherwise a routine from before the reset could still set isWeather or start the machine.
    coming.Stop();
    StopMachine();
    Silence();
    // Read before the flags are cleared below; only weather that has begun is taken back.
    if (isCheckStartWeather)
        weather->State(false);
    aniSun->Object()->Active(false);
    isWeather = isCheckStartWeather = false;
    _time = 0;
    // The first entry delays the first weather, the second each later one. {15, 40} starts with
    // 15, {0, 40} with 40.
    _timeWeather = Entry(0) != 0 ? Entry(0) : Entry(1);
}

void DevicesHarmonic::OnFrame()
{
    if (!Works() || IsLocked() || isCheckStartWeather || _timeWeather <= 0 || !MayChange())
        return;
    _time += Clocks::FrameTime();
    if (_time >= _timeWeather)
        StartWeather();
}

void DevicesHarmonic::StartWeather()
{
    // Set at once, so that OnFrame stops counting and can't start the weather twice.
    isCheckStartWeather = sounds = true;
    AudioManager::PlayMusicNormal(WeatherSound());
    weather->State(true);
    aniSun->Object()->Active(true);
    aniSun->Play("weather-on");
    coming = StartRoutine(IeComes());
}

Routine DevicesHarmonic::IeComes()
{
    const Until here = LevelTime(0.25f);
    co_await here;
    isWeather = true;
    // Without the automatic the weather stays until StartDevicesHarmonic is called from elsewhere.
    if (!isAutomatic)
        co_return;
    _ActiveAuto->Play("Ani_Auto");
    const Until noticed = LevelTime(2);
    co_await noticed;
    _ActiveAuto->Play("Ani_Auto_off");
    if (isWeather) // the nurse may have been faster
        StartDevicesHarmonic();
}

void DevicesHarmonic::StopSounds()
{
    AudioManager::StopMusic(WeatherSound());
}

void DevicesHarmonic::StartDevicesHarmonic()
{
    // Stops the weather's loop before the machine's own sound begins.
    Silence();
    AudioManager::PlayMusicNormal(AudioType::Weather_machine);
    ShowState("work");
    weather->State(false);
    aniSun->Play("weather-off");
    // Lets OnFrame count again, and tells a waiting IeComes that its work is done.
    isWeather = isCheckStartWeather = false;
    _time = 0;
    // The endless mini-game sets its own delay for each stage.
    _timeWeather = GameSetting::isMiniEndLess() ? DevicesController::Instance->_timeWeatherEndLessMinigame : Entry(1);
    DataManager::GetDataModel().achievement.PreventWeatherEffects(1);
    ++GameSetting::countStopWeather;
    // An earlier run's routine would otherwise stop the machine in the middle of this one.
    settling.Stop();
    settling = StartRoutine(IeSettles());
}

Routine DevicesHarmonic::IeSettles()
{
    // Fractions are dropped: 2.8 counts as 2.
    const Until done = LevelTime(std::trunc(GameConfigManager::Instance->tableGameConfig.AnimWeather));
    co_await done;
    StopMachine();
}

// Serves both the normal end and Reset, so it must also work while the machine stands idle.
void DevicesHarmonic::StopMachine()
{
    settling.Stop();
    AudioManager::StopMusic(AudioType::Weather_machine);
    ShowState("idle");
}
