/*
 * Starts, stops and pauses sounds by name, with one source for each name in lstAudioPlay. A
 * request first settles whether the sound counts as music, then MayBegin checks the pause state
 * and the volume, and Begin makes or reuses the source and restarts it. The pause state lives in
 * AudioConstant, so it changes even while there is no Instance.
 */
#include "foundation/AudioManager.h"

#include "foundation/AudioConstant.h"
#include "foundation/GameSetting.h"

#include <algorithm>

using AudioState = AudioConstant::AudioState;

namespace
{
bool Contains(const std::vector<std::string>& names, const std::string& name)
{
    return std::find(names.begin(), names.end(), name) != names.end();
}
}

void AudioManager::OnEnable()
{
    tableAudio = TableAudio::LoadLocalCfg();
    AudioConstant::audioState = AudioState::Playing;
}

float AudioManager::VolumeOf(const std::string& name) const
{
    // Both ways of being music count: the table's list, and the one sound last given to
    // PlayAsMusic.
    return name == asMusic || Contains(tableAudio.audio_music, name) ? AudioConstant::GetMusicVolume()
                                                                     : AudioConstant::GetSoundVolume();
}

bool AudioManager::MayBegin(const std::string& name) const
{
    // A pause holds back new sounds too, except those listed in audio_ignore_pause.
    const bool isHeld =
        AudioConstant::audioState == AudioState::Pause && !Contains(tableAudio.audio_ignore_pause, name);
    return !isHeld && VolumeOf(name) > 0;
}

void AudioManager::PlayMusicNormal(const std::string& audioName, bool loop)
{
    if (!Instance)
        return;
    // Must come before MayBegin, which picks the volume through asMusic.
    if (audioName == Instance->asMusic)
        Instance->asMusic.clear();
    if (Instance->MayBegin(audioName))
        Instance->Begin(audioName, loop);
}

void AudioManager::PlayAsMusic(AudioType sound)
{
    if (!Instance)
        return;
    Instance->asMusic = AudioName(sound);
    if (Instance->MayBegin(Instance->asMusic))
        Instance->Begin(Instance->asMusic, true);
}

void AudioManager::Begin(const std::string& name, bool loop)
{
    // The new entry is filled at once, so the loops over lstAudioPlay may use each source without
    // a check. Find looks up without inserting for the same reason.
    Ref<SoundSource>& source = lstAudioPlay[name];
    if (!source)
    {
        source = GameObject::Create(name, Object(), false)->Add<SoundSource>();
        source->sound = name;
        // Settled when the source is made; a later call with another loop value does not change
        // it.
        source->loop = loop || Contains(tableAudio.audio_loop, name);
    }
    // Read at each start, since the slider may have moved or asMusic changed.
    source->volume = VolumeOf(name);
    source->Object()->Active(false);
    source->Object()->Active(true); // from the beginning
}

Ref<SoundSource> AudioManager::Find(AudioType type) const
{
    const auto found = lstAudioPlay.find(AudioName(type));
    return found == lstAudioPlay.end() ? Ref<SoundSource>() : found->second;
}

void AudioManager::StopMusic(AudioType musicType)
{
    if (!Instance)
        return;
    if (const auto source = Instance->Find(musicType))
        source->Object()->Active(false);
}

void AudioManager::StopAllMusic()
{
    if (!Instance)
        return;
    const std::string& click = AudioName(AudioType::Sound_click_close);
    for (const auto& [name, source] : Instance->lstAudioPlay)
        if (name != click)
            source->Object()->Active(false);
}

void AudioManager::PauseAllMusic()
{
    AudioConstant::audioState = AudioState::Pause;
    if (!Instance)
        return;
    for (const auto& [name, source] : Instance->lstAudioPlay)
        source->Pause();
}

void AudioManager::UnPauseAllMusic(bool isResumePause)
{
    AudioConstant::audioState = AudioState::Playing;
    if (!Instance)
        return;
    for (const auto& [name, source] : Instance->lstAudioPlay)
    {
        // The volumes may have been changed during the pause.
        source->volume = Instance->VolumeOf(name);
        source->Resume();
    }
    // The state is already Playing here, or MayBegin would hold the level's music back.
    if (isResumePause && AudioConstant::GetMusicVolume() > 0)
        PlayMusicGameplay();
}

AudioType AudioManager::MusicOfLevel()
{
    constexpr AudioType kMusic[] = {AudioType::Music_gameplay,  AudioType::Music_gameplay2, AudioType::Music_gameplay3,
                                    AudioType::Music_gameplay4, AudioType::Music_gameplay5, AudioType::Music_gameplay6};
    // Hospital 1 gives index 0 and 6 gives 5. Hospital 0 would give -1, which wraps to a huge
    // unsigned number and so fails the same test as 7 does.
    const auto hospital = static_cast<std::size_t>(GameSetting::IDHospital() - 1);
    return hospital < std::size(kMusic) ? kMusic[hospital] : AudioType::None;
}

void AudioManager::PlayMusicGameplay()
{
    StopAllMusic();
    if (const AudioType music = MusicOfLevel(); music != AudioType::None)
        PlayMusicNormal(music);
}

// It may have been switched off until now.
void AudioManager::GoOnWithLevel()
{
    UnPauseAllMusic(false);
    const AudioType music = MusicOfLevel();
    if (!Instance || music == AudioType::None)
        return;
    // Looked at after the resume, so music that goes on by itself is not begun anew.
    if (const auto source = Instance->Find(music); !source || !source->Playing())
        PlayMusicNormal(music);
}

void AudioManager::PlayMusicMap()
{
    StopAllMusic();
    PlayMusicNormal(AudioType::Music_map);
}

void AudioManager::PlayMusicMiniGame()
{
    PlayMusicMap();
    PlaySoundSos();
}

void AudioManager::PlayMusicRealtime(float volume)
{
    if (!Instance)
        return;
    const auto source = Instance->Find(AudioType::Music_map);
    if (!source)
        return Instance->Begin(AudioName(AudioType::Music_map), false);
    // Set directly, without the saved volume, and not switched off first as in Begin, so the music
    // need not restart at each move of the slider.
    source->volume = volume;
    source->Object()->Active(true);
}

void AudioManager::PlaySoundGamewin()
{
    StopAllMusic();
    PlayMusicNormal(AudioType::Sound_gamewin);
}

void AudioManager::PlaySoundWinMiniGame()
{
    StopAllMusic();
    PlayMusicNormal(AudioType::Sound_winminigame);
}

void AudioManager::PlaySoundGameLose()
{
    // Since this sets the pause state, the losing sound begins only if audio_ignore_pause lists
    // it.
    PauseAllMusic();
    PlayMusicNormal(AudioType::Sound_gamelose);
}

void AudioManager::Sound_Popup_SellectLevel()
{
    if (Instance)
        Instance->Later("Sound_Popup_SellectLevel", 0.5, [] { PlayMusicNormal(AudioType::Sound_Popup_SellectLevel); });
}
