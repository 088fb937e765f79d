#include "minigames/RegisterMiniGames.h"
#include "minigames/SelectMiniGameController.h"
#include "minigames/draw/ItemDraw.h"
#include "minigames/run/MiniGameRunController.h"
#include "tutorial/TutorialCodes.h"

namespace
{
MiniGameRunController& Run()
{
    return *MiniGameRunController::Instance;
}

Ref<ItemDraw> FirstDrawing()
{
    return SelectMiniGameController::Instance->Page(MiniGameTab::Draw).cards.at(0)->Get<ItemDraw>();
}

void AddRun()
{
    TutorialCodes::AddWait(47, {.isTutorial = true, .parts = {{.seconds = 1.2f}, {.then = [] { Run().Stop(); }}}});
    TutorialCodes::AddAction(86, {[]
                                  {
                                      Run().ClickLine1();
                                      Run().GoOn();
                                  }});
    TutorialCodes::AddAction(87, {[]
                                  {
                                      Run().ClickLine2();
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
    TutorialCodes::AddAdvance(14, {.parts = {{.holds = [] { return !SelectMiniGameController::Instance; }}}});
    TutorialCodes::AddAction(89, {[] { FirstDrawing()->Play(); }});
    TutorialCodes::AddPosition(115, [] { return FirstDrawing()->Get<MiniGameCard>()->btnPlay->Object(); });
}
}

void RegisterMiniGameCodes()
{
    AddRun();
    AddDrawing();
}
