#include "../Lists.h"
#include "LevelPlayer.h"
#include "RunningServer.h"
#include "retention/PatientData.h"
#include "server/MailBox.h"
#include "server/MailManage.h"
#include "store/IAPRewardController.h"

#include <gmock/gmock.h>

using testing::HasSubstr;

namespace
{
constexpr const char* kClaim = "email_user_claim_gift";

struct Mail : RunningServer
{
    // Puts a letter above the others; more members as JSON.
    void Send(const std::string& members)
    {
        const std::string id = std::to_string(DataLoginUtils::SyncUserId());
        const auto answer = server.Ask("send_letter", {{"user_id", id}, {"letter", "{" + members + "}"}});
        ASSERT_THAT(answer, HasSubstr(R"("status":"0")"));
    }
    void OpenMailbox()
    {
        MailManage::GetListMail();
        ASSERT_TRUE(game.Until(IsOpen, 5));
        Play(1);
    }
    void CloseAll()
    {
        Interface().ClearAllPopWindows();
        Play(1);
    }
    static bool IsOpen() { return static_cast<bool>(MailManage::Instance); }
    static int Gems() { return DataManager::m_DataCurrency().CurrentGem(); }
};

const std::string kFiveGems = R"("email_type":1,"gift":"[{\"type\":2,\"quantity\":5}]")";
}

TEST_F(Mail, APresentIsTakenOnce)
{
    LogIn();
    EXPECT_TRUE(game.CanTap("btnMail"));
    Send(kFiveGems);
    game.Tap("btnMail");
    ASSERT_TRUE(game.Until(IsOpen, 5));
    Play(1);
    server.Delay(kClaim, 25);
    game.Tap("btnClaim");
    Play(24);
    EXPECT_FALSE(game.CanTap("btnClaim")); // covered until the answer is here
    EXPECT_FALSE(game.CanTap("UIMailbox/window/close"));
    Play(2);
    EXPECT_EQ(Gems(), 5);
    EXPECT_TRUE(IAPRewardController::Instance);
    EXPECT_EQ(server.requests[kClaim].size(), 1U);

    CloseAll();
    OpenMailbox();
    EXPECT_FALSE(game.CanTap("btnClaim"));
}

TEST_F(Mail, OldLettersAreReachedWithAPull)
{
    LogIn();
    for (int letter = 0; letter < 12; ++letter)
        Send(kFiveGems);
    OpenMailbox();
    EXPECT_THAT(PulledParts(game), kFollowEverywhere);
}

TEST_F(Mail, ALostAnswerCostsNoPresent)
{
    LogIn();
    Send(kFiveGems);
    OpenMailbox();
    server.Fault(kClaim, "lost");
    game.Tap("btnClaim");
    Play(1);
    EXPECT_EQ(Gems(), 0);
    CloseAll();

    OpenMailbox(); // the server has it as taken
    game.Tap("btnClaim");
    Play(1);
    EXPECT_EQ(Gems(), 5);
}

TEST_F(Mail, WhatArrivesDuringALevelWaitsForTheMap)
{
    const std::string toLevel46 = R"("email_type":3,"gift":"{\"map\":[{\"id\":1,\"level\":46}]}")";
    const auto level = [] { return DataManager::GetDataWorldmap(1).Level(); };
    HireAll();
    for (const std::string& letter : {kFiveGems, toLevel46})
    {
        LogIn();
        Send(letter);
        MailBox::Fetch([](bool) {});
        Play(0.1);
        server.Delay(kClaim, 25);
        MailBox::Claim(MailBox::datas.front(), [](bool) {});
        TestGame::game.open("Level8");
        ASSERT_TRUE(game.Until([] { return GameSetting::LevelRuns(); }, 10));
        Play(26);
        EXPECT_TRUE(GameSetting::LevelRuns());
        EXPECT_TRUE(Interface().IsNoActivePopup());
        EXPECT_EQ(Gems(), 5); // given, but not shown yet
        EXPECT_LT(level(), 46);

        OpenMap();
        const auto isShown = [&] { return letter == kFiveGems ? bool(IAPRewardController::Instance) : level() == 46; };
        EXPECT_TRUE(game.Until(isShown, 10));
        CloseAll();
    }
}

TEST_F(Mail, TheSettingsShowLettersThatComeLate)
{
    LogIn();
    Send(kFiveGems);
    server.Delay("email_user_get", 3);
    game.Tap("btnSetting");
    Play(1);
    game.Tap("btnTabMail");
    Play(1);
    EXPECT_FALSE(game.CanTap("btnClaim"));
    Play(2);
    EXPECT_TRUE(game.CanTap("btnClaim"));
}

TEST_F(Mail, OnlyWhatCanBeTakenHasAButton)
{
    const struct
    {
        const char* members;
        bool canClaim;
    } cases[] = {
        {R"("content":"Hello")", false},
        {R"("email_type":1,"gift":"[]")", false},
        {R"("email_type":1,"gift":"[{\"type\":2,\"quantity\":0}]")", false},
        {R"("email_type":1,"gift":"{broken")", false},
        {R"("email_type":0,"gift":"{\"reward\":[]}")", false},
        {R"("email_type":1,"expire_time":"","gift":"[{\"type\":2,\"quantity\":5}]")", true},
        {R"("email_type":1,"expire_time":"2024/06/03 12:00:00","gift":"[{\"type\":2,\"quantity\":5}]")", true},
        {R"("email_type":1,"gift":"[{\"type\":3,\"quantity\":1}]")", false}, // no life is missing
        {R"("email_type":3,"gift":"{\"map\":[{\"id\":1,\"level\":4}]}")", true},
    };
    LogIn();
    for (const auto& [members, canClaim] : cases)
    {
        Send(members);
        OpenMailbox();
        EXPECT_EQ(game.CanTap("btnClaim"), canClaim) << members;
        CloseAll();
    }
}

TEST_F(Mail, ALetterCanPutThePlayerElsewhere)
{
    LogIn();
    Send(R"("email_type":3,"gift":"{\"reward\":[{\"type\":2,\"quantity\":10}],\"map\":[{\"id\":1,\"level\":46}]}")");
    DataManager::m_DataCurrency().CurrentGem(700);
    OpenMailbox();
    game.Tap("btnClaim");
    ASSERT_TRUE(game.Until([] { return Scenes::Current() == "MapHos2"; }));
    EXPECT_EQ(Gems(), 10);
    EXPECT_EQ(DataManager::GetDataWorldmap(1).Level(), 46);
    EXPECT_EQ(DataManager::GetDataWorldmap(1).HospitalUnlocked(), 2);
    EXPECT_EQ(DataManager::GetDataHospital(1).CompleteStar3(), 1);

    std::vector<int> everybody;
    for (const IDPatientData& patient : GameConfigManager::Instance->tableIDPatient.datas)
        everybody.push_back(patient.ID);
    EXPECT_EQ(PatientData::GetListUnlockedPatient(), everybody);
    EXPECT_TRUE(LevelPlayer(game, kAttentive).Play(46).won);
}

TEST_F(Mail, WhatTeamMatesSendDoesNotLightTheMailbox)
{
    LogIn();
    const auto count = [&]
    {
        const std::string id = std::to_string(DataLoginUtils::SyncUserId());
        return server.Ask("email_user_check_has_mail", {{"user_id", id}});
    };
    const std::string before = count();
    Send(R"("sent_by":"Social",)" + kFiveGems);
    EXPECT_EQ(count(), before);
    Send(kFiveGems);
    EXPECT_NE(count(), before);
}

TEST_F(Mail, ALevelBeyondTheLastHospitalStopsThere)
{
    LogIn();
    Send(R"("email_type":3,"gift":"{\"map\":[{\"id\":1,\"level\":100000}]}")");
    OpenMailbox();
    game.Tap("btnClaim");
    Play(10);
    EXPECT_EQ(DataManager::GetDataWorldmap(1).HospitalUnlocked(), 6);
    EXPECT_EQ(DataManager::GetDataWorldmap(1).Level(), 341);
    EXPECT_TRUE(Scenes::Current().starts_with("MapHos"));
}
