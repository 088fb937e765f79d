/*
 * Follows the game from its loading scene to the map against a real local server, with good, bad
 * and missing answers. Tests write files into a temporary folder, which the server hands out, and
 * Addresses puts the matching addresses into DataController when the loading scene opens. The
 * files and addresses must therefore be ready before ReachesMap. Afterwards the tests look at the
 * settings, the preferences and the data folder to see what was accepted.
 */
#include "../engine/TemporaryFolder.h"
#include "../engine/net/LocalServer.h"
#include "Wardvale.h"
#include "app/TestGame.h"
#include "data/DataManager.h"
#include "foundation/GameConfigManager.h"
#include "foundation/GameConstan.h"
#include "foundation/GameSetting.h"
#include "foundation/TableGameConfig.h"
#include "net/NetworkLink.h"
#include "popups/TopbarManager.h"
#include "scene/Scenes.h"
#include "services/RemoteConfiguration.h"
#include "startup/DataController.h"
#include "storage/Files.h"
#include "text/Replace.h"

#include <thread>
#include <zip.h>

namespace
{
// Gives the shipped loading scene the addresses that a build would write into it.
class Addresses final : public Component
{
public:
    std::string contentServer, remoteConfiguration;

    void OnCreate() override
    {
        // The object has to outlive changes of scene, since it is made before the loading scene
        // opens and a test may open that scene twice.
        Object()->Persistent(true);
        Scenes::WhenLoaded({this, &Addresses::OnSceneLoaded});
    }
    void OnSceneLoaded(const std::string&)
    {
        if (!DataController::Instance)
            return;
        DataController::Instance->contentServer = contentServer;
        DataController::Instance->remoteConfiguration = remoteConfiguration;
        // Short limits, so that the slow servers in these tests cost a third of a second instead
        // of a long wait.
        DataController::Instance->timeoutVersion = DataController::Instance->timeoutDatabase = 0.3f;
    }
};

// The way from the loading scene to the map, with a real server.
class Start : public testing::Test
{
protected:
    Start()
    {
        NetworkLink::SetByHand(true);
        Http::AnswerWith({}); // the real network
        addresses = GameObject::Create("addresses")->Add<Addresses>();
        // Folder and server are members, so they exist before this body runs and Served can use
        // them.
        addresses->contentServer = Served("");
    }

    void WriteVersionFile(std::string_view text)
    {
        // The first character is the slash that joins the path to the server's address. With it
        // the path would count as absolute and lead out of the folder.
        Files::Write(folder / std::string(DownloadHandle::Url_FileConfigDev).substr(1), text);
    }
    void WriteDatabase(std::string_view config, const std::string& outermost = "Database")
    {
        const auto file = folder / std::string(DownloadHandle::Url_DatabaseDev).substr(1);
        // The archive library doesn't make missing folders.
        std::filesystem::create_directories(file.parent_path());
        zip_t* const zip = zip_open(file.c_str(), ZIP_CREATE | ZIP_TRUNCATE, nullptr);
        const std::string name = outermost + "/Game_config.json";
        // The library keeps a pointer to the text and doesn't copy it. The text is read in
        // zip_close, so it has to live until then.
        zip_file_add(zip, name.c_str(), zip_source_buffer(zip, config.data(), config.size(), 0), 0);
        zip_close(zip);
    }
    std::string Served(const std::string& name) const
    {
        std::string path = folder.path.string();
        // A space in the folder's path would break the address.
        Replace(path, " ", "%20");
        return server.address + "file" + path + name;
    }
    void NameOtherAddresses(const std::string& versionFile, const std::string& database)
    {
        // The text is put together without escaping, so the addresses must not hold quotation
        // marks or backslashes.
        Files::Write(folder / "remote.json", R"({"StateABTest100": "ON", "FileConfig_100": ")" + versionFile +
                                                 R"(", "DB_URL_100": ")" + database + R"("})");
        addresses->remoteConfiguration = Served("/remote.json");
    }

    // Frames of the game last as long as the answers of a real server need.
    bool ReachesMap(const std::string& map = "MapHos1")
    {
        Scenes::Open("SceneDownload");
        const auto isThere = [&map] { return Scenes::Current() == map; };
        // Each round sleeps for a millisecond, so 3000 of them give the server at least three real
        // seconds. One frame runs before the scene is looked at for the first time.
        int frames = 3000;
        do
        {
            game.Frames();
            std::this_thread::sleep_for(std::chrono::milliseconds(1));
        } while (--frames > 0 && !isThere());
        return isThere();
    }

    TestGame game{Known()};
    const TemporaryFolder folder;
    const LocalServer server;
    Ref<Addresses> addresses;

private:
    static std::uint64_t Known()
    {
        TestGame::game = Wardvale();
        return 1;
    }
};
}

TEST_F(Start, OfflineToTheMapWithoutAskingAnybody)
{
    // The network counts as present here, but without this object no test addresses are filled in.
    // Any request at all then fails the test.
    addresses->Object()->Destroy();
    Http::AnswerWith(
        [](const HttpRequest& request)
        {
            ADD_FAILURE() << request.url;
            return HttpAnswer{.error = "offline"};
        });
    Scenes::Open("SceneDownload");
    EXPECT_TRUE(game.Until([] { return Scenes::Current() == "MapHos1"; }, 2));
    game.Frames(2);
    EXPECT_TRUE(TopbarManager::Instance->topbarMapController);
    EXPECT_EQ(Preferences::GetString("CurrentVersion"), GameConstan::AppVersion);
    EXPECT_EQ(Preferences::GetInt("session_count"), 1);
    // 26 holds when no version file names another level. The tests below use 30, 31 and 32, so
    // this value can't pass for theirs.
    EXPECT_EQ(GameSetting::LevelUnlock_Social, 26);
}

TEST_F(Start, BadServersDelayButNeverStopIt)
{
    Files::Write(folder / "hospital.json", R"({"db": "7"})");
    // It begins with the letters of a real archive, so a look at the start alone wouldn't find it
    // out.
    Files::Write(folder / "broken.zip", "PK, but no archive");
    const std::string versionFile = Served("/hospital.json");
    struct
    {
        // In the first four cases the version file itself fails, in the other five it is good and
        // the database fails. The order matters, because the cases share one data folder and a
        // good version file may leave something in it.
        std::string versionFile, database;
    } const cases[] = {
        {server.address + "slow/1", ""},          {server.address + "status/503", ""},
        {server.address + "endless", ""},         {server.address + "echo", ""}, // a page where a file should be
        {versionFile, server.address + "slow/1"}, {versionFile, server.address + "status/404"},
        {versionFile, server.address + "cut"},    {versionFile, server.address + "endless"},
        {versionFile, Served("/broken.zip")},
    };
    for (const auto& [versionFile, database] : cases)
    {
        NameOtherAddresses(versionFile, database);
        EXPECT_TRUE(ReachesMap()) << versionFile << ' ' << database;
        EXPECT_FALSE(Preferences::HasKey("VersionApp")) << database;
        const bool isKept = std::filesystem::exists(Files::DataFolder() / "VersionDB");
        // A version may be kept after a database was tried, but not if the version file was bad.
        EXPECT_FALSE(isKept && database.empty()) << versionFile;
    }
}

TEST_F(Start, ANewDatabaseCountsAtOnceAndIsFetchedOnce)
{
    // The spaces around 30 are meant: the number has to be read in spite of them.
    WriteVersionFile(R"({"db": "7", "LevelUnlock_Social": " 30 "})");
    std::string config = Files::Read(Files::ShippedFolder() / "Data/Game_config.json").value();
    // Puts the new entry before the last brace, so {"a": 1} would become {"a": 1, "MaxHeart": 9}.
    // The rest of the table stays as shipped.
    config.insert(config.rfind('}'), R"(, "MaxHeart": 9)");
    WriteDatabase(config);
    ASSERT_TRUE(ReachesMap());
    EXPECT_EQ(GameSetting::LevelUnlock_Social, 30);
    EXPECT_EQ(GameConfigManager::Instance->tableGameConfig.MaxHeart, 9);
    EXPECT_EQ(Preferences::GetString("VersionDB" + std::string(GameConstan::AppVersion)), "7");

    // With the archive removed, a second download would show, as the file would be back after the
    // next start.
    std::filesystem::remove(Files::DataFolder() / "Database.zip");
    ASSERT_TRUE(ReachesMap());
    EXPECT_FALSE(std::filesystem::exists(Files::DataFolder() / "Database.zip"));
}

TEST_F(Start, AnArchiveMayHoldNothingButTables)
{
    WriteVersionFile(R"({"db": "7"})");
    WriteDatabase("{}", "somewhere else");
    ASSERT_TRUE(ReachesMap());
    EXPECT_FALSE(Preferences::HasKey("VersionApp"));
    EXPECT_FALSE(std::filesystem::exists(Files::DataFolder() / "somewhere else"));
}

TEST_F(Start, AnArchiveThatGrowsAHundredfoldIsRefused)
{
    WriteVersionFile(R"({"db": "7"})");
    // Sixty million spaces pack into a tiny archive, so its size on the way gives no hint of what
    // it unpacks to.
    WriteDatabase(std::string(60'000'000, ' '));
    ASSERT_TRUE(ReachesMap());
    EXPECT_FALSE(Preferences::HasKey("VersionApp"));
    EXPECT_FALSE(std::filesystem::exists(Files::DataFolder() / "Database"));
}

TEST_F(Start, WaitsTenSecondsForTheRemoteConfiguration)
{
    addresses->remoteConfiguration = server.address + "slow/60";
    Scenes::Open("SceneDownload");
    // Counts in game time, unlike ReachesMap. Nothing has begun after 9 seconds and it must have
    // by 11, which leaves the tenth in between.
    game.Seconds(9);
    EXPECT_FALSE(DataController::Instance->isStartDownFileVersion);
    EXPECT_TRUE(game.Until([] { return DataController::Instance->isStartDownFileVersion; }, 2));
}

TEST_F(Start, TheRemoteConfigurationMayNameOtherAddresses)
{
    Files::Write(folder / "hospital.json", R"({"LevelUnlock_Social": "31"})");
    NameOtherAddresses(Served("/hospital.json"), "");
    ASSERT_TRUE(ReachesMap());
    EXPECT_EQ(GameSetting::LevelUnlock_Social, 31);
}

TEST_F(Start, AnEndlessRemoteConfigurationIsLeft)
{
    WriteVersionFile(R"({"LevelUnlock_Social": "32"})");
    // This answer never ends, so the game has to give it up and use the version file at the usual
    // address, which says 32.
    addresses->remoteConfiguration = server.address + "endless";
    ASSERT_TRUE(ReachesMap());
    EXPECT_EQ(GameSetting::LevelUnlock_Social, 32);
}

// As on a new device, and after each update.
TEST_F(Start, TheHospitalsPackIsUnpackedBeforeItsMapOpens)
{
    // Without a network the pack can't be downloaded, so it has to come from what is on the
    // device.
    NetworkLink::SetByHand(false);
    GameSetting::IDHospital(5);
    // Claims that the pack is there although nothing has been unpacked in this test.
    Preferences::SetString("DownloadBundleHos5", "1"); // the key alone is not enough
    ASSERT_TRUE(ReachesMap("MapHos5"));
    EXPECT_EQ(GameSetting::IDHospital(), 5);
}
