/*
 * Opens content packs and finds them by the prefix of their resources' names. The list of open
 * packs holds weak pointers, so it keeps none of them open; a pack closes when its last shared
 * pointer goes. Its destructor then tells the WhenClosed listeners, and the prefix is remembered
 * if the pack was used. When Open later gives that prefix to a new pack, the WhenReplaced
 * listeners hear of it.
 */
#include "scene/Pack.h"

#include "core/Log.h"
#include "scene/Resources.h"
#include "scene/Templates.h"

#include <set>

namespace
{
bool atExit = false; // packs in static variables may outlive the list

struct Packs
{
    ~Packs() { atExit = true; }

    std::vector<std::weak_ptr<Pack>> open;
    std::vector<std::function<void(const std::string&)>> closed, replaced;
    std::set<std::string> gone; // prefixes of used ones that were closed
};

Packs& ThePacks()
{
    static Packs packs;
    return packs;
}

std::shared_ptr<Pack> FindOpen(std::string_view prefix)
{
    for (const auto& pack : Pack::All())
        if (pack->Prefix() == prefix)
            return pack;
    return nullptr;
}

// A pack may be opened anew before the old one is closed.
std::string FreePrefix(const std::string& name)
{
    // While "hos4:" is open, a second hos4.zip gets "hos4-2:" and a third "hos4-3:".
    std::string prefix = name + ":";
    for (int i = 2; FindOpen(prefix); ++i)
        prefix = name + "-" + std::to_string(i) + ":";
    return prefix;
}
}

std::shared_ptr<Pack> Pack::Open(const std::filesystem::path& file)
{
    if (!std::filesystem::is_regular_file(file))
        return nullptr;
    try
    {
        const auto pack = std::make_shared<Pack>(file, FreePrefix(file.stem().string()));
        ThePacks().open.push_back(pack);
        // The new pack is in the list already, so listeners that look up the prefix find it.
        if (ThePacks().gone.erase(pack->Prefix()) > 0)
            for (const auto& call : ThePacks().replaced)
                call(pack->Prefix());
        return pack;
    }
    catch (const std::runtime_error& error)
    {
        Log::Error(error.what());
        return nullptr;
    }
}

// The parameter has been moved from by the time the shelf is made, so the shelf gets the member.
Pack::Pack(const std::filesystem::path& file, std::string prefix)
    : prefix(std::move(prefix)), archive(file), templates(*this, this->prefix, &Templates::Shelf())
{
}

Pack::~Pack()
{
    // The list is gone by now, and touching it would be undefined behaviour.
    if (atExit)
        return;
    if (isUsed)
        ThePacks().gone.insert(prefix);
    // The weak pointer has expired here, so listeners can't reach this pack through All or Of any
    // more.
    for (const auto& call : ThePacks().closed)
        call(prefix);
}

std::vector<std::shared_ptr<Pack>> Pack::All()
{
    auto& open = ThePacks().open;
    // Closed packs leave the list here and not in their destructor.
    std::erase_if(open, [](const auto& pack) { return pack.expired(); });
    std::vector<std::shared_ptr<Pack>> all;
    for (auto pack = open.rbegin(); pack != open.rend(); ++pack)
        all.push_back(pack->lock());
    return all;
}

std::pair<std::shared_ptr<Pack>, std::string_view> Pack::Of(std::string_view name)
{
    // "hos4:bed" is split after the colon into "hos4:" and "bed". The second part is a view into
    // the name given, which must outlive it.
    const auto end = name.find(':');
    const auto pack = end == name.npos ? nullptr : FindOpen(name.substr(0, end + 1));
    return {pack, pack ? name.substr(end + 1) : name};
}

void Pack::WhenClosed(std::function<void(const std::string&)> call)
{
    ThePacks().closed.push_back(std::move(call));
}

void Pack::WhenReplaced(std::function<void(const std::string&)> call)
{
    ThePacks().replaced.push_back(std::move(call));
}

std::string Pack::Find(ResourceKind kind, std::string_view name) const
{
    std::string full = prefix + std::string(name);
    return ResourceExists(kind, full) ? full : "";
}

std::vector<std::string> Pack::Under(std::string_view folder) const
{
    // Only listing files marks a pack as used, which decides whether its prefix is remembered on
    // closing.
    isUsed = true;
    const std::string start = std::string(folder) + "/";
    std::vector<std::string> found;
    const auto& files = archive.Files();
    for (auto file = files.lower_bound(start); file != files.end() && file->first.starts_with(start); ++file)
        if (!file->first.ends_with('/')) // a folder
            found.push_back(file->first);
    return found;
}
