#pragma once

#include "core/Component.h"

#include <memory>

class Sound;
class Voice;

// Plays one sound: switched on it starts from the beginning, switched off it stops.
class SoundSource final : public Component
{
public:
    SoundName sound;
    float volume = 1; // 0 to 1, may change while it plays
    bool loop = false;

    SoundSource();
    ~SoundSource() override;

    void Play(); // from the beginning
    void Stop();
    void Pause();
    void Resume(); // a stopped one stays stopped

    bool Playing() const;
    static float Length(std::string_view sound); // seconds; 0 for a missing one, which is logged once

    void OnEnable() override { Play(); }
    void OnDisable() override { Stop(); }
    void OnAnimate() override;
    void OnPause(bool paused) override;

private:
    std::shared_ptr<const Sound> clip; // until its end is surely heard
    std::unique_ptr<Voice> voice;
    float time = 0, heard = 0;
    bool paused = false;
};
FIELDS(SoundSource, sound, volume, loop)
