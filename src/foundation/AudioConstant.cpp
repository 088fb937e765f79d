/*
 * Keeps the music and sound volumes in the saved common data, with defaults from the local game
 * config. Each has a current volume and a "fix" one; both start from the same default, and a
 * switch writes the current one alone, so the chosen one outlives being off.
 */
#include "foundation/AudioConstant.h"

#include "data/DataManager.h"
#include "foundation/TableGameConfig.h"

using namespace DataKey::CommonKey;

namespace
{
// The first read of a volume stores its default for good, so there must be one.
float Get(DataKey::Key key, float TableGameConfig::*otherwise)
{
    // Loaded once, at the first read of any volume.
    static const TableGameConfig defaults = TableGameConfig::LoadLocalCfg();
    return DataManager::GetDataModel().common.GetFloat(key, defaults.*otherwise);
}

void Set(DataKey::Key key, float volume)
{
    DataManager::GetDataModel().common.SetFloat(key, volume);
}

// A switch that is put on is always heard.
float AfterSwitch(float volume, float chosen)
{
    constexpr float kQuiet = 0.1f;
    // With 0.7 chosen, 0.7 becomes 0 and the next switch gives 0.7 again. With 0 chosen, switching
    // on gives 0.1, or the switch would seem dead.
    if (volume > 0)
        return 0;
    return chosen > 0 ? chosen : kQuiet;
}
}

float AudioConstant::GetMusicVolume()
{
    return Get(MusicVolume, &TableGameConfig::MusicVolume);
}

void AudioConstant::SetMusicVolume(float volume)
{
    Set(MusicVolume, volume);
}

float AudioConstant::GetMusicVolumeFix()
{
    return Get(MusicVolumeFix, &TableGameConfig::MusicVolume);
}

void AudioConstant::SetMusicVolumeFix(float volume)
{
    Set(MusicVolumeFix, volume);
}

float AudioConstant::GetSoundVolume()
{
    return Get(SoundVolume, &TableGameConfig::SoundVolume);
}

void AudioConstant::SetSoundVolume(float volume)
{
    Set(SoundVolume, volume);
}

float AudioConstant::GetSoundVolumeFix()
{
    return Get(SoundVolumeFix, &TableGameConfig::SoundVolume);
}

void AudioConstant::SetSoundVolumeFix(float volume)
{
    Set(SoundVolumeFix, volume);
}

void AudioConstant::SwitchMusic()
{
    SetMusicVolume(AfterSwitch(GetMusicVolume(), GetMusicVolumeFix()));
}

void AudioConstant::SwitchSound()
{
    SetSoundVolume(AfterSwitch(GetSoundVolume(), GetSoundVolumeFix()));
}
