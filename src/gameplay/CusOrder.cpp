/*
 * Turns taps on the four buttons of a patient's bubble into actions, depending on his state and on
 * whether a doctor is free. A call goes through ClickOderDoctor, which needs isOderDoctor set and
 * isClickOderDoctor clear, and on to InsDoctor, which takes the next doctor from the shared
 * DoctorController. Other taps are handed on to the bed, the visit or the check-up device.
 * RobotCheckUp draws what somebody needs while a robot examines him.
 */
#include "gameplay/CusOrder.h"

#include "core/Random.h"
#include "data/DataAchievement.h"
#include "data/DataManager.h"
#include "data/GameData.h"
#include "devices/DevicesBed.h"
#include "devices/DevicesController.h"
#include "devices/DevicesMedicalRobot.h"
#include "devices/Thing.h"
#include "foundation/AudioManager.h"
#include "foundation/GameConfigManager.h"
#include "foundation/GameSetting.h"
#include "foundation/Hospitals.h"
#include "foundation/TableGameConfig.h"
#include "gameplay/CusController.h"
#include "gameplay/CusVisit.h"
#include "staff/DoctorController.h"
#include "staff/DoctorMovement.h"

namespace
{
bool IsSpecialty(int sickness)
{
    return sickness >= 1 && sickness <= DoctorController::kSpecialties;
}
}

void CusOrder::OnEnable()
{
    _btnOrder_Doctor->AddListener({this, &CusOrder::ClickOderDoctor});
    _btnOrder_Service->AddListener({this, &CusOrder::TapBed});
    _btnOnBed->AddListener({this, &CusOrder::SetClickBBSos});
    _btnOrder_CheckUp->AddListener({this, &CusOrder::ClickBBCheckUp});
}

void CusOrder::OnDisable()
{
    // Without this, enabling the bubble again would add a second listener to each button.
    for (const auto& button : {_btnOrder_Doctor, _btnOrder_Service, _btnOnBed, _btnOrder_CheckUp})
        button->RemoveListeners();
}

int CusOrder::GetMin() const
{
    // An illness without specialists gives 0 here and in GetMax, and since 0 is not less than 0,
    // HasFreeDoctor then refuses.
    return IsSpecialty(_cus->id_Sick) ? DoctorController::Instance->Busy(_cus->id_Sick) : 0;
}

int CusOrder::GetMax() const
{
    return IsSpecialty(_cus->id_Sick) ? DoctorController::Instance->Hired(_cus->id_Sick) : 0;
}

void CusOrder::SetImgOderDoctor()
{
    if (isClickOderDoctor)
        return; // the bubble of one who has called is on its way out
    _imgDoctor->Sprite(DoctorController::Instance->FaceOfNext(_cus->id_Sick));
}

void CusOrder::ShowOrderDoctor()
{
    AudioManager::PlaySoundPopupDoctorFace();
    SetImgOderDoctor();
    Show(true);
    SetShowObj(false, true, false, false, true, false);
    _btnOrder_Doctor->Get<ClipPlayer>()->Play("aniShowObjDoctorOn");
    _btnOrder_Doctor->Interactable(true);
    isOderDoctor = true;
}

void CusOrder::Refuse(Ref<Button> button)
{
    refusal.Show(button->Object());
}

void CusOrder::ClickOderDoctor()
{
    if (!GameSetting::LevelRuns())
        return;
    const bool asks = isOderDoctor && !isClickOderDoctor;
    if (asks && !HasFreeDoctor())
        Refuse(_cus->isSoS() ? _btnOnBed : _btnOrder_Doctor);
    else if (asks)
    {
        AudioManager::PlaySoundClickDevice();
        // Set before anything else happens, so a second tap can't call another doctor for him.
        isClickOderDoctor = true;
        if (_cus->isSoS())
            CallToEmergency();
        else
            StartRoutine(CloseDoctorButton());
        InsDoctor();
    }
    // The call may have used up the doctor whose face others show, so the bubbles of all patients
    // are renewed.
    for (const auto& patient : CusController::Instance->ListCus)
        patient->CusOrder_->SetImgOderDoctor();
}

void CusOrder::CallToEmergency()
{
    StartRoutine(IEDelayShowObjCoinBed());
    if (_cus->_fillAmount >= 0.5f)
        DataManager::GetDataModel().achievement.StartAmbulanceTreatment(1);
    // Ends the Emergency stage: as he now counts as sleeping, his patience no longer runs.
    _cus->stage = CusStage::Bed;
    _cus->Pose(_cus->lay); // whatever his mood was
    CountSmile();
}

Routine CusOrder::CloseDoctorButton()
{
    _btnOrder_Doctor->Get<ClipPlayer>()->Play("aniShowObjDoctorOff");
    co_await Seconds{0.15};
    Show(false);
}

void CusOrder::InsDoctor()
{
    const auto room = DoctorController::Instance;
    auto& genders = room->Genders(_cus->id_Sick);
    // The list holds the doctors still free in order, and its front is the one who goes. It must
    // not be empty, so both callers ask HasFreeDoctor first.
    const int gender = genders.at(0);
    genders.erase(genders.begin());
    ++room->Busy(_cus->id_Sick);
    room->ID_Bed = _cus->id_Bed;
    room->InsDoctor(_cus->id_Sick, gender);

    // Numbers from 7 on belong to robots in such hospitals, and those have no bed whose click
    // could be delayed.
    const bool isAtRobot = Hospitals::HasCheckupRobots() && _cus->id_Bed >= 7;
    if (!isAtRobot)
        DevicesController::Instance->Bed(_cus->id_Bed)->DelayClick();
}

void CusOrder::ClickOderDoctorTutorials()
{
    // Gives up silently, unlike a real tap, which shows a refusal.
    if (!HasFreeDoctor())
        return;
    isClickOderDoctor = true;
    Show(false);
    InsDoctor();
    DoctorController::Instance->SetDoctorOnBed();
}

// Whoever taps what a patient needs means his bed, not what the bubble covers.
void CusOrder::TapBed()
{
    if (!GameSetting::LevelRuns())
        return;
    const auto bed = DevicesController::Instance->Bed(_cus->id_Bed);
    bed->ClickOrDerMachines();
    if (!bed->isStart)
        bed->ClickDevices();
}

void CusOrder::ClickOderDevices()
{
    if (_cus->Lst_IdOrder.empty() || _cus->robotService.IsComing())
        return;
    const DeviceSlot machine = Thing::MachineFor(_cus->Lst_IdOrder.front());
    if (machine != DeviceSlot::None)
        _cus->visit->Go(machine);
}

void CusOrder::SuggestNotDevices()
{
    Refuse(_btnOrder_Service);
    // Stops the earlier hint first, otherwise its timer would hide the new one too soon.
    suggestion.Stop();
    suggestion = StartRoutine(IeSuggest());
}

Routine CusOrder::IeSuggest()
{
    _ShowOBJ->Active(true);
    co_await Seconds{static_cast<double>(GameConfigManager::Instance->tableGameConfig.Time_AutoTut_Show_bubble)};
    _ShowOBJ->Active(false);
}

void CusOrder::SetClickBBSos()
{
    if (_cus->isSoS())
        ClickOderDoctor();
    else if (GameSetting::LevelRuns())
        _cus->SetOnMouseDown();
}

int CusOrder::RobotCheckUp(bool isShowObjCoin, std::vector<int>& lst_random)
{
    constexpr int kNothing = 0, kThings = 1, kDoctor = 2;
    if (!_cus->isNotSick)
        return kNothing;
    const TableGameConfig& config = GameConfigManager::Instance->tableGameConfig;
    // Once the first wishes are used up, each draw is independent of the one before.
    std::vector<int> any = GameData::OnGetLevel() < config.Lv_random_RobotKham
                               ? std::vector{kNothing, kThings}
                               : std::vector{kDoctor, kThings, kNothing};
    // A reference, so the erase below shortens the caller's list: from 1 and 2, drawing 2 leaves 1
    // for the next patient. Once that list is empty, the local one is used and the caller's stays
    // empty.
    std::vector<int>& wishes = lst_random.empty() ? any : lst_random;
    // A lesson overrides the draw by leaving a single wish. If both apply, the later one wins and
    // a doctor comes up.
    if (DevicesMedicalRobot::IsTaught(config.Lv_random_RobotKham2, "GamePlay301"))
        wishes = {kNothing};
    if (DevicesMedicalRobot::IsTaught(config.Lv_random_RobotKham, "GamePlay291"))
        wishes = {kDoctor};
    const int draw = Random::Int(static_cast<int>(wishes.size()));
    const int wish = wishes[static_cast<std::size_t>(draw)];
    wishes.erase(wishes.begin() + draw);
    Show(true);
    if (wish == kNothing)
        SetShowObj(false, false, false, false, false, false);
    else if (wish == kThings)
    {
        AddCheckupOrder();
        ShowCheckupOrders();
    }
    else
        ShowOrderDoctor();
    constexpr double kCoins = 1; // as long as at a bed
    ObjOrder.at(4)->Active(isShowObjCoin);
    Later("Coins", kCoins, [this] { ObjOrder.at(4)->Active(false); });
    return wish;
}

void CusOrder::ClickBBCheckUp()
{
    if (!GameSetting::LevelRuns())
        return;
    // His number decides: if it belongs to a robot the tap goes there, otherwise to the counter.
    const auto robot = DevicesMedicalRobot::AtBed(_cus->id_Bed);
    const Ref<Devices> place =
        robot ? robot.As<Devices>() : DevicesController::Instance->Find(DeviceSlot::CheckupCounter);
    place->ClickDevices();
}
