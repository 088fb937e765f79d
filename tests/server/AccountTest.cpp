#include "RunningServer.h"
#include "data/DataSocial.h"
#include "foundation/TableLevelUnlockFeature.h"
#include "popups/WarningController.h"
#include "server/LoginFBController.h"
#include "server/UIAccountDeleted.h"
#include "server/UIAccountProgress.h"
#include "server/UIConfirmDeleteData.h"
#include "settings/SettingController.h"
#include "storage/Records.h"
#include "store/IAPRewardController.h"
#include "ui/CanvasGroup.h"

#include <gmock/gmock.h>
#include <nlohmann/json.hpp>

using testing::HasSubstr;
using testing::Not;

namespace
{
constexpr const char *kPush = "user_sync_data", *kDelete = "user_delete_data";

struct Account : RunningServer
{
    static int Id() { return DataLoginUtils::SyncUserId(); }
    static int Gems() { return DataManager::m_DataCurrency().CurrentGem(); }

    void Connect()
    {
        FacebookManager::account = {"77", "Ann", "secret"};
        UIController::InitUILoginFB();
        Play(1);
        game.Tap("btnLogin");
        Play(2);
    }
    void StartAnew()
    {
        ASSERT_TRUE(UIAccountDeleted::Instance);
        game.Tap("btnNewGame");
        Play(10);
    }
    void OpenLastStep()
    {
        UIController::InitUIConfirmDelete();
        Play(1);
        game.Tap("enterYes");
        game.Type("dELETE");
    }
};
}

TEST_F(Account, TheFirstConnectionIsThankedForOnce)
{
    LogIn();
    const int player = Id();
    Connect();
    EXPECT_EQ(Id(), player);
    EXPECT_EQ(DataLoginUtils::SyncLoginType(), LoginType::Account);
    EXPECT_EQ(Gems(), 10);
    EXPECT_TRUE(IAPRewardController::Instance);
    EXPECT_NE(ParseJson(server.Player(player)).at("account").at("token"), "secret");
    EXPECT_THAT(server.Player(player), Not(HasSubstr("Ann"))); // nobody needs his real name

    Interface().ClearAllPopWindows();
    Connect();
    EXPECT_EQ(Gems(), 10);
}

TEST_F(Account, NobodyGoesOnBeforeHeIsConnected)
{
    constexpr const char* kConnect = "user_login_by_cloud_username";
    LogIn();
    server.Fault(kConnect, "503");
    Connect();
    ASSERT_TRUE(WarningController::Instance);
    EXPECT_EQ(DataLoginUtils::SyncLoginType(), LoginType::Device);
    WarningController::Instance->OnClickBtnClose();
    Play(1);

    server.Delay(kConnect, 25);
    game.Tap("btnLogin");
    Play(24);
    EXPECT_FALSE(game.CanTap("btnLater")); // and with it lose the thanks
    Play(2);
    EXPECT_EQ(Gems(), 10);
}

// The account's game may take its place.
TEST_F(Account, NobodyConnectsBeforeHisOwnGameIsSafe)
{
    LogIn();
    server.Fault(kPush, "503", 50);
    Connect();
    EXPECT_TRUE(WarningController::Instance);
    EXPECT_EQ(DataLoginUtils::SyncLoginType(), LoginType::Device);
}

// The device's login was still on its way as the player signed in.
TEST_F(Account, ALateAnswerOfTheDeviceDoesNotDisconnectIt)
{
    LogIn();
    server.Delay("user_login_by_device_id", 5);
    ServerLogin::Instance->DoLogin();
    Connect();
    Play(6);
    EXPECT_EQ(DataLoginUtils::SyncLoginType(), LoginType::Account);
}

TEST_F(Account, ACancelledSignInLeavesEverythingAsItWas)
{
    LogIn();
    UIController::InitUILoginFB();
    Play(1);
    game.Tap("btnLogin");
    Play(1);
    EXPECT_TRUE(WarningController::Instance);
    EXPECT_EQ(DataLoginUtils::SyncLoginType(), LoginType::Device);
    server.requests.clear();
    DataManager::m_DataCurrency().CurrentGem(3);
    Play(6);
    EXPECT_FALSE(server.requests[kPush].empty());
}

TEST_F(Account, IsOfferedFromItsLevelOnThenAfterWonLevels)
{
    LogIn();
    const TableLevelUnlockFeature& levels = GameConfigManager::Instance->tableLevelUnlockFeature;
    SetLevel(levels.Level_unlock_Facebook - 1);
    EXPECT_FALSE(LoginFBController::CanAutoShow());
    SetLevel(levels.Level_unlock_Facebook + 1); // something else came first
    APIServerManager::CountLevelShowFaceBook(1);
    EXPECT_TRUE(LoginFBController::CanAutoShow());
    APIServerManager::CountLevelShowFaceBook(levels.Num_Level_show_Fb - 1);
    EXPECT_FALSE(LoginFBController::CanAutoShow());
    APIServerManager::CountLevelShowFaceBook(levels.Num_Level_show_Fb + 1);
    EXPECT_TRUE(LoginFBController::CanAutoShow());
    EXPECT_FALSE(LoginFBController::CanAutoShow());
}

TEST_F(Account, AfterALogoutTheSaveIsWithTheAccountAndANewGameBegins)
{
    LogIn();
    const int player = Id();
    Connect();
    Interface().ClearAllPopWindows();
    DataManager::m_DataCurrency().CurrentGem(321);
    UIController::InitUIWarningFB();
    Play(1);
    game.Tap("btnOK");
    Play(10);
    EXPECT_NE(Id(), player);
    EXPECT_EQ(Gems(), 0);
    EXPECT_THAT(server.Player(player), HasSubstr(R"(\"player_gem\":321)"));
    EXPECT_THAT(server.Ask("email_user_get", {{"user_id", std::to_string(player)}}), HasSubstr("need_relogin"));

    Connect(); // again: the old game is further
    Play(10);
    EXPECT_EQ(Id(), player);
    EXPECT_EQ(Gems(), 321);
}

TEST_F(Account, ALogoutThatCannotSaveDoesNotHappen)
{
    LogIn();
    Connect();
    Interface().ClearAllPopWindows();
    DataManager::m_DataCurrency().CurrentGem(321);
    server.Fault(kPush, "503", 50);
    APIServerManager::LogOutFB();
    Play(10);
    EXPECT_EQ(Gems(), 321);
    EXPECT_EQ(DataLoginUtils::SyncLoginType(), LoginType::Account);
}

TEST_F(Account, ItIsDeletedInThreeSteps)
{
    LogIn();
    const int player = Id();
    SetLevel(9);
    UIController::InitUIAccountProgress();
    Play(5);
    EXPECT_FALSE(UIAccountProgress::Instance->btnConfirm->Interactable());
    Play(6);
    game.Tap("btnConfirm");
    Play(1);
    game.Tap("enterYes");
    game.Type("no");
    game.Tap("btnDelete");
    EXPECT_TRUE(WarningController::Instance);
    Interface().ClearAllPopWindows();

    UIController::InitUISetting();
    OpenLastStep();
    EXPECT_EQ(SettingController::Instance->root->Get<CanvasGroup>()->alpha, 0) << "two windows at once";
    server.requests.clear();
    game.Tap("btnDelete");
    Play(1);
    ASSERT_TRUE(UIAccountDeleted::Instance);
    EXPECT_EQ(server.Player(player), "");
    Play(20);
    EXPECT_EQ(server.requests.count("user_login_by_device_id"), 0u) << "he may never play again";
    game.Back();
    StartAnew();
    EXPECT_NE(Id(), player);
    EXPECT_EQ(DataManager::GetDataWorldmap(1).Level(), 1);
    EXPECT_EQ(server.Player(player), "");
    for (const auto& push : server.requests[kPush])
        EXPECT_NE(push.form.at(0).second, std::to_string(player));
}

TEST_F(Account, NoOtherDeviceBringsADeletedOneBack)
{
    for (const bool hasAccount : {false, true})
    {
        LogIn();
        if (hasAccount)
            Connect();
        SetLevel(9);
        Play(10);
        const int player = Id();
        server.Ask(kDelete, {{"user_id", std::to_string(player)}}); // from another one
        ServerLogin::Instance->DoLogin();
        Play(2);
        StartAnew();
        EXPECT_NE(Id(), player);
        EXPECT_EQ(DataManager::GetDataWorldmap(1).Level(), 1);
        EXPECT_EQ(DataLoginUtils::SyncLoginType(), LoginType::Device);
        EXPECT_THAT(server.Player(Id()), Not(HasSubstr(R"(\"level\":9)")));
    }
}

TEST_F(Account, AFailedDeletionCanBeTriedAgain)
{
    for (const char* const fault : {"503", "lost"})
    {
        LogIn();
        const int player = Id();
        OpenLastStep();
        server.Fault(kDelete, fault);
        game.Tap("btnDelete");
        Play(1);
        EXPECT_EQ(Id(), player);
        WarningController::Instance->OnClickBtnClose();
        Play(1);
        game.Tap("btnDelete");
        Play(1);
        StartAnew();
    }
}

TEST_F(Account, ADeletionWhoseAnswerWasLostIsToldLater)
{
    LogIn();
    OpenLastStep();
    server.Fault(kDelete, "lost");
    game.Tap("btnDelete");
    Play(1);
    Interface().ClearAllPopWindows(); // he gives up and plays on
    DataManager::m_DataCurrency().CurrentGem(5);
    Play(10);
    EXPECT_TRUE(UIAccountDeleted::Instance);
}

TEST_F(Account, APlayersNumberAloneOpensNothing)
{
    LogIn();
    Play(10);
    const std::string id = std::to_string(Id()), before = server.Player(Id());
    const std::vector<std::pair<std::string, std::string>> form{
        {"user_id", id},       {"device_id", "Eve"}, {"data_sync", "{}"}, {"is_force_update", "1"},
        {"new_profile", "{}"}, {"username", "66"},   {"token", "hers"},   {"client_info", "{}"}};
    for (const char* const protocol : {kPush, kDelete, "email_user_get", "user_change_profile", "team_me"})
        EXPECT_THAT(server.Ask(protocol, form, "Eve"), HasSubstr("need_relogin")) << protocol;
    for (const char* const login : {"user_login_by_device_id", "user_login_by_cloud_username"})
        EXPECT_THAT(server.Ask(login, form, "Eve"), Not(HasSubstr(id))) << login;
    EXPECT_EQ(server.Player(Id()), before);
}
