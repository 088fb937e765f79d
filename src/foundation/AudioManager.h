#pragma once

#include "audio/SoundSource.h"
#include "foundation/AudioSounds.h"
#include "foundation/SingletonPersistent.h"
#include "foundation/TableAudio.h"

// Plays all music and sounds, each through one source of its own: one that still plays begins anew.
// Everything is silent while there is no manager, as in most tests.
class AudioManager final : public SingletonPersistent<AudioManager>, public AudioSounds
{
public:
    // Any sound by its type, or by name. It loops where the table or the caller says so.
    static void PlayMusicNormal(AudioType audioType, bool loop = false) { PlayMusicNormal(AudioName(audioType), loop); }
    static void PlayMusicNormal(const std::string& audioName, bool loop = false);
    static void PlayAsMusic(AudioType sound); // as loud as music, until it is played as a sound again
    static void StopMusic(AudioType musicType);

    static void StopAllMusic();                      // but for the click that closes a popup
    static void PauseAllMusic();                     // from then on only a few sounds begin
    static void UnPauseAllMusic(bool isResumePause); // true also begins the level's music anew
    static void GoOnWithLevel();                     // after a pause: everything from where it was

    static void PlayMusicGameplay(); // of the current hospital, after stopping all
    static void PlayMusicMap();
    static void PlayMusicMiniGame();
    static void PlayMusicRealtime(float volume); // the map's music while its slider moves

    static void PlaySoundGamewin();
    static void PlaySoundWinMiniGame();
    static void PlaySoundGameLose();
    static void PlaySoundLoseMiniGame() { PlaySoundGameLose(); }
    static void Sound_Popup_SellectLevel(); // half a second later

    void OnEnable() override;

private:
    float VolumeOf(const std::string& name) const;
    static AudioType MusicOfLevel(); // None where there is none
    bool MayBegin(const std::string& name) const;
    void Begin(const std::string& name, bool loop);
    Ref<SoundSource> Find(AudioType type) const;

    TableAudio tableAudio;
    std::string asMusic;                                  // a sound that is music at present
    std::map<std::string, Ref<SoundSource>> lstAudioPlay; // by sound, made at its first use
};
