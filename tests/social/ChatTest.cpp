#include "../Lists.h"
#include "RunningSocial.h"
#include "foundation/EventManager.h"
#include "popups/WarningController.h"
#include "social/GameSocketManager.h"
#include "social/GameSocketResult.h"
#include "social/MessageItem.h"
#include "social/MsgIndicatorController.h"
#include "social/SocialMail.h"
#include "social/WordFilterManager.h"

#include <gmock/gmock.h>

using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;
using testing::Not;

namespace
{
struct Chat : RunningSocial
{
    Chat()
    {
        ann.Found("Sunshine");
        ann.Listen();
    }
    void Enter()
    {
        OpenHub();
        OpenTab("btnJoin");
        OpenTab("itemTeam/btnJoin");
        OpenTab("btnTabChat");
    }
    void Say(const std::string& text)
    {
        ChatController::instance->inputChat->Text(text);
        game.Tap("btnChat");
        Play(1);
    }
    static std::vector<std::string> Said()
    {
        std::vector<std::string> texts;
        for (const MessageData& line : ChatController::instance->messageDatas)
            if (line.Kind() == MessageKind::Said)
                texts.push_back(line.msg);
        return texts;
    }
    static int Lives() { return DataManager::m_DataCurrency().CurrentHeart(); }

    Mate ann{server, "Ann"};
};
}

TEST_F(Chat, CarriesPlainTextsBothWays)
{
    EXPECT_FALSE(GameSocketManager::Instance->IsReady()); // nobody to talk to yet
    ann.Say("before");
    Enter();
    ann.Say("Team/Title {[0]} <b>");
    Play(0.5);
    Say("Hello");
    EXPECT_THAT(Said(), ElementsAre("before", "Team/Title {[0]} <b>", "Hello"));
    EXPECT_EQ(ChatController::instance->inputChat->Text(), "");
    const auto notice = ChatController::instance->scrollMsg->Row(0)->Get<ItemMsgJoinTeam>();
    EXPECT_EQ(notice->txtMsg->Text(), "Ann joined the team"); // the game's words, not the server's
    EXPECT_EQ(ChatController::instance->scrollMsg->Row(3)->Get<ItemChat>()->txtMsg->Text(), "Team/Title {[0]} <b>");

    Say("at once"); // one has to take a breath
    EXPECT_EQ(Said().size(), 3u);
    Play(4);
    Say("What the Fuck?");
    EXPECT_EQ(Said().back(), "What the ****?");
    MessageData wish; // to join, of which only the leader hears
    wish.request_type = static_cast<int>(MessageKind::WantsToJoin);
    EventManager::onNewMsgRecieveEvent.Raise(wish);
    EXPECT_EQ(ChatController::instance->messageDatas.back().msg, "What the ****?");
    EventManager::onGetChatCurrentMsgEvent.Raise({wish});
    EXPECT_THAT(ChatController::instance->messageDatas, IsEmpty());
    Play(4);
    Say(std::string(300, 'a'));
    EXPECT_TRUE(WarningController::Instance);
    Interface().ClearAllPopWindows();
}

TEST_F(Chat, OldLinesAreReachedWithAPull)
{
    Enter();
    for (int line = 0; line < 12; ++line)
        ann.Say("Line " + std::to_string(line));
    Play(1);
    EXPECT_THAT(PulledParts(game), kFollowEverywhere);
}

TEST_F(Chat, ALongTextSlidesThroughItsField)
{
    Enter();
    const auto input = ChatController::instance->inputChat;
    const std::string text = "This text is far too long for its field, but nobody wants to read tiny letters";
    game.Tap("inputChat");
    game.Type(text);
    const std::string shown = input->label->Text();
    EXPECT_GT(shown.size(), 10u);
    EXPECT_LT(shown.size(), text.size());
    EXPECT_TRUE(text.ends_with(shown));
    input->OnKey(Key::Home);
    EXPECT_TRUE(text.starts_with(input->label->Text()));
}

TEST_F(Chat, ComesBackByItselfAndShowsNothingTwice)
{
    Enter();
    Say("one");
    server.Kill();
    Play(5);
    EXPECT_FALSE(GameSocketManager::Instance->IsReady());
    Say("lost");
    EXPECT_TRUE(WarningController::Instance); // and the text is still there
    EXPECT_EQ(ChatController::instance->inputChat->Text(), "lost");
    WarningController::Instance->OnClickBtnClose();
    server.Start();
    ann.Listen();
    ann.Say("two");
    Play(4);
    ann.Say("three");
    Play(1);
    EXPECT_THAT(Said(), ElementsAre("one", "two", "three"));
}

TEST_F(Chat, TakesOneSentenceAfterTheOther)
{
    Enter();
    game.Tap("inputChat");
    for (const char* const text : {"first", "second"})
    {
        game.Type(text);
        for (int i = 0; i < 2; ++i) // some press it twice
            Input::Push({.kind = InputKind::Key, .key = Key::Enter});
        Play(6);
    }
    game.Type("third");
    game.Tap("btnChat");
    Play(6);
    game.Type("fourth");
    game.Tap("btnChat");
    Play(1);
    EXPECT_THAT(Said(), ElementsAre("first", "second", "third", "fourth"));
    EXPECT_FALSE(WarningController::Instance);
}

TEST_F(Chat, WhatADeadConnectionSwallowedComesBackIntoTheField)
{
    Enter();
    const auto& field = *ChatController::instance->inputChat;
    Say("Hello");
    Play(4);
    ChatController::instance->OnKeyBoardSubmit("Hello"); // the team hears it, and the player doesn't
    server.Settle();
    GameSocketManager::Instance->InitSocket();
    Play(12);
    EXPECT_THAT(Said(), ElementsAre("Hello", "Hello"));
    EXPECT_EQ(field.Text(), "");

    server.Kill();
    ChatController::instance->OnKeyBoardSubmit("Hello"); // nobody knows yet
    EXPECT_EQ(field.Text(), "");
    game.Tap("inputChat");
    game.Type("you");
    server.Start();
    Play(12);
    EXPECT_THAT(Said(), ElementsAre("Hello", "Hello"));
    EXPECT_EQ(field.Text(), "Hello you");
}

TEST_F(Chat, ClosesForWhoWasRemovedWhileHeWasAway)
{
    Enter();
    server.Kill();
    Play(5);
    server.Start();
    server.Ask("team_leave", {{"user_id", std::to_string(Me())}, {"team_id", std::to_string(ann.team)}});
    Play(10);
    EXPECT_FALSE(ChatController::instance);
    EXPECT_FALSE(game.CanTap("btnTabChat"));
}

TEST_F(Chat, FollowsThePlayerOutOfHisTeam)
{
    Enter();
    EXPECT_TRUE(GameSocketManager::Instance->IsReady());
    ann.Ask("team_me");
    server.Ask("team_leave", {{"user_id", std::to_string(Me())}, {"team_id", std::to_string(ann.team)}});
    Play(1);
    EXPECT_FALSE(GameSocketManager::Instance->IsReady());
}

TEST_F(Chat, HelpArrivesOnceAndWaitsWhileNoLifeIsMissing)
{
    Enter();
    DataManager::m_DataCurrency().SetHeart(4, true);
    OpenTab("btnAskHeart");
    const int request = ChatController::instance->messageDatas.back().request_id;
    for (int i = 0; i < 2; ++i) // helping twice is helping once
        ann.Emit("team_accept_request_heart", {{"request_id", request}});
    Play(0.5);
    EXPECT_EQ(ChatController::instance->messageDatas.back().accepted_number, 1);
    EXPECT_TRUE(ChatController::instance->btnAskHeart->IsResting());
    EXPECT_FALSE(ChatController::instance->btnAskBoost->IsResting());

    OpenTab("btnTabPresents");
    server.Delay("email_user_claim_gift", 1);
    game.Tap("present/btnClaim");
    EXPECT_FALSE(game.CanTap("present/btnClaim"));
    Play(2);
    EXPECT_EQ(Lives(), 5);
    Interface().GetActiveUIPopup(UIConstants::UIIAPReward)->OnClickBtnClose();
    Play(1);
    OpenTab("btnDetail");
    OpenTab("btnTabPresents");
    EXPECT_FALSE(FindFirst<SocialItemMail>());

    const char* const another =
        R"({"email_type":1,"sent_by":"Social","content":"A heart from Ben","gift":"[{\"type\":3,\"quantity\":1}]"})";
    server.Ask("send_letter", {{"user_id", std::to_string(Me())}, {"letter", another}});
    OpenTab("btnDetail");
    OpenTab("btnTabPresents");
    ASSERT_TRUE(FindFirst<SocialItemMail>());
    EXPECT_EQ(FindFirst<SocialItemMail>()->txtName->Text(), "Ben");
    EXPECT_FALSE(FindFirst<SocialItemMail>()->btnClaim->Object()->Active());
}

TEST_F(Chat, ForgetsWhoDeletesHisAccount)
{
    Enter();
    DataManager::m_DataCurrency().SetHeart(3, true);
    OpenTab("btnAskHeart");
    ann.Emit("team_accept_request_heart", {{"request_id", ChatController::instance->messageDatas.back().request_id}});
    ann.Say("Call me");
    Play(0.5);
    ASSERT_THAT(Said(), ElementsAre("Call me"));
    ann.Ask("user_delete_data");
    Play(1);
    EXPECT_THAT(Said(), IsEmpty());
    OpenTab("btnTabPresents");
    EXPECT_EQ(FindFirst<SocialItemMail>()->txtName->Text(), "Team"); // still there
    EXPECT_THAT(server.Player(Me()), Not(HasSubstr("Ann")));
}

TEST_F(Chat, APresentWhoseAnswerWasLostIsStillThere)
{
    Enter();
    const char* const booster =
        R"({"email_type":1,"sent_by":"Social","content":"A booster from Ben","gift":"[{\"type\":13,\"quantity\":1}]"})";
    server.Ask("send_letter", {{"user_id", std::to_string(Me())}, {"letter", booster}});
    EXPECT_TRUE(game.CanTap("btnTabPresents"));
    server.Ask("team_leave", {{"user_id", std::to_string(Me())}, {"team_id", std::to_string(ann.team)}});
    Play(1);
    EXPECT_FALSE(game.CanTap("btnTabChat"));
    OpenTab("btnTabPresents"); // it stays until it is taken
    server.Fault("email_user_claim_gift", "lost");
    OpenTab("present/btnClaim");
    WarningController::Instance->OnClickBtnClose();
    OpenTab("btnJoin");
    OpenTab("btnTabPresents");
    const int before = DataManager::m_DataCurrency().GetBoost(BOOST_TYPE::DoubleRevenue);
    OpenTab("present/btnClaim");
    EXPECT_EQ(DataManager::m_DataCurrency().GetBoost(BOOST_TYPE::DoubleRevenue), before + 1);
}

TEST_F(Chat, WhatOneMemberSendsWronglyHarmsNobodyElse)
{
    Enter();
    const Json evil{{"toString", 1}};
    for (const Json& form : {Json{{"msg", evil}}, Json{{"msg", ""}, {"sticker_id", evil}}, Json{{"team_id", evil}}})
        ann.Emit("team_chat_send_message", form);
    ann.Emit("team_leave_topic", {{"team_id", evil}});
    ann.Emit("user_connect_socket", {{"user_id", evil}});
    ann.Say("Hello");
    Play(1);
    EXPECT_EQ(Said().back(), "Hello");
}

TEST(SocketAnswers, OneUnreadableLineHidesNoOther)
{
    const SocketCurrentMsgResult result(
        SocketIo::Arguments{ParseJson(R"({"status":0,"data":[{"msg":"one"},{"sticker_id":{}},{"msg":"two"}]})")});
    ASSERT_TRUE(result.messageDatas);
    EXPECT_EQ(result.messageDatas->size(), 2u);
}

TEST(SocketAnswers, OnlyTheNumberZeroIsASuccess)
{
    const auto read = [](const char* text)
    {
        GameSocketResultBase result;
        result.Parse({ParseJson(text)});
        return result.IsSuccess();
    };
    EXPECT_TRUE(read(R"({"status":0})"));
    EXPECT_FALSE(read(R"({"status":"0"})"));
    EXPECT_FALSE(read(R"({"status":1})"));
    EXPECT_FALSE(read(R"({})"));
    EXPECT_FALSE(read(R"([])"));
}

TEST(SocketAnswers, AMissingRequestTimeIsNow)
{
    const SocketRequestTimeResult result(SocketIo::Arguments{ParseJson(
        R"({"status":0,"data":{"data":{"time_server":"2026/01/02 03:04:05","boost":"2026/01/03 00:00:00"}}})")});
    ASSERT_TRUE(result.times);
    EXPECT_EQ(result.times->server, DateTime(2026, 1, 2, 3, 4, 5));
    EXPECT_EQ(result.times->heart, result.times->server);
    EXPECT_EQ(result.times->boost, DateTime(2026, 1, 3));
    EXPECT_FALSE(SocketRequestTimeResult(SocketIo::Arguments{ParseJson(R"({"data":{}})")}).times);
}

TEST(WordFilter, MasksAndTamesButDropsNothing)
{
    WordFilterManager::Init();
    const std::pair<const char*, const char*> cases[] = {
        {"hello there ", "hello there "},
        {"What the Fuck?", "What the ****?"},
        {"Scunthorpe", "Scunthorpe"},
        {"see www.example.com/x now", "see ***************** now"},
        {"mail me@example.com", "mail **************"},
        {"ok.nice", "ok.nice"},
        {"WOOOOOW great", "Wooooow great"},
        {"what?????", "what???"},
        {"10000000 coins", "10000000 coins"},
        {"Größe ÄÖÜ", "Größe ÄÖÜ"},
        {"Der Verband ist zu dick", "Der Verband ist zu dick"},
        {"Marica, on fait un pique-nique ?", "Marica, on fait un pique-nique ?"},
        {"Gracias...de nada, amig@s.me voy", "Gracias...de nada, amig@s.me voy"},
        {"“shit”…", "“****”…"},
        {"お前のちんこ見てfuck死ね", "お前の***見て******"},
        {"キッチンコーナーのパチンコで必死ね、がまんこそ大事", "キッチンコーナーのパチンコで必死ね、がまんこそ大事"},
        {"야 씨발 ㅋㅋ개씨발아", "야 ** ㅋㅋ개**아"},
        {"아저씨발이 아파서 발병신고 했어요", "아저씨발이 아파서 발병신고 했어요"},
        {"你他妈的真行,看evil.com吧", "你***真行,看********吧"},
    };
    for (const auto& [text, wanted] : cases)
        EXPECT_EQ(WordFilterManager::Replace(text), wanted);
    EXPECT_EQ(WordFilterManager::ReplaceInName("DOCTORWHO"), "DOCTORWHO");
    EXPECT_EQ(WordFilterManager::ReplaceInName("evil.com"), "********");
}

TEST_F(RunningGame, ABubbleGoesByItselfAndStaysForATap)
{
    int taps = 0, ends = 0;
    const auto bubble = MsgIndicatorController::Create(
        "Team/Title", [&] { ++taps; }, [&] { ++ends; }, Interface().Object());
    EXPECT_FALSE(bubble->Object()->Active());
    bubble->OnShow(3);
    EXPECT_EQ(bubble->txtMsg->Text(), "Team/Title");
    game.Tap("msg_bubble_indicator");
    Play(2.5);
    EXPECT_EQ(std::pair(taps, ends), std::pair(1, 0));
    Play(1);
    EXPECT_EQ(std::pair(taps, ends), std::pair(1, 1));
    EXPECT_FALSE(bubble->Object()->Active());
}
