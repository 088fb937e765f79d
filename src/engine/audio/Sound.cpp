#include "audio/Sound.h"

#include "audio/SoundStream.h"
#include "core/Log.h"
#include "storage/Files.h"

#include <cstring>

namespace
{
template <class Number>
Number NumberAt(std::string_view bytes, std::size_t place)
{
    Number number{};
    if (place + sizeof number <= bytes.size())
        std::memcpy(&number, bytes.data() + place, sizeof number);
    return number;
}

// Read from the first and the last page: a decoder takes far longer to open.
float LengthOf(std::string_view packed)
{
    constexpr std::string_view kPage = "OggS";
    constexpr std::size_t kRatePlace = 40, kSamplesPlace = 6; // in the first page, and in each
    if (!packed.starts_with(kPage) || NumberAt<std::int32_t>(packed, kRatePlace) != SoundStream::kRate)
        return 0;
    const auto samples = NumberAt<std::int64_t>(packed, packed.rfind(kPage) + kSamplesPlace);
    return static_cast<float>(samples) / static_cast<float>(SoundStream::kRate);
}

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

Sound::Sound(std::string bytes) : packed(std::move(bytes)), length(LengthOf(packed)) {}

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
