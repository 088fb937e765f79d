/*
 * Examines one patient at a time, with pauses for what comes up on the way. StartDoctorCheckup
 * begins and asks for a first wish; while one is open, _isCheckOrder keeps OnFrame from counting
 * on. Things are settled through ServeFinishOrder and a doctor's visit through FinishBs, after
 * which the work resumes. Finish then draws whether the patient is sick and sends him on. The
 * patient in _cus must be set before the start.
 */
#include "devices/DevicesMedicalRobot.h"

#include "core/Clocks.h"
#include "core/Random.h"
#include "data/DataAchievement.h"
#include "data/DataManager.h"
#include "data/GameData.h"
#include "devices/DevicesController.h"
#include "events/EventRacingManager.h"
#include "foundation/AudioManager.h"
#include "foundation/GameConfigManager.h"
#include "foundation/GameSetting.h"
#include "foundation/TableGameConfig.h"
#include "gameplay/CusController.h"
#include "gameplay/CusManager.h"
#include "gameplay/CusOrder.h"
#include "gameplay/LevelTime.h"
#include "staff/DoctorMovement.h"
#include "tutorial/TutorialManage.h"

namespace
{
constexpr double kLongWait = 30, kQuickService = 1; // seconds
constexpr float kDoctorWorks = 2;
constexpr int kHealthy = 0, kSick = 1;

const TableGameConfig& Config()
{
    return GameConfigManager::Instance->tableGameConfig;
}
}

Ref<DevicesMedicalRobot> DevicesMedicalRobot::AtBed(int bed)
{
    for (const DeviceSlot slot : {DeviceSlot::Robot1, DeviceSlot::Robot2})
        if (const auto robot = DevicesController::Instance->Find<DevicesMedicalRobot>(slot);
            robot && robot->idBed == bed)
            return robot;
    return {};
}

void DevicesMedicalRobot::LoadInfo()
{
    DevicesCovered::LoadInfo();
    const bool isSecond = DevicesController::Instance &&
                          DevicesController::Instance->Find(DeviceSlot::Robot2) == Ref<DevicesMedicalRobot>(this);
    // The second robot stays hidden up to level 1 and appears from level 2, while the first is
    // shown at any level.
    Object()->Active(!isSecond || LevelDevices > 1);
}

void DevicesMedicalRobot::ResetDevices()
{
    _isReady = _isWork = _isFinish = _isCheckOrder = isStart = false;
    _time = 0;
    _cus = {};
    Lst_IdOrder.clear();
    _heartTime->Hide();
    ShowState("idle");
}

bool DevicesMedicalRobot::IsTaught(int level, std::string_view key)
{
    return GameData::OnGetLevel() == level && !TutorialManage::HasTutorial(key);
}

void DevicesMedicalRobot::StartDoctorCheckup()
{
    AudioManager::Sound_Robot_Start();
    UsingBoostSuperMachine();
    _isReady = _isWork = true;
    _isFinish = false;
    // Half of the examinations get a second wish, but none does while the tutorial of this level
    // is still to come.
    secondWish = Random::Int(2) == 1 && !IsTaught(Config().Lv_random_RobotKham, "GamePlay291");
    ShowState("work");
    RandomOrder(true);
}

void DevicesMedicalRobot::RandomOrder(bool isShowObjCoin)
{
    idabc = static_cast<Wish>(_cus->CusOrder_->RobotCheckUp(isShowObjCoin, lst_random));
    // The robot works on its own copy of the patient's orders, which ServeFinishOrder writes back
    // after each thing.
    Lst_IdOrder = _cus->Lst_OrderCheck;
    _isCheckOrder = idabc != Wish::None;
    isStart = idabc == Wish::Doctor;
    _cus->startOrderTime = Clocks::Real();
    if (idabc == Wish::Things)
        _cus->CusOrder_->ObjOrder.at(3)->Offset(PosBB);
}

void DevicesMedicalRobot::OnFrame()
{
    if (!Works() || !_isWork || _isCheckOrder)
        return;
    if (WorkOn())
        return Finish();
    // With a work time of 10 seconds the second wish comes at 5. The flag is cleared first, so it
    // comes once per examination.
    if (secondWish && _time >= _wordTime / 2)
    {
        secondWish = false;
        RandomOrder(false);
    }
}

// Draws from a bag without putting back, and refills it when empty. From the configured level on,
// a full bag holds one healthy and one sick outcome, so two draws from it give one of each in
// random order. Below that level each refill is healthy.
bool DevicesMedicalRobot::IsSick()
{
    if (lst_randomCus.empty())
    {
        lst_randomCus = {kHealthy};
        if (GameData::OnGetLevel() >= Config().Lv_random_RobotKham2)
            lst_randomCus.push_back(kSick);
    }
    // An outstanding tutorial replaces whatever is left in the bag, so its patient is certain to
    // be sick.
    if (IsTaught(Config().Lv_random_RobotKham2, "GamePlay301"))
        lst_randomCus = {kSick};
    const int draw = Random::Int(static_cast<int>(lst_randomCus.size()));
    const int outcome = lst_randomCus[static_cast<std::size_t>(draw)];
    lst_randomCus.erase(lst_randomCus.begin() + draw);
    return outcome == kSick;
}

void DevicesMedicalRobot::Finish()
{
    AudioManager::Sound_Robot_End();
    _isWork = false;
    _isFinish = true;
    ShowState("idle");
    // Kept apart because ResetDevices clears _cus, and the patient is still needed afterwards. A
    // healthy patient frees the robot at once; with a sick one _isReady stays set, so IsFree keeps
    // saying no until ResetDevices is called.
    const Ref<CusObject> patient = _cus;
    patient->CountCoinCus += Revenue;
    const bool sick = IsSick();
    if (!sick)
        ResetDevices();
    patient->FinishRobotCheckup(_point_FinishCheckup->Position(), sick);
}

void DevicesMedicalRobot::OnPress(const PointerEvent&)
{
    if (GameSetting::LevelRuns() && _isCheckOrder && idabc == Wish::Doctor)
        _cus->CusOrder_->ClickOderDoctor();
}

void DevicesMedicalRobot::FinishBs()
{
    StartRoutine(StartAniBs());
}

Routine DevicesMedicalRobot::StartAniBs()
{
    const Until done = LevelTime(kDoctorWorks);
    co_await done;
    _doctor->ExitTimeLest();
    _doctor = {};
    // Lifting the pause lets OnFrame go on counting from where the examination stopped, since
    // _time isn't touched.
    _isCheckOrder = isStart = false;
    _cus->CountCoinCus += Config().RevenueRobotorderbs;
    _cus->CusOrder_->isClickOderDoctor = _cus->CusOrder_->isOderDoctor = false;
}

// Expects the caller to have set the served entry of Lst_IdOrder to 0. The list keeps its length
// until everything is served: {0, 12} still waits for 12, and {0, 0} closes the order.
void DevicesMedicalRobot::ServeFinishOrder(int thing)
{
    _cus->CountCoinCus += CusManager::Revenue(thing);
    _cus->Lst_OrderCheck = Lst_IdOrder;
    if (std::any_of(Lst_IdOrder.begin(), Lst_IdOrder.end(), [](int order) { return order != 0; }))
        return;
    if (DateTime::LocalNow() >= GameSetting::timeStartCheckup.AddSeconds(kLongWait))
        DataManager::GetDataModel().achievement.LeaveAPatientAtDiagnostic(1);
    // Counts orders completed within a second of being placed, unless the robot service is
    // helping.
    if (Clocks::Real() - _cus->startOrderTime <= kQuickService && !GameSetting::isUsingRobotService)
        ++GameSetting::countServedOrder1s;
    _isCheckOrder = false;
    Lst_IdOrder.clear();
    _cus->Lst_OrderCheck.clear();
    CusController::Instance->CountServedOrder();
    _cus->StartRoutine(_cus->IeOffCusOrderCheckUP());
}

void DevicesMedicalRobot::ServeFinishOrderBoost()
{
    if (!_isCheckOrder || idabc != Wish::Things)
        return;
    // Zeroing every entry first makes the single call below see a complete order and close it.
    for (int& order : Lst_IdOrder)
    {
        EventRacingManager::CountServed(order);
        order = 0;
    }
    ServeFinishOrder(0);
}
