/*
 * Drives the tutorial manager through made-up tutorials on the map and inside levels, and checks
 * what shows, what a tap does and what is remembered afterwards. The fixture registers its own
 * codes and opens the map. Then Know puts a tutorial in the table, Ask has the manager look for
 * one, and OnClick or a real tap moves it on while Play lets time pass between the steps. The
 * manager, its tables and the codes are static, so a test that asks several times stops the
 * running tutorial, clears the table or takes a new key in between.
 */
#include "RunningTutorial.h"
#include "core/Log.h"
#include "draw/View.h"
#include "gameplay/CusController.h"
#include "gameplay/GameController.h"
#include "levelflow/NeedMoreController.h"
#include "retention/AchievementController.h"
#include "retention/ConstructionItemController.h"
#include "scene/Templates.h"
#include "staff/NurseController.h"
#include "tutorial/TutorialConversation.h"
#include "tutorial/TutorialGetPostion.h"
#include "tutorial/TutorialTarget.h"

namespace
{
// Codes that only these tests use.
constexpr int kNever = 901, kBroken = 902, kCount = 903, kAsksAgain = 904, kBlocker = 905;
// Values for TypeClick. With the first a tap on any spot goes on, with the second only one on the
// target does, and with the third a tap beside the target is accepted too but ends the tutorial
// without running the action.
constexpr int kAnywhere = 1, kOnlyTarget = 2, kBesideToo = 3;
constexpr auto kOccasion = TutorialOccasion::Visit;

// Two counters tell the outcomes apart: pressed counts the actions that ran, followed how often
// the manager called back to say that the way is free.
class Tutorials : public RunningTutorial
{
protected:
    Tutorials()
    {
        // It is static and would otherwise keep the count of the test before.
        pressed = 0;
        TutorialCodes::AddWait(kNever, {.isTutorial = true, .parts = {{.holds = [] { return false; }}}});
        // The same number stands for a wait here and for an action below, since each kind has its
        // own table. Both throw what an empty reference throws.
        TutorialCodes::AddWait(kBroken,
                               {.isTutorial = true, .parts = {{.holds = []() -> bool { throw EmptyRef("it"); }}}});
        TutorialCodes::AddAction(kCount, {[] { ++pressed; }});
        TutorialCodes::AddAction(kBroken, {[] { throw EmptyRef("it"); }});
        // Asks for another tutorial while the manager is still busy with the click that ran this
        // action.
        TutorialCodes::AddAction(kAsksAgain,
                                 {[] { TutorialManage::InitStepTutorial(true, TutorialOccasion::Upgrades); }});
        // The button is looked up whenever the position is asked for, so it may be registered
        // before the map is open.
        TutorialCodes::AddPosition(kBlocker, [] { return Hub().btnPlay->Object(); });
        OpenMap();
    }
    // Wait 0 lets the step come without a condition of its own.
    static ItemStepTutorial Step(int click, int action, int wait = 0)
    {
        ItemStepTutorial step;
        step.TypeClick = click;
        step.idAction = action;
        step.typeWaitShowStep = wait;
        return step;
    }
    // The key is what HasTutorial remembers, so a tutorial that was finished under it isn't shown
    // again.
    static void Know(const std::string& key, std::vector<ItemStepTutorial> steps, TutorialOccasion occasion = kOccasion,
                     int level = 1)
    {
        TutorialManage::TutorialMap.push_back({level, static_cast<int>(occasion), key, std::move(steps)});
    }
    // Counts a call back even if no tutorial was found, because the manager then calls it at once.
    // The short Play gives the first step time to appear, and without it a click would come too
    // early.
    void Ask(TutorialOccasion occasion = kOccasion)
    {
        // True looks in TutorialMap; the tests inside a level pass false and fill TutorialGamePlay
        // instead.
        TutorialManage::InitStepTutorial(true, occasion, [this] { ++followed; });
        Play(0.1);
    }
    static TutorialManage& Driver() { return *TutorialManage::Instance; }

    // Static, since the action that raises it captures nothing. The callback in Ask captures the
    // test, so its counter can be a member.
    static inline int pressed = 0;
    int followed = 0;
};
}

TEST_F(Tutorials, RunTheirStepsAndThenWhatFollowsOnce)
{
    Know("two", {Step(kAnywhere, kCount), Step(kAnywhere, kCount)});
    Ask();
    EXPECT_TRUE(TutorialManage::isTutorial);
    Driver().OnClick();
    // One of two steps is done, and the callback has to wait for the last.
    EXPECT_EQ(followed, 0);
    // The second step must be on the screen before it can be clicked.
    Play(0.1);
    Driver().OnClick();
    EXPECT_EQ(pressed, 2);
    EXPECT_EQ(followed, 1);
    EXPECT_FALSE(TutorialManage::isTutorial || Driver().hasTutorial);
    EXPECT_TRUE(TutorialManage::HasTutorial("two"));
    // Ends whatever may still be running, so that the next Ask depends only on what is remembered.
    TutorialManage::StopOnTutorials();
    Ask();
    EXPECT_EQ(followed, 2); // at once, since there is none left
}

TEST_F(Tutorials, ChooseByLevelAndOccasion)
{
    // At level 5 "other" has the right level but the wrong occasion, and the remaining two have
    // the right occasion but level 4 and 6. The strict search therefore finds nothing, while the
    // one for the map also takes earlier levels and picks "earlier", never "later".
    SetLevel(5);
    Know("other", {Step(kAnywhere, kCount)}, TutorialOccasion::Upgrades, 5);
    Know("earlier", {Step(kAnywhere, kCount)}, kOccasion, 4);
    Know("later", {Step(kAnywhere, kCount)}, kOccasion, 6);
    EXPECT_FALSE(TutorialManage::InitStepTutorial(true, kOccasion));
    EXPECT_TRUE(TutorialManage::InitStepTutorialMap(true, kOccasion));
    EXPECT_EQ(Driver().KeySaveTut, "earlier");
}

TEST_F(Tutorials, AStepThatCannotComeHoldsNothingBack)
{
    // A condition that stays false, one that throws, and a number that the fixture doesn't
    // register: all three have to end alike.
    for (const int wait : {kNever, kBroken, 9999})
    {
        const std::string key = "wait" + std::to_string(wait);
        Know(key, {Step(kAnywhere, kCount, wait)});
        // A step that blocks the screen would do the most harm if it were waited for, as the play
        // button could not be tapped.
        TutorialManage::TutorialMap.back().ListTutorial[0].isBlock = true;
        Ask();
        // Longer than the manager is willing to wait.
        Play(10);
        EXPECT_FALSE(TutorialManage::isTutorial) << wait;
        EXPECT_TRUE(game.CanTap("btnPlay")) << wait;
        // It was never seen, so it may be tried again another time.
        EXPECT_FALSE(TutorialManage::HasTutorial(key));
        TutorialManage::StopOnTutorials();
        TutorialManage::TutorialMap.clear();
    }
    // One call back for each of the three waits, although no step was shown.
    EXPECT_EQ(followed, 3);
}

TEST_F(Tutorials, AnActionWithoutItsObjectOnlyGoesOn)
{
    // An action that throws, an action number without an entry, and a step that insists on its
    // target but has none.
    Know("broken", {Step(kAnywhere, kBroken), Step(kAnywhere, 9999), Step(kOnlyTarget, kCount)});
    Ask();
    for (int i = 0; i < 3; ++i)
    {
        Driver().OnClick(); // the third has nothing to tap, so that a tap anywhere goes on
        Play(0.1);
    }
    EXPECT_EQ(followed, 1);
}

// Whoever taps beside a button has no use for words about what is behind it.
TEST_F(Tutorials, EndWhereTheirScreenWasNeverOpened)
{
    // An empty reference is how a position says that its object isn't there.
    TutorialCodes::AddPosition(kBroken, [] { return Ref<GameObject>(); });
    Know("screen", {Step(kBesideToo, kCount), Step(kBesideToo, kCount)});
    // The first step has no target and shows, but the second points at nothing. It must end the
    // tutorial instead of leaving a dark screen.
    TutorialManage::TutorialMap.back().ListTutorial[1].LstTarget = {Target{4, 0, {}, kBroken}};
    Ask();
    EXPECT_TRUE(TutorialManage::isTutorial);
    Driver().OnClick();
    Play(0.1);
    EXPECT_FALSE(TutorialManage::isTutorial);
    EXPECT_TRUE(game.CanTap("btnPlay"));
    EXPECT_EQ(followed, 1);
}

// The second step would wait for a screen that nobody has opened.
TEST_F(Tutorials, WhoGoesByThemIsTaughtOnceMore)
{
    Know("book", {Step(kBesideToo, kCount), Step(kBesideToo, kCount, kNever)});
    TutorialManage::TutorialMap.back().ListTutorial[1].isBlock = true;
    for (const int visit : {1, 2, 3})
    {
        // Each visit comes one level later, though the tutorial belongs to level 1.
        SetLevel(visit);
        Ask();
        // Shown on visits 1 and 2, and on visit 3 no longer, even though its second step never
        // came.
        EXPECT_EQ(TutorialManage::isTutorial, visit < 3) << visit;
        Driver().OnClick();
        Play(0.1);
        // Visits 1 and 2 call back after the step is passed by, visit 3 at once because nothing is
        // shown. The click on visit 3 therefore mustn't add another.
        EXPECT_EQ(followed, visit);
        EXPECT_TRUE(game.CanTap("btnPlay")) << visit;
    }
}

TEST_F(Tutorials, ADoubleTapPassesNoStepUnseen)
{
    // Both steps end on a tap beside their target. If the second half of a double tap counted, it
    // would land where the first target was and end the second step before it could be read.
    Know("two", {Step(kBesideToo, kCount), Step(kBesideToo, kCount)});
    auto& steps = TutorialManage::TutorialMap.back().ListTutorial;
    steps[0].LstTarget = {{.idTarget = 2, .Scale = {1, 1}, .Pos = kBlocker}};
    TutorialCodes::AddPosition(kBroken, [] { return Hub().btnDevice->Object(); });
    steps[1].LstTarget = {{.idTarget = 2, .Scale = {1, 1}, .Pos = kBroken}};
    Ask();
    game.Tap("Tutorial/pointers/tap");
    // Long enough for the second step to come up, short enough to be the same double tap.
    Play(0.15);
    for (const InputKind kind : {InputKind::Down, InputKind::Up})
        Input::Push({.kind = kind, .at = Input::Pointer()});
    Play(0.5);
    // The first tap moved from step 0 to step 1, and the second changed nothing.
    EXPECT_EQ(Driver().idStep, 1);
    EXPECT_TRUE(TutorialManage::isTutorial);
    // After the pause a tap beside the target counts again and ends the tutorial.
    game.Tap("Tutorial/block");
    EXPECT_FALSE(TutorialManage::isTutorial);
}

// A hint leaves the screen bright, so that everything on it looks ready.
TEST_F(Tutorials, WhatIsTappedBesideAHintDoesItsWork)
{
    Know("hint", {Step(kBesideToo, kCount)});
    TutorialCodes::AddPosition(kBroken, [] { return World::Find("UIController/UIQuitGame/window/cancel"); });
    ItemStepTutorial& hint = TutorialManage::TutorialMap.back().ListTutorial[0];
    hint.isBlur = true;
    hint.LstTarget = {{.idTarget = 2, .Scale = {1, 1}, .Pos = kBroken}};
    // The window is closed once by a tap on its cross and once by the back key, and both have to
    // get through the hint.
    for (const bool isKey : {false, true})
    {
        // Forgets that the hint was seen, or the second round would show none.
        TutorialManage::SetTutorial("hint", 0);
        UIController::Instance->OpenByName("UIQuitGame");
        Play(1);
        // Taken after the window has had a second to settle, and turned into screen coordinates
        // because that is what the input expects.
        const Vec2 cross = View::CanvasToScreen(World::Find("UIController/UIQuitGame/window/close")->Position());
        Ask();
        Play(1);
        EXPECT_TRUE(TutorialManage::isTutorial);
        if (isKey)
            game.Back();
        else
            for (const InputKind kind : {InputKind::Down, InputKind::Up})
                Input::Push({.kind = kind, .at = cross});
        Play(0.1);
        EXPECT_FALSE(TutorialManage::isTutorial);
        // The same tap ended the hint and closed the window, so it wasn't swallowed.
        EXPECT_TRUE(Interface().IsNoActivePopup()) << isKey;
    }
    // The target itself was never tapped, so its action must not run.
    EXPECT_EQ(pressed, 0);
}

TEST_F(Tutorials, AnActionMayBeginTheNextTutorial)
{
    Know("first", {Step(kAnywhere, kAsksAgain)});
    Know("second", {Step(kAnywhere, kCount), Step(kAnywhere, kCount)}, TutorialOccasion::Upgrades);
    Ask();
    Driver().OnClick();
    // The click ends "first" and starts "second" in one go. The finished one has to be remembered
    // without its clean-up wiping out the new one, which stands at step 0 with its own key.
    EXPECT_TRUE(TutorialManage::HasTutorial("first"));
    EXPECT_EQ(Driver().KeySaveTut, "second");
    EXPECT_EQ(Driver().idStep, 0);
}

TEST_F(Tutorials, SayThatATapGoesOnUnlessAHandShowsWhatToTap)
{
    // Pointer 2 with an action shows what to tap, so no word about going on is needed. Pointer 4,
    // or action 0 where a tap does nothing, leaves the player without that sign.
    for (const auto& [action, pointer, says] : {std::tuple{kCount, 2, false}, {kCount, 4, true}, {0, 2, true}})
    {
        ItemStepTutorial step = Step(kAnywhere, action);
        step.conversation.Vector2Pos = {0, 0};
        step.LstTarget = {{.idTarget = pointer, .Scale = {1, 1}, .Pos = kBlocker}};
        TutorialManage::TutorialMap.clear();
        // Gives "step9032", "step9034" and "step02", so that none counts as already seen.
        Know("step" + std::to_string(action) + std::to_string(pointer), {step});
        Ask();
        Play(1);
        EXPECT_EQ(Driver().tutorialConversation->next->ActiveInTree(), says) << action << " " << pointer;
        TutorialManage::StopOnTutorials();
    }
}

TEST_F(Tutorials, LightWhatTheyTalkAboutAndFollowIt)
{
    Know("play", {Step(kBesideToo, kCount)});
    ItemStepTutorial& step = TutorialManage::TutorialMap.back().ListTutorial[0];
    step.numTypeTarget = static_cast<int>(TypeTutorials::Circle);
    step.LstTarget = {{.idTarget = 2, .Scale = {1, 1}, .Pos = kBlocker}};
    Ask();
    // The button lies under the tutorial, and the tap has to go to the pointer above it.
    EXPECT_FALSE(game.CanTap("btnPlay"));
    const auto distance = []
    { return Distance(Driver().tutorialTarget->Lit()->middle, TargetArea::Of(*Hub().btnPlay->Object())->middle); };
    EXPECT_LT(distance(), 0.01f);
    // Moves the button while the step is shown; the light must be computed again and not kept from
    // the start.
    Hub().btnPlay->Object()->Offset(Hub().btnPlay->Object()->Offset() - Vec2{200, 0});
    Play();
    EXPECT_LT(distance(), 0.01f);
    game.Tap("Tutorial/pointers/tap");
    EXPECT_EQ(pressed, 1);
}

TEST_F(Tutorials, LeaveTheNurseFree)
{
    TutorialManage::isOff = true;
    TestGame::game.open("TaughtLevel3");
    game.Until([] { return static_cast<bool>(NurseController::Instance); }, 5);
    Play(1);
    // The nurse has to be released both when the tutorial is broken off and when it is played to
    // its end.
    for (const bool stopped : {true, false})
    {
        ItemStepTutorial step = Step(kAnywhere, kCount);
        step.isMoveNurse = true;
        // Two equal steps, so that one click leaves the tutorial running and the nurse still held.
        // The keys differ so that the first round doesn't suppress the second.
        TutorialManage::TutorialGamePlay = {{3, static_cast<int>(kOccasion), stopped ? "a" : "b", {step, step}}};
        TutorialManage::InitStepTutorial(false, kOccasion);
        Play(0.1);
        Driver().OnClick();
        Play(0.1);
        EXPECT_TRUE(NurseController::Instance->nurseMovement->isNurseBusy);
        stopped ? TutorialManage::StopOnTutorials() : Driver().OnClick();
        EXPECT_FALSE(NurseController::Instance->nurseMovement->isNurseBusy);
    }
}

// He was quicker than the lesson, and what it points at is gone.
TEST_F(Tutorials, LeaveNobodyInADarkWard)
{
    TutorialManage::isOff = true;
    TestGame::game.open("TaughtLevel3");
    ASSERT_TRUE(game.Until([] { return GameSetting::LevelRuns(); }, 5));
    TutorialCodes::AddPosition(kBroken, [] { return Ref<GameObject>(); });
    ItemStepTutorial step = Step(kOnlyTarget, kCount);
    step.LstTarget = {Target{0, 0, {}, kBroken}};
    TutorialManage::TutorialGamePlay = {{3, static_cast<int>(kOccasion), "late", {step}}};
    TutorialManage::InitStepTutorial(false, kOccasion);
    Play(0.5);
    EXPECT_FALSE(TutorialManage::isTutorial);
    // Nobody tapped, yet it counts as learnt, unlike a step whose wait ran out.
    EXPECT_TRUE(TutorialManage::HasTutorial("late"));
}

// Whoever opens something in the first moment is taught afterwards, and isn't held back meanwhile.
TEST_F(Tutorials, WaitForWhatThePlayerHasOpened)
{
    constexpr int kMapIsFree = 52;
    Know("late", {Step(kAnywhere, kCount, kMapIsFree)});
    Ask();
    UIController::Instance->OpenByName("UIQuitGame");
    Play(1);
    // While the window is open the tutorial is only waiting, and both flags have to say that
    // nothing is going on.
    EXPECT_FALSE(TutorialManage::isTutorial || Driver().hasTutorial);
    // This search comes up empty and must not drop the one that waits, which shows as soon as the
    // window is closed.
    EXPECT_FALSE(TutorialManage::InitStepTutorial(true, TutorialOccasion::Upgrades)); // there is none
    game.Back();
    Play(1);
    EXPECT_TRUE(TutorialManage::isTutorial);
    Driver().OnClick();
    EXPECT_TRUE(TutorialManage::HasTutorial("late"));
    EXPECT_EQ(followed, 1);
}

TEST_F(Tutorials, PointAtWhatIsStillToBeBuilt)
{
    constexpr int kFirstToBuild = 67, kFountain = 1;
    SetLevel(5);
    // Opens the book at the construction tab, reads the picture of the item the code points at and
    // closes the book again. The picture is compared because it tells which item it is, whatever
    // object shows it.
    const auto item = [this]
    {
        UIController::InitUIAchievement([](Ref<AchievementController> book)
                                        { book->SelectTab(AchievementController::kConstruction); });
        Play(1);
        const Ref<GameObject> shown = TutorialCodes::Position(kFirstToBuild);
        const std::string picture = shown->Get<ConstructionItemController>()->imgIcon->sprite.name;
        game.Back();
        Play(1);
        return picture;
    };
    const std::string before = item();
    // Once the fountain is built, the code has to move on to another item.
    DataManager::GetDataHospital(1).dataDecorate.SetData({.id = kFountain, .Unlock = 1, .ShowOption = 1});
    EXPECT_NE(item(), before);
}

TEST_F(Tutorials, ThatStillWaitEndWithTheLevel)
{
    TutorialManage::isOff = true;
    TestGame::game.open("TaughtLevel9"); // against the clock
    ASSERT_TRUE(game.Until([] { return GameSetting::LevelRuns(); }, 5));
    // On again only after the level runs, so that the tutorial below is the one under test.
    TutorialManage::isOff = false;
    TutorialManage::TutorialGamePlay = {{9, static_cast<int>(kOccasion), "waits", {Step(kAnywhere, kCount, kBroken)}}};
    TutorialManage::InitStepTutorial(false, kOccasion);
    Play(0.1);
    EXPECT_TRUE(Driver().isCanShowAutoHand);
    // Lets the clock run out within the next half second, while the condition still throws.
    GameController::Instance->TimePlay = 0.1f;
    Play(0.5);
    EXPECT_FALSE(Driver().isCanShowAutoHand);
    // It never showed, so it must not count as seen.
    EXPECT_FALSE(TutorialManage::HasTutorial("waits"));
}

TEST_F(Tutorials, ExplainTheFirstHelpForALostLevel)
{
    TestGame::game.open("TaughtLevel9");
    game.Until([] { return GameSetting::LevelRuns(); }, 5);
    // Keeps the last four entries, so that the earlier ones can't come up in place of the one for
    // a lost level.
    TutorialManage::TutorialGamePlay.erase(TutorialManage::TutorialGamePlay.begin(),
                                           TutorialManage::TutorialGamePlay.end() - 4);
    TutorialManage::StopOnTutorials();
    GameController::Instance->TimePlay = 0.1f;
    game.Until([] { return TutorialManage::isTutorial; }, 5);
    Play(1);
    // The offer has to wait until its explanation is tapped away.
    EXPECT_FALSE(NeedMoreController::Instance);
    game.Tap("Tutorial/block");
    Play(1);
    EXPECT_TRUE(NeedMoreController::Instance);
    EXPECT_TRUE(TutorialManage::HasTutorial("NeedMoreTime"));
    EXPECT_FALSE(Driver().hasTutorial);
}

TEST_F(Tutorials, LeaveWeatherToWhoOwnsTheGuard)
{
    constexpr int kWeatherGuard = 2;
    // Set before the level opens, so that the level starts with the guard owned.
    GameData::SetDeviceAuto(kWeatherGuard, 1);
    TestGame::game.open("TaughtLevel20");
    ASSERT_TRUE(game.Until([] { return GameSetting::LevelRuns(); }, 5));
    Play(1);
    // No step was tapped here, so the lesson counts as known because of the device alone.
    EXPECT_TRUE(TutorialManage::HasTutorial("GamePlay120"));
}

TEST_F(Tutorials, MarkedPlacesTakeWhatIsSentToThem)
{
    const auto sent = GameObject::Create("sent"), place = GameObject::Create("place");
    place->Position({3, 4});
    place->Add<TutorialGetPostion>()->id = 7;
    // The place listens to 7. Number 6 comes first and must leave the object where it was; after 7
    // it would already lie at (3, 4) and prove nothing.
    for (const int number : {6, 7})
    {
        EventDispatcher::Instance.Dispatch(EventName::GetPositionTut, std::pair(number, sent));
        EXPECT_EQ(sent->Position() == place->Position(), number == 7);
    }
}

// Whatever a table asks for, and wherever.
TEST_F(Tutorials, NoCodeNeedsItsObjects)
{
    using Kind = TutorialCodes::Kind;
    Scenes::Open("machines");
    Play(0.5);
    Templates::Create("tutorial/Tutorial");
    // There is nothing to compare: the test fails if one of them throws.
    for (const int code : TutorialCodes::All(Kind::Position))
        TutorialCodes::Position(code);
    for (const Kind kind : {Kind::Wait, Kind::Advance, Kind::Action})
        for (const int code : TutorialCodes::All(kind))
        {
            // Only the column under test gets the code, and the others keep values that work, so a
            // failure belongs to that code.
            ItemStepTutorial step =
                Step(kAnywhere, kind == Kind::Action ? code : kCount, kind == Kind::Wait ? code : 0);
            step.typeDelayNextStep = kind == Kind::Advance ? code : 0;
            TutorialManage::TutorialMap = {{1,
                                            static_cast<int>(kOccasion),
                                            "code" + std::to_string(static_cast<int>(kind)) + std::to_string(code),
                                            {step}}};
            Ask();
            Play(0.1);
            // The code just tried may have left no driver, so it is looked up before it is used.
            if (TutorialManage::Instance)
                Driver().OnClick();
            TutorialManage::StopOnTutorials();
        }
    EXPECT_TRUE(TutorialManage::Instance);
}
