/*
 * Plays three people, each on a device of their own, through the whole life of one team: it is
 * founded, joined, chatted in, helped in, handed over and left. Play starts the game for one
 * device, and building a Player from it raises the level and opens the social window, so the steps
 * of each turn begin there. A turn finds what the earlier turns left on the server, so their order
 * can't be changed. The server is killed and started twice between turns, and what later turns
 * expect must have outlived that.
 */
#include "../server/Installs.h"
#include "data/GameData.h"
#include "popups/WarningController.h"
#include "social/ChatController.h"
#include "social/FindTeamController.h"
#include "social/MyTeamController.h"
#include "social/SocialDataManager.h"

namespace
{
// Who plays, and how he gets about.
struct Player
{
    explicit Player(TestGame& game) : game(game)
    {
        // The level is set before the game gets its four seconds. 40 lies above the 26 that
        // StartTest expects of LevelUnlock_Social when no server has named another level.
        Map().Level(40);
        game.Seconds(4);
        // Up to ten windows may lie over the button. Back closes them one by one, and the loop
        // ends as soon as the button can be tapped.
        for (int greetings = 0; greetings < 10 && !game.CanTap("btnSocial"); ++greetings)
        {
            game.Back();
            game.Seconds(1);
        }
        Tap("btnSocial");
    }
    void Tap(const char* name)
    {
        game.Tap(name);
        game.Seconds(1);
    }
    void Write(const char* field, const char* text)
    {
        game.Tap(field);
        game.Type(text);
    }
    // Rows count from 0, so row 2 is the third member. The list must be on the screen already, as
    // it is when a member opens the social window.
    void OpenMenuOf(int row)
    {
        MyTeamController::Instance->members->list->Row(row)->Get<Button>()->Click();
        game.Seconds(1);
    }
    static DataWorldmap& Map() { return DataManager::GetDataWorldmap(1); }
    // Counts the messages of one kind that the chat holds now, so the chat tab has to be opened
    // first.
    static int Lines(MessageKind kind)
    {
        return static_cast<int>(std::ranges::count(ChatController::instance->messageDatas, kind, &MessageData::Kind));
    }
    static std::size_t Members() { return SocialDataManager::Instance->memberDatas.size(); }

    TestGame& game;
};

struct ThreeInstalls : Installs
{
    ThreeInstalls()
    {
        pause = 600;
        chats = true;
    }
    void Play(const std::string& device, const std::function<void(Player)>& play)
    {
        Start(device, 0, [&](TestGame& game) { play(Player(game)); });
    }
    // Kill ends the server without a chance to tidy up, so what the next turn finds must have been
    // stored by then.
    void StopAndStartServer()
    {
        server.Kill();
        server.Start();
    }
};
}

// Everything by taps, with the server stopped in between.
TEST_F(ThreeInstalls, FoundATeamAndHelpEachOther)
{
    Play("ann",
         [](Player ann)
         {
             DataManager::m_DataCurrency().CurrentGem(50);
             ann.Write("_txtTeamName", "Sunshine");
             ann.Tap("txtTeamType/more");
             ann.Tap("txtCreat");
             EXPECT_EQ(ann.Members(), 1u);
         });
    Play("ben",
         [](Player ben)
         {
             ben.Tap("btnJoin");
             ben.Tap("search/btnSearch");
             // Part of the name in small letters is enough to find "Sunshine".
             ben.Write("_txtTeamName", "sun");
             ben.Tap("UIFindTeam/window/btnSearch");
             FindTeamController::instance->teams->list->Row(0)->Get<SocialItemTeam>()->btnJoin->Click();
             ben.game.Seconds(1);
             // Asking doesn't make him a member yet. He gets a notice, and Ann has to say yes in
             // her next turn.
             EXPECT_TRUE(WarningController::Instance);
         });
    StopAndStartServer();
    Play("ann",
         [](Player ann)
         {
             ann.Tap("btnTabChat");
             ann.Tap("btnYes");
             // Her answer takes the request out of the chat, so it can't be answered twice.
             EXPECT_EQ(ann.Lines(MessageKind::WantsToJoin), 0);
             ann.Write("inputChat", "Welcome!");
             ann.Tap("btnChat");
             ann.Tap("btnSticker");
             ann.Tap("sticker1_2");
             ann.Tap("btnDetail");
             ann.Tap("btnMenu");
             ann.Tap("btnEdit");
             // Changes the type of the team. Cid can then join at once in the next turn, where Ben
             // had to ask.
             ann.Tap("UIEditTeam/window/form/type/txtTeamType/more");
             ann.Tap("btnSave");
         });
    Play("cid",
         [](Player cid)
         {
             cid.Tap("btnJoin");
             cid.Tap("itemTeam/btnJoin");
             EXPECT_EQ(cid.Members(), 3u);
         });
    StopAndStartServer();
    Play("ben",
         [](Player ben)
         {
             DataManager::m_DataCurrency().CurrentHeart(3);
             ben.Tap("btnTabChat");
             // Ann's "Welcome!" and her sticker both count as said: 1 + 1 = 2.
             EXPECT_EQ(ben.Lines(MessageKind::Said), 2);
             ben.Tap("btnAskHeart");
         });
    Play("cid",
         [](Player cid)
         {
             cid.Tap("btnTabChat");
             cid.Tap("btnHelp");
             EXPECT_FALSE(cid.game.CanTap("btnHelp"));
         });
    Play("ben",
         [](Player ben)
         {
             // Read again instead of relying on the 3 set earlier, so the test checks just the one
             // heart that the present adds.
             const int lives = DataManager::m_DataCurrency().CurrentHeart();
             ben.Tap("btnTabPresents");
             ben.Tap("present/btnClaim");
             EXPECT_EQ(DataManager::m_DataCurrency().CurrentHeart(), lives + 1);
         });
    Play("ann",
         [](Player ann)
         {
             ann.OpenMenuOf(2);
             ann.Tap("btnRemove");
             // In spite of its name this button carries the removal out: three members become two.
             // The same goes for the hand-over and for leaving below.
             ann.Tap("NoticeSocial/window/buttons/btnCancel");
             EXPECT_EQ(ann.Members(), 2u);
             ann.OpenMenuOf(1);
             ann.Tap("btnHandOver");
             ann.Write("enterYes", "Yes");
             ann.Tap("HandOverPopup/window/btnCancel");
             ann.Tap("btnMenu");
             ann.Tap("btnLeave");
             ann.Tap("NoticeSocial/window/buttons/btnCancel");
             EXPECT_FALSE(SocialDataManager::Instance->IsJoinTeam());
         });
    Play("cid", [](Player) { EXPECT_FALSE(SocialDataManager::Instance->IsJoinTeam()); });
    Play("ben",
         [](Player ben)
         {
             // Cid was removed and Ann left after the hand-over, so of three members Ben remains,
             // 3 - 1 - 1 = 1, and he leads.
             EXPECT_TRUE(SocialDataManager::Instance->teamData()->IsLedByMe());
             EXPECT_EQ(ben.Members(), 1u);
         });
}
