/*
 * Finds the place of a time among a track's keys, and keeps the clips that were read under their
 * names. Find fills this store from a pack or from the shipped files; Forget and Reload only take
 * entries out, so the next Find reads them again. A missing clip is stored as well, as null, and
 * isn't looked for on each call.
 */
#include "scene/Clip.h"

#include "core/Log.h"
#include "scene/ClipReader.h"
#include "scene/Pack.h"

namespace
{
struct Known
{
    std::shared_ptr<const Clip> clip;
    std::int64_t version = 0;
};

// std::less<> lets a string_view be looked up without making a string of it.
std::map<std::string, Known, std::less<>>& All()
{
    static std::map<std::string, Known, std::less<>> all;
    return all;
}

std::string FileOf(std::string_view name)
{
    return "clips/" + std::string(name) + ".xml";
}

std::shared_ptr<const Clip> Read(std::string_view name)
{
    const auto [pack, inner] = Pack::Of(name);
    const std::string file = FileOf(inner);
    const auto content = pack ? pack->Read(file) : FolderFiles::Shipped().Read(file);
    if (!content)
    {
        Log::Once(LogLevel::Warning, "there is no clip " + std::string(name));
        return nullptr;
    }
    const XmlFile xml(file, *content);
    return xml.Root() ? std::make_shared<const Clip>(ReadClip(std::string(name), xml)) : nullptr;
}
}

std::pair<std::size_t, float> ClipTrack::At(float time) const
{
    // Finds the first key later than the time. With keys at 0 and 0.3, a time of 0.15 reaches key
    // 0 with half the way gone, which the curve of the later key then bends. Before the first key
    // and after the last the way is 0, so that key's value holds.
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
    if (const auto known = All().find(name); known != All().end())
        return known->second.clip;
    const Known read{Read(name), FolderFiles::Shipped().Version(FileOf(name))};
    return All().emplace(name, read).first->second.clip;
}

// Only asks for the file: nothing is read, stored or logged.
bool Clips::Exists(std::string_view name)
{
    const auto [pack, inner] = Pack::Of(name);
    return pack ? pack->Has(FileOf(inner)) : FolderFiles::Shipped().Has(FileOf(name));
}

float Clips::Length(std::string_view name)
{
    const auto clip = Find(name);
    return clip ? clip->length : 0;
}

void Clips::Forget(const std::string& prefix)
{
    // A player that still runs such a clip shares its ownership and goes on with it.
    std::erase_if(All(), [&](const auto& entry) { return entry.first.starts_with(prefix); });
}

void Clips::Reload()
{
    std::erase_if(All(), [](const auto& entry)
                  { return FolderFiles::Shipped().Version(FileOf(entry.first)) != entry.second.version; });
}
