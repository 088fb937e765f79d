/*
 * Picks the sounds of those devices that differ in hospital 6 and hands all sounds on to
 * AudioManager. Starting and stopping a working sound go through the same WorkOf function, so that
 * both mean the same source.
 */
#include "foundation/AudioSounds.h"

#include "foundation/AudioManager.h"
#include "foundation/GameSetting.h"

namespace
{
AudioType ForHospital(AudioType sixth, AudioType others)
{
    // Asked at each call, so the hospital must not change between starting a working sound and
    // stopping it, or the stop would reach the other sound.
    return GameSetting::IDHospital() == 6 ? sixth : others;
}

AudioType WorkOfInjection()
{
    return ForHospital(AudioType::Sound_DevicesTools6_2, AudioType::Sound_injection_machine_working);
}

AudioType WorkOfWater()
{
    return ForHospital(AudioType::Sound_Vitamin_Start, AudioType::Sound_water_machine_working);
}

AudioType WorkOfTestTube()
{
    return ForHospital(AudioType::Sound_DevicesCounterTest6_2, AudioType::Machine_TestTube_Working);
}
}

void AudioSounds::Play(AudioType sound)
{
    AudioManager::PlayMusicNormal(sound);
}

void AudioSounds::Loop(AudioType sound)
{
    AudioManager::PlayMusicNormal(sound, true);
}

void AudioSounds::Stop(AudioType sound)
{
    AudioManager::StopMusic(sound);
}

void AudioSounds::PlaySoundInjectionMachineStart()
{
    Play(ForHospital(AudioType::Sound_DevicesTools6_1, AudioType::Sound_injection_machine_start));
}

void AudioSounds::PlaySoundInjectionMachineWorking()
{
    Loop(WorkOfInjection());
}

void AudioSounds::StopSoundInjectionMachineWorking()
{
    Stop(WorkOfInjection());
}

void AudioSounds::PlaySoundWaterWorking()
{
    // Unlike the other two working sounds this asks for no loop; it repeats only if the table's
    // audio_loop lists it.
    Play(WorkOfWater());
}

void AudioSounds::StopSoundWaterWorking()
{
    Stop(WorkOfWater());
}

void AudioSounds::PlaySoundWaterEnd()
{
    Play(ForHospital(AudioType::Sound_Vitamin_Stop, AudioType::Sound_water_machine_end));
}

void AudioSounds::Machine_TestTube_Start()
{
    Play(ForHospital(AudioType::Sound_DevicesCounterTest6_1, AudioType::Machine_TestTube_Start));
}

void AudioSounds::Machine_TestTube_Working()
{
    Loop(WorkOfTestTube());
}

void AudioSounds::ShopMachine_TestTube_Working()
{
    Stop(WorkOfTestTube());
}

void AudioSounds::Machine_TestTube_End()
{
    Play(ForHospital(AudioType::Sound_DevicesCounterTest6_3, AudioType::Machine_TestTube_End));
    // Both closing sounds run together, as each has its own source.
    if (GameSetting::IDHospital() == 6)
        Play(AudioType::Sound_DevicesCounterTest6_4);
}
