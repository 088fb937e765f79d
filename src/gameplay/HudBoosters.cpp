#include "gameplay/HudBoosters.h"

#include "data/DataAchievement.h"
#include "data/DataManager.h"
#include "data/GameData.h"
#include "devices/DevicesBed.h"
#include "devices/DevicesController.h"
#include "foundation/AudioManager.h"
#include "foundation/GameSetting.h"
#include "foundation/GameUtils.h"
#include "foundation/SharedTables.h"
#include "foundation/StoredTime.h"
#include "foundation/TYPE_ECONOMY.h"
#include "gameplay/CusController.h"
#include "gameplay/GameController.h"
#include "popups/EffectController.h"
#include "popups/UIController.h"
#include "seasonal/DataFashionWeek.h"
#include "services/ByteBrewTracking.h"
#include "staff/NurseController.h"
#include "store/BuyBoostController.h"
#include "tutorial/TutorialManage.h"

namespace
{
struct UseReport
{
    const char *changeType, *detail, *name;
};

void ReportUse(const Ref<ModelBooster>& button, const UseReport& report)
{
    ByteBrewTracking::TrackOneBoost(report.changeType, report.detail, TYPE_ECONOMY::SPENT, report.name,
                                    button->LoadNumBoost());
    ByteBrewTracking::TrackEventEmergencyRush({.BoostSpent = report.changeType});
}
}

void HudBoosters::LoadInfoBoot()
{
    for (const auto& button : {_freeze, _cleanMachine, _robotService})
        button->LoadInfo();
}

void HudBoosters::UpdateBoostQuantity()
{
    for (const auto& button : {_freeze, _cleanMachine, _robotService})
        button->ShowCount();
}

void HudBoosters::CheckEnoughBoost(BOOST_TYPE boostType, const std::function<void()>& onEnoughBoost)
{
    // The level stands still once it is lost, until help is offered. What is bought in a pause is used at once.
    if (GameSetting::isPauseGame && !BuyBoostController::Instance)
        return;
    AudioManager::PlaySoundClickBtn();
    if (GameUtils::CheckEnoughBoost(boostType))
        return onEnoughBoost();
    GameController::Instance->PauseGame();
    UIController::InitUIBuyBoost(
        [boostType](Ref<BuyBoostController> popup)
        {
            popup->location = "BoostInGame";
            popup->SetUIAndData(boostType);
        },
        [] { GameController::Instance->ResumeGame(); });
}

// Its tutorial taps it for the first time.
void HudBoosters::ClickBtnBoostFreeze()
{
    const bool isTaught = TutorialManage::HasTutorial("UseBoost_Freeze");
    if (GameSetting::isEndGame || (!isTaught && GameData::OnGetLevel() == _freeze->Data().LevelUnlock))
        return;
    CheckEnoughBoost(BOOST_TYPE::Freeze, [this] { Freeze(); });
}

void HudBoosters::Freeze()
{
    _freeze->Use();
    GameSetting::isUsingFreeze = true;
    ++GameController::numUsingFreeze;
    GameSetting::TimeBoostFreeze = static_cast<float>(_freeze->Data().TimeOfEffect);
    const bool noneFollows = GameController::Instance->NumCus == 1 || GameSetting::IsEndLess(); // which counts nobody
    if (CusController::Instance->ListCus.size() == 1 && noneFollows)
        DataManager::GetDataModel().achievement.UseFreezeOnTheLastPatient(1);
    UsingBoostFreeze();
    ReportUse(_freeze, {"Boost_FREEZE", "Using Gameplay", "FREEZE"});
}

void HudBoosters::UsingBoostFreeze()
{
    _freeze->ShowRunning(GameSetting::isUsingFreeze);
    frost->Active(GameSetting::isUsingFreeze);
    if (!GameSetting::isUsingFreeze)
        return;
    for (const auto& cus : CusController::Instance->ListCus)
        cus->ResetTimeUsingFreeze();
    DataManager::GetDataModel().fashionWeek.SetExcFreeze();
}

void HudBoosters::ClickBtnBoostRobotService()
{
    if (!GameSetting::isEndGame)
        CheckEnoughBoost(BOOST_TYPE::RobotService, [this] { ServeAll(); });
}

// Spends nothing while nobody needs anything.
void HudBoosters::ServeAll()
{
    const auto begin = [this]
    {
        _robotService->Use();
        GameSetting::isUsingRobotService = true;
        GameSetting::TimeBoostRobotService = static_cast<float>(_robotService->Data().TimeOfEffect);
        ++GameController::numUsingInstantCare;
        UsingBoostRobotService();
        ReportUse(_robotService, {"Boost_Instant_Care", "Using_Gameplay", "Instant_Care"});
    };
    if (!CusController::Instance->isHaveCusOrder())
        return _robotService->Refuse("Level/NobodyNeeds");
    CusController::Instance->UseBootRobotService(PlaceOf(BOOST_TYPE::RobotService), begin);
}

void HudBoosters::UsingBoostRobotService()
{
    _robotService->ShowRunning(GameSetting::isUsingRobotService);
    if (GameSetting::isUsingRobotService)
        DataManager::GetDataModel().fashionWeek.SetExcInstantCare();
}

void HudBoosters::ClickBtnBoostCleanMachine()
{
    if (!GameSetting::isEndGame)
        CheckEnoughBoost(BOOST_TYPE::CleanMachine, [this] { CleanBeds(); });
}

bool HudBoosters::CleanDirtyBeds()
{
    bool cleaned = false;
    for (const auto& bed : DevicesController::Instance->Devices_Bed)
    {
        if (!bed || !bed->isBedClean || bed->isAutomatic)
            continue;
        cleaned = true;
        if (bed->isNurseClearActive)
            NurseController::Instance->nurseMovement->UsingBoostClearMachine();
        bed->UsingBoostCleanMachine();
        EffectController::Instance->MoveObject(_cleanMachine->objBoost, PlaceOf(BOOST_TYPE::CleanMachine),
                                               bed->PointShowRing->Position(), 1, 0.5f, 0, {});
    }
    return cleaned;
}

void HudBoosters::CleanBeds()
{
    if (!CleanDirtyBeds())
        return _cleanMachine->Refuse("Level/BedsMade");
    _cleanMachine->Use();
    ++GameController::numUsingClearMachine;
    UsingBoostCleanMachine();
    DataManager::GetDataModel().fashionWeek.SetExcAutoBed();
    ReportUse(_cleanMachine, {"Boost_CleanMachine", "Using_Gameplay", "CleanMachine"});
}

void HudBoosters::CountTimeCleanMachine()
{
    const int left = StoredTime::SecondsLeft(DataManager::m_DataCurrency().Boost_CleanMachine_Infi()).value_or(-1);
    if (left > 0)
    {
        if (!std::exchange(GameSetting::isUsingCleanMachine, true))
            UsingBoostCleanMachine();
        _cleanMachine->Object()->Active(true);
        _cleanMachine->txtNumBoost->Text(GameUtils::GetTimeStringUIMap(left));
        CleanDirtyBeds();
    }
    else if (std::exchange(GameSetting::isUsingCleanMachine, false))
    {
        UsingBoostCleanMachine();
        _cleanMachine->LoadInfo();
    }
}

void HudBoosters::UsingBoostCleanMachine()
{
    _cleanMachine->ShowRunning(GameSetting::isUsingCleanMachine);
}

Ref<ModelBooster> HudBoosters::ButtonOf(BOOST_TYPE boostType) const
{
    return boostType == BOOST_TYPE::Freeze         ? _freeze
           : boostType == BOOST_TYPE::RobotService ? _robotService
                                                   : _cleanMachine;
}

void HudBoosters::ShowTimeLeft(BOOST_TYPE boostType, float part)
{
    ButtonOf(boostType)->_imgProcess->Fill(std::max(part, 0.0f));
}

Vec2 HudBoosters::PlaceOf(BOOST_TYPE boostType) const
{
    return ButtonOf(boostType)->Object()->Position();
}
