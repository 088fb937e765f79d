#pragma once

// Whether sounds play, and how loud, from 0 to 1. The "fix" volumes are those last chosen on the sliders, to which a
// switch returns.
class AudioConstant
{
public:
    enum class AudioState
    {
        Playing,
        Pause
    };
    static inline AudioState audioState = AudioState::Playing;

    static float GetMusicVolume();
    static void SetMusicVolume(float volume);
    static float GetMusicVolumeFix();
    static void SetMusicVolumeFix(float volume);
    static float GetSoundVolume();
    static void SetSoundVolume(float volume);
    static float GetSoundVolumeFix();
    static void SetSoundVolumeFix(float volume);

    // Off, and on again as loud as it was set.
    static void SwitchMusic();
    static void SwitchSound();
};
