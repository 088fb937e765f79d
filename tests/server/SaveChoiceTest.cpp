#include "server/SaveChoice.h"
#include "RunningServer.h"
#include "server/ConfirmLogin.h"
#include "storage/Records.h"

#include <gmock/gmock.h>
#include <nlohmann/json.hpp>

using testing::HasSubstr;

namespace
{
constexpr const char* kPush = "user_sync_data";

struct Choice : RunningServer
{
    static int Gems() { return DataManager::m_DataCurrency().CurrentGem(); }
    static int Level() { return DataManager::GetDataWorldmap(1).Level(); }

    // Another device of the same player uploads a game of its own.
    void OtherDevice(int level, int gems, int hospital = 2)
    {
        const std::string save = R"({"world1_i":{"ch":"{\"level\":)" + std::to_string(level) +
                                 R"(,\"HospitalUnlocked\":)" + std::to_string(hospital) +
                                 R"(}"},"currency_i":{"ch":"{\"player_gem\":)" + std::to_string(gems) + "}\"}}";
        const std::string id = std::to_string(DataLoginUtils::SyncUserId());
        const auto answer =
            server.Ask(kPush, {{"user_id", id}, {"device_id", "Other"}, {"data_sync", save}, {"is_force_update", "1"}});
        ASSERT_THAT(answer, HasSubstr(R"("status":"0")"));
    }

    // Until the other device's upload is noticed.
    void Conflict()
    {
        LogIn();
        Play(10);
        SetLevel(9);
        OtherDevice(30, 555);
        Play(10);
    }

    // Logs in to a server that has this save of the player.
    void MeetSave(const std::string& save)
    {
        logins = pushes = forced = 0;
        const auto answer = [this, save](const HttpRequest& request)
        {
            const bool isLogin = request.url.ends_with("user_login_by_device_id");
            const bool isPush = request.url.ends_with(kPush);
            const std::pair<std::string, std::string> force("is_force_update", "1");
            logins += isLogin;
            pushes += isPush;
            forced += isPush && std::ranges::count(request.form, force) > 0;
            const bool isRefused = isPush && refuses;
            const Json data = isLogin     ? Json{{"user_id", 7}, {"all_data", save}}
                              : isRefused ? Json{{"need_relogin", 1}}
                                          : Json::object();
            return HttpAnswer{.code = 200, .text = JsonText({{"status", isRefused ? "1" : "0"}, {"data", data}})};
        };
        OpenMap();
        SetLevel(9);
        Http::AnswerWith(answer);
        APIServerManager::Begin();
        Play(60);
    }
    int logins = 0, pushes = 0, forced = 0;
    bool refuses = false; // each upload, as where a proxy drops the device's name
};
}

TEST(SaveChoice, TheFirstDifferenceDecides)
{
    using Progress = std::array<int, 5>; // map, level, upgrades, gems, coins
    const struct
    {
        Progress local, server;
        bool isLocalFurther;
    } cases[] = {
        {{2, 3}, {1, 40}, true},
        {{1, 8, 9}, {1, 9, 0}, false},
        {{1, 1, 5, 0, 0}, {1, 1, 4, 9, 9}, true},
        {{1, 1, 0, 1, 9}, {1, 1, 0, 2, 0}, false},
        {{1, 1, 0, 0, 4}, {1, 1, 0, 0, 5}, false},
        {{1, 1, 0, 0, 5}, {1, 1, 0, 0, 5}, true},
    };
    const auto summary = [](const Progress& progress)
    {
        StorageData save;
        std::tie(save.mapId, save.levelId, save.countUpgrade, save.playerGem, save.coins) = std::tuple_cat(progress);
        return save;
    };
    for (const auto& [local, server, isLocalFurther] : cases)
        EXPECT_EQ(SaveChoice::IsLocalFurther(summary(local), summary(server)), isLocalFurther);
}

// What is asked only where something would be lost.
TEST_F(Choice, DependsOnWhatWasPlayedWhereSinceTheLastCommonSave)
{
    struct Game
    {
        int level, gems, cards;
    };
    const Game none{}, start{9, 5, 3}, further{12, 5, 3};
    const Game guest{-1, 0, 0};     // whose game waits online
    const Game uncounted{9, 5, -1}; // as versions before left the cards
    const struct
    {
        const char* what;
        Game common, here, there;
        bool isSent; // all that was done here, as far as this device knows
        std::string goesOn;
    } cases[] = {
        {"played there", start, start, further, true, "there"},
        {"played here", start, further, start, false, "here"},
        {"decorated here", start, {9, 5, 1}, start, false, "here"},
        {"a present here, played there", start, {9, 8, 4}, further, false, "there"},
        {"played on both", start, {10, 5, 3}, further, false, "asked"},
        {"played here since an older version", uncounted, further, start, false, "here"},
        {"played there since an older version", uncounted, start, further, true, "there"},
        {"a guest has just begun", guest, {5, 5, 3}, further, false, "there"},
        {"a game that was never online has just begun", none, {5, 5, 3}, further, false, "asked"},
        {"a guest has played", guest, start, further, false, "asked"},
        {"the account has just begun", none, further, {1, 0, 1}, false, "here"},
        {"an older version lay idle", none, start, further, true, "there"},
        {"an older version was played without a login", none, further, start, true, "asked"},
        {"an older version was played without a connection", none, start, further, false, "asked"},
        {"the same, saved by an older version", none, start, start, true, "there"},
    };
    const auto play = [](const Game& game)
    {
        DataWorldmap& map = DataManager::GetDataWorldmap(1);
        map.Level(game.level);
        map.CurrentCoin(0);
        map.TotalCard(game.cards);
        DataManager::m_DataCurrency().CurrentGem(game.gems);
        std::vector<int> progress = StorageData::Local().Progress();
        if (game.cards < 0)
            progress.pop_back();
        return progress;
    };
    LogIn();
    for (const auto& [what, common, here, there, isSent, goesOn] : cases)
    {
        SaveUpload::Instance->StopSyncAfterSeconds();
        const std::vector<int> progress = play(there);
        const ServerSave save{.all_data = JsonText({{"world1_i", DataManager::GetDataWorldmap(1).IntValuesToJson()},
                                                    {"currency_i", DataManager::m_DataCurrency().IntValuesToJson()}})};
        DataLoginUtils::SyncProgress(common.level > 0 ? ToText(play(common)) : "");
        DataLoginUtils::SyncAllDatas(isSent ? 0 : 1);
        DataLoginUtils::GuestId(common.level < 0 ? 1 : 0);
        play(here);
        SaveChoice::Instance->DoChooseData(save, [] {});
        Play(1);
        const bool isThere = StorageData::Local().Progress() == progress;
        EXPECT_EQ(ConfirmLogin::Instance ? "asked" : isThere ? "there" : "here", goesOn) << what;
        Interface().ClearAllPopWindows(); // as when the map is left
        Play(10);
        EXPECT_EQ(static_cast<bool>(ConfirmLogin::Instance), goesOn == "asked") << what;
        SaveChoice::Instance->Forget();
        Play(1);
    }
}

TEST_F(Choice, TheServersGameCanBeTaken)
{
    Preferences::SetString("EventEmergencyRush", "runs"); // which no save carries
    Conflict();
    ASSERT_TRUE(ConfirmLogin::Instance);
    EXPECT_EQ(ConfirmLogin::Instance->txtLevelServer->Text(), "Level 30");
    EXPECT_EQ(ConfirmLogin::Instance->txtLevelLocal->Text(), "Level 9");
    game.Back();
    EXPECT_TRUE(ConfirmLogin::Instance);
    server.requests.clear();
    Play(30); // nothing is uploaded before the player has chosen
    EXPECT_TRUE(server.requests[kPush].empty());

    game.Tap("server/confirm");
    EXPECT_TRUE(game.Until([] { return Scenes::Current() == "MapHos2"; }));
    EXPECT_EQ(Level(), 30);
    EXPECT_EQ(Gems(), 555);
    EXPECT_EQ(Preferences::GetString("EventEmergencyRush"), "runs");
    Play(10);
    EXPECT_FALSE(ConfirmLogin::Instance);
    EXPECT_THAT(server.Player(DataLoginUtils::SyncUserId()), HasSubstr(DataLoginUtils::GetDeviceID()));
}

TEST_F(Choice, TheServersGameIsTakenAsItIsByThen)
{
    Conflict();
    OtherDevice(37, 600); // while the question stands there
    game.Tap("server/confirm");
    EXPECT_TRUE(game.Until([] { return Level() == 37; }, 20)) << Level();
    Play(10);
    EXPECT_THAT(server.Player(DataLoginUtils::SyncUserId()), HasSubstr(R"(\"level\":37,)"));
}

TEST_F(Choice, NobodyIsAskedWhereOnlyOneDeviceWasPlayed)
{
    LogIn();
    Play(10);
    OtherDevice(30, 555);
    Preferences::SetInt("SyncAllDatas", 1); // such as for a new life
    Play(20);
    EXPECT_FALSE(ConfirmLogin::Instance);
    EXPECT_EQ(Level(), 30);

    OtherDevice(30, 555);
    SetLevel(31);
    Play(20);
    EXPECT_FALSE(ConfirmLogin::Instance);
    EXPECT_EQ(Level(), 31);
    EXPECT_THAT(server.Player(DataLoginUtils::SyncUserId()), HasSubstr(R"(\"level\":31,)"));
}

TEST_F(Choice, WhatIsWonDuringAnUploadIsNotKnownToTheServer)
{
    LogIn();
    Play(10);
    SetLevel(9);
    server.requests.clear();
    server.Delay(kPush, 2);
    ASSERT_TRUE(game.Until([this] { return !server.requests[kPush].empty(); }, 10));
    SetLevel(10);
    Play(2.1);
    OtherDevice(30, 555);
    Play(10);
    EXPECT_TRUE(ConfirmLogin::Instance);
}

TEST_F(Choice, WhoHasBuiltEverythingComesToTheLastHospital)
{
    constexpr int kAnnounced = 7; // it is open, but there is nothing yet
    LogIn();
    Play(10);
    SetLevel(9);
    OtherDevice(341, 555, kAnnounced);
    Play(10);
    game.Tap("server/confirm");
    EXPECT_TRUE(game.Until([] { return Scenes::Current() == "MapHos6"; })) << Scenes::Current();
}

TEST_F(Choice, TheGameHereCanBeKept)
{
    Conflict();
    game.Tap("local/confirm");
    Play(10);
    EXPECT_EQ(Level(), 9);
    EXPECT_THAT(server.Player(DataLoginUtils::SyncUserId()), HasSubstr(R"(\"level\":9,)"));
}

// It opens by itself, perhaps over a price.
TEST_F(Choice, ATapThatWasMeantForSomethingElseChoosesNothing)
{
    LogIn();
    Play(10);
    SetLevel(9);
    OtherDevice(30, 555);
    ASSERT_TRUE(game.Until([] { return static_cast<bool>(ConfirmLogin::Instance); }, 20));
    Play(0.35);
    game.Tap("server/confirm");
    Play(1);
    ASSERT_TRUE(ConfirmLogin::Instance);
    game.Tap("local/confirm");
    Play(10);
    EXPECT_EQ(Level(), 9);
}

TEST_F(Choice, ARunningLevelIsNotInterrupted)
{
    LogIn();
    Play(10);
    GameSetting::STATE_GAME = StateGame::GAMEPLAY;
    SetLevel(9);
    OtherDevice(30, 555);
    Play(20);
    EXPECT_FALSE(ConfirmLogin::Instance);
    GameSetting::STATE_GAME = StateGame::MAP;
    Play(1);
    EXPECT_TRUE(ConfirmLogin::Instance);
}

TEST_F(Choice, WhoHasNoSaveOnTheServerKeepsHisGameAndUploadsIt)
{
    for (const char* const none : {"", "[]"})
    {
        MeetSave(none);
        EXPECT_EQ(logins, 1) << none;
        EXPECT_GE(forced, 1) << none;
        EXPECT_EQ(Level(), 9) << none;
    }
}

TEST_F(Choice, WhoIsRefusedPausesBeforeTheNextLogin)
{
    refuses = true;
    MeetSave("[]");
    EXPECT_GE(logins, 4);
    EXPECT_LE(logins, 13);
}

TEST_F(Choice, ASaveThatCannotBeReadIsReplacedOnlyIfThePlayerSaysSo)
{
    MeetSave(R"({"world1_i":"{\"level\":99}","currency_i":"[]"})");
    EXPECT_EQ(Level(), 9);
    ASSERT_TRUE(ConfirmLogin::Instance);
    game.Tap("server/confirm"); // later
    DataManager::m_DataCurrency().CurrentGem(70);
    Play(60);
    EXPECT_FALSE(ConfirmLogin::Instance);
    EXPECT_EQ(std::pair(logins, pushes), std::pair(1, 0));

    APIServerManager::LogOutFB(); // needs his save to be safe
    Play(1);
    ASSERT_TRUE(ConfirmLogin::Instance);
    Interface().ClearAllPopWindows(); // as when the map is left
    Play(60);
    EXPECT_EQ(pushes, 0);
    Play(30 * 60);
    ASSERT_TRUE(ConfirmLogin::Instance);
    game.Tap("local/confirm");
    Play(10);
    EXPECT_EQ(forced, 1);
    EXPECT_EQ(Gems(), 70);
}
