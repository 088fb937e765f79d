#include "audio/Voice.h"

#include "audio/Audio.h"

#include <SDL_mixer.h>

namespace
{
// The mixer plays silence without end on each channel, and the voice writes its sound over it. The mixer's own music
// would be limited to one piece at a time, and its chunks would be unpacked whole before they are heard.
Mix_Chunk* Silence()
{
    static std::array<Uint8, 4096> nothing{};
    static Mix_Chunk* const chunk = Mix_QuickLoad_RAW(nothing.data(), static_cast<Uint32>(nothing.size()));
    return chunk;
}

int FreeChannel()
{
    const int channel = Mix_PlayChannel(-1, Silence(), -1);
    if (channel >= 0)
        return channel;
    Mix_AllocateChannels(2 * Mix_AllocateChannels(-1) + 8);
    return Mix_PlayChannel(-1, Silence(), -1);
}

using Held = std::shared_ptr<SoundStream>;

void Fill(int, void* samples, int bytes, void* stream)
{
    (*static_cast<Held*>(stream))
        ->Read({static_cast<std::int16_t*>(samples), static_cast<std::size_t>(bytes) / sizeof(std::int16_t)});
}

void Forget(int, void* stream)
{
    delete static_cast<Held*>(stream);
}
}

Voice::Voice(std::shared_ptr<const Sound> sound, bool loop, float volume)
    : stream(std::make_shared<SoundStream>(std::move(sound), loop))
{
    if (!Audio::IsOpen())
        return;
    channel = FreeChannel();
    if (channel < 0)
        return;
    Volume(volume);
    Mix_RegisterEffect(channel, Fill, Forget, new Held(stream));
}

Voice::~Voice()
{
    constexpr int kFadesOut = 100; // ms, in which the mixer surely reads the end
    if (channel < 0 || !Audio::IsOpen())
        return;
    stream->End();
    if (silent)
        Mix_HaltChannel(channel);
    else
        Mix_ExpireChannel(channel, kFadesOut);
}

void Voice::Volume(float volume)
{
    if (channel >= 0 && Audio::IsOpen())
        Mix_Volume(channel, static_cast<int>(std::lround(std::clamp(volume, 0.0f, 1.0f) * MIX_MAX_VOLUME)));
}

void Voice::Pause(bool paused)
{
    silent = paused;
    if (channel >= 0 && Audio::IsOpen())
        paused ? Mix_Pause(channel) : Mix_Resume(channel);
}
