#pragma once

#include "audio/Sound.h"

#include <algorithm>
#include <atomic>
#include <cstdint>
#include <span>

struct stb_vorbis;

// Unpacks a sound bit by bit, as it is heard.
class SoundStream
{
public:
    static constexpr int kRate = 44100;

    SoundStream(std::shared_ptr<const Sound> sound, bool loop) : sound(std::move(sound)), loop(loop) {}
    ~SoundStream();
    SoundStream(const SoundStream&) = delete;

    // Left and right in turn; silence after the end.
    void Read(std::span<std::int16_t> samples);

    // Ended, paused or resumed it fades for 5 ms: a sound that breaks off in the middle of a wave crackles.
    void End() { ending = true; }
    bool Ending() const { return ending; }
    bool Ended() const { return ended; }

    float Volume() const { return volume; }
    void Volume(float wanted) { volume = std::clamp(wanted, 0.0f, 1.0f); }
    void Pause(bool pauses) { paused = pauses; }

private:
    void Unpack(std::span<std::int16_t> samples);

    std::shared_ptr<const Sound> sound;
    bool loop;
    stb_vorbis* decoder = nullptr; // opened with the first sample, where nobody waits for it
    bool ended = false, sounding = false;
    std::atomic<bool> ending = false, paused = false; // are set by the game, while the loudspeakers read
    std::atomic<float> volume = 1;
};
