/*
 * Ties the code numbers used in tutorial steps to the features they concern: the book of patients,
 * the welcome back days, the little scenes, the daily reward and a few others. A code can stand
 * for a condition to wait for, a condition to move on, an action to run or an object to point at.
 * RegisterFeatureCodes only stores functions. They look up the controllers when a step calls them,
 * so no popup has to exist at registration, but the one concerned must be open by the time its
 * action or position is used.
 */
#include "events/EventEndLessController.h"
#include "hospital/FashionController.h"
#include "hospital/ItemFashion.h"
#include "minigames/ItemMiniGameLevel.h"
#include "minigames/MiniGameLevel.h"
#include "minigames/UIInfoMinigame.h"
#include "retention/AchievementController.h"
#include "retention/DailyRewardController.h"
#include "retention/ItemWelcomeBackDay.h"
#include "retention/PatientItemController.h"
#include "retention/WelcomeBackController.h"
#include "social/SocialManager.h"
#include "tutorial/FirstLevelFunnel.h"
#include "tutorial/RegisterTutorial.h"
#include "tutorial/TutorialCodes.h"
#include "tutorial/TutorialManage.h"

namespace
{
constexpr int kPatients = AchievementController::kPatients;

AchievementController& Book()
{
    return *AchievementController::Instance;
}

Ref<PatientItemController> FirstPatients()
{
    // Searches below the tab of the patients at each call, so it follows entries that are rebuilt.
    // With no entry at(0) throws.
    return Book().objTabs.at(kPatients)->GetAllBelow<PatientItemController>().at(0);
}

Ref<ItemMiniGameLevel> FirstScene()
{
    // Needs a filled list, which is what wait 31 below tests for.
    return MiniGameLevel::Instance->lstItemLevel.at(0);
}

const ItemWelcomeBackDay& Day(std::size_t day)
{
    return *WelcomeBackController::Instance->lstTask.at(day);
}

void AddBook()
{
    // Both codes do the same: they open the tab of the patients.
    for (const int code : {23, 24})
        TutorialCodes::AddAction(code, {[] { Book().SelectTab(kPatients); }});
    TutorialCodes::AddAction(25, {[] { FirstPatients()->OnClickBtnClaim(); }});
    TutorialCodes::AddPosition(31, [] { return Book().btnTabs.at(kPatients)->Object(); });
    TutorialCodes::AddPosition(32, [] { return FirstPatients()->btnClaim->Object(); });
}

void PlayFirstDay()
{
    // The driver is held in a local for both calls. The step is finished and the next one begun
    // before ClickPlay, which leaves the board that this step belongs to.
    const auto driver = TutorialManage::Instance;
    driver->TakeFinishAction(); // the board is left
    driver->NextStep();
    WelcomeBackController::Instance->lstTask.at(0)->ClickPlay();
}

void AddWelcomeBack()
{
    const auto isOpen = [] { return static_cast<bool>(WelcomeBackController::Instance); };
    // Holds once the welcome back board exists, with a quarter of a second given beside the
    // condition. The actions and positions below use that board without testing for it.
    TutorialCodes::AddWait(34, {.isTutorial = true, .parts = {{.holds = isOpen, .seconds = 0.25f}}});
    TutorialCodes::AddAction(41, {PlayFirstDay, false});
    TutorialCodes::AddPosition(56, [] { return Day(0).Object(); });
    TutorialCodes::AddPosition(57, [] { return Day(1).Object(); });
    TutorialCodes::AddPosition(58, [] { return Day(0).btnClaim->Object(); });
}

void AddLittleScenes()
{
    // The board alone isn't enough: its list may still be empty, and FirstScene takes the first
    // card.
    const auto hasCards = [] { return MiniGameLevel::Instance && !MiniGameLevel::Instance->lstItemLevel.empty(); };
    TutorialCodes::AddWait(31, {.isTutorial = true, .parts = {{.holds = hasCards}}});
    // The opposite of the wait above: it holds once the board of scenes is gone.
    TutorialCodes::AddAdvance(5, {.parts = {{.holds = [] { return !MiniGameLevel::Instance; }, .pause = true}}});
    TutorialCodes::AddAction(30, {[]
                                  {
                                      // The finish action is taken before the scene starts, in the
                                      // same order as in PlayFirstDay.
                                      TutorialManage::Instance->TakeFinishAction();
                                      FirstScene()->ClickPlay();
                                  }});
    TutorialCodes::AddAction(50, {[]
                                  {
                                      UIInfoMinigame::Instance->ClickPlay();
                                      // Moves the count of the first level from 8 to 9; a player
                                      // who is at another step is left there.
                                      FirstLevelFunnel::GoOn({{8, 9}});
                                  }});
    // Action 30 starts the first scene and this points at that card's button, so both have to mean
    // the same card.
    TutorialCodes::AddPosition(41, [] { return FirstScene()->btnPlay->Object(); });
    TutorialCodes::AddPosition(68, [] { return UIInfoMinigame::Instance->btnPlay->Object(); });
}

void AddDailyReward()
{
    // Action 81 and position 103 concern the same button, the one for watching.
    TutorialCodes::AddAction(81, {[] { DailyRewardController::Instance->OnClickBtnWatch(); }});
    TutorialCodes::AddPosition(103, [] { return DailyRewardController::Instance->btnWatch->Object(); });
    TutorialCodes::AddPosition(104, [] { return DailyRewardController::Instance->groupFree; });
}

void AddOthers()
{
    // These two conditions hold once their screen has closed, like advance 5 of the little scenes.
    TutorialCodes::AddAdvance(11, {.parts = {{.holds = [] { return !SocialManager::instance; }, .pause = true}}});
    TutorialCodes::AddAdvance(13,
                              {.parts = {{.holds = [] { return !EventEndLessController::Instance; }, .pause = true}}});
    // The first tab, and at(0) throws if the controller has none.
    TutorialCodes::AddPosition(52, [] { return FashionController::Instance->tabs.at(0)->Object(); });
    TutorialCodes::AddPosition(53, [] { return FashionController::Instance->Item(TYPE_FASHION::HEAD, 1)->Object(); });
}
}

void RegisterFeatureCodes()
{
    // The groups don't depend on each other, but a code may be given only once within its kind;
    // CheckTutorials reports clashes.
    AddBook();
    AddWelcomeBack();
    AddLittleScenes();
    AddDailyReward();
    AddOthers();
}
