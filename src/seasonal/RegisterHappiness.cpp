#include "seasonal/RegisterSeasonal.h"

#include "data/DataManager.h"
#include "data/NewDay.h"
#include "map/MapButtonBase.h"
#include "map/MapButtonRule.h"
#include "map/MapFeatures.h"
#include "popups/Showcase.h"
#include "popups/UIController.h"
#include "seasonal/DataHappinessTask.h"
#include "seasonal/HappinessController.h"
#include "seasonal/SeasonKeys.h"

namespace
{
// With one task under way and one to claim.
void ShowBoard()
{
    DataHappinessTask& tasks = DataManager::GetDataModel().happiness;
    for (int slot = 1; slot <= HappinessManager::kSlots; ++slot)
        HappinessManager::Task(slot);
    tasks.SetState(2, HappinessTaskState::Claim);
    tasks.SetState(3, HappinessTaskState::Doing);
    tasks.SetInt(DataKey::DataHappinessKey::Day, 1);
    UIController::InitUIHappiness();
}
}

void RegisterHappiness()
{
    ComponentTypes::Add<HappinessController>("HappinessController");
    ComponentTypes::Add<HappinessTaskItemController>("HappinessTaskItemController");
    NewDay::Add(HappinessManager::ResetData);
    MapButtonRule::Add(
        {.name = HappinessManager::kButton,
         .column = MapButtonRule::Column::Events,
         .isShown = HappinessManager::CanShowButton,
         .onTap = [] { MapFeatures::OnClickBtnHappiness(); },
         .fill = [](MapButtonBase& button) { button.SetActiveGoNoti(HappinessManager::CanShowNoti()); }});
    Showcase::Add("UIHappiness", ShowBoard);
}
