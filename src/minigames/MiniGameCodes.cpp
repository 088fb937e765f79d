/*
 * Registers under numbers what the tutorial can wait for, do or point at in the small games.
 * Conditions go in through AddWait and AddAdvance, functions to run through AddAction and objects
 * to point at through AddPosition. The lambdas look up the controllers only when they are called,
 * so registering needs none of them to exist yet.
 */
#include "minigames/ItemMiniGameLevel.h"
#include "minigames/MiniGameLevel.h"
#include "minigames/RegisterMiniGames.h"
#include "minigames/SelectMiniGameController.h"
#include "minigames/UIInfoMinigame.h"
#include "minigames/draw/ItemDraw.h"
#include "minigames/run/MiniGameRunController.h"
#include "tutorial/FirstLevelFunnel.h"
#include "tutorial/TutorialCodes.h"
#include "tutorial/TutorialManage.h"

namespace
{
// Takes the instance without a check, so call it only while the run's controller exists.
MiniGameRunController& Run()
{
    return *MiniGameRunController::Instance;
}

// Needs the hub to be there with a card on its drawing page: at(0) throws on an empty list.
Ref<ItemDraw> FirstDrawing()
{
    return SelectMiniGameController::Instance->Page(MiniGameTab::Draw).cards.at(0)->Get<ItemDraw>();
}

Ref<ItemMiniGameLevel> FirstScene()
{
    return MiniGameLevel::Instance->lstItemLevel.at(0);
}

void AddRun()
{
    // The parts follow one another: 1.2 seconds pass, then the run stops.
    TutorialCodes::AddWait(47, {.isTutorial = true, .parts = {{.seconds = 1.2f}, {.then = [] { Run().Stop(); }}}});
    TutorialCodes::AddAction(86, {[]
                                  {
                                      Run().ClickLine1();
                                      Run().GoOn();
                                  }});
    TutorialCodes::AddAction(87, {[]
                                  {
                                      Run().ClickLine2();
                                      // Action 86 has no such step: the lanes are enabled with the
                                      // second line, before the run goes on.
                                      Run().EnableLanes(true);
                                      Run().GoOn();
                                  }});
    TutorialCodes::AddPosition(110, [] { return Run().itemTutDie; });
    TutorialCodes::AddPosition(111, [] { return Run().itemTutReward; });
    TutorialCodes::AddPosition(112, [] { return Run().p1; });
    TutorialCodes::AddPosition(113, [] { return Run().p2; });
}

void AddDrawing()
{
    // Holds while the hub's controller doesn't exist, so also once the hub has been closed.
    TutorialCodes::AddAdvance(14, {.parts = {{.holds = [] { return !SelectMiniGameController::Instance; }}}});
    TutorialCodes::AddAction(89, {[] { FirstDrawing()->Play(); }});
    TutorialCodes::AddPosition(115, [] { return FirstDrawing()->Get<MiniGameCard>()->btnPlay->Object(); });
}

void AddLittleScenes()
{
    // The instance is tested first, so that a null one isn't asked for its list. FirstScene relies
    // on both conditions.
    const auto hasCards = [] { return MiniGameLevel::Instance && !MiniGameLevel::Instance->lstItemLevel.empty(); };
    TutorialCodes::AddWait(31, {.isTutorial = true, .parts = {{.holds = hasCards}}});
    TutorialCodes::AddAdvance(5, {.parts = {{.holds = [] { return !MiniGameLevel::Instance; }, .pause = true}}});
    TutorialCodes::AddAction(30, {[]
                                  {
                                      // Comes before ClickPlay, which stops the running tutorials
                                      // and closes the list.
                                      TutorialManage::Instance->TakeFinishAction();
                                      FirstScene()->ClickPlay();
                                  }});
    TutorialCodes::AddAction(50, {[]
                                  {
                                      UIInfoMinigame::Instance->ClickPlay();
                                      FirstLevelFunnel::GoOn({{8, 9}});
                                  }});
    TutorialCodes::AddPosition(41, [] { return FirstScene()->btnPlay->Object(); });
    TutorialCodes::AddPosition(68, [] { return UIInfoMinigame::Instance->btnPlay->Object(); });
}
}

void RegisterMiniGameCodes()
{
    AddLittleScenes();
    AddRun();
    AddDrawing();
}
