#include "gameplay/GameController.h"

#include "core/Callbacks.h"
#include "core/Clocks.h"
#include "data/DataManager.h"
#include "data/HeartController.h"
#include "devices/DevicesController.h"
#include "devices/DevicesDrugstores.h"
#include "devices/DevicesSOS.h"
#include "devices/SterilizationArea.h"
#include "foundation/AudioManager.h"
#include "foundation/ConnectDB.h"
#include "foundation/GameConfigManager.h"
#include "foundation/GameSetting.h"
#include "foundation/GameUtils.h"
#include "foundation/LevelKind.h"
#include "foundation/TimeUtils.h"
#include "gameplay/CusController.h"
#include "gameplay/LevelPreparation.h"
#include "gameplay/TableDontGiveUp.h"
#include "gameplay/UIGameplay.h"
#include "hospital/Upgrade.h"
#include "hospital/UpgradeAdverts.h"
#include "hospital/UpgradeLook.h"
#include "levelflow/GamePauseController.h" // upwards: goes with the level that it paused
#include "levelflow/NeedMoreController.h"  // upwards: offers to go on with a level that is nearly lost
#include "map/HospitalWay.h"
#include "offers/DontGiveUpManager.h"
#include "popups/UIController.h"
#include "staff/DoctorController.h"
#include "staff/NurseController.h"
#include "tutorial/TutorialManage.h"

namespace
{
constexpr int kLostByTrash = 5, kLostByPatient = 6; // for the offers after the level

// The other kinds: coins or patients were missing, without a clock or with one.
void RememberMissedGoal(bool time)
{
    if (GameSetting::Type != GoalType::Smiles && (time || GameSetting::Mode == LevelMode::Patients))
        DontGiveUpManager::typeLose = GameSetting::Type + (time ? 2 : 0);
}

// Endless runs cost no lives.
bool CostsLives()
{
    return !GameSetting::isMiniEndLess() && !GameSetting::isEmergencyRush();
}

// How many goals of an Emergency Rush are reached. The last one stays its goal.
std::size_t RushStep()
{
    const auto& goals = GameSetting::Event_Goal;
    const auto isReached = [](int goal) { return GameSetting::CoinCusFinish >= goal; };
    return std::min(goals.size() - 1, static_cast<std::size_t>(std::ranges::count_if(goals, isReached)));
}
}

void GameController::OnEnable()
{
    numUsingFreeze = numUsingInstantCare = numUsingClearMachine = 0;
    numUsingNMC = numUsingNMT = numUsingChance = numUsingPatience = 0;
    CusController_->LoadInfo();
}

void GameController::OnFirstFrame()
{
    CusController_->LoadPatience();
    DoctorController_->LoadInfo();
}

void GameController::PlayGame()
{
    if (!UIGameplay::Instance)
        UIController::InitUIGameplay();
    Upgrade::SetTreatmentTimes();
    LoadLevelUp();
    GameSetting::isEndGame = GameSetting::isPauseGame = false;
    GameSetting::isPlayGame = true;
    CusController_->LoadPatience();
    if (GameSetting::isEmergencyRush())
    {
        GameSetting::Event_TimePlayNew = TimeUtils::GetStableServerTime();
        GameSetting::AutoEmergencyRush = true;
    }
    else if (!GameSetting::isMiniEndLess())
        TutorialManage::InitStepTutorial(false, TutorialOccasion::Begin);
    TimePlay = GameSetting::Time;
    secondsPlayed = 0;
    StartRoutine(NurseController_->nurseMovement->IeDeLayHI());
    DataManager::GetDataModel().common.SetInt(DataKey::CommonKey::WatchAdsPassLeve, 0);
}

void GameController::LoadLevelUp() const
{
    NurseController_->LoadInfo();
    NurseController_->nurseMovement->LoadLevelUp();
    if (DevicesDrugstores::Instance)
        DevicesDrugstores::Instance->LoadLevelUp();
    if (DevicesSOS::Instance)
        DevicesSOS::Instance->LoadInfo();
    for (const auto& device : DevicesController_->Devices_All)
        if (device)
            device->LoadLevelUp();
    if (SterilizationArea::Instance)
        SterilizationArea::Instance->LoadLevelUp();
    for (const auto& look : Object()->GetAllBelow<UpgradeLook>())
        look->Show();
}

void GameController::PauseGame()
{
    AudioManager::PauseAllMusic();
    GameSetting::isPauseGame = true;
    DoctorController_->DoctorPause();
    NurseController_->NursePause();
}

void GameController::ResumeGame()
{
    GameSetting::isPauseGame = false;
    AudioManager::GoOnWithLevel();
    DoctorController_->LoadDoctorPause();
    NurseController_->LoadNursePause();
}

void GameController::OnFrame()
{
    if (!GameSetting::LevelRuns())
        return;
    secondsPlayed += Clocks::FrameTime();
    if (!CheckLoss() && !LoadEndGame())
        Boot();
}

void GameController::TakeLife()
{
    const bool runs = GameSetting::isPlayGame && !GameSetting::isEndGame;
    if (!runs || lifeTaken || !CostsLives())
        return;
    const int before = HeartController::GetCurrentHeart();
    HeartController::MinusHeart(true);
    lifeTaken = HeartController::GetCurrentHeart() < before;
}

// Closing the window is no cheaper than quitting.
void GameController::OnQuit()
{
    TakeLife();
}

void GameController::OnPause(bool paused)
{
    if (!paused)
    {
        if (std::exchange(lifeTaken, false))
            DataManager::m_DataCurrency().AddHeart(1, true); // there may have been more than now allowed
        return;
    }
    TakeLife();
    if (!GameSetting::LevelRuns() || TutorialManage::isTutorial || UIController::IsOpen(UIConstants::UIGameWin) ||
        UIController::IsOpen(UIConstants::UIGameLose))
        return;
    UIController::InitUIGamePause();
    PauseGame();
}

int GameController::Score() const
{
    switch (GameSetting::Type)
    {
    case GoalType::Coins:
        return GameSetting::CoinCusFinish;
    case GoalType::Orders:
        return GameSetting::CusFinishOrder;
    case GoalType::Smiles:
        return GameSetting::totalSmile;
    default:
        return 0;
    }
}

int GameController::Goal()
{
    if (GameSetting::isEmergencyRush())
        return GameSetting::Event_Goal.at(RushStep());
    return GameSetting::isMiniEndLess() ? 0 : GameSetting::GoalLevel;
}

// A tutorial explains the offer the first time, and makes it. Whatever ends that, the level never stands still for
// good.
void GameController::Offer(TutorialOccasion occasion, const std::function<void()>& offer)
{
    PauseGame();
    TutorialManage::StopOnTutorials(); // one that still waits
    const auto unlessMade = [offer]
    {
        if (!UIController::IsOpen(UIConstants::UINeedMore) && !GameSetting::isEndGame)
            offer();
    };
    TutorialManage::InitStepTutorialMap(false, occasion, Bound(this, unlessMade));
}

bool GameController::CheckLoss()
{
    if (GameSetting::Condition1 == 1 && GameSetting::CusOut)
    {
        DontGiveUpManager::typeLose = kLostByPatient;
        Offer(TutorialOccasion::PatientLeft, [this] { UseConditionCusOut(true); });
        return true;
    }
    if (GameSetting::Condition2 == 1 && GameSetting::CusTrash)
    {
        DontGiveUpManager::typeLose = kLostByTrash;
        Offer(TutorialOccasion::TrashUsed, [this] { UseConditionCusTrash(true); });
        return true;
    }
    return false;
}

bool GameController::LoadEndGame()
{
    switch (GameSetting::Mode)
    {
    case LevelMode::Patients:
        return EndOfPatients();
    case LevelMode::Time:
        return EndOfTime();
    case LevelMode::Target:
        if (Score() < GameSetting::GoalLevel)
            return false;
        LoadAnimEndGame(false);
        return true;
    case LevelMode::Endless:
        return EndOfRun();
    case LevelMode::Rush:
        StepRush();
        return false;
    default:
        return false;
    }
}

bool GameController::EndOfPatients()
{
    NumCus = GameSetting::Cus - GameSetting::CusFinishOrder - GameSetting::CusOutOrder;
    if (UIGameplay::Instance)
        UIGameplay::Instance->SetTextInfo(std::to_string(NumCus), static_cast<float>(GameSetting::Cus));
    if (NumCus > 0 || !DoctorController_->Doctor.empty() || !CusController_->ListCus.empty())
        return false;
    LoadAnimEndGame(false);
    return true;
}

bool GameController::EndOfTime()
{
    if (TimePlay <= 0 || GameSetting::isUsingFreeze)
        return false;
    if (!TutorialManage::isTutorial)
        TimePlay -= Clocks::FrameTime();
    ShowTime();
    if (TimePlay > 0)
        return false;
    LoadAnimEndGame(true);
    return true;
}

bool GameController::EndOfRun()
{
    TimePlay += Clocks::FrameTime();
    ShowTime();
    const auto reached = [this](int goal) { return TimePlay >= static_cast<float>(goal); };
    if (!IsAddCoinMinigame1 && reached(GameSetting::Goal1))
    {
        IsAddCoinMinigame1 = true;
        GameSetting::isAddCoinGemMinigame = 1;
    }
    if (!IsAddCoinMinigame2 && reached(GameSetting::Goal2))
    {
        IsAddCoinMinigame2 = true;
        GameSetting::isAddCoinGemMinigame = 2;
    }
    if (!reached(GameSetting::Goal3))
        return false;
    GameSetting::isAddCoinGemMinigame = 3;
    LoadAnimEndGame(true);
    return true;
}

// It ends only with a patient who leaves; the more coins there are, the faster they come.
void GameController::StepRush()
{
    const auto step = static_cast<int>(RushStep());
    if (CusController_->cusInit == 0 || step == rushStep)
        return;
    rushStep = GameSetting::ControlPlus = step;
    ControlPlusEventMinigameEndless(step);
}

void GameController::ShowTime() const
{
    if (UIGameplay::Instance)
        UIGameplay::Instance->SetTextInfo(
            GameUtils::GetTimeString("%mm:%ss", static_cast<int>(std::max(TimePlay, 0.f))), TimePlay);
}

void GameController::LoadAnimEndGame(bool isCheckAniGameWin)
{
    TutorialManage::StopOnTutorials(); // what still waits to be taught would come over the level's end
    NurseController_->nurseMovement->AniEndGame();
    DoctorController_->LoadDoctorEndGame();
    StartRoutine(Score() < GameSetting::GoalLevel ? MissGoal() : Win(isCheckAniGameWin));
}

Routine GameController::MissGoal()
{
    GameSetting::isPauseGame = true;
    const bool time = GameSetting::Mode == LevelMode::Time;
    RememberMissedGoal(time);
    if (TutorialManage::HasTutorial(time ? "NeedMoreTime" : "NeedMoreCus"))
        co_await Seconds{1};
    Offer(time ? TutorialOccasion::TimeIsUp : TutorialOccasion::TooFewPatients, [this] { UseNeedMore(true); });
}

Routine GameController::Win(bool isCheckAniGameWin)
{
    GameSetting::isEndGame = true;
    NurseController_->nurseMovement->AniWin();
    if (!isCheckAniGameWin)
    {
        co_await Seconds{1.5};
        NurseController_->nurseMovement->AniWin();
    }
    const Until doctorsAreBack([this] { return !DoctorController_->CheckHaveDoctorLeaving(); });
    co_await doctorsAreBack;
    const Until nobodyWaits([this] { return CusController_->HaveCusWaitInBar(); });
    co_await nobodyWaits;
    InitGameWin();
}

void GameController::InitGameWin()
{
    if (UIGameplay::Instance)
        UIGameplay::Instance->objBoost->Active(false);
    DevicesController_->RestartDevices();
    NurseController_->nurseMovement->AniWin();
    DoctorController_->AniGameWin();
    UIController::InitUIGameWin();
}

void GameController::InitGameLose()
{
    DevicesController_->RestartDevices();
    UIController::InitUIGameLose();
    NurseController_->nurseMovement->AniLose();
    DoctorController_->AniGameLose();
    if (CostsLives())
        HeartController::MinusHeart(true);
}

void GameController::UseConditionCusOut(bool isTut)
{
    if (!isTut)
        PauseGame();
    CheckDontGiveUp(GameConfigManager::Instance->tableDontGiveUp.Patient.LevelUnlock, DGU_TYPE::PATIENCE);
}

void GameController::UseConditionCusTrash(bool isTut)
{
    if (!isTut)
        PauseGame();
    CheckDontGiveUp(GameConfigManager::Instance->tableDontGiveUp.NSC.LevelUnlock, DGU_TYPE::NSC);
}

void GameController::UseNeedMore(bool isTut)
{
    if (!isTut)
        PauseGame();
    const TableDontGiveUp& help = GameConfigManager::Instance->tableDontGiveUp;
    if (GameSetting::Mode == LevelMode::Time)
        CheckDontGiveUp(help.NMT.LevelUnlock, DGU_TYPE::NMT);
    else
        CheckDontGiveUp(help.NMC.LevelUnlock, DGU_TYPE::NMC);
}

void GameController::CheckDontGiveUp(int LevelUnlock, DGU_TYPE type)
{
    if (GameUtils::CheckUnlockFeature(LevelUnlock))
        return ShowDontGiveUp(type);
    GameSetting::isEndGame = true;
    NeedMoreController::CountsAsWon() ? InitGameWin() : InitGameLose();
}

void GameController::ShowDontGiveUp(DGU_TYPE type)
{
    UIController::InitUINeedMore(
        [type](Ref<NeedMoreController> popup)
        {
            AudioManager::Sound_Not_Condition();
            popup->SetData(type);
        });
}

void GameController::RestartGameplay()
{
    AudioManager::UnPauseAllMusic(true);
    Leave();
    Object()->Destroy(); // the whole floor; a new one is built for the next try
}

void GameController::QuitGameplay()
{
    AudioManager::UnPauseAllMusic(true); // before the way home stops all sounds
    TutorialManage::StopOnTutorials();
    HospitalWay::GoHome();
    GameSetting::Run = RunKind::Normal;
    Leave();
}

void GameController::Leave()
{
    LevelPreparation::ClearBoosters();
    UpgradeAdverts::Clear(); // they were for this level only
    if (UIGameplay::Instance)
        UIGameplay::Instance->Object()->Destroy();
    if (GamePauseController::Instance)
        GamePauseController::Instance->Destroy();
}

void GameController::ControlPlusVariable(int i)
{
    const auto step = static_cast<std::size_t>(i);
    GameSetting::TimeInit = CusController_->_timeCreateCus = GameSetting::E_TimeInit.at(step);
    CusController_->_speedCus = GameSetting::E_SpeedCus.at(step);
    CusController::TimeWait_CusSos -= GameSetting::E_TimeWait.at(step);
    CusController::TimeWait_Cus -= GameSetting::E_TimeWait.at(step);
    DevicesController_->_timeWeatherEndLessMinigame = GameSetting::E_Weather.at(step);
    GameSetting::GoalLevel = 0;
    if (i > 2)
        return;
    const std::array ways{&GameSetting::E_ListCusWays0, &GameSetting::E_ListCusWays1, &GameSetting::E_ListCusWays2};
    const std::array times{&GameSetting::E_ListTimeInitWay0, &GameSetting::E_ListTimeInitWay1,
                           &GameSetting::E_ListTimeInitWay2};
    CusController_->ListCusWays = *ways.at(step);
    CusController_->ListTimeInitWay = *times.at(step);
}

void GameController::ControlPlusEventMinigameEndless(int i)
{
    const auto step = static_cast<std::size_t>(i);
    GameSetting::TimeInit = CusController_->_timeCreateCus = GameSetting::Event_TimeInit.at(step);
    CusController::TimeWait_Cus = CusController::TimeWait_CusSos = GameSetting::Event_TimeWait.at(step);
}

void GameController::Boot()
{
    if (!UIGameplay::Instance)
        return;
    const auto endsNow = [](BOOST_TYPE booster, bool& isUsed, float& left)
    {
        left -= Clocks::FrameTime();
        UIGameplay::Instance->ShowTimeLeft(booster,
                                           left / static_cast<float>(ConnectDB::Booster(booster).TimeOfEffect));
        isUsed = left > 0;
        return !isUsed;
    };
    if (GameSetting::isUsingFreeze &&
        endsNow(BOOST_TYPE::Freeze, GameSetting::isUsingFreeze, GameSetting::TimeBoostFreeze))
        UIGameplay::Instance->UsingBoostFreeze();
    if (!GameSetting::isUsingRobotService)
        return;
    CusController_->LoadUseBootRobotService(UIGameplay::Instance->PlaceOf(BOOST_TYPE::RobotService));
    if (endsNow(BOOST_TYPE::RobotService, GameSetting::isUsingRobotService, GameSetting::TimeBoostRobotService))
        UIGameplay::Instance->UsingBoostRobotService();
}

void GameController::CheatGamewin()
{
    GameSetting::isEndGame = true;
    if (GameSetting::Type == GoalType::Orders)
        GameSetting::CusFinishOrder = GameSetting::Goal1;
    if (GameSetting::Type == GoalType::Coins)
        GameSetting::CoinCusFinish = GameSetting::Goal1;
    NurseController_->nurseMovement->AniEndGame();
    DoctorController_->LoadDoctorEndGame();
    for (const auto& cus : CusController_->ListCus)
        cus->SaveNewPatient();
    InitGameWin();
}

void GameController::CheatGamelose()
{
    if (UIGameplay::Instance)
        UIGameplay::Instance->objBoost->Active(false);
    GameSetting::isEndGame = true;
    NurseController_->NursePause();
    InitGameLose();
}
