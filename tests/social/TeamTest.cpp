#include "RunningSocial.h"
#include "data/DataSocial.h"
#include "popups/LoadSocial.h"
#include "popups/WarningController.h"
#include "retention/TableAchievement.h"
#include "scene/Resources.h"
#include "social/AboutTeamController.h"
#include "social/CreateTeamController.h"
#include "social/GameSocketManager.h"
#include "social/InfoMyTeam.h"
#include "social/MyTeamController.h"
#include "social/NoticeSocial.h"
#include "social/SocialItemTeam.h"

#include <gmock/gmock.h>

using testing::ElementsAre;
using testing::HasSubstr;

namespace
{
struct Teams : RunningSocial
{
    static int Gems() { return DataManager::m_DataCurrency().CurrentGem(); }
    static int Team() { return DataManager::m_DataSocial().TeamID(); }

    void Write(const char* field, const std::string& text)
    {
        game.Tap(field);
        game.Type(text);
    }
    void Tap(const char* name)
    {
        game.Tap(name);
        Play(1);
    }
    void CloseWarning()
    {
        ASSERT_TRUE(WarningController::Instance);
        WarningController::Instance->OnClickBtnClose();
        Play(1);
    }
    void JoinFromList()
    {
        Tap("btnSocial");
        Tap("btnJoin");
        Tap("itemTeam/btnJoin");
    }
    std::vector<std::string> Members() const
    {
        std::vector<std::string> names;
        for (const auto& row : MyTeamController::Instance->members->Object()->GetAllBelow<ItemMember>())
            names.push_back(row->txtName->Text());
        std::ranges::sort(names);
        return names;
    }
};
}

TEST_F(Teams, ANewOneCostsGemsOnceTheServerHasIt)
{
    Mate ann(server, "Ann");
    ann.Found("Sunshine");
    Tap("btnSocial");
    for (const std::string name : {"Su", "Sun ", "Sunshine"}) // too short, ends with a blank, taken
    {
        SocialManager::instance->Object()->GetBelow<TeamForm>()->_txtTeamName->Text(name);
        Tap("_createTeam/btnCreate");
        EXPECT_FALSE(LoadSocial::Instance) << name;
        CloseWarning();
        EXPECT_EQ(Gems(), 200) << name;
    }
    SocialManager::instance->Object()->GetBelow<TeamForm>()->_txtTeamName->Text("<b>Team/Title</b>");
    server.Fault("team_create", "503");
    Tap("_createTeam/btnCreate");
    CloseWarning();
    EXPECT_EQ(Gems(), 200);
    Tap("_createTeam/btnCreate");
    EXPECT_EQ(Gems(), 150);
    EXPECT_TRUE(Known().teamData()->IsLedByMe());
    ASSERT_TRUE(MyTeamController::Instance);
    EXPECT_EQ(MyTeamController::Instance->about->nameTeam->Text(), "<b>Team/Title</b>");
    EXPECT_EQ(Members().size(), 1u);
}

TEST_F(Teams, OneOnRequestAsksItsLeaderFirst)
{
    Mate ann(server, "Ann");
    ann.Found("Sunshine", 1);
    JoinFromList();
    CloseWarning();
    EXPECT_EQ(Team(), 0);
    Tap("itemTeam");
    ASSERT_TRUE(AboutTeamController::Instance);
    EXPECT_TRUE(AboutTeamController::Instance->btnJoin->Object()->Active());
    EXPECT_EQ(ann.Ask("team_request_accept",
                      {{"user_id_request", std::to_string(Me())}, {"team_id", std::to_string(ann.team)}}),
              "0");
    Play(1);
    EXPECT_EQ(Team(), ann.team);
    EXPECT_TRUE(MyTeamController::Instance); // the open hub has noticed
    EXPECT_FALSE(AboutTeamController::Instance->btnJoin->Object()->Active());
}

TEST_F(Teams, ARequestWaitsUntilThereIsRoom)
{
    constexpr std::size_t kMostMembers = 50;
    Mate ann(server, "Ann");
    ann.Found("Sunshine", 1);
    JoinFromList();
    const std::string team = std::to_string(ann.team);
    ann.Ask("team_edit", {{"team_name", "Sunshine"}, {"team_type", "0"}, {"require_star", "1"}, {"team_id", team}});
    std::vector<std::unique_ptr<Mate>> mates;
    while (mates.size() < kMostMembers - 1)
    {
        mates.push_back(std::make_unique<Mate>(server, "Mate " + std::to_string(mates.size())));
        ASSERT_EQ(mates.back()->Join(ann.team), "0");
    }
    const auto accept = [&] {
        return ann.Ask("team_request_accept", {{"user_id_request", std::to_string(Me())}, {"team_id", team}});
    };
    EXPECT_EQ(accept(), "1");
    mates.back()->Ask("team_leave", {{"team_id", team}});
    EXPECT_EQ(accept(), "0");
    Play(1);
    EXPECT_EQ(Team(), ann.team);
}

TEST_F(Teams, WhoseAnswerWasLostIsInAtTheNextTry)
{
    Mate ann(server, "Ann");
    ann.Found("Sunshine");
    server.Fault("team_join", "lost");
    JoinFromList();
    CloseWarning();
    Tap("itemTeam/btnJoin");
    EXPECT_EQ(Team(), ann.team);
    EXPECT_TRUE(MyTeamController::Instance);
}

TEST_F(Teams, WhoWasRemovedFindsHimselfWithoutOne)
{
    Mate ann(server, "Ann"), ben(server, "Ben");
    ann.Found("Sunshine");
    const auto remove = [&]
    {
        server.Ask(
            "team_leave",
            {{"username", "device of Ann"}, {"team_id", std::to_string(ann.team)}, {"user_id", std::to_string(Me())}});
        Play(1);
    };
    JoinFromList();
    ASSERT_EQ(Team(), ann.team);
    remove();
    EXPECT_EQ(Team(), 0);
    EXPECT_FALSE(MyTeamController::Instance);

    Interface().ClearAllPopWindows();
    JoinFromList();
    Interface().ClearAllPopWindows();
    GameSocketManager::Instance->CloseSocket(); // nobody tells him
    remove();
    ASSERT_EQ(Team(), ann.team);
    Tap("btnSocial");
    EXPECT_EQ(Team(), 0);
    EXPECT_FALSE(MyTeamController::Instance);
}

TEST_F(Teams, ItsLeaderRemovesPromotesAndLeaves)
{
    Tap("btnSocial");
    SocialManager::instance->Object()->GetBelow<TeamForm>()->_txtTeamName->Text("Sunshine");
    Tap("_createTeam/btnCreate");
    Mate ann(server, "Ann"), ben(server, "Ben");
    ann.Join(Team());
    ben.Join(Team());
    ben.Ask("user_change_profile", {{"new_profile", R"({"fullname":"Ben","avatar_id":"x"})"}});
    SocialManager::instance->CheckJoinTeam();
    Play(1);
    ASSERT_EQ(Members().size(), 3u);

    const auto openMenu = [&](const std::string& name)
    {
        for (const auto& row : MyTeamController::Instance->members->Object()->GetAllBelow<ItemMember>())
            if (row->txtName->Text() == name)
                row->Get<Button>()->Click();
        Play(0.5);
    };
    openMenu("Ben");
    Tap("btnRemove");
    Tap("NoticeSocial/window/buttons/btnCancel");
    EXPECT_EQ(Members().size(), 2u);
    ben.Ask("team_me");
    EXPECT_EQ(ben.answer.at("data").at("team_info"), "{}");

    openMenu("Ann");
    Tap("btnHandOver");
    Write("enterYes", "no");
    Tap("HandOverPopup/window/btnCancel");
    CloseWarning();
    NoticeSocial::Instance->enterYes->Text("yes");
    Tap("HandOverPopup/window/btnCancel");
    EXPECT_EQ(Known().teamData()->owner_id, ann.id);
    const auto& own = MyTeamController::Instance->members->own; // at the edge of a longer list
    own->Object()->Active(true);
    EXPECT_FALSE(own->objLeader->Active());

    Tap("btnMenu");
    Tap("btnLeave");
    Tap("NoticeSocial/window/buttons/btnCancel");
    EXPECT_EQ(Team(), 0);
    EXPECT_FALSE(MyTeamController::Instance);
    EXPECT_FALSE(InfoMyTeam::Instance);
    ann.Ask("team_me");
    EXPECT_NE(ann.answer.at("data").at("team_info"), "{}");
}

TEST_F(Teams, WhoDeletesHisAccountLeavesThemWhole)
{
    Mate ann(server, "Ann");
    ann.Found("Sunshine", 0);
    JoinFromList();
    Mate ben(server, "Ben");
    ben.Join(ann.team);
    ann.Ask("user_delete_data");
    Play(1);
    EXPECT_TRUE(Known().teamData()->IsLedByMe());
    ben.Ask("user_delete_data");
    Tap("btnDetail");
    Tap("btnMenu");
    Tap("btnLeave");
    Tap("NoticeSocial/window/buttons/btnCancel");
    EXPECT_EQ(Team(), 0);
}

TEST_F(Teams, FollowTheirPlayerToAnAccountThatWasKnown)
{
    Mate tablet(server, "Tablet");
    tablet.Ask("user_sync_data", {{"is_force_update", "1"}, {"data_sync", R"({"world1_i":{"ch":"{\"level\":1}"}})"}});
    server.Ask("user_login_by_cloud_username",
               {{"user_id", std::to_string(tablet.id)}, {"username", "77"}, {"token", "secret"}}, "device of Tablet");
    Tap("btnSocial");
    Write("_txtTeamName", "Sunshine");
    Tap("_createTeam/btnCreate");
    const int team = Team(), guest = Me();
    server.Ask("send_letter", {{"user_id", std::to_string(guest)}, {"letter", R"({"title":"We are sorry"})"}});
    server.Ask("set_race", {{"id", "700"}, {"type", "1"}, {"hours", "-1 -1 20 60"}});
    server.Ask("user_join_event_racing", {{"user_id", std::to_string(guest)}, {"event_id", "700"}});
    server.Ask("event_racing_add_multi",
               {{"user_id", std::to_string(guest)}, {"list_score", R"({"event_id":700,"score":50})"}});
    Interface().ClearAllPopWindows();

    FacebookManager::account = {"77", "Ann", "secret"};
    ServerLogin::Instance->LoginByFacebook();
    Play(10);
    EXPECT_EQ(Me(), tablet.id);
    EXPECT_EQ(Team(), team);
    EXPECT_TRUE(Known().teamData()->IsLedByMe());
    EXPECT_THAT(server.Player(Me()), HasSubstr("We are sorry"));
    EXPECT_THAT(server.Ask("event_racing_get_leaderboard", {{"user_id", std::to_string(Me())}, {"event_id", "700"}}),
                HasSubstr("\"user_id\":" + std::to_string(Me())));
    EXPECT_EQ(server.Player(guest), "");
}

TEST_F(Teams, EachAchievementHasABadge)
{
    const auto& achievements = GameConfigManager::Instance->tableAchievement.datas;
    EXPECT_FALSE(achievements.empty());
    for (const auto& achievement : achievements)
        EXPECT_TRUE(ResourceExists(ResourceKind::Sprite, "AchievementIcon/Icon" + std::to_string(achievement.ID)));
}

TEST_F(Teams, EachBoardHasItsOwnRowOfThePlayer)
{
    for (int i = 0; i < 9; ++i) // ahead of the player, who is out of view then
    {
        Mate mate(server, "Ann " + std::to_string(i));
        mate.Ask("user_sync_data",
                 {{"is_force_update", "1"}, {"data_sync", R"({"currency_i":{"ch":"{\"TotalLevelNormal\":500}"}})"}});
    }
    Tap("btnSocial");
    for (const char* const tab : {"btnRank", "btnTopPlayers", "btnTopCountryPlayers"})
        Tap(tab);
    EXPECT_TRUE(game.CanTap("itemMeCountry"));
    Tap("btnTopGlobalPlayers");
    EXPECT_TRUE(game.CanTap("itemMeGlobal"));
    EXPECT_FALSE(game.CanTap("itemMeCountry"));
}

TEST_F(Teams, TheBoardsKnowWhoHasLeft)
{
    Mate ann(server, "Ann");
    ann.Found("Sunshine");
    JoinFromList();
    Tap("btnRank");
    const auto isMine = [](const Ref<SocialItemTeam>& row) { return row->mine->Active(); };
    const auto rows = [] { return SocialManager::instance->ratingsController->GetAllBelow<SocialItemTeam>(); };
    EXPECT_TRUE(std::ranges::any_of(rows(), isMine));
    Tap("btnDetail");
    Tap("btnMenu");
    Tap("btnLeave");
    Tap("NoticeSocial/window/buttons/btnCancel");
    ASSERT_EQ(Team(), 0);
    Tap("btnRank");
    EXPECT_FALSE(std::ranges::any_of(rows(), isMine));
}

TEST_F(Teams, BoardsOfACountryWaitUntilItIsKnown)
{
    for (const std::string country : {"", "Peru"})
    {
        DataManager::GetDataModel().common.SetString("country", country);
        Tap("btnSocial");
        Tap("btnRank");
        EXPECT_EQ(game.CanTap("btnTopCountryTeam"), !country.empty());
        Interface().ClearAllPopWindows();
        Play(1);
    }
}

TEST_F(Teams, ALateAnswerOpensNothingOverALevel)
{
    for (const char* const fault : {"", "503"})
    {
        server.Delay("team_me", 24);
        if (*fault)
            server.Fault("team_me", fault);
        Tap("btnSocial");
        Play(20);
        TestGame::game.open("Level8");
        Play(10);
        EXPECT_TRUE(Interface().IsNoActivePopup()) << fault;
        OpenMap();
        Play(4);
        Interface().ClearAllPopWindows();
    }
}

TEST_F(Teams, TheMapSaysWhenTheServerIsAway)
{
    server.Fault("team_me", "503");
    Tap("btnSocial");
    EXPECT_FALSE(SocialManager::instance);
    CloseWarning();
    Tap("btnSocial");
    EXPECT_TRUE(SocialManager::instance);
}
