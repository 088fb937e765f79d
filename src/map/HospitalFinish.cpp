/*
 * Decides what happens on the map once a hospital is played through and decorated: open the next
 * one, lead the player to it, or show its reward. CheckFinishDecorHos is the way in, and its
 * priority flag chooses between the reward and the opening. nextStep is handed to whichever step
 * takes over, or is called at once when none does, so the caller's chain goes on. SetUserAddCard
 * stands apart and works out the cards anew.
 */
#include "map/HospitalFinish.h"

#include "data/DataManager.h"
#include "data/GameData.h"
#include "foundation/ConnectDB.h"
#include "foundation/EventDispatcher.h"
#include "foundation/GameConfigManager.h"
#include "foundation/GameSetting.h"
#include "foundation/TableHospitals.h"
#include "map/HospitalWay.h"
#include "map/MapButtonController.h"
#include "map/TopbarMapController.h"
#include "popups/UIController.h"
#include "tutorial/TutorialManage.h"

namespace
{
DataWorldmap& Worldmap()
{
    return DataManager::GetDataWorldmap(GameSetting::IDWorldMap);
}

bool IsDecorated(int hospital)
{
    return DataManager::GetDataHospital(hospital).CompleteStar3() == 1;
}
}

void HospitalFinish::SetUserAddCard()
{
    const int hospital = GameSetting::IDHospital();
    // The cards are set only while the player stands on the level right after the hospital's last
    // one.
    const HospitalItemData* const row = HospitalWay::FindRow(hospital);
    if (!row || GameData::OnGetLevel() != row->LastLevel() + 1)
        return;
    int spent = 0;
    for (const auto& [id, item] : ConnectDB::dictDecorate)
        if (DataManager::GetItemDecorUnlock(hospital, item.ID))
            spent += item.Star;
    // The total is built from scratch, so repeated calls give the same result. With 20 levels and
    // 14 stars spent on unlocked items, 6 cards remain, or 7 in hospital 2.
    Worldmap().TotalCard(row->TotalLevel - spent + (hospital == 2 ? 1 : 0));
}

void HospitalFinish::CheckFinishDecorHos(const Action& nextStep, bool priority)
{
    // The lists outlive a call, and a reward left from an earlier one would be shown again below.
    lstIDReward.clear();
    lstReward.clear();
    const int top = Worldmap().HospitalUnlocked();
    // A result of true means that the map has taken over nextStep, so it must not be called here
    // as well.
    if (top == 1 && !priority && OpenSecondHospital(nextStep))
        return;
    if (top > 1 && priority)
        FindReward(top);
    if (top > 1 && !priority && OpenNext(top, nextStep))
        return;
    if (!lstIDReward.empty())
        return ShowReward(top, nextStep);
    EventDispatcher::Instance.Dispatch(EventName::ShowNavi);
    if (nextStep)
        nextStep();
}

bool HospitalFinish::OpenSecondHospital(const Action& nextStep)
{
    const HospitalItemData* const row = HospitalWay::FindRow(1);
    if (!row || !HospitalWay::FindRow(2) || GameData::OnGetLevel() <= row->LastLevel() || !IsDecorated(1))
        return false;
    Worldmap().HospitalUnlocked(2);
    GameSetting::IDHospital(1);
    // The hospital is already unlocked at this point. When the tutorial takes over, false lets the
    // caller bring the navigation back and call nextStep itself.
    if (TutorialManage::InitStepTutorialMap(true, TutorialOccasion::HospitalDecorated)) // which shows the way
        return false;
    MapFeatures::ClickBtnMap(nextStep, 2);
    return true;
}

bool HospitalFinish::OpenNext(int top, const Action& nextStep) const
{
    const int hospital = GameSetting::IDHospital();
    const HospitalItemData* const row = HospitalWay::FindRow(hospital);
    const HospitalItemData* const next = HospitalWay::FindRow(hospital + 1);
    if (!row || !next || !IsDecorated(hospital))
        return false;
    // There are two ways through. With hospital 3 current and also the highest, 4 is unlocked
    // here; if 4 is already the highest, nothing is unlocked and the player is only led there,
    // provided he missed it.
    if (top == hospital && GameData::OnGetLevel() > row->LastLevel())
        Worldmap().HospitalUnlocked(next->ID);
    else if (top != next->ID || !WasMissed(*row, *next))
        return false;
    GameSetting::IDHospital(hospital);
    MapFeatures::ClickBtnMap(nextStep, next->ID);
    return true;
}

// It is open, but nobody has led the player there: endless levels would be all that he finds.
bool HospitalFinish::WasMissed(const HospitalItemData& hospital, const HospitalItemData& next)
{
    // The level must be exactly the one after the last, and the next hospital's gift still
    // untaken; a running tutorial is not interrupted.
    return next.ComingSoon == 0 && GameData::OnGetLevel() == hospital.LastLevel() + 1 &&
           DataManager::GetDataHospital(next.ID).HospitalGift() == 0 && !TutorialManage::isTutorial;
}

void HospitalFinish::FindReward(int top)
{
    const HospitalItemData* const row = HospitalWay::FindRow(top);
    // Every condition must hold, or the lists stay empty, which the caller takes as no reward.
    // With an UnlockLevel of 40, only level 41 qualifies, and the hospital before must be
    // decorated.
    if (!row || GameData::OnGetLevel() != row->UnlockLevel + 1 || top != GameSetting::IDHospital() ||
        !IsDecorated(top - 1) || DataManager::GetDataHospital(top).HospitalGift() != 0)
        return;
    if (MapButtonController::Instance)
        MapButtonController::Instance->SetUILevelDecor(false);
    lstIDReward = row->IDReward;
    lstReward = row->Reward;
}

void HospitalFinish::ShowReward(int hospital, const Action& nextStep)
{
    EventDispatcher::Instance.Dispatch(EventName::HideNavi);
    if (TopbarMapController::Instance)
        TopbarMapController::Instance->ShowTopbarCustom(false, false, false, false, false, false);
    // nextStep goes along with the popup, which is why the caller returns without calling it.
    UIController::InitUnlockNewHos(hospital, lstIDReward, lstReward, nextStep);
    isShowReward = true;
}
