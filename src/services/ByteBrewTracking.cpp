/*
 * Asks the remote configuration for version-specific addresses and settings, and reports the first
 * start of the game. OnEnable has to run before the remote settings are read, because it prepares
 * the version text that their keys end with. StartRemoteConfig then sets a request and a timer
 * running side by side. Either the answer or the timer's limit makes DataController go on with the
 * version file.
 */
#include "services/ByteBrewTracking.h"

#include "core/Callbacks.h"
#include "data/DataLoginUtils.h"
#include "data/StorageData.h"
#include "foundation/GameConstan.h"
#include "foundation/GameSetting.h"
#include "foundation/GameUtils.h"
#include "foundation/MonoExtensions.h"
#include "scene/Scenes.h"
#include "services/RemoteConfiguration.h"
#include "startup/DataController.h" // upwards: the start waits for the remote settings

namespace
{
constexpr float kLongestWait = 10; // seconds
}

void ByteBrewTracking::OnEnable()
{
    CurrentVersion = GameConstan::AppVersion;
    // Version "1.2.3" becomes "123", so the database address is looked up as "DB_URL_123".
    std::erase(CurrentVersion, '.');
    ReportFirstOpen();
}

void ByteBrewTracking::StartRemoteConfig()
{
    // With no address to ask or no internet there is nothing to wait for, so neither timer nor
    // request is started.
    if (DownloadHandle::Url_FileConfig.empty() || !GameUtils::CheckHasInternet())
        return DataController::Instance->SetVersionInfo(true);

    timeOutRemote = 0;
    timeOut = MonoExtensions::InvokeRepeatingSafe(
        Ref<Component>(this), [this] { CountTimeOut(); }, RealSeconds{1}, RealSeconds{1});
    CustomEventTracking("StartGetRemoteConfig");
    RemoteConfiguration::Request(Ref<Entity>(this), Bound(this, &ByteBrewTracking::OnRemoteConfig));
}

void ByteBrewTracking::ReportFirstOpen()
{
    constexpr const char* kFirstOpen = "first_open";
    if (Preferences::HasKey(kFirstOpen))
        return;
    CustomEventTracking(kFirstOpen, {{"first_version", GameConstan::AppVersion}, {"sceneName", Scenes::Current()}});
    // The key marks the report as done for later starts, and its date is what
    // FacebookManager::Init counts the player's days from.
    Preferences::SetString(kFirstOpen, DateTime::LocalNow().Text());
}

void ByteBrewTracking::CountTimeOut()
{
    // Ticks come one second apart, the first after a second: the tenth makes this 10 < 10, which
    // is false, and ends the wait.
    if (++timeOutRemote < kLongestWait)
        return;
    timeOut.Stop();
    if (DataController::Instance)
        DataController::Instance->StartDownFileVersion();
}

// It may also come when nobody waits any more. Its addresses then count for what is still to be downloaded.
void ByteBrewTracking::OnRemoteConfig()
{
    timeOut.Stop();
    ReadRemoteConfig();
    if (DataController::Instance)
        DataController::Instance->StartDownFileVersion();
    CustomEventTracking("RemoteConfigComplete", {{"DeviceName", StorageData::DeviceName()},
                                                 {"DeviceID", DataLoginUtils::GetDeviceID()},
                                                 {"URL", DownloadHandle::Url_Database}});
    CustomEventTracking("EndGetRemoteConfig");
}

void ByteBrewTracking::ReadRemoteConfig()
{
    const auto read = [](const char* key, const std::string& otherwise)
    { return RemoteConfiguration::Get(key + CurrentVersion, otherwise); };
    GameSetting::AB_Test = read("StateABTest", "OFF");
    if (GameSetting::AB_Test != "ON")
    {
        // Without the test the addresses stay as they are, and the version comes from what is
        // saved on the device.
        GameSetting::versionDB = Preferences::GetString("VersionDBRemote" + CurrentVersion);
        return;
    }
    // The present address is its own fallback, so a missing key changes nothing.
    DownloadHandle::Url_Database = read("DB_URL_", DownloadHandle::Url_Database);
    DownloadHandle::Url_FileConfig = read("FileConfig_", DownloadHandle::Url_FileConfig);
    GameSetting::versionDB = read("VersionDB", "");
}
