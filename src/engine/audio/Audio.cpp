#include "audio/Audio.h"

#include "audio/SoundStream.h"
#include "core/Log.h"

#include <SDL.h>
#include <cstring>

namespace
{
constexpr int kChunk = 1024; // samples that are mixed at a time: 23 ms

SDL_AudioDeviceID device = 0;
std::atomic<float> master = 1;
std::vector<std::shared_ptr<SoundStream>> heard; // belongs to who has locked the device, as it does itself to mix

// On a thread of the device's own.
void Mix(void*, Uint8* mixed, int bytes)
{
    std::memset(mixed, 0, static_cast<std::size_t>(bytes));
    static std::vector<std::int16_t> samples;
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
}

void Audio::Open()
{
    if (device != 0)
        return;
    SDL_AudioSpec wanted{};
    wanted.freq = SoundStream::kRate;
    wanted.format = AUDIO_S16SYS;
    wanted.channels = 2;
    wanted.samples = kChunk;
    wanted.callback = Mix;
    device = SDL_InitSubSystem(SDL_INIT_AUDIO) == 0 ? SDL_OpenAudioDevice(nullptr, 0, &wanted, nullptr, 0) : 0;
    if (device != 0)
        return SDL_PauseAudioDevice(device, 0);
    Log::Warning(std::string("no sound: ") + SDL_GetError());
}

void Audio::Close()
{
    if (device == 0)
        return;
    SDL_CloseAudioDevice(std::exchange(device, 0));
    SDL_QuitSubSystem(SDL_INIT_AUDIO);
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
    if (device == 0)
        return;
    SDL_LockAudioDevice(device);
    heard.push_back(std::move(stream));
    SDL_UnlockAudioDevice(device);
}
