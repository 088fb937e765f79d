#include "audio/Audio.h"

#include "audio/SoundStream.h"
#include "core/Log.h"

#include <SDL_mixer.h>

namespace
{
constexpr int kChunk = 1024; // samples that are mixed at a time: 23 ms
bool isOpen = false;
}

void Audio::Open()
{
    if (isOpen)
        return;
    isOpen = Mix_OpenAudioDevice(SoundStream::kRate, AUDIO_S16SYS, 2, kChunk, nullptr, 0) == 0;
    if (!isOpen)
        Log::Warning(std::string("no sound: ") + Mix_GetError());
}

void Audio::Close()
{
    if (std::exchange(isOpen, false))
        Mix_CloseAudio();
}

bool Audio::IsOpen()
{
    return isOpen;
}

void Audio::MasterVolume(float volume)
{
    Mix_MasterVolume(static_cast<int>(std::lround(std::clamp(volume, 0.0f, 1.0f) * MIX_MAX_VOLUME)));
}
