/*
 * Takes a patient through the doctor's examination. StartDoctorCheckup copies the patient's
 * orders; while some are open, _isCheckOrder keeps OnFrame from counting time. ServeFinishOrder or
 * the booster ends that wait through OrdersServed, then Examine drives both figures frame by frame
 * until Finish hands the patient on. ResetDevices puts the clock back to 0, so it has to run
 * between two patients.
 */
#include "devices/DevicesCounterCheckup.h"

#include "core/Clocks.h"
#include "data/DataAchievement.h"
#include "data/DataManager.h"
#include "events/EventRacingManager.h"
#include "foundation/AudioManager.h"
#include "foundation/GameConfigManager.h"
#include "foundation/GameSetting.h"
#include "foundation/TableGameConfig.h"
#include "gameplay/CusController.h"
#include "gameplay/CusOrder.h"

namespace
{
constexpr double kQuickService = 1; // seconds in which an order counts as served at once
constexpr double kLongWait = 30;    // seconds that earn the achievement of the forgotten patient

// Goes on with what it shows already.
void Keep(const Ref<Figure>& figure, const std::string& animation)
{
    // Examine asks for an animation in each frame; Play may be called only when it changes.
    if (figure->Current() != animation)
        figure->Play(animation);
}
}

void DevicesCounterCheckup::UsingBoostSuperMachine()
{
    // With 0 the test in OnFrame fails at once, so Finish comes in the first frame without any
    // Examine.
    _wordTime = GameSetting::isUsingSuperMachine ? 0 : WorkTime();
}

void DevicesCounterCheckup::LoadInfo()
{
    LoadLevel();
    isUnlock = !IsLocked();
    ShowPeople(isUnlock);
    _objManHinhYT->Active(false);
    _imgLock->Active(!isUnlock);
    Touchable(true);
    if (!isUnlock)
        return;
    Revenue = GameConfigManager::Instance->tableGameConfig.RevenueDefault;
    ResetDevices();
    _isCheckOrder = _isWork = _isFinish = false;
    Lst_IdOrder.clear();
    UsingBoostSuperMachine();
}

void DevicesCounterCheckup::ShowPeople(bool shown)
{
    _animation->Object()->Active(shown);
    _animationYT->Object()->Active(shown);
}

void DevicesCounterCheckup::LoadLevelUp()
{
    LoadInfo();
    // LoadInfo has to come first, as it reads the levels compared here.
    if (isUnlock && LevelDevices != LevelDevices_Old)
        StartRoutine(IeLevelUp());
}

Routine DevicesCounterCheckup::IeLevelUp()
{
    StoreShownLevel();
    PlayClip("AniDevicesLevelUp");
    co_await Seconds{1};
    ShowBuff();
}

void DevicesCounterCheckup::PauseDevices()
{
    _animation->speed = _animationYT->speed = 0;
}

void DevicesCounterCheckup::StartPauseDevices()
{
    _animation->speed = _animationYT->speed = 1;
}

void DevicesCounterCheckup::ResetDevices()
{
    _animation->Play(work_back);
    _animationYT->Play(idle);
    _isReady = false;
    _time = 0;
    Touchable(true);
}

void DevicesCounterCheckup::StartDoctorCheckup()
{
    const auto& shares = GameConfigManager::Instance->tableGameConfig;
    _wordTime = WorkTime();
    // Both are points in time from the start, and the parts may overlap. With a work time of 10, a
    // doctor's share of 0.6 and a nurse's share of 0.5, the doctor examines until 6 and the
    // assistant works from 5 on.
    _timeBs = _wordTime * shares.Time_doctor_percent;
    _timeDelay = _wordTime * (1 - shares.Time_nurse_percent);
    _animation->Play(kham);
    _objManHinhYT->Active(false);
    _isReady = _isWork = true;
    _isFinish = isAudio = false;
    _cus->CusOrder_->DoctorCheckup();
    // A copy of its own: entries are set to 0 here as things are brought, and ServeFinishOrder
    // writes the list back to the patient.
    Lst_IdOrder = _cus->Lst_OrderCheck;
    _isCheckOrder = !Lst_IdOrder.empty();
    if (_isCheckOrder)
    {
        _cus->startOrderTime = Clocks::Real();
        _cus->CusOrder_->ObjOrder.at(3)->Offset(PosBB);
    }
    // Comes after the shares, which need the full work time; the booster may replace _wordTime by
    // 0.
    UsingBoostSuperMachine();
}

void DevicesCounterCheckup::OnFrame()
{
    if (!Works() || !_isWork || _isCheckOrder || !_cus)
        return;
    if (!isAudio)
        AudioManager::Sound_Start_CounterCheckup();
    // Lets the start sound play once per patient; StartDoctorCheckup clears it.
    isAudio = true;
    if (_time < _wordTime)
        Examine();
    else
        Finish();
}

void DevicesCounterCheckup::Examine()
{
    _time += Clocks::FrameTime();
    Keep(_animation, _time < _timeBs ? kham : work_front);
    const bool noted = _time > _timeDelay;
    _objManHinhYT->Active(noted);
    Keep(_animationYT, noted ? work : idle);
}

void DevicesCounterCheckup::Finish()
{
    AudioManager::Sound_End_CounterCheckup();
    _animation->Play(work_front);
    _animationYT->Play(idle);
    _objManHinhYT->Active(false);
    _isWork = false;
    _isFinish = true;
    Touchable(false);
    _cus->FinishCheckup();
}

void DevicesCounterCheckup::ServeFinishOrder(int)
{
    _cus->Lst_OrderCheck = Lst_IdOrder;
    // One open entry keeps the patient waiting: {0, 7} returns here, {0, 0} goes on.
    if (std::any_of(Lst_IdOrder.begin(), Lst_IdOrder.end(), [](int order) { return order != 0; }))
        return;
    // Tested only when the last thing has arrived, so a patient who is never served doesn't count.
    if (DateTime::LocalNow() >= GameSetting::timeStartCheckup.AddSeconds(kLongWait))
        DataManager::GetDataModel().achievement.LeaveAPatientAtDiagnostic(1);
    _cus->StartRoutine(_cus->IeOffCusOrderCheckUP());
    OrdersServed();
}

void DevicesCounterCheckup::ServeFinishOrderBoost()
{
    if (Lst_IdOrder.empty())
        return;
    for (const int order : Lst_IdOrder)
        EventRacingManager::CountServed(order);
    _cus->CusOrder_->SetShowObj(false, false, false, false, false, false);
    OrdersServed();
}

void DevicesCounterCheckup::OrdersServed()
{
    // From the next frame on OnFrame no longer returns early, and the examination begins.
    _isCheckOrder = false;
    Lst_IdOrder.clear();
    _cus->Lst_OrderCheck.clear();
    CusController::Instance->CountServedOrder();
    // startOrderTime was set when the orders appeared. What Robot Service brings doesn't count as
    // quick.
    if (Clocks::Real() - _cus->startOrderTime <= kQuickService && !GameSetting::isUsingRobotService)
        ++GameSetting::countServedOrder1s;
}
