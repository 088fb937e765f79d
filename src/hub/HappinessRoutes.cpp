/*
 * Brings the player from a happiness task to the place where it can be done. Go turns slot and
 * task into one HappinessTask and opens the fitting screen. The popups opened from here get Back,
 * which shows the happiness screen again if the map is free, while the map's own buttons don't.
 * Opening the store, the offers or the list of hospitals is scored here.
 */
#include "seasonal/HappinessRoutes.h"

#include "data/DataManager.h"
#include "data/GameData.h"
#include "foundation/GameSetting.h"
#include "map/MapButtonController.h"
#include "map/MapController.h"
#include "offers/OfferScreen.h"
#include "popups/UIController.h"
#include "retention/AchievementController.h"
#include "seasonal/DataHappinessTask.h"
#include "store/StoreController.h"

namespace
{
// Not for somebody who has gone on from there, such as into a level.
void Back()
{
    if (MapController::IsFree())
        UIController::InitUIHappiness();
}

void Score(HappinessTask task)
{
    DataManager::GetDataModel().happiness.AddTaskScore(task, 1);
}

void OpenBook(int tab)
{
    UIController::InitUIAchievement([tab](Ref<AchievementController> book) { book->SelectTab(tab); }, {}, {}, Back);
}

void OpenStore()
{
    UIController::InitUIStore(
        [](Ref<StoreController> store)
        {
            Score(HappinessTask::StoreOpened);
            store->OpenStoreGems(0);
        },
        {}, {}, Back);
}

void OpenOffer()
{
    Score(HappinessTask::GreatDealsOpened);
    // The first shown offer in this order wins. Without one the store opens and scores its own
    // task as well, so one press may count for two.
    for (const char* const name : {"StartingPack", "SpecialOffer", "GreatDeals", "NewBeginning", "NoAds"})
        if (const OfferScreen& offer = OfferScreen::Find(name); offer.isShown())
            return offer.Open(TYPE_POPUP::CLICK_OPEN, "Happiness", Back);
    OpenStore();
}

void OpenHospitals()
{
    Score(HappinessTask::HospitalsOpened);
    UIController::InitUIMapNavigation({}, {}, Back);
}

// Only a finished hospital has them. Who has gone on to the next one since the task was drawn chooses from the list.
void OpenEndlessLevel()
{
    // With 50 levels in the hospital, a player at level 51 has finished it and one at 50 hasn't.
    if (GameData::OnGetLevel() > GameSetting::TotalLevelHos(GameSetting::IDHospital()))
        MapButtonController::Instance->ClickBtnPlayEndLessLevel();
    else
        UIController::InitUIMapNavigation({}, {}, Back);
}

void GoOnMap(HappinessTask task)
{
    const auto map = MapButtonController::Instance;
    // Without the map there is no button to press, and the call has no effect.
    if (!map)
        return;
    if (task == HappinessTask::EndlessLevelStarted)
        OpenEndlessLevel();
    else if (task == HappinessTask::AdvertWatched || task == HappinessTask::DailyAdvertWatched)
        map->OnClickBtnDailyReward();
    else
        map->ClickBtnPlay();
}
}

void HappinessRoutes::Go(int slot, int task)
{
    // Slot 2 and task 3 make 203, so task has to stay below 100, or it would run into the next
    // slot. A number without a case below goes to the map, where Play is pressed if nothing else
    // fits.
    const auto wanted = static_cast<HappinessTask>(slot * 100 + task);
    switch (wanted)
    {
    case HappinessTask::Upgraded:
        return MapFeatures::OnClickUpgrade(Back);
    case HappinessTask::AchievementClaimed:
        return OpenBook(AchievementController::kAchievements);
    case HappinessTask::MysteriousGiftOpened:
        return UIController::InitUIMysteriousGift({}, {}, {}, Back);
    case HappinessTask::DecorationPlaced:
        return UIController::InitUIAchievement({}, {}, {}, Back);
    case HappinessTask::DecorationUnlocked:
        return OpenBook(AchievementController::kConstruction);
    case HappinessTask::GreatDealsOpened:
        return OpenOffer();
    case HappinessTask::NoAdsOpened:
        return OfferScreen::Find("NoAds").Open(TYPE_POPUP::CLICK_OPEN, "Happiness", Back);
    case HappinessTask::StoreOpened:
        return OpenStore();
    case HappinessTask::HospitalsOpened:
        return OpenHospitals();
    default:
        return GoOnMap(wanted);
    }
}
