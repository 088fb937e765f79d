/*
 * Ties tutorial codes to this folder's screens: what to wait for, what to press and which object
 * to point at. The numbers are how tutorial steps refer to these entries, so changing one cuts off
 * the steps that use it. Screens are looked up when an entry runs, so registering needs none of
 * them, but running an action or a position needs its screen to exist.
 */
#include "retention/AchievementController.h"
#include "retention/DailyRewardController.h"
#include "retention/PatientItemController.h"
#include "retention/RegisterRetention.h"
#include "retention/WelcomeBackController.h"
#include "tutorial/TutorialCodes.h"
#include "tutorial/TutorialManage.h"

namespace
{
AchievementController& Book()
{
    return *AchievementController::Instance;
}

Ref<PatientItemController> FirstGroup()
{
    // Takes whichever card GetBelow finds first under the patients tab, which need not be the
    // group with the lowest ID.
    return Book().objTabs.at(AchievementController::kPatients)->GetBelow<PatientItemController>();
}

ItemWelcomeBackDay& BoardDay(std::size_t day)
{
    // Days count from 0 here, so BoardDay(1) is the second entry of lstTask; a day beyond the list
    // throws.
    return *WelcomeBackController::Instance->lstTask.at(day);
}

// Play hides the board, so the tutorial goes on first.
void PlayForFirstDay()
{
    TutorialManage::Instance->TakeFinishAction();
    TutorialManage::Instance->NextStep();
    BoardDay(0).ClickPlay();
}
}

void RegisterRetentionCodes()
{
    // Holds as soon as the board's Instance is set; the cast makes a plain bool of the Ref.
    TutorialCodes::AddWait(34, {.isTutorial = true,
                                .parts = {{.holds = [] { return static_cast<bool>(WelcomeBackController::Instance); },
                                           .seconds = 0.25f}}});

    for (const int code : {23, 24})
        TutorialCodes::AddAction(code, {[] { Book().SelectTab(AchievementController::kPatients); }});
    TutorialCodes::AddAction(25, {[] { FirstGroup()->OnClickBtnClaim(); }});
    // PlayForFirstDay calls NextStep itself, before the press.
    TutorialCodes::AddAction(41, {PlayForFirstDay, false});
    TutorialCodes::AddAction(81, {[] { DailyRewardController::Instance->OnClickBtnWatch(); }});

    TutorialCodes::AddPosition(31, [] { return Book().btnTabs.at(AchievementController::kPatients)->Object(); });
    TutorialCodes::AddPosition(32, [] { return FirstGroup()->btnClaim->Object(); });
    TutorialCodes::AddPosition(56, [] { return BoardDay(0).Object(); });
    TutorialCodes::AddPosition(57, [] { return BoardDay(1).Object(); });
    TutorialCodes::AddPosition(58, [] { return BoardDay(0).btnClaim->Object(); });
    TutorialCodes::AddPosition(103, [] { return DailyRewardController::Instance->btnWatch->Object(); });
    TutorialCodes::AddPosition(104, [] { return DailyRewardController::Instance->objReward; });
}
