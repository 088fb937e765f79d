/*
 * Prepares the settings, runs the loading bar and leads through up to three downloads to the menu
 * scene. StartDownFileVersion begins the chain: the version file may call for the database, and
 * CheckNextScene may add a picture before the menu. IndexDownload has to be set before each
 * DownloadFile, because OnSavedToDisk and OnDownloadError choose the next step by it. A failed
 * download goes on with what is already there. The bar runs beside all this and doesn't measure
 * it.
 */
#include "startup/DataController.h"

#include "core/Clocks.h"
#include "core/Log.h"
#include "core/Random.h"
#include "downloads/ContentDatabase.h"
#include "downloads/DownloadDecor.h"
#include "foundation/ConnectDB.h"
#include "foundation/GameConstan.h"
#include "foundation/GameSetting.h"
#include "foundation/I18nManager.h"
#include "foundation/Services.h"
#include "map/SceneLoadingHandle.h"
#include "services/ByteBrewTracking.h"
#include "services/GDPRController.h"
#include "services/RemoteConfiguration.h"
#include "storage/Files.h"

namespace
{
enum Download
{
    kVersionFile = 1,
    kDatabase,
    kUpdatePicture
};

constexpr const char* kVersionDB = "VersionDB"; // the last version file that could be read
// The download has a name of its own, so an unreadable answer can't overwrite the last good file.
constexpr const char* kFreshVersionDB = "VersionDB.new";
constexpr const char* kUpdatePictureUrl = "/files/hospital/Android/Bundle/bg_content.png";

void SetVersionOfPlayer()
{
    constexpr const char *kCurrent = "CurrentVersion", *kStart = "StartVersion";
    // A first start writes both keys. Where only StartVersion is absent, it is copied from
    // CurrentVersion, the earliest version still known.
    if (!Preferences::HasKey(kCurrent))
    {
        Preferences::SetString(kCurrent, GameConstan::AppVersion);
        Preferences::SetString(kStart, GameConstan::AppVersion);
    }
    else if (!Preferences::HasKey(kStart))
        Preferences::SetString(kStart, Preferences::GetString(kCurrent));
}

void SetLanguage()
{
    const std::string& language = I18nManager::CurrentLanguage();
    if (language.empty() || language == "Vietnamese" || language == "Thai")
        I18nManager::CurrentLanguage("English");
}

std::string LocalVersionFile()
{
    // The cached file counts only for the app version it was kept under; otherwise the shipped one
    // is read.
    if (Preferences::GetString("VersionApp") == GameConstan::AppVersion)
        if (auto cached = Files::Read(Files::DataFolder() / kVersionDB))
            return *std::move(cached);
    // If that can't be read either, "{}" still parses, and SetVersionInfo treats it as nothing to
    // apply.
    return Files::Read(Files::ShippedFolder() / "hospital_config.json").value_or("{}");
}

std::string UpdatePictureKey()
{
    // The version is part of the key, so each new version can have its picture fetched once.
    return "DownLoadSprUpdate" + GameSetting::strVersion;
}

bool WantsUpdatePicture()
{
    return GameSetting::strState == "ON" &&
           GameConstan::CompareString(GameConstan::AppVersion, GameSetting::strVersion) &&
           !Preferences::HasKey(UpdatePictureKey());
}
}

void DataController::OnCreate()
{
    Instance = Ref<DataController>(this);
    GameSetting::STATE_GAME = StateGame::DOWNLOAD;
    Services::StartConnectivity();
    SetVersionOfPlayer();
    SetLanguage();
}

void DataController::ChooseServer() const
{
    const bool live = stateDatabase == STATEDATABASE::LIVE, local = stateDatabase == STATEDATABASE::LOCAL;
    // A local setup with a content server works as DEV; without a server it stays LOCAL.
    GameSetting::_stateDatabase = local && !contentServer.empty() ? STATEDATABASE::DEV : stateDatabase;
    RemoteConfiguration::Url = remoteConfiguration;
    // Without a server both addresses stay empty, and whatever isn't LIVE uses the Dev paths.
    Url_FileConfig = contentServer.empty() ? "" : contentServer + (live ? Url_FileConfigLive : Url_FileConfigDev);
    Url_Database = contentServer.empty() ? "" : contentServer + (live ? Url_DatabaseLive : Url_DatabaseDev);
}

void DataController::OnEnable()
{
    timeNextScene = Clocks::Real();
}

void DataController::StartDownFileGDPR()
{
    if (!contentServer.empty())
        StartRoutine(DownloadConfigGDPR());
}

Routine DataController::DownloadConfigGDPR()
{
    constexpr float kLongest = 5; // seconds
    const auto file = Files::DataFolder() / "GDPR";
    const std::string url = contentServer + Url_FileConfigGDPR + std::to_string(static_cast<long>(Clocks::Real()));
    const HttpCall call = Http::Send(Ref<Entity>(this), {.url = url, .timeout = kLongest, .file = file});
    while (!call.IsDone())
        co_await NextFrame{};
    // After a failure or a timeout the GDPR setting stays as it was.
    if (call.Answer().Succeeded())
        GDPRController::SetGDPR(Files::Read(file).value_or(""));
}

void DataController::OnFirstFrame()
{
    // Comes first because it fills in the addresses that later steps use.
    ChooseServer();
    StartDownFileGDPR();
    InitLoadingFake();
    // The point where Fill stops, a little different at each start.
    maxPercentDownload = Random::Float(0.45f, 0.55f);
    GameSetting::_currentProcessValue = maxPercentDownload; // from where the menu's bar goes on
    ByteBrewTracking::timeOpenGameToMap = Clocks::Real();
    ByteBrewTracking::isStartGame = true;
    CountSession();
    ByteBrewTracking::Instance->StartRemoteConfig();
    if (!DownloadDecor::Instance)
        GameObject::Create("DownloadDecor")->Add<DownloadDecor>();
    DownloadDecor::Instance->CheckDownloadJsonDecorEvent(contentServer);
}

void DataController::CountSession()
{
    const std::string now = DateTime::LocalNow().Text();
    // session_start keeps the very first start, while session_play below is overwritten by each
    // one.
    if (!Preferences::HasKey("session_start"))
        Preferences::SetString("session_start", now);
    Preferences::SetInt("session_count", Preferences::GetInt("session_count") + 1);
    Preferences::SetString("session_play", now);
    Preferences::SetInt("totalAdsInter", 0);
    Preferences::SetInt("totalAdsReward", 0);
    // The length of the session before was left behind when it paused.
    Preferences::SetInt("time_playing", Preferences::GetInt("time_playing") + Preferences::GetInt("time_playingTemp"));
    // Deleted once it is added, or the next start could count the same time twice: 300 and 60 make
    // 360, then 420.
    Preferences::DeleteKey("time_playingTemp");
}

void DataController::InitLoadingFake()
{
    fillAmountFake = static_cast<float>(percentFake) / 100;
    isPauseLoadFake = false;
    ShowFill();
    StartLoadingFake();
}

void DataController::StartLoadingFake()
{
    StartRoutine(Fill());
}

Routine DataController::Fill()
{
    // At half a bar a second and a limit of 0.5 this takes about a second. The rest of the bar is
    // left to the menu.
    while (percentFake <= 99 && fillAmountFake < maxPercentDownload)
    {
        fillAmountFake = std::clamp(fillAmountFake + Clocks::FrameTime() * speedLoadFake, 0.f, 1.f);
        percentFake = static_cast<int>(std::nearbyint(fillAmountFake * 100));
        // The step that reaches the limit isn't drawn, so the text doesn't go past it.
        if (fillAmountFake < maxPercentDownload)
            ShowFill();
        co_await NextFrame{};
    }
    isPauseLoadFake = true;
}

void DataController::ShowFill()
{
    progressBar->Value(fillAmountFake);
    txtPercent->Text(I18nManager::GetTextI18n("Loading_process") + std::to_string(percentFake) + "%");
}

void DataController::StartDownFileVersion()
{
    // Sets the flag and reads its old value in one go, so a second call leaves here.
    if (std::exchange(isStartDownFileVersion, true))
        return;
    ByteBrewTracking::CustomEventTracking("StartDownloadFlagDB");
    IndexDownload = kVersionFile;
    DownloadFile(Url_FileConfig, kFreshVersionDB, {.timeout = timeoutVersion, .most = 100'000});
}

void DataController::SetVersionInfo(bool isLocal)
{
    const auto fresh = Files::DataFolder() / kFreshVersionDB;
    const auto info = Parse(isLocal ? LocalVersionFile() : Files::Read(fresh).value_or(""));
    // The call with true can't come back to this line, so the fallback happens once at most.
    if (!isLocal && !info) // such as the login page of a hotel
        return SetVersionInfo(true);
    std::error_code ignored;
    // Replaces the cached file only after the new one was parsed. A failed rename does no harm to
    // this start, as the contents are already in info.
    if (!isLocal)
        std::filesystem::rename(fresh, Files::DataFolder() / kVersionDB, ignored);
    // The order matters: info is tested before it is used, and an empty object never reaches
    // SetData.
    const bool applied = info && !info->Empty() && SetData(*info);
    // Only a fresh version file can start the database download; with local information the game
    // goes on with the database it has.
    if (!isLocal && applied && ContentDatabase::IsOutdated())
        StartDownDatabase();
    else
        CheckNextScene();
}

void DataController::StartDownDatabase()
{
    if (std::exchange(isStartDownDatabase, true))
        return;
    IndexDownload = kDatabase;
    ByteBrewTracking::CustomEventTracking("StartDownloadDatabase");
    // Without an address there will be no callback, so the next step has to be called here.
    if (Url_Database.empty())
        CheckNextScene();
    else
        DownloadFile(Url_Database, GameConstan::dataName, {.timeout = timeoutDatabase, .most = 20'000'000});
}

void DataController::OnSavedToDisk()
{
    DownloadHandle::OnSavedToDisk();
    switch (IndexDownload)
    {
    case kVersionFile:
        ByteBrewTracking::CustomEventTracking("EndDownloadFlagDB");
        return SetVersionInfo(false);
    case kDatabase:
        // A database that can't be unpacked only leaves out the event; the game goes on to the
        // menu all the same.
        if (ContentDatabase::Unpack())
            ByteBrewTracking::CustomEventTracking("DownloadDBComplete");
        isStartDownDatabase = false;
        return CheckNextScene();
    case kUpdatePicture:
        // Written only after success, so a failed picture is asked for again at the next start.
        Preferences::SetString(UpdatePictureKey(), "OK");
        return LoadSceneMenu();
    }
}

void DataController::OnDownloadError()
{
    DownloadHandle::OnDownloadError();
    switch (IndexDownload)
    {
    case kVersionFile:
        return SetVersionInfo(true);
    case kDatabase:
        return CheckNextScene();
    case kUpdatePicture:
        return LoadSceneMenu();
    }
}

void DataController::CheckNextScene()
{
    ByteBrewTracking::CustomEventTracking("StartLoadSceneMenu");
    ConnectDB::LoadConfigTypeUser();
    ConnectDB::LoadCountry();
    ConnectDB::LoadCountryT1();
    ConnectDB::LoadDataAdsInterRemote();
    ConnectDB::LoadSetFashionIAP();
    // Both outcomes of the picture lead to LoadSceneMenu and not back here, so this can't go round
    // in a circle.
    if (assetServer.empty() || !WantsUpdatePicture())
        return LoadSceneMenu();
    IndexDownload = kUpdatePicture;
    DownloadFile(assetServer + kUpdatePictureUrl, "bg_content", {.timeout = timeoutVersion, .most = 5'000'000});
}

void DataController::LoadSceneMenu()
{
    // timeNextScene is the clock reading from OnEnable.
    ByteBrewTracking::TrackCompleteScene(timeNextScene);
    ConnectDB::LoadFashionName();
    SceneLoadingHandle::Instance->LoadSceneMainMenu();
}
