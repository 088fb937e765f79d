/*
 * Runs down a patient's remaining seconds and turns what is left into mood, pay, pose, voice and
 * finally his departure. StartTimeWait is the step for each frame: a freeze refills him and ends
 * the step, otherwise LosePatience takes off the cost and goes on to TimeOut or ShowMood. The
 * seconds are kept in the patient, the mood here, and pay and pose follow when the mood changes.
 * In bed and at a check-up no time is taken off.
 */
#include "gameplay/CusPatience.h"

#include "core/Clocks.h"
#include "data/GameData.h"
#include "devices/DevicesController.h"
#include "devices/DevicesHarmonic.h"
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
// Indexed by the value of CusMood in ShowMood, so the order must match the enum: content,
// impatient, angry.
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
    // The order matters: a tutorial costs nothing even in bad weather, and bad weather costs
    // double even in early levels that are otherwise free.
    if (TutorialManage::isTutorial)
        return 0;
    if (IsWeather())
        return 2;
    return GameData::OnGetLevel() > GameConfigManager::Instance->tableGameConfig.LevelCusNoTime ? 1.f : 0.f;
}

Routine Drink(Ref<GameObject> thirst)
{
    Punch(thirst, 0.4f, 0.4f);
    co_await Seconds{1};
    thirst->Active(false);
}
}

void CusPatience::StartTimeWait()
{
    if (_cus.stage == CusStage::GoesHome)
        return;
    // Those who leave are left out, because a refill would lift the negative time that makes
    // TimeOut move them on in every frame.
    if (GameSetting::isUsingFreeze && !_cus.isLeave())
        return UseBoostFreeze();
    if (!GameSetting::isUsingFreeze)
        isAnimBoost = false;
    if (_cus.isStartCusTimeWait() && !_cus.isSleep() && !_cus.isCheckup())
        LosePatience();
    ShowWeather();
}

void CusPatience::ShowWeather()
{
    const auto mark = _cus.CusOrder_->_imgWeather;
    if (mark->Object()->Active() == IsWeather())
        return;
    mark->Sprite(WeatherMachine()->Sign());
    mark->Object()->Active(IsWeather());
}

void CusPatience::LosePatience()
{
    if (_cus.timeCus >= 0)
    {
        // A chair doubles the time left and the total, once per patient. With 30 of 40 seconds he
        // gets 60 of 80, so the ring stays at three quarters.
        if (_cus.isInChair && !isXtime)
        {
            isXtime = true;
            _cus.timeCus *= 2;
            _cus.TimeWait_Cus *= 2;
        }
        SetTimeDevicesWater();
        _cus.timeCus -= Cost() * Clocks::FrameTime();
        _cus._fillAmount = _cus.timeCus / _cus.TimeWait_Cus;
        _cus.CusOrder_->_imgProcess->Fill(_cus._fillAmount);
    }
    // Checked again after the subtraction, so he reacts in the very frame in which his time runs
    // out. Later frames skip the block above and come straight here.
    if (_cus.timeCus < 0)
        return TimeOut();
    ShowMood();
    _cus.CusOrder_->EffBoot1->Active(false);
}

void CusPatience::SetTimeDevicesWater()
{
    _cus.timeWaterVending -= Clocks::FrameTime();
    if (_cus.timeWaterVending > 0 || !DevicesWaterVending::IsOn())
        return;
    const auto machine = DevicesController::Instance->Find<DevicesWaterVending>(DeviceSlot::WaterVending);
    if (!machine || !machine->isUnlock)
        return;
    _cus.CusOrder_->_ShowOrderWater->Active(true);
    if (!machine->_isReady)
        return; // he asks again
    // The first wait came from the front of the list; every later one uses the second entry.
    _cus.timeWaterVending = GameSetting::TimeWaterAutor.at(1);
    // Only the time left grows, not the total, so his part can rise above 1 for a while.
    _cus.timeCus += GameSetting::TimeMachineWaterAuto;
    machine->ServerCus();
    _cus.StartRoutine(Drink(_cus.CusOrder_->_ShowOrderWater));
}

void CusPatience::TimeOut()
{
    GameSetting::hadCusOut = GameSetting::CusOut = true;
    if (GameSetting::Condition1 == 1)
        return; // the level ends before he goes
    if (_cus.isSoS())
        return GiveUp();
    // Entered once, since GaveUp makes isLeave true. After that only CusMoveOut below runs, frame
    // by frame.
    if (!_cus.isLeave())
    {
        _cus.tapArea->Enabled(false);
        _cus.CusOrder_->Show(false);
        _cus.way.LeavePlace(CusStage::GaveUp);
        ShowAnger();
        _cus.way.GoOut();
    }
    _cus.way.CusMoveOut();
}

// Who lies in a bed of the emergencies is brought to another hospital.
void CusPatience::GiveUp()
{
    constexpr float kGoes = 0.4f;
    // Stops his patience, so TimeOut doesn't run again while he shrinks.
    _cus.stage = CusStage::Ambulance;
    ++GameSetting::CusOutOrder;
    _cus.CusOrder_->Show(false);
    _cus.Pose(_cus.angry2); // his bed goes at once
    ShowAnger();
    CusController::Instance->RemoveListCusOut(Ref<CusObject>(&_cus));
    // Starts after 0.4 seconds and takes another 0.4, so he is destroyed 0.8 seconds after giving
    // up.
    ScaleTo(_cus.Object(), 0, kGoes).Delay(kGoes).OnEnd([object = _cus.Object()] { object->Destroy(); });
    DevicesSOS::Instance->FinishSoS(_cus.id_Bed);
}

void CusPatience::ShowAnger()
{
    constexpr int kOverTheWalk = 1; // track
    _cus._animation->Play("angry", {.track = kOverTheWalk});
    _cus.storm->Active(true);
    if (UIGameplay::Instance)
        UIGameplay::Instance->MarkLoss();
}

void CusPatience::ShowMood()
{
    // Both limits belong to the better mood: exactly 0.5 is still content and exactly 0.25 still
    // impatient.
    const CusMood now = _cus._fillAmount >= kContent     ? CusMood::Content
                        : _cus._fillAmount >= kImpatient ? CusMood::Impatient
                                                         : CusMood::Angry;
    _cus.CusOrder_->_imgProcess->Color(kRings.at(static_cast<std::size_t>(now)));
    // Without this the voice would sound and the pose restart in every frame.
    if (now == mood)
        return;
    SetMood(now);
    Complain();
    // Somebody walking keeps his walk; the new mood shows in his pose only when that is set again.
    if (!_cus.Walks())
        _cus.Pose(MoodPose());
}

void CusPatience::SetMood(CusMood value)
{
    mood = value;
    const bool content = mood == CusMood::Content;
    // The half is rounded down, so 5 coins become 2. An angry patient pays nothing for his bed.
    _cus.CoinBed = content ? GameSetting::CoinBed : mood == CusMood::Impatient ? GameSetting::CoinBed / 2 : 0;
    _cus.SmileBedvCheck = content ? GameSetting::SmileBedvCheck : 0;
    _cus.CusOrder_->objSmile->Active(content && GameSetting::Type == GoalType::Smiles);
    if (!_cus.CusOrder_->aniBGObjSick)
        return;
    if (mood == CusMood::Angry)
        _cus.CusOrder_->aniBGObjSick->Play();
    else
        _cus.CusOrder_->aniBGObjSick->Stop();
}

void CusPatience::Complain() const
{
    if (mood == CusMood::Content)
        return;
    using Voice = void (*)();
    // Rows follow ID_Gender, columns are impatient and angry. Row 0 has no voices, hence the check
    // before the call, and a value above 6 would throw.
    static constexpr std::array<std::array<Voice, 2>, 7> kVoices{
        {{},
         {AudioManager::Sound_Boy_old_yellow, AudioManager::Sound_Boy_old_red},
         {AudioManager::Sound_Boy_young_yellow, AudioManager::Sound_Boy_young_red},
         {AudioManager::Sound_Boy_Adult_yellow, AudioManager::Sound_Boy_Adult_red},
         {AudioManager::Sound_Girl_Adult_yellow, AudioManager::Sound_Girl_Adult_red},
         {AudioManager::Sound_Girl_young_yellow, AudioManager::Sound_Girl_young_red},
         {AudioManager::Sound_Girl_old_yellow, AudioManager::Sound_Girl_old_red}}};
    const Voice voice = kVoices.at(static_cast<std::size_t>(_cus.ID_Gender)).at(mood == CusMood::Angry);
    if (voice)
        voice();
    if (mood != CusMood::Angry)
        return;
    AudioManager::PlaySoundCircleRunningOutTime();
    AudioManager::PlaySoundCircleRunningPatientLeft();
}

const std::string& CusPatience::MoodPose() const
{
    const bool angry = mood == CusMood::Angry, impatient = mood == CusMood::Impatient;
    // Emergencies come first, as they lie whatever isInChair says.
    if (_cus.isSoS())
        return angry ? _cus.layangry : impatient ? _cus.laywaiting : _cus.lay;
    if (_cus.isInChair)
        return angry ? _cus.sitangry : impatient ? _cus.sitwaiting : _cus.sit;
    return angry ? _cus.angry2 : impatient ? _cus.waiting2 : _cus.order2;
}

void CusPatience::Refill()
{
    _cus.timeCus = _cus.TimeWait_Cus;
    _cus._fillAmount = 1;
    // Sets the mood without a voice or a new pose, so callers who want the pose to follow have to
    // set it themselves.
    SetMood(CusMood::Content);
    _cus.CusOrder_->_imgProcess->Fill(1);
}

void CusPatience::Add(int percent)
{
    // Forces the next ShowMood to see a change and so to settle pay, ring and pose anew. Adding 50
    // percent to 10 of 40 seconds gives 30; from 100 percent on the time is simply full.
    mood = CusMood::None;
    _cus.timeCus =
        percent > 99 ? _cus.TimeWait_Cus : _cus.timeCus + _cus.TimeWait_Cus * static_cast<float>(percent) / 100;
}

bool CusPatience::isShowOrderProcess() const
{
    return _cus.CusOrder_->ObjOrder.front()->ActiveInTree();
}

void CusPatience::ResetTimeUsingFreeze()
{
    if (isShowOrderProcess() && !_cus.isSleep())
        Refill();
}

void CusPatience::UseBoostFreeze()
{
    // Counts each patient once, though this runs in every frame of the freeze.
    if (!isFreeze && !_cus.isCusCheckup && !_cus.isSleep())
    {
        isFreeze = true;
        ++GameSetting::countCusFreeze;
    }
    if (!_cus.isSleep()) // what he pays for his bed is settled
        Refill();
    _cus.CusOrder_->_imgProcess->Color(kFrozen);
    _cus.CusOrder_->_imgWeather->Object()->Active(false);
    _cus.CusOrder_->EffBoot1->Active(true);
    // While he walks or has no bubble the pose is put off, not dropped: isAnimBoost stays clear
    // and a later frame tries again.
    if (isAnimBoost || !isShowOrderProcess() || _cus.Walks())
        return;
    isAnimBoost = true;
    _cus.Pose(MoodPose());
}
