#include "downloads/PackQueue.h"

#include "core/Clocks.h"
#include "core/GameObject.h"
#include "core/Log.h"
#include "downloads/DownloadBundle.h"
#include "draw/BuiltFiles.h"
#include "foundation/GameUtils.h"
#include "scene/Pack.h"
#include "storage/Archive.h"
#include "storage/Files.h"
#include "storage/Preferences.h"

#include <fstream>

namespace
{
constexpr std::int64_t kLargestPack = 500'000'000; // bytes
constexpr int kFound = 200;                        // the server's answer

const std::string& LinkOf(const DownLoadItem& item, int attempt)
{
    const std::string* const links[] = {&item.Link1, &item.Link2, &item.Link3};
    const std::string& link = *links[attempt % 3];
    return link.empty() ? item.Link1 : link;
}

// The size of an archive, and its list of files with their checksums: that tells one from another without reading all.
std::pair<std::uintmax_t, std::string> EndOf(const std::filesystem::path& file)
{
    constexpr std::uintmax_t kList = 1024; // bytes; a pack is one file
    std::error_code missing;
    const auto size = std::filesystem::file_size(file, missing);
    if (missing)
        return {};
    std::string end(std::min(size, kList), 0);
    std::ifstream stream(file, std::ios::binary);
    stream.seekg(static_cast<std::streamoff>(size - end.size()));
    stream.read(end.data(), static_cast<std::streamsize>(end.size()));
    return {size, end};
}

bool IsReachable(const std::string& link)
{
    return PackQueue::IsShipped(link) || GameUtils::CheckHasInternet();
}

int CountLinks(const DownLoadItem& item)
{
    return 1 + !item.Link2.empty() + !item.Link3.empty();
}

std::string VersionOf(const DownLoadItem& item)
{
    return item.Name + " " + item.IDBundle;
}

double WaitAfter(int failures)
{
    constexpr int kFirst = 2, kDoublings = 5; // seconds; up to 64
    return kFirst << std::min(failures - 1, kDoublings);
}
}

void PackQueue::OnCreate()
{
    Object()->Persistent(true);
}

bool PackQueue::IsOfThisGame(const std::string& link, const std::string& archive)
{
    if (!IsShipped(link))
        return true;
    const auto shipped = BuiltFolder("packs") / std::filesystem::path(link).filename();
    const auto own = Files::Inside(Files::DataFolder(), archive + ".zip");
    std::error_code missing;
    return !std::filesystem::exists(shipped, missing) || EndOf(shipped) == EndOf(own);
}

void PackQueue::CanAutoDownloadBundle()
{
    failures = 0;
    nextAttempt = 0;
    if (run.Running())
        isAskedAgain = true;
    else
        run = StartRoutine(Run());
}

Routine PackQueue::Run()
{
    while (!dicNeedDown.Empty())
    {
        if (givenUp.contains(VersionOf(dicNeedDown.Row(0).second)))
        {
            dicNeedDown.Remove(dicNeedDown.Row(0).first);
            continue;
        }
        Begin();
        while (!call.IsDone())
            co_await NextFrame{};
        if (End(*itemDownloading))
            continue;
        if (Attempts() > 0 && failures >= Attempts()) // whoever needs it asks again; the others needn't wait for that
        {
            dicNeedDown.Remove(dicNeedDown.Row(0).first);
            failures = 0;
            continue;
        }
        while (!MayTryAgain() && !GivesWay())
            co_await NextFrame{};
    }
    itemDownloading.reset();
}

void PackQueue::Begin()
{
    itemDownloading = dicNeedDown.Row(0).second;
    isAskedAgain = false;
    const std::string& link = LinkOf(*itemDownloading, failures);
    Log::Info("fetching the pack " + itemDownloading->Name + " from " + link);
    call = Http::Send(Ref<Entity>(this), {.url = link,
                                          .timeout = itemDownloading->timeOut,
                                          .most = kLargestPack,
                                          .file = Files::Inside(Files::DataFolder(), itemDownloading->Name + ".zip")});
}

bool PackQueue::End(const DownLoadItem& item)
{
    if (call.Answer().Succeeded() && Unpack(item))
    {
        failures = spoiled = 0;
        Preferences::SetString(item.PlayerPrefsKey, item.IDBundle);
        if (!item.UserKeyDownHos.empty())
            Preferences::SetInt(item.UserKeyDownHos, item.flagUser);
        dicNeedDown.Remove(dicNeedDown.Row(0).first);
        OnCompleted(item);
        return true;
    }
    Log::Warning("the pack " + item.Name + " didn't come " + call.Answer().error);
    const bool online = IsReachable(LinkOf(item, failures));
    failures = isAskedAgain || (!online && Attempts() > 0) ? 0 : failures + 1;
    nextAttempt = Clocks::Real() + (Attempts() > 0 || failures == 0 ? 0 : WaitAfter(failures));
    spoiled += call.Answer().code == kFound;
    const bool isNeeded = Attempts() > 0 && !DownloadBundle::LoadBundle(PackFile(item)); // no older one serves
    if (!isNeeded && spoiled >= CountLinks(item))
        GiveUpOn(item);
    OnFailed(online);
    return false;
}

// A full disk or a damaged archive stays what it is, and each attempt costs the player as much as the pack is large.
void PackQueue::GiveUpOn(const DownLoadItem& item)
{
    givenUp.insert(VersionOf(item));
    failures = spoiled = 0;
    nextAttempt = 0;
}

bool PackQueue::Unpack(const DownLoadItem& item) const
{
    const std::string file = PackFile(item);
    const auto archive = Files::Inside(Files::DataFolder(), item.Name + ".zip");
    return Archive::Unpack(archive, Files::DataFolder(), {.only = file, .isPack = true, .holds = item.Holds}) &&
           DownloadBundle::LoadBundle(file);
}

// Without a network to what comes with the game.
bool PackQueue::GivesWay()
{
    const auto [key, item] = dicNeedDown.Row(0);
    const auto needsNone = [](const auto& other) { return IsShipped(other.second.Link1); };
    if (IsReachable(LinkOf(item, failures)) || std::none_of(dicNeedDown.begin(), dicNeedDown.end(), needsNone))
        return false;
    dicNeedDown.Remove(key);
    dicNeedDown[key] = item;
    failures = 0;
    nextAttempt = 0;
    return true;
}

bool PackQueue::MayTryAgain() const
{
    return Clocks::Real() >= nextAttempt && IsReachable(LinkOf(*itemDownloading, failures));
}
