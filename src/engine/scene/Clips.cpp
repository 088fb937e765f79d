#include "scene/Clip.h"

#include "core/Log.h"
#include "scene/ClipReader.h"
#include "scene/ContentFiles.h"

namespace
{
struct Known
{
    std::shared_ptr<const Clip> clip;
    std::int64_t version = 0;
};

std::map<std::string, Known, std::less<>>& All()
{
    static std::map<std::string, Known, std::less<>> all;
    return all;
}

std::string FileOf(std::string_view name)
{
    return "clips/" + std::string(name) + ".xml";
}
}

std::pair<std::size_t, float> ClipTrack::At(float time) const
{
    const auto next =
        std::upper_bound(keys.begin(), keys.end(), time, [](float at, const ClipKey& key) { return at < key.time; });
    if (next == keys.begin())
        return {0, 0.0f};
    const auto reached = std::prev(next);
    const auto index = static_cast<std::size_t>(reached - keys.begin());
    if (next == keys.end())
        return {index, 0.0f};
    return {index, Eased(next->curve, (time - reached->time) / (next->time - reached->time))};
}

std::shared_ptr<const Clip> Clips::Find(std::string_view name)
{
    if (name.empty())
        return nullptr;
    const std::string file = FileOf(name);
    if (const auto known = All().find(file); known != All().end())
        return known->second.clip;
    const auto content = FolderFiles::Shipped().Read(file);
    Known& known = All()[file];
    known.version = FolderFiles::Shipped().Version(file);
    if (!content)
    {
        Log::Once(LogLevel::Warning, "there is no clip " + std::string(name));
        return nullptr;
    }
    const XmlFile xml(file, *content);
    if (xml.Root())
        known.clip = std::make_shared<const Clip>(ReadClip(std::string(name), xml));
    return known.clip;
}

bool Clips::Exists(std::string_view name)
{
    return FolderFiles::Shipped().Has(FileOf(name));
}

float Clips::Length(std::string_view name)
{
    const auto clip = Find(name);
    return clip ? clip->length : 0;
}

void Clips::Reload()
{
    std::erase_if(All(), [](const auto& entry)
                  { return FolderFiles::Shipped().Version(entry.first) != entry.second.version; });
}
