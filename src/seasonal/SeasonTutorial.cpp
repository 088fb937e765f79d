/*
 * Ties the numbers that tutorials use to waits, presses and positions on the season's intro and
 * main screens. Registering only stores the functions; each looks up its screen when it is called.
 * Actions and positions dereference the screen's Instance without a check, so a tutorial has to
 * reach them while that screen is open.
 */
#include "seasonal/SeasonTutorial.h"

#include "seasonal/SSPIntroController.h"
#include "seasonal/SeasonPassController.h"
#include "services/ByteBrewTracking.h"
#include "tutorial/TutorialCodes.h"
#include "tutorial/TutorialManage.h"

namespace
{
SeasonPassController& Season()
{
    return *SeasonPassController::Instance;
}

void Join()
{
    ByteBrewTracking::TrackSSP({{"Type", "JoinSSP"}});
    SSPIntroController::Instance->OnClickBtnPlay();
}
}

void AddSeasonTutorialCodes()
{
    // This is polled while the screen may not exist yet, so Instance is tested before the tab.
    const auto areRewardsSeen = []
    { return SeasonPassController::Instance && SeasonPassController::Instance->goTabReward->Active(); };
    TutorialCodes::AddWait(
        53, {.isTutorial = true, .parts = {{.seconds = 0.6f}, {.holds = areRewardsSeen}}, .yields = true});
    // Holds once the season screen is gone.
    TutorialCodes::AddAdvance(12, {.parts = {{.holds = [] { return !SeasonPassController::Instance; }}}});
    TutorialCodes::AddAction(38, {Join});
    TutorialCodes::AddAction(42, {[] { Season().btnTabTask->Click(); }});
    TutorialCodes::AddAction(43, {[] { TutorialManage::SetTutorial("TutorialDailyQuestSSP", 1); }});
    TutorialCodes::AddAction(44, {[] { Season().btnTabReward->Click(); }});
    TutorialCodes::AddAction(104, {[] { Season().NextColumn()->free->btnClaim->Click(); }});
    TutorialCodes::AddPosition(47, [] { return SSPIntroController::Instance->btnPlay->Object(); });
    TutorialCodes::AddPosition(48, [] { return Season().btnUnlock->Object(); });
    TutorialCodes::AddPosition(49, [] { return Season().NextColumn()->free->Object(); });
    TutorialCodes::AddPosition(50, [] { return Season().progress->progressBar->Object(); });
    // These four numbers share one target, the whole season screen.
    for (const int popup : {59, 60, 61, 62})
        TutorialCodes::AddPosition(popup, [] { return Season().Object(); });
}
