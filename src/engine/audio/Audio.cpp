#include "audio/Audio.h"

#include "audio/SoundStream.h"
#include "core/Log.h"

#include <SDL.h>
#include <cstring>

namespace
{
constexpr int kChunk = 1024; // samples that are mixed at a time: 23 ms

SDL_AudioDeviceID device = 0;
bool wanted = false; // from opening to closing, also while there is no device
std::atomic<float> master = 1;
std::vector<std::int16_t> samples;
std::vector<std::shared_ptr<SoundStream>> heard; // belongs to who has locked the device, as it does itself to mix

// On a thread of the device's own.
void Mix(void*, Uint8* mixed, int bytes)
{
    std::memset(mixed, 0, static_cast<std::size_t>(bytes));
    samples.resize(static_cast<std::size_t>(bytes) / sizeof(std::int16_t));
    const auto add = [&](const std::shared_ptr<SoundStream>& stream)
    {
        const float volume = stream->Volume() * master;
        stream->Read(samples);
        SDL_MixAudioFormat(mixed, reinterpret_cast<const Uint8*>(samples.data()), AUDIO_S16SYS,
                           static_cast<Uint32>(bytes), static_cast<int>(std::lround(volume * SDL_MIX_MAXVOLUME)));
        return stream->Ended();
    };
    std::erase_if(heard, add);
}

bool Begin()
{
    SDL_AudioSpec spec{};
    spec.freq = SoundStream::kRate;
    spec.format = AUDIO_S16SYS;
    spec.channels = 2;
    spec.samples = kChunk;
    spec.callback = Mix;
    device = SDL_InitSubSystem(SDL_INIT_AUDIO) == 0 ? SDL_OpenAudioDevice(nullptr, 0, &spec, nullptr, 0) : 0;
    if (device != 0)
        SDL_PauseAudioDevice(device, 0);
    return device != 0;
}

void End()
{
    SDL_CloseAudioDevice(std::exchange(device, 0));
    SDL_QuitSubSystem(SDL_INIT_AUDIO);
}
}

void Audio::Open()
{
    if (wanted)
        return;
    wanted = Begin();
    std::atexit(Close); // Xlib ends the program by itself when the desktop is gone
    if (!wanted)
        Log::Warning(std::string("no sound: ") + SDL_GetError());
}

void Audio::KeepOpen()
{
    constexpr Uint64 kShortest = 2000; // milliseconds
    static Uint64 next = 0, pause = kShortest;
    const bool isLost = wanted && SDL_GetAudioDeviceStatus(device) == SDL_AUDIO_STOPPED;
    if (!isLost || SDL_GetTicks64() < next)
        return;
    End();
    std::erase_if(heard, [](const auto& stream) { return stream->Ending(); }); // meanwhile nobody hears them out
    pause = Begin() ? kShortest : 2 * pause;                                   // to ask in vain takes 0.1 s
    next = SDL_GetTicks64() + pause;
}

void Audio::Close()
{
    if (!std::exchange(wanted, false))
        return;
    End();
    heard.clear();
}

bool Audio::IsOpen()
{
    return device != 0;
}

float Audio::MasterVolume()
{
    return master;
}

void Audio::MasterVolume(float volume)
{
    master = std::clamp(volume, 0.0f, 1.0f);
}

void Audio::Play(std::shared_ptr<SoundStream> stream)
{
    if (!wanted)
        return;
    SDL_LockAudioDevice(device);
    heard.push_back(std::move(stream));
    SDL_UnlockAudioDevice(device);
}
