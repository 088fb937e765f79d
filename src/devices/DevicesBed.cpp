#include "devices/DevicesBed.h"

#include "core/Clocks.h"
#include "data/DataManager.h"
#include "data/GameData.h"
#include "devices/Thing.h"
#include "events/EventRacingManager.h"
#include "foundation/AudioManager.h"
#include "foundation/GameConfigManager.h"
#include "foundation/GameSetting.h"
#include "foundation/I18nExtension.h"
#include "foundation/SharedTables.h"
#include "foundation/UpgradeData.h"
#include "gameplay/ClearBedController.h"
#include "gameplay/CusController.h"
#include "gameplay/CusObject.h"
#include "gameplay/CusOrder.h"
#include "gameplay/GameController.h"
#include "gameplay/NotBedController.h"
#include "gameplay/OrderKind.h"
#include "staff/DoctorMovement.h"
#include "ui/CanvasGroup.h"

namespace
{
constexpr int kFirstSosBed = 7;
constexpr float kMakingSpeed = 0.4f, kCleanerSpeed = 1.5f, kFade = 0.2f;

std::string CleanerKey()
{
    return TableDevices::ShownKey("Automatic");
}

template <class T>
void Show(const Ref<T>& part, bool shown)
{
    if constexpr (std::is_same_v<T, GameObject>)
    {
        if (part)
            part->Active(shown);
    }
    else if (part)
        part->Object()->Active(shown);
}
}

void DevicesBed::LoadInfo()
{
    _heartTime->Hide();
    timeWait_Bed = 0;
    isFinish_ECG = isCheckOxi = isCheckOxiFinish = false;
    Show(_testTube, false);
    Show(_OrderOxi, false);
    Show(_OrderEGC, false);
    isBedSoS = Id_Bed >= kFirstSosBed;
    isStart_Bed = isStart = false;
    if (isBedSoS)
    {
        isReady_Bed = true;
        isBedClean = isBedNotClean = false; // nobody makes it: another one comes with each ambulance
        Touchable(true);
        return;
    }
    isUnlock = Slots() >= Id_Bed;
    LevelDevices = isUnlock;
    auto& shown = DataManager::GetDataModel().tableDevices;
    LevelDevices_Old = shown.GetInt(ShownLevelKey(), 0);
    Lv_EffAutoDevice_Old = shown.GetInt(CleanerKey(), 0);
    const int cleaner = GameConfigManager::Instance->upgradeData.AutoDevice.at(0).ID;
    Lv_EffAutoDevice = static_cast<int>(GameData::GetDeviceAuto(cleaner, 0));
    isAutomatic = Lv_EffAutoDevice == 1;
    Show(ActiveAuto, isAutomatic && isUnlock);
    LoadUnlock(isUnlock && LevelDevices_Old > 0); // a new one is shown when the level starts
}

void DevicesBed::Come()
{
    fade.Kill();
    Get<CanvasGroup>()->Alpha(0);
    Object()->Active(true);
    fade = Get<CanvasGroup>()->FadeTo(1, kFade);
}

void DevicesBed::Go()
{
    fade.Kill();
    Touchable(false);
    fade = Get<CanvasGroup>()->FadeTo(0, kFade).OnEnd([object = Object()] { object->Active(false); });
}

void DevicesBed::LoadUnlock(bool unlocked)
{
    isReady_Bed = unlocked;
    ShowLook(unlocked);
    Touchable(unlocked || !isUnlock); // not while it is unlocked
    ShowClip(_empty);
}

std::string DevicesBed::HowToOpen() const
{
    if (isUnlock || isBedSoS)
        return {};
    const int sold = GameConfigManager::Instance->upgradeData.Device.front().LevelUnlock; // from that level on
    if (GameData::OnGetLevel() < sold)
        return I18nExtension::GetTextI18n("Unlock_at", {{"0", std::to_string(sold)}});
    return I18nExtension::GetTextI18n("Level/UpgradeToOpen");
}

void DevicesBed::ShowLook(bool unlocked)
{
    back->Show(SprBed.at(unlocked));
    Show(quilt, unlocked);
    Show(_ShelfTube, unlocked);
    Show(lockedLook, !unlocked);
}

void DevicesBed::ShowClip(const std::string& clip, float speed)
{
    bedClips->speed = speed;
    bedClips->Play(clip);
}

void DevicesBed::LoadLevelUp()
{
    if (Id_Bed >= kFirstSosBed)
        return;
    LoadInfo();
    if (LevelDevices_Old == 0 && isUnlock)
        StartRoutine(IeUnlock());
    if (Lv_EffAutoDevice_Old == 0 && isAutomatic)
        StartRoutine(IeNewCleaner());
}

Routine DevicesBed::IeUnlock()
{
    StoreShownLevel();
    Show(GrUnlock, true);
    co_await Seconds{1};
    AudioManager::Sound_UnlockBed();
    LoadUnlock(true);
    co_await Seconds{0.5};
    Show(GrUnlock, false);
}

Routine DevicesBed::IeNewCleaner()
{
    if (isUnlock)
    {
        ShowBuff();
        StartRoutine(IeCleaner());
    }
    co_await Seconds{0.5};
    DataManager::GetDataModel().tableDevices.SetInt(CleanerKey(), 1);
}

void DevicesBed::OnFrame()
{
    if (!GameSetting::LevelRuns() || !isStart_Bed || !_cus || _cus->isCheckOrder || !_doctor)
        return;
    timeWait_Bed = _cus->TimeHospitalBed_Cus;
    if (_cus->timeBed < timeWait_Bed)
        Treat();
    else
        FinishTreatment();
}

void DevicesBed::Treat()
{
    const bool fast = GameSetting::isUsingDoctorSkill;
    _cus->timeBed += Clocks::FrameTime() * (fast ? SharedTables::Booster(BOOST_TYPE::DoctorSkill).Effect : 1);
    _heartTime->Show(_cus->timeBed / timeWait_Bed);
    RaiseOrders();
}

// What he needs at certain moments of the treatment, which waits until he has it.
void DevicesBed::RaiseOrders()
{
    const struct
    {
        float moment;
        bool done;
    } orders[] = {{_cus->Bed_Order1, _cus->isOrderDone_1},
                  {_cus->Bed_Order2, _cus->isOrderDone_2},
                  {_cus->Bed_Order3, _cus->isOrderDone_3}};
    for (int number = 1; const auto& [moment, done] : orders)
    {
        if (moment != 0 && !done && _cus->timeBed >= moment)
        {
            _cus->isCheckOrder = true;
            _cus->startOrderTime = Clocks::Real();
            if (isCheckOxi)
                LoadTubeOxi(true); // his next wish has to wait for that
            else
                _cus->CusOrder_->OrderService(number);
        }
        ++number;
    }
}

void DevicesBed::FinishTreatment()
{
    _doctor->ExitTimeLest();
    _cus->StartRoutine(_cus->CusFinishOrder());
    Reset_Bed();
    if (isCheckOxi)
        LoadTubeOxi(true);
}

void DevicesBed::Reset_Bed()
{
    if (_cus)
        _cus->timeBed = 0;
    _heartTime->Hide();
    _doctor = {};
    isStart_Bed = isStart = false;
    isBedClean = !isBedSoS;
    if (isReady_Bed)
    {
        isReady_Bed = false;
        quilt->Show(OfSickness(usedSkins));
        ShowClip(_end);
    }
    if (isBedSoS)
        Touchable(false);
    else if (isAutomatic || GameSetting::isUsingCleanMachine)
        CleanAtOnce();
}

void DevicesBed::CleanAtOnce()
{
    CleanBlanket();
    StartRoutine(IeCleaner());
    ShowClip(_reload, kCleanerSpeed);
}

Routine DevicesBed::IeCleaner()
{
    AudioManager::PlaySoundBed();
    if (isAutomatic && ActiveAuto)
        ActiveAuto->Play("Ani_Auto");
    co_await Seconds{1.5};
    AudioManager::StopSoundBed();
    if (isAutomatic && ActiveAuto)
        ActiveAuto->Play("Ani_Auto_off");
    EffCleanBed();
}

void DevicesBed::CleanBlanket()
{
    if (isReady_Bed)
        return;
    isBedNotClean = isBedClean = isNurseClearActive = false;
    isReady_Bed = true;
    quilt->Show(OfSickness(quiltSkins));
    ++GameSetting::countCleanBed;
    ++GameSetting::pointWcbTask2;
    EventRacingManager::AddScore(RaceScore::BedMade, 1);
}

void DevicesBed::AniReload()
{
    isNurseClearActive = true;
    AudioManager::PlaySoundBed();
    ShowClip(_reload, kMakingSpeed);
    if (const auto notice = ClearBedController::Instance)
        notice->OnClickBtnClose();
    if (const auto notice = NotBedController::Instance)
        notice->OnClickBtnClose();
}

void DevicesBed::EffCleanBed()
{
    if (_effClean)
        _effClean->Play();
}

void DevicesBed::UsingBoostCleanMachine()
{
    _heartTime->Hide();
    _doctor = {};
    isStart_Bed = isStart = false;
    CleanAtOnce();
}

void DevicesBed::StartDevicesBed(Ref<CusObject> cus)
{
    _cus = cus;
    isStart_Bed = isStart = isBedNotClean = true;
    cus->tapArea->Enabled(false);
    if (cus->Hops())
        StartRoutine(IeCover());
    else
        LoadBlanketBed();
}

void DevicesBed::PatientAway()
{
    ShowClip(Waiting);
    DelayClick();
}

void DevicesBed::PatientBack()
{
    StartRoutine(IeCover());
    if (GameSetting::isUsingSuperMachine)
        DelayClick();
    else
        isStart = false;
}

Routine DevicesBed::IeCover()
{
    const Until landed([this] { return !_cus || !_cus->Hops(); });
    co_await landed;
    if (!isStart_Bed || !_cus)
        co_return;
    LoadBlanketBed();
    Punch(bedClips->Object(), 0.05f, 0.25f);
}

void DevicesBed::LoadBlanketBed()
{
    if (_cus->id_Sick >= 1 && _cus->id_Sick <= 5)
        sickness = _cus->id_Sick;
    quilt->Show(OfSickness(quiltSkins));
    ShowClip(_action);
}

void DevicesBed::LoadTubeTest(int illness)
{
    Show(_testTube, true);
    _testTube->Show(CusController::Instance->SpritesTube.at(static_cast<std::size_t>(illness)));
}

void DevicesBed::OrderItemECG(int illness, bool show)
{
    const int result = OrderKind::kEcgResults + illness;
    std::replace(_cus->Lst_IdOrder.begin(), _cus->Lst_IdOrder.end(), OrderKind::kEcg, result);
    Show(_OrderEGC, show);
    _ItemEGC->Sprite(CusController::Instance->PictureOf(result));
}

void DevicesBed::LoadTubeOxi(bool show)
{
    Show(_OrderOxi, show);
    isCheckOxiFinish = show;
}

void DevicesBed::OrderOxi(int order)
{
    if (order == OrderKind::kFullTube)
        isCheckOxi = true;
}

void DevicesBed::TakeOrderOxi()
{
    if (!std::exchange(isCheckOxi, false))
        return;
    LoadTubeOxi(false);
    if (_cus && isStart_Bed)
        _cus->isCheckOrder = false;
}

void DevicesBed::DelayClick()
{
    StartRoutine(IeDelayClick());
}

Routine DevicesBed::IeDelayClick()
{
    co_await Seconds{0.5};
    isStart = false;
}

void DevicesBed::OnPress(const PointerEvent&)
{
    if (!GameSetting::LevelRuns())
        return;
    const auto driver = GameController::Instance;
    if (!driver->isShowClear)
    {
        ClickOrderDoctor();
        ClickOrDerMachines();
        return;
    }
    driver->isShowClear = false;
    if (const auto notice = ClearBedController::Instance)
        notice->OnClickBtnClose();
}

void DevicesBed::ClickOrderDoctor()
{
    if (isStart_Bed && _cus && _cus->CusOrder_->isOderDoctor)
        _cus->CusOrder_->ClickOderDoctor();
}

void DevicesBed::ClickOrDerMachines()
{
    if (!isStart_Bed || !_cus || !_doctor || _cus->Lst_IdOrder.empty())
        return;
    if (Thing::IsMachine(_cus->Lst_IdOrder.front()))
        _cus->CusOrder_->ClickOderDevices();
}
