#include "audio/SoundSource.h"

#include "audio/Voice.h"
#include "core/Clocks.h"

namespace
{
constexpr float kLatency = 0.3f; // by which the loudspeakers may be behind the game's clock
}

SoundSource::SoundSource() = default;
SoundSource::~SoundSource() = default;

void SoundSource::Play()
{
    Stop();
    if (!Running())
        return;
    clip = sound ? Sound::Find(sound.name) : nullptr;
    heard = volume;
    if (clip)
        voice = std::make_unique<Voice>(clip, loop, volume);
}

void SoundSource::Stop()
{
    voice = nullptr;
    clip = nullptr;
    paused = false;
    time = 0;
}

void SoundSource::Pause()
{
    paused = clip != nullptr;
    if (voice)
        voice->Pause(true);
}

void SoundSource::Resume()
{
    paused = false;
    if (voice)
        voice->Pause(false);
}

float SoundSource::Length(std::string_view sound)
{
    const auto found = Sound::Find(sound);
    return found ? found->Length() : 0;
}

bool SoundSource::Playing() const
{
    return clip && !paused && (loop || time < clip->Length());
}

void SoundSource::OnAnimate()
{
    if (!clip || paused)
        return;
    if (std::exchange(heard, volume) != volume)
        voice->Volume(volume);
    time += Clocks::FrameTime();
    if (!loop && time >= clip->Length() + kLatency)
        Stop();
}

// Nothing is heard of a window that isn't seen.
void SoundSource::OnPause(bool hidden)
{
    if (voice)
        voice->Pause(hidden || paused);
}
