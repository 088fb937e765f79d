#include "downloads/DownloadDecor.h"

#include "core/Log.h"
#include "downloads/DownloadBundle.h"
#include "downloads/VersionInfo.h"
#include "foundation/GameSetting.h"
#include "foundation/TimeUtils.h"
#include "scene/Pack.h"
#include "services/ByteBrewTracking.h"
#include "storage/Archive.h"
#include "storage/Files.h"
#include "storage/Preferences.h"
#include "text/Numbers.h"

namespace
{
constexpr const char* kConfig = "DecorEventConfig";
constexpr int kConfigFile = 1, kPack = 2;
constexpr int kFound = 200; // the server's answer

std::string PackName()
{
    return "decorui" + std::to_string(GameSetting::IDDecorUI);
}

std::string VersionKey()
{
    return "Download_DecorUI" + std::to_string(GameSetting::IDDecorUI);
}

bool IsWanted()
{
    return GameSetting::IDRemote != 0 && GameSetting::IDDecorUI != 0 && !GameSetting::Url_DecorUI.empty();
}

// The file that comes with the game names one season: it means that of this or the next year.
void MoveToNow(std::string& start, std::string& end)
{
    constexpr std::string_view kDate = "MM/dd/yyyy HH:mm:ss";
    const auto from = DateTime::Parse(start, kDate), to = DateTime::Parse(end, kDate);
    if (!from || !to)
        return;
    const auto later = [](DateTime date, int years)
    { return DateTime(date.Year() + years, date.Month(), date.Day(), date.Hour(), date.Minute(), date.Second()); };
    const DateTime now = TimeUtils::GetStableServerTime();
    int years = now.Year() - to->Year();
    if (later(*to, years) <= now)
        ++years;
    start = later(*from, years).Text(kDate);
    end = later(*to, years).Text(kDate);
}

bool IsThere()
{
    return Preferences::GetInt(VersionKey()) == GameSetting::FlagDownload && GameSetting::CheckHaveFile(PackName()) &&
           PackQueue::IsOfThisGame(GameSetting::Url_DecorUI, PackName());
}
}

void DownloadDecor::OnCreate()
{
    Object()->Persistent(true);
}

void DownloadDecor::CheckDownloadJsonDecorEvent(const std::string& contentServer)
{
    if (CorotineDownload.Running())
        return;
    ByteBrewTracking::CustomEventTracking("StartDownEventDecorJson");
    IndexDownload = kConfigFile;
    isShipped = contentServer.empty();
    DownloadFile(isShipped ? "shipped://Decor_Config.json" : contentServer + Url_FileConfigDecoUi, kConfig,
                 {.timeout = 30, .most = 100'000});
}

void DownloadDecor::FetchWhatIsMissing()
{
    if (IsWanted() && !IsThere() && (!StartDownload || downError))
        StartDownloadDecorUI();
}

void DownloadDecor::StartDownloadDecorUI()
{
    if (CorotineDownload.Running())
        return;
    StartDownload = true;
    downError = false;
    ByteBrewTracking::CustomEventTracking("StartDownEventDecorBundle");
    IndexDownload = kPack;
    DownloadFile(GameSetting::Url_DecorUI, PackName() + ".zip", {.timeout = 60, .most = 200'000'000});
}

void DownloadDecor::OnSavedToDisk()
{
    DownloadHandle::OnSavedToDisk();
    if (IndexDownload == kConfigFile)
        ReadConfig();
    else
        UnpackTheme();
}

void DownloadDecor::ReadConfig()
{
    const auto texts = VersionInfo::Parse(Files::Read(Files::DataFolder() / kConfig).value_or(""));
    if (!texts || texts->Empty())
        return;
    const auto textOf = [&](const char* key)
    {
        const std::string* const text = texts->Find(std::string(key));
        return text ? *text : std::string();
    };
    const auto numberOf = [&](const char* key) { return Numbers::ParseInt(textOf(key)).value_or(0); };
    GameSetting::IDRemote = numberOf("IDRemote");
    GameSetting::IDDecorUI = numberOf("IDDecorUI");
    GameSetting::FlagDownload = numberOf("FlagDownload");
    GameSetting::IDRemoteWeather = numberOf("IDRemoteWeather");
    GameSetting::Url_DecorUI = textOf("Url_DecorUI");
    GameSetting::TimeStartUI = textOf("TimeStartUI");
    GameSetting::TimeEndUI = textOf("TimeEndUI");
    GameSetting::TimeStartWeather = textOf("TimeStartWeather");
    GameSetting::TimeEndWeather = textOf("TimeEndWeather");
    if (isShipped)
    {
        MoveToNow(GameSetting::TimeStartUI, GameSetting::TimeEndUI);
        MoveToNow(GameSetting::TimeStartWeather, GameSetting::TimeEndWeather);
    }
    FetchWhatIsMissing();
}

void DownloadDecor::UnpackTheme()
{
    ByteBrewTracking::CustomEventTracking("EndDownloadDecorEvent");
    const auto archive = Files::DataFolder() / (PackName() + ".zip");
    if (Archive::Unpack(archive, Files::DataFolder(), {.only = PackName(), .isPack = true}))
        Preferences::SetInt(VersionKey(), GameSetting::FlagDownload);
}

void DownloadDecor::OnDownloadError()
{
    DownloadHandle::OnDownloadError();
    downError |= IndexDownload == kPack && uwr.Answer().code != kFound;
}

std::shared_ptr<Pack> DownloadDecor::OpenPack()
{
    if (!assetBundleDecorUI)
        assetBundleDecorUI = DownloadBundle::LoadBundle(PackName());
    return assetBundleDecorUI;
}
