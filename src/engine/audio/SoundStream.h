#pragma once

#include "audio/Sound.h"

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

    // The next samples fade out within 5 ms: a sound that breaks off in the middle of a wave crackles.
    void End() { ending = true; }

private:
    void Unpack(std::span<std::int16_t> samples);

    std::shared_ptr<const Sound> sound;
    bool loop;
    stb_vorbis* decoder = nullptr; // opened with the first sample, where nobody waits for it
    bool ended = false;
    std::atomic<bool> ending = false; // is set by the game, while the loudspeakers read
};
