#include "retention/RegisterRetention.h"

#include "data/NewDay.h"
#include "map/MapChain.h"
#include "popups/UIController.h"
#include "retention/AchievementController.h"
#include "retention/DailyRewardManager.h"

namespace
{
// Once a hospital is played through, its decoration is what is left to do.
bool ShowDecoration(const MapChain::Next& next)
{
    if (!AchievementController::CanAutoShowDeco())
        return false;
    const auto choose = [](Ref<AchievementController> book) { book->SelectTab(AchievementController::kConstruction); };
    UIController::InitUIAchievement(choose, {}, {}, next);
    return true;
}
}

void RegisterRetention()
{
    RegisterRetentionTables();
    ComponentTypes::Add<AchievementController>("AchievementController");
    MapChain::Fill(MapStep::CanAutoShowPopupDeco, ShowDecoration);
    NewDay::Add(DailyRewardManager::ResetData);
}
