#pragma once

#include "audio/Sound.h"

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

private:
    std::shared_ptr<const Sound> sound;
    bool loop;
    stb_vorbis* decoder = nullptr; // opened with the first sample, where nobody waits for it
    bool ended = false;
};
