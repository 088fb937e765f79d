#include "audio/SoundStream.h"

#define STB_VORBIS_HEADER_ONLY
#include <stb/stb_vorbis.h>

SoundStream::~SoundStream()
{
    if (decoder)
        stb_vorbis_close(decoder);
}

void SoundStream::Read(std::span<std::int16_t> samples)
{
    constexpr std::size_t kFade = 2 * (kRate / 200); // whole pairs
    const bool ends = ending, sounds = !ends && !paused, sounded = std::exchange(sounding, sounds);
    const bool begins = !decoder;
    const auto faded = samples.first(std::min(kFade, samples.size()));
    const auto heard = sounds ? samples : faded.first(sounded ? faded.size() : 0);
    if (!heard.empty())
        Unpack(heard);
    std::ranges::fill(samples.subspan(heard.size()), std::int16_t{0});
    if (sounds != sounded && !begins)
        for (std::size_t i = 0; i < faded.size(); ++i)
        {
            const auto part = static_cast<int>(sounds ? i : faded.size() - i);
            faded[i] = static_cast<std::int16_t>(faded[i] * part / static_cast<int>(faded.size()));
        }
    ended |= ends;
}

void SoundStream::Unpack(std::span<std::int16_t> samples)
{
    if (!decoder && !ended)
    {
        const std::string& packed = sound->Packed();
        decoder = stb_vorbis_open_memory(reinterpret_cast<const unsigned char*>(packed.data()),
                                         static_cast<int>(packed.size()), nullptr, nullptr);
        ended = !decoder;
    }
    bool fresh = false;
    while (!samples.empty() && !ended)
    {
        const int pairs =
            stb_vorbis_get_samples_short_interleaved(decoder, 2, samples.data(), static_cast<int>(samples.size()));
        samples = samples.subspan(2 * static_cast<std::size_t>(pairs));
        if (pairs > 0)
        {
            fresh = false;
            continue;
        }
        ended = !loop || fresh; // a loop without a single sample would never end
        fresh = true;
        stb_vorbis_seek_start(decoder);
    }
    std::ranges::fill(samples, std::int16_t{0});
}
