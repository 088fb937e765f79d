/*
 * Works out from the saved progress, the table rows and the packs what state a hospital is in, and
 * moves the player between hospital maps. A move first stores the hospital's id in GameSetting,
 * then calls GetCurrentSceneMap, and then loads CurrentSceneMap. Go leads to a chosen hospital,
 * GoHome back from a level, and CancelRun undoes a special run through GoHome when it was to take
 * place elsewhere.
 */
#include "map/HospitalWay.h"

#include "data/DataManager.h"
#include "data/GameData.h"
#include "downloads/DownloadBundle.h"
#include "downloads/DownloadBundleHospital.h"
#include "foundation/GameConfigManager.h"
#include "foundation/GameSetting.h"
#include "foundation/TableHospitals.h"
#include "map/MapController.h"
#include "map/SceneLoadingHandle.h"
#include "popups/UIController.h"
#include "tutorial/TutorialManage.h"

namespace
{
// An emergency rush isn't: who takes part in it stays in its hospital.
bool IsAway()
{
    return GameSetting::isMiniEndLess() && GameSetting::IDMiniGameHosEndLess > 0 &&
           GameSetting::IDMiniGameHosEndLess != GameSetting::IDHospital();
}
}

const HospitalItemData* HospitalWay::FindRow(int hospital)
{
    const auto* const rows = GameConfigManager::Instance->tableHospitals.Find(GameSetting::IDWorldMap);
    if (!rows)
        return nullptr;
    const auto row = std::ranges::find(*rows, hospital, &HospitalItemData::ID);
    return row == rows->end() ? nullptr : &*row;
}

HospitalState HospitalWay::StateOf(const HospitalItemData& hospital)
{
    const int unlocked = DataManager::GetDataWorldmap(GameSetting::IDWorldMap).HospitalUnlocked();
    if (hospital.ComingSoon == 1)
        return HospitalState::ComingSoon;
    // Stands before the test for Locked, so that the next hospital can already ask for its pack.
    // With 3 unlocked, hospital 4 without a pack gives NeedsPack, hospital 5 gives Locked.
    if (DownloadBundleHospital::IsInPack(hospital) && hospital.ID <= unlocked + 1 &&
        !DownloadBundleHospital::Open(hospital))
        return HospitalState::NeedsPack;
    if (hospital.ID > unlocked)
        return HospitalState::Locked;
    return GameData::OnGetLevel() > hospital.LastLevel() ? HospitalState::Finished : HospitalState::Running;
}

int HospitalWay::PlayedLevels(const HospitalItemData& hospital)
{
    // With UnlockLevel 10 and TotalLevel 20, level 11 gives 0, level 16 gives 5 and level 40 is
    // held at 20.
    return std::clamp(GameData::OnGetLevel() - hospital.UnlockLevel - 1, 0, hospital.TotalLevel);
}

bool HospitalWay::Go(const HospitalItemData& hospital)
{
    if (UIController::isLoadingScene) // a second tap must not change where the first one leads
        return true;
    auto pack = DownloadBundleHospital::IsInPack(hospital) ? DownloadBundleHospital::Open(hospital) : nullptr;
    // Leaves before any setting has changed, so a failed call keeps the present hospital and its
    // pack.
    if (DownloadBundleHospital::IsInPack(hospital) && !pack)
        return false;
    DownloadBundle::assetBundleHos = std::move(pack);
    GameSetting::Run = GameData::OnGetLevel() > hospital.LastLevel() ? RunKind::EndLess : RunKind::Normal;
    GameSetting::IDHospital(hospital.ID);
    GameSetting::GetCurrentSceneMap();
    TutorialManage::StopOnTutorials();
    UIController::CreatLoadingScene(GameSetting::CurrentSceneMap);
    return true;
}

void HospitalWay::GoHome()
{
    if (IsAway())
    {
        GameSetting::IDHospital(GameSetting::IDMiniGameHosEndLess);
        GameSetting::GetCurrentSceneMap();
        SceneLoadingHandle::ChooseMap();
    }
    else
        GameSetting::GetCurrentSceneMap();
    UIController::CreatLoadingScene(GameSetting::CurrentSceneMap);
}

bool HospitalWay::CancelRun()
{
    if (GameSetting::Run != RunKind::MiniEndLess && GameSetting::Run != RunKind::EmergencyRush)
        return false;
    // Kept in a variable because GoHome stores the home hospital, after which IsAway would say no.
    // Run is reset after GoHome for the same reason: GoHome asks IsAway itself.
    const bool away = IsAway();
    if (away)
        GoHome();
    GameSetting::Run = RunKind::Normal;
    if (!away && MapController::Instance)
        MapController::Instance->ShowMapButtons(); // Play leads to a level again
    return away;
}
