#include "audio/Sound.h"

#include "audio/SoundStream.h"
#include "core/Log.h"
#include "storage/Files.h"

#define STB_VORBIS_HEADER_ONLY
#include <stb/stb_vorbis.h>

namespace
{
std::filesystem::path FileOf(std::string_view name)
{
    return Files::ShippedFolder() / "sounds" / (std::string(name) + ".ogg");
}

std::shared_ptr<const Sound> Load(const std::string& name)
{
    const auto packed = Sound::Exists(name) ? Files::Read(FileOf(name)) : std::nullopt;
    const auto sound = packed ? std::make_shared<const Sound>(*packed) : nullptr;
    if (!sound || sound->Length() == 0)
        Log::Warning("there is no sound \"" + name + "\"");
    return sound && sound->Length() > 0 ? sound : nullptr;
}
}

Sound::Sound(std::string bytes) : packed(std::move(bytes))
{
    stb_vorbis* const decoder = stb_vorbis_open_memory(reinterpret_cast<const unsigned char*>(packed.data()),
                                                       static_cast<int>(packed.size()), nullptr, nullptr);
    if (!decoder)
        return;
    if (stb_vorbis_get_info(decoder).sample_rate == SoundStream::kRate)
        length = stb_vorbis_stream_length_in_seconds(decoder);
    stb_vorbis_close(decoder);
}

bool Sound::Exists(std::string_view name)
{
    return name.find('/') == name.npos && std::filesystem::exists(FileOf(name)); // a name, never a path
}

std::shared_ptr<const Sound> Sound::Find(std::string_view name)
{
    static std::map<std::string, std::shared_ptr<const Sound>, std::less<>> loaded;
    const auto known = loaded.find(name);
    return known != loaded.end() ? known->second : loaded.emplace(name, Load(std::string(name))).first->second;
}
