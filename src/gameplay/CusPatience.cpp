#include "gameplay/CusPatience.h"

#include "core/Clocks.h"
#include "data/GameData.h"
#include "devices/DevicesController.h"
#include "devices/DevicesCounterCheckup.h"
#include "devices/DevicesHarmonic.h"
#include "devices/DevicesMedicalRobot.h"
#include "devices/DevicesSOS.h"
#include "devices/DevicesWaterVending.h"
#include "foundation/AudioManager.h"
#include "foundation/GameConfigManager.h"
#include "foundation/GameSetting.h"
#include "foundation/LevelKind.h"
#include "foundation/TableGameConfig.h"
#include "gameplay/CusController.h"
#include "gameplay/CusOrder.h"
#include "gameplay/UIGameplay.h"
#include "tutorial/TutorialManage.h"

namespace
{
constexpr float kContent = 0.5f, kImpatient = 0.25f;
constexpr Color kFrozen{0, 1, 0};
constexpr std::array kRings{Color{0x74 / 255.f, 1, 0x29 / 255.f}, Color{1, 0xdf / 255.f, 0x30 / 255.f},
                            Color{0xf1 / 255.f, 0x06 / 255.f, 0}};

Ref<DevicesHarmonic> WeatherMachine()
{
    return DevicesController::Instance->Find<DevicesHarmonic>(DeviceSlot::WeatherMachine);
}

bool IsWeather()
{
    return WeatherMachine() && WeatherMachine()->isWeather;
}

// How many seconds of patience a second costs.
float Cost()
{
    if (TutorialManage::isTutorial)
        return 0;
    if (IsWeather())
        return 2;
    return GameData::OnGetLevel() > GameConfigManager::Instance->tableGameConfig.LevelCusNoTime ? 1.f : 0.f;
}
}

void CusPatience::StartTimeWait()
{
    if (isOutCusWin)
        return;
    if (GameSetting::isUsingFreeze && !isLeave)
        return UseBoostFreeze();
    if (!GameSetting::isUsingFreeze)
        isAnimBoost = false;
    if (isStartCusTimeWait && !isSleep && !isCheckup && !isDoctor)
        LosePatience();
    ShowWeather();
}

void CusPatience::ShowWeather()
{
    const auto mark = CusOrder_->_imgWeather;
    if (mark->Object()->Active() == IsWeather())
        return;
    mark->Sprite(WeatherMachine()->Sign());
    mark->Object()->Active(IsWeather());
}

void CusPatience::LosePatience()
{
    if (timeCus >= 0)
    {
        if (isInChair && !isXtime)
        {
            isXtime = true;
            timeCus *= 2;
            TimeWait_Cus *= 2;
        }
        SetTimeDevicesWater();
        timeCus -= Cost() * Clocks::FrameTime();
        _fillAmount = timeCus / TimeWait_Cus;
        CusOrder_->_imgProcess->Fill(_fillAmount);
    }
    if (timeCus < 0)
        return TimeOut();
    ShowMood();
    CusOrder_->EffBoot1->Active(false);
}

void CusPatience::SetTimeDevicesWater()
{
    timeWaterVending -= Clocks::FrameTime();
    if (timeWaterVending > 0 || !DevicesWaterVending::IsOn())
        return;
    const auto machine = DevicesController::Instance->Find<DevicesWaterVending>(DeviceSlot::WaterVending);
    if (!machine || !machine->isUnlock)
        return;
    CusOrder_->_ShowOrderWater->Active(true);
    if (!machine->_isReady)
        return; // he asks again
    timeWaterVending = GameSetting::TimeWaterAutor.at(1);
    timeCus += GameSetting::TimeMachineWaterAuto;
    machine->ServerCus();
    StartRoutine(IeDrink());
}

Routine CusPatience::IeDrink()
{
    Punch(CusOrder_->_ShowOrderWater, 0.4f, 0.4f);
    co_await Seconds{1};
    CusOrder_->_ShowOrderWater->Active(false);
}

void CusPatience::TimeOut()
{
    GameSetting::hadCusOut = GameSetting::CusOut = true;
    if (GameSetting::Condition1 == 1)
        return; // the level ends before he goes
    if (isSoS)
        return GiveUp();
    if (!isNotOrder)
    {
        isNotOrder = isLeave = true;
        tapArea->Enabled(false);
        CusOrder_->Show(false);
        LeaveQueue();
        ShowAnger();
    }
    CusMoveOut();
}

// Who lies in a bed of the emergencies is brought to another hospital.
void CusPatience::GiveUp()
{
    constexpr float kGoes = 0.4f;
    isStartCusTimeWait = false;
    ++GameSetting::CusOutOrder;
    CusOrder_->Show(false);
    ShowAnger();
    CusController::Instance->RemoveListCusOut(Ref<CusPatience>(this).As<CusObject>());
    ScaleTo(Object(), 0, kGoes).Delay(kGoes).OnEnd([object = Object()] { object->Destroy(); });
    DevicesSOS::Instance->FinishSoS(id_Bed);
}

void CusPatience::ShowAnger()
{
    constexpr int kOverTheWalk = 1; // track
    _animation->Play("angry", {.track = kOverTheWalk});
    storm->Active(true);
    if (UIGameplay::Instance)
        UIGameplay::Instance->MarkLoss();
}

void CusPatience::LeaveCheckup() const
{
    if (const auto robot = DevicesMedicalRobot::AtBed(id_Bed))
        return robot->ResetDevices();
    DevicesController::Instance->Find<DevicesCounterCheckup>(DeviceSlot::CheckupCounter)->ResetDevices();
}

void CusPatience::LeaveQueue()
{
    if (isCusCheckup)
        return LeaveCheckup();
    --CusController::Instance->MinCusInit;
    CusController::Instance->SetNextPoint(id_Point);
}

void CusPatience::ShowMood()
{
    const Mood mood = _fillAmount >= kContent     ? Mood::Content
                      : _fillAmount >= kImpatient ? Mood::Impatient
                                                  : Mood::Angry;
    const std::array moods{isAcsionBlue, isAcsionYellow, isAcsionRed};
    const auto index = static_cast<std::size_t>(mood);
    CusOrder_->_imgProcess->Color(kRings.at(index));
    if (moods.at(index))
        return;
    SetMood(mood);
    Complain(mood);
    if (!isWalk)
        Pose(MoodPose());
}

void CusPatience::SetMood(Mood mood)
{
    isAcsionBlue = mood == Mood::Content;
    isAcsionYellow = mood == Mood::Impatient;
    isAcsionRed = mood == Mood::Angry;
    CoinBed = isAcsionBlue ? GameSetting::CoinBed : isAcsionYellow ? GameSetting::CoinBed / 2 : 0;
    SmileBedvCheck = isAcsionBlue ? GameSetting::SmileBedvCheck : 0;
    CusOrder_->objSmile->Active(isAcsionBlue && GameSetting::Type == GoalType::Smiles);
    if (!CusOrder_->aniBGObjSick)
        return;
    if (isAcsionRed)
        CusOrder_->aniBGObjSick->Play();
    else
        CusOrder_->aniBGObjSick->Stop();
}

void CusPatience::Complain(Mood mood) const
{
    if (mood == Mood::Content)
        return;
    using Voice = void (*)();
    static constexpr std::array<std::array<Voice, 2>, 7> kVoices{
        {{},
         {AudioManager::Sound_Boy_old_yellow, AudioManager::Sound_Boy_old_red},
         {AudioManager::Sound_Boy_young_yellow, AudioManager::Sound_Boy_young_red},
         {AudioManager::Sound_Boy_Adult_yellow, AudioManager::Sound_Boy_Adult_red},
         {AudioManager::Sound_Girl_Adult_yellow, AudioManager::Sound_Girl_Adult_red},
         {AudioManager::Sound_Girl_young_yellow, AudioManager::Sound_Girl_young_red},
         {AudioManager::Sound_Girl_old_yellow, AudioManager::Sound_Girl_old_red}}};
    const Voice voice = kVoices.at(static_cast<std::size_t>(ID_Gender)).at(mood == Mood::Angry);
    if (voice)
        voice();
    if (mood != Mood::Angry)
        return;
    AudioManager::PlaySoundCircleRunningOutTime();
    AudioManager::PlaySoundCircleRunningPatientLeft();
}

const std::string& CusPatience::MoodPose() const
{
    if (isSoS)
        return isAcsionRed ? layangry : isAcsionYellow ? laywaiting : lay;
    if (isInChair)
        return isAcsionRed ? sitangry : isAcsionYellow ? sitwaiting : sit;
    return isAcsionRed ? angry2 : isAcsionYellow ? waiting2 : order2;
}

void CusPatience::SetSick()
{
    Pose(MoodPose());
    CusOrder_->Show(true);
    if (isNotSick)
        return CusOrder_->ShowNotSick();
    CusOrder_->ShowSick();
}

void CusPatience::ResetMood()
{
    timeCus = TimeWait_Cus;
    _fillAmount = 1;
    SetMood(Mood::Content);
    CusOrder_->_imgProcess->Fill(1);
}

void CusPatience::AddPatience(int percent)
{
    isAcsionBlue = isAcsionYellow = isAcsionRed = false; // the next frame finds out
    timeCus = percent > 99 ? TimeWait_Cus : timeCus + TimeWait_Cus * static_cast<float>(percent) / 100;
}

void CusPatience::ResetTimeUsingFreeze()
{
    if (isShowOrderProcess && !isSleep)
        ResetMood();
}

void CusPatience::UseBoostFreeze()
{
    if (!isFreeze && !isCusCheckup && !isSleep)
    {
        isFreeze = true;
        ++GameSetting::countCusFreeze;
    }
    if (!isSleep) // what he pays for his bed is settled
        ResetMood();
    CusOrder_->_imgProcess->Color(kFrozen);
    CusOrder_->_imgWeather->Object()->Active(false);
    CusOrder_->EffBoot1->Active(true);
    if (isAnimBoost || !isShowOrderProcess || isWalk)
        return;
    isAnimBoost = true;
    Pose(MoodPose());
}
