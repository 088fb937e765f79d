#include "RunningServer.h"
#include "data/DataCommon.h"
#include "foundation/GameUtils.h"
#include "net/HttpTransfer.h"
#include "seasonal/DataSeasonPass.h"
#include "seasonal/SeasonPassManager.h"
#include "server/APIHasEmail.h"

#include <gmock/gmock.h>
#include <thread>

using testing::ElementsAre;
using testing::HasSubstr;

namespace
{
constexpr const char *kDevice = "user_login_by_device_id", *kPush = "user_sync_data";

struct Login : RunningServer
{
    static std::string Name() { return DataManager::GetDataModel().common.GetString(DataKey::CommonKey::PlayerName); }
};
}

TEST_F(Login, ADeviceIsKnownAgain)
{
    LogIn();
    const int id = DataLoginUtils::SyncUserId();
    EXPECT_GT(id, 0);
    EXPECT_EQ(DataLoginUtils::SyncLoginType(), LoginType::Device);
    EXPECT_THAT(server.Player(id), HasSubstr(DataLoginUtils::GetDeviceID()));

    DataLoginUtils::SyncUserId(0); // as if the first answer had been lost
    ServerLogin::Instance->DoLogin();
    Play(1);
    EXPECT_EQ(DataLoginUtils::SyncUserId(), id);
}

TEST_F(Login, AClockThatIsNoTimeChangesNothingOnTheServer)
{
    const auto ask = [&](const std::string& protocol, const std::vector<std::pair<std::string, std::string>>& headers)
    {
        HttpTransfer transfer(
            {.url = server.address + protocol, .form = {{"device_id", "tablet"}}, .post = true, .headers = headers});
        while (HttpTransfer::MoveAll().empty())
            std::this_thread::sleep_for(std::chrono::milliseconds(1));
        return transfer.TakeAnswer().text;
    };
    for (const char* const clock : {"garbage", "+275760/09/13 00:00:00"})
        ask("country", {{"Clock", clock}});
    EXPECT_THAT(ask(kDevice, {}), HasSubstr(R"("status":"0")"));
}

TEST_F(Login, IsTriedAgainEverMoreSeldom)
{
    server.Fault(kDevice, "503", 3);
    server.Fault(kDevice, "lost");
    server.Fault(kDevice, "half");
    LogIn();
    Play(60);
    EXPECT_THAT(server.Waits(kDevice), ElementsAre(5, 7, 10, 14, 14));
    EXPECT_TRUE(ServerLogin::Instance->isLogin);
}

TEST_F(Login, ATakenDeviceIdGivesWayToANewOne)
{
    const std::string first = DataLoginUtils::GetDeviceID();
    Http::AnswerWith(
        [](const HttpRequest&)
        { return HttpAnswer{.code = 200, .text = R"({"status":"1","data":{"need_create_new_device":1}})"}; });
    APIServerManager::Begin();
    Play(2);
    EXPECT_NE(DataLoginUtils::GetDeviceID(), first);
    const std::string second = DataLoginUtils::GetDeviceID();
    Play(2); // it isn't asked every frame
    EXPECT_EQ(DataLoginUtils::GetDeviceID(), second);
}

TEST_F(Login, AChosenNameStays)
{
    DataManager::GetDataModel().common.SetString(DataKey::CommonKey::PlayerName, "Ann");
    Http::AnswerWith(
        [](const HttpRequest&)
        {
            return HttpAnswer{.code = 200,
                              .text =
                                  R"({"status":"0","data":{"user_id":7,"fullname":"Guest7","show_choice_popup":1}})"};
        });
    APIServerManager::Begin();
    Play(1);
    EXPECT_EQ(DataLoginUtils::SyncUserId(), 7);
    EXPECT_EQ(Name(), "Ann");
}

TEST_F(Login, AnAnswerMayCarryItsDataAsAText)
{
    for (const char* const data : {R"({"has_email":3})", R"("{\"has_email\":3}")", R"("{\"has_email\":\"3\"}")"})
    {
        APIHasMailResult result;
        result.Parse(R"({"status":"0","data":)" + std::string(data) + "}");
        EXPECT_TRUE(result.IsSucessRequest()) << data;
        EXPECT_EQ(result.mailCount, 3) << data;
    }
}

TEST_F(Login, WithoutAServerEveryRequestFailsInTheNextFrame)
{
    APIServerManager::Instance->ENABLE = false;
    int code = -1;
    APIServerManager::SendPostAPI(APIHasEmail(), {}, [&](int failed, const std::string&) { code = failed; });
    EXPECT_EQ(code, -1);
    Play();
    EXPECT_EQ(code, 0);
}

TEST_F(Login, AChangedProfileArrivesLater)
{
    LogIn();
    Play(10);
    server.Fault("user_change_profile", "503");
    DataManager::GetDataModel().common.SetString(DataKey::CommonKey::PlayerName, "Zoë");
    GameUtils::SendProfile();
    Play(10);
    EXPECT_THAT(server.Player(DataLoginUtils::SyncUserId()), HasSubstr(R"("fullname": "Zoë")"));
    const std::size_t sent = server.requests["user_change_profile"].size();
    DataManager::m_DataCurrency().CurrentGem(77);
    Play(10);
    EXPECT_EQ(server.requests["user_change_profile"].size(), sent);
}

// --- what is uploaded

TEST_F(Login, TheSaveIsUploadedWheneverItHasChanged)
{
    LogIn();
    Play(20);
    const auto& pushes = server.requests[kPush];
    const std::size_t first = pushes.size();
    EXPECT_GE(first, 1U);

    DataManager::m_DataCurrency().CurrentGem(77);
    Play(20);
    EXPECT_EQ(pushes.size(), first + 1);
    EXPECT_THAT(server.Player(DataLoginUtils::SyncUserId()), HasSubstr(R"(\"player_gem\":77)"));
    EXPECT_EQ(DataLoginUtils::SyncAllDatas(), 0);
}

TEST_F(Login, AStatusDecidesWhenTheNextUploadIsDue)
{
    const struct
    {
        const char* fault;
        std::vector<int> waits;
    } cases[] = {
        {"lost", {5, 7, 10, 14, 14}}, {"404", {5, 7, 10, 14, 14}}, {"408", {5, 7, 10, 14, 14}},
        {"502", {5, 7, 10, 14, 14}},  {"504", {5, 7, 10, 14, 14}}, {"half", {5, 7, 10, 14, 14}},
        {"500", {5, 5, 5, 5, 5}},     {"403", {5, 5, 5, 5, 5}},    {"empty", {5, 5, 5, 5, 5}},
    };
    LogIn();
    Play(10);
    int gems = 100;
    for (const auto& [fault, waits] : cases)
    {
        server.requests.clear();
        server.Fault(kPush, fault, 5);
        DataManager::m_DataCurrency().CurrentGem(++gems);
        Play(65);
        EXPECT_EQ(server.Waits(kPush), waits) << fault;
    }
}

TEST_F(Login, TheSeasonsButtonComesWithALateAnswer)
{
    SetLevel(GameSetting::LevelUnlock_SSP);
    LogIn();
    DataManager::GetDataModel().seasonPass.SetShowIntro(SeasonPassManager::ID(), 1);
    SeasonPassManager::ShowSeasonPass = false; // as at the next start
    server.Delay("event_getall_config_ssp", 5);
    LogIn();
    EXPECT_FALSE(MapButtonController::FindButton("btnSeasonPass"));
    EXPECT_TRUE(game.Until([] { return static_cast<bool>(MapButtonController::FindButton("btnSeasonPass")); }, 10));
}

TEST_F(Login, OneUploadIsUnderWayAtATime)
{
    LogIn();
    Play(10);
    server.requests.clear();
    server.Delay(kPush, 12);
    DataManager::m_DataCurrency().CurrentGem(5);
    Play(6);
    DataManager::m_DataCurrency().CurrentGem(6);
    Play(5);
    EXPECT_EQ(server.requests[kPush].size(), 1U);
    Play(12);
    EXPECT_EQ(server.requests[kPush].size(), 2U);
    EXPECT_THAT(server.Player(DataLoginUtils::SyncUserId()), HasSubstr(R"(\"player_gem\":6)"));
}
