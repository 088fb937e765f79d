/*
 * Carries one patient from arrival to departure, with his stage deciding what a frame or a tap
 * does to him. OnFrame walks him, keeps his place in the queue and then runs down his patience; a
 * tap sends him to a bed, a check-up robot or the check-up counter. Whoever is found ill at a
 * check-up becomes Diagnosed and waits for another tap, which takes him to bed. There timeBed is
 * compared with the moments set by LoadOrder, and finished machines and medicine add to
 * CountCoinCus. Emergencies go another way, through SetBedSOS and BringIn.
 */
#include "gameplay/CusObject.h"

#include "core/Clocks.h"
#include "data/DataAchievement.h"
#include "data/DataManager.h"
#include "data/GameData.h"
#include "devices/DevicesBed.h"
#include "devices/DevicesController.h"
#include "devices/DevicesCounterCheckup.h"
#include "devices/DevicesMedicalRobot.h"
#include "devices/DevicesSOS.h"
#include "devices/Thing.h"
#include "events/EventRacingManager.h"
#include "foundation/AudioManager.h"
#include "foundation/GameSetting.h"
#include "foundation/Hospitals.h"
#include "foundation/LevelKind.h"
#include "gameplay/CusController.h"
#include "gameplay/CusOrder.h"
#include "gameplay/CusVisit.h"
#include "gameplay/GameController.h"
#include "retention/PatientData.h"
#include "retention/WelcomeBackManager.h"
#include "scene/Templates.h"
#include "seasonal/DataHappinessTask.h"
#include "services/ByteBrewTracking.h"
#include "services/MyFirebaseTracking.h"
#include "staff/DoctorMovement.h"
#include "ui/Selection.h"

namespace
{
constexpr float kAtOnce = 0.01f; // seconds of treatment until the first order
constexpr float kSizeInBed = 0.8f;
constexpr int kBubbleOrder = 50;
constexpr double kCheers = 1.8; // seconds, until he is on his way home
constexpr float kGoes = 0.2f;
}

bool CusObject::isInBar() const
{
    return Waits() || stage == CusStage::Checkup || stage == CusStage::GoesHome;
}

bool CusObject::isStartCusTimeWait() const
{
    // Names the stages before arrival, so a newly added stage counts as arrived, with patience and
    // taps enabled, unless it is listed here.
    return stage != CusStage::Entering && stage != CusStage::Queueing && stage != CusStage::Ambulance;
}

bool CusObject::InQueue() const
{
    return stage == CusStage::Entering || stage == CusStage::Queueing || stage == CusStage::Waiting;
}

void CusObject::OnFrame()
{
    // Comes before the pause check, so those who still stand around can walk out although the
    // level no longer runs. Patients in bed fall through to the checks below.
    if (GameSetting::isEndGame && isInBar())
    {
        way.CusOutWin();
        CusOrder_->Show(false);
        return;
    }
    // Returning here holds his walk, his place in the queue and his patience together, so a pause
    // costs him no time.
    if (!GameSetting::LevelRuns())
        return StopForPause();
    WalkOn();
    if (InQueue())
        way.Queue();
    patience.StartTimeWait();
}

void CusObject::LoadInfoOrder(bool isSos)
{
    SmileBedvCheck = GameSetting::SmileBedvCheck;
    CoinBed = GameSetting::CoinBed;
    CountCoinCus = 0;
    timeBed = 0;
    const float healing = GameData::GetSpeedHealing(id_Sick, GameSetting::SpeedHealing_Default);
    // The DoctorSpeed extra divides, so a larger one shortens the treatment, while the Patience
    // extra below multiplies and lengthens the wait.
    TimeHospitalBed_Cus = healing * (1 - GameSetting::MoreAdsDoctorSpeed / 100) /
                          WelcomeBackManager::Extra(WelcomeBackExtra::DoctorSpeed);
    const float seconds = isSos ? CusController::TimeWait_CusSos : CusController::TimeWait_Cus;
    // The seconds from MoreAdsCusPatience are added after the multiplication: 5 of them and 40
    // seconds with an extra of 1.5 make 65.
    TimeWait_Cus = timeCus =
        GameSetting::MoreAdsCusPatience + seconds * WelcomeBackManager::Extra(WelcomeBackExtra::Patience);
    tapArea->Enabled(true);
    timeWaterVending = GameSetting::TimeWaterAutor.empty() ? 0 : GameSetting::TimeWaterAutor.front();
    // Must come after TimeHospitalBed_Cus is set, because the order moments are fractions of it.
    LoadOrder();
}

void CusObject::LoadOrder()
{
    Lst_IdOrder.clear();
    Lst_OrderCheck.clear();
    isNotSick = Type_Cus == kCheckup;

    const float length = TimeHospitalBed_Cus;
    Bed_Order1 = Cus_NumOrder > 0 ? kAtOnce : 0;
    // Spreads the orders evenly over the treatment. With 12 seconds, two orders come at 0.01 and
    // 6, three at 0.01, 4 and 8. The first isn't put at 0, because 0 stands for an order that
    // doesn't come.
    Bed_Order2 = Cus_NumOrder == 2 ? length / 2 : Cus_NumOrder == 3 ? length / 3 : 0;
    Bed_Order3 = Cus_NumOrder == 3 ? length * 2 / 3 : 0;
}

void CusObject::SetSick()
{
    Pose(patience.MoodPose());
    CusOrder_->Show(true);
    if (isNotSick)
        return CusOrder_->ShowNotSick();
    CusOrder_->ShowSick();
}

void CusObject::OnRelease(const PointerEvent&)
{
    if (!GameSetting::LevelRuns() || Selection::Current() || !isStartCusTimeWait())
        return;
    if (isCheckup())
        CusOrder_->ClickBBCheckUp();
    else
        SetOnMouseDown();
}

void CusObject::SetOnMouseDown()
{
    if (isSleep() || isSoS())
        return;
    // A finished check-up clears isNotSick, so the same tap that first sent him to be examined now
    // takes him to bed. Robots take precedence over the counter wherever the hospital has them.
    if (!isNotSick)
        SetCusOnBed(false);
    else if (!isCheckup() && Hospitals::HasCheckupRobots())
        SetCusRobotCheckup();
    else if (!isCheckup())
        SetCusCounterCheckup();
    MyFirebaseTracking::TrackCusServe(Index);
}

void CusObject::SetCusOnBed(bool isCusTut)
{
    const auto& beds = DevicesController::Instance->Devices_Bed;
    // Takes the first bed in list order that is free, ready and not kept for emergencies. Empty
    // entries are skipped.
    const auto bed = std::find_if(beds.begin(), beds.end(),
                                  [](const Ref<DevicesBed>& one) {
                                      return one && !one->isStart_Bed && one->isReady_Bed && !one->isBedSoS &&
                                             !one->isCheckOxiFinish;
                                  });
    if (bed == beds.end())
    {
        CusOrder_->Refuse(CusOrder_->_btnOnBed);
        return GameController::Instance->CheckShowNotBed();
    }

    AudioManager::PlaySoundTeleportToBed();
    way.LeavePlace(CusStage::Bed); // while he is still known by the robot that examined him
    LieDown(*bed);
    DataManager::GetDataModel().achievement.TakeCareOfPatients(1);
    // Only one who is still content on being put to bed counts here, so a refill shortly before
    // helps.
    if (patience.Mood() == CusMood::Content)
    {
        DataManager::GetDataModel().achievement.TreatmentStartsInGreenPatientMeter(1);
        ++GameSetting::countPlacePatientGreen;
    }
    // The tutorial calls the doctor at once and leaves out the smile and the delayed coins below.
    if (isCusTut)
        return CusOrder_->ClickOderDoctorTutorials();
    CusOrder_->CountSmile();
    CusOrder_->StartRoutine(CusOrder_->IEDelayShowObjCoinBed());
}

void CusObject::LieDown(Ref<DevicesBed> bed)
{
    // BackToBed finds the bed by this number, so it has to be set first.
    id_Bed = bed->Id_Bed;
    // Has to be read before BackToBed, where SetLayer overwrites the height. GetUp restores it
    // from here.
    overheadStanding = overhead->LocalPosition().y;
    // Taken before he is moved, as the hop needs the place he comes from.
    const Stand before = Here();
    BackToBed();
    HopFrom(before, lay);
    bed->StartDevicesBed(Ref<CusObject>(this));
}

void CusObject::BackToBed()
{
    const auto place = DevicesController::Instance->Bed(id_Bed)->PosOnBed;
    Object()->Position(place->Position());
    Object()->Rotation(place->Rotation());
    Pose(lay);
    SetLayer(id_Bed);
}

void CusObject::SetLayer(int bed)
{
    Object()->Scale(kSizeInBed);
    Object()->Depth(0); // the furniture decides
    overhead->LocalPosition({0, overheadInBed});
    // Cancels the shrinking of the figure, so the bubble keeps its size: 0.8 times 1.25 is 1.
    overhead->Scale(1 / kSizeInBed);
    CusOrder_->canvas->Order(kBubbleOrder);
    Order(DevicesController::Instance->Bed(bed)->Order());
}

void CusObject::SetCusCounterCheckup()
{
    const auto counter = DevicesController::Instance->Find<DevicesCounterCheckup>(DeviceSlot::CheckupCounter);
    // A counter with _isReady set turns him away, just like a missing one.
    if (!counter || counter->_isReady)
        return CusOrder_->Refuse(CusOrder_->_btnOnBed);
    AudioManager::PlaySoundTeleportToBed();
    EnterCheckup(counter->_point_CusCheckup->Position(), counter->OrderOfPatient(), order4);
    // Set before the check-up starts, so the counter knows its patient from the beginning.
    counter->_cus = Ref<CusObject>(this);
    counter->StartDoctorCheckup();
    CusOrder_->CountSmile();
    if (GameSetting::Type == GoalType::Smiles)
        CusOrder_->StartRoutine(CusOrder_->IEDelayShowObjCoinCheckup());
}

void CusObject::EnterCheckup(Vec2 place, int order, const std::string& pose)
{
    GameSetting::timeStartCheckup = DateTime::LocalNow();
    const Stand before = Here();
    StandAt(place);
    Order(order);
    HopFrom(before, pose);
    // Without this MoodPose would go on choosing the sitting poses after he has left the chair.
    isInChair = false;
    way.LeavePlace(CusStage::Checkup);
    // Stays set after the check-up and keeps him out of the count of frozen patients in
    // CusPatience.
    isCusCheckup = true;
}

void CusObject::SetCusRobotCheckup()
{
    for (const DeviceSlot slot : {DeviceSlot::Robot1, DeviceSlot::Robot2})
    {
        const auto robot = DevicesController::Instance->Find<DevicesMedicalRobot>(slot);
        if (!robot || !robot->IsFree())
            continue;
        AudioManager::PlaySoundTeleportToBed();
        EnterCheckup(robot->_point_CusCheckup->Position(), robot->orderCus, sit);
        // At a robot he carries the robot's number instead of a bed's. ClickBBCheckUp finds the
        // robot by it, and InsDoctor tells from it that there is no bed to address.
        id_Bed = robot->idBed;
        robot->_cus = Ref<CusObject>(this);
        CusOrder_->CountSmile();
        CusOrder_->IEDelayShowObjCoinMedicalRobot();
        // Ends the search, so he occupies one robot even if both are free. The refusal below is
        // reached only when neither is.
        return robot->StartDoctorCheckup();
    }
    CusOrder_->Refuse(CusOrder_->_btnOnBed);
}

void CusObject::SetBedSOS()
{
    const auto area = DevicesSOS::Instance;
    // In this stage his patience stands still and taps do nothing. It lasts until IeAskForDoctor
    // changes it, after he has been laid in a bed.
    stage = CusStage::Ambulance;
    tapArea->Enabled(false);
    Pose(lay);
    Object()->Position(area->PointCusDelay->Position());
    area->Lst_ALLTypeSoS.push_back(Ref<CusObject>(this));
    area->StartDevicesBed();
}

void CusObject::BringIn(Ref<DevicesBed> bed, Vec2 from)
{
    AudioManager::PlaySoundTeleportToBed();
    Object()->Position(from);
    LieDown(bed);
    StartRoutine(IeAskForDoctor());
}

Routine CusObject::IeAskForDoctor()
{
    const Until landed([this] { return !Hops(); });
    co_await landed;
    stage = CusStage::Emergency; // until a doctor is called his patience runs
    // ClickOderDoctor ignores a tap unless this is set, and emergencies don't pass through
    // ShowOrderDoctor, which sets it for others.
    CusOrder_->isOderDoctor = true;
    SetSick();
}

void CusObject::FinishCheckup()
{
    const auto counter = DevicesController::Instance->Find<DevicesCounterCheckup>(DeviceSlot::CheckupCounter);
    // Adds the price of the check-up only while isNotSick is set, so it must run before the flag
    // is cleared and can't charge him twice.
    if (isNotSick)
        CountCoinCus += counter->Revenue;
    isNotSick = false;
    stage = CusStage::Diagnosed;
    StandAt(counter->_point_FinishCheckup->Position());
    // Comes before SetSick, which picks the pose from the mood: refilled, he stands there content.
    patience.Refill();
    SetSick();
    DataManager::GetDataModel().achievement.CompleteDiagnosticOrders(1);
}

void CusObject::FinishRobotCheckup(Vec2 place, bool isSick)
{
    StandAt(place);
    DataManager::GetDataModel().achievement.CompleteDiagnosticOrders(1);
    if (!isSick)
    {
        isNotSick = false;
        // He still counts as being at the check-up, so his patience doesn't run while he cheers,
        // and without the tap area he can't be sent to a bed.
        tapArea->Enabled(false);
        StartRoutine(IeGoHealthy());
        return;
    }
    isNotSick = false;
    stage = CusStage::Diagnosed;
    patience.Refill();
    SetSick();
    // He may have called a doctor during the check-up. Left set, isClickOderDoctor would make
    // ClickOderDoctor ignore his call from the bed.
    CusOrder_->isClickOderDoctor = CusOrder_->isOderDoctor = false;
    CusOrder_->ShowObjCoinMedicalRobot(true);
    // Starts a new bill for the treatment, so nothing from the check-up is carried over to it.
    CountCoinCus = 0;
}

Routine CusObject::IeGoHealthy()
{
    Pose(happy);
    CusOrder_->ShowObjCoinMedicalRobot(false);
    co_await Seconds{kCheers};
    ScaleTo(Object(), 0, kGoes).Curve(Ease::InBack);
    co_await Seconds{kGoes};
    MyFirebaseTracking::TrackCusServeDone(Index);
    ByteBrewTracking::TrackCusServeDone();
    CusController::Instance->RemoveList(Object());
}

void CusObject::CloseOrderMoments()
{
    // Marks the moments that have passed. With two orders in 12 seconds and timeBed at 1, the
    // first is done, the second at 6 is not, and the third counts as done because its moment is 0.
    // Clearing isCheckOrder lets the treatment go on.
    isOrderDone_1 = timeBed >= Bed_Order1;
    isOrderDone_2 = timeBed >= Bed_Order2;
    isOrderDone_3 = timeBed >= Bed_Order3;
    isCheckOrder = false;
}

void CusObject::DevicesCDFIFinish(int revenue)
{
    visit->Return();
    // Only a machine at the front is struck off, which is also the entry that ClickOderDevices
    // reads. Medicine there is left for MedicineFinish.
    if (!Lst_IdOrder.empty() && Thing::IsMachine(Lst_IdOrder.front()))
        Lst_IdOrder.erase(Lst_IdOrder.begin());
    CountCoinCus += revenue;
    CusController::Instance->CountServedOrder();
    CloseOrderMoments();
}

// The first of two steps: the result is ready and offered at the bed, but he stays where he is
// until ServeECGFinish withdraws the offer and sends him back.
void CusObject::DevicesECGFinish()
{
    visit->ShowReady();
    const auto bed = DevicesController::Instance->Bed(id_Bed);
    bed->isFinish_ECG = true;
    bed->OrderItemECG(id_Sick, true);
}

void CusObject::ServeECGFinish()
{
    const auto bed = DevicesController::Instance->Bed(id_Bed);
    bed->isFinish_ECG = false;
    bed->OrderItemECG(id_Sick, false);
    visit->Return();
}

void CusObject::LoadNurseServe(int place)
{
    const auto image = CusOrder_->OrderImage(place);
    // Hidden only if there is a second image, since a single one disappears together with its
    // bubble.
    if (image && CusOrder_->OrderImage(1)) // the last one goes with the bubble
        image->Object()->Active(false);
}

void CusObject::LoadNurseDoctorCheckup(int place)
{
    const auto image = CusOrder_->CheckupImage(place);
    if (image && CusOrder_->CheckupImage(1))
        image->Object()->Active(false);
}

void CusObject::MedicineFinish(int revenue)
{
    // Things that were brought are already 0 in the list, so at least one 0 is needed before
    // revenue is added. With 0 and 7 the revenue counts but the order stays open; with 0 and 0 it
    // is finished.
    if (std::count(Lst_IdOrder.begin(), Lst_IdOrder.end(), 0) > 0)
        CountCoinCus += revenue;
    if (std::all_of(Lst_IdOrder.begin(), Lst_IdOrder.end(), [](int order) { return order == 0; }))
        FinishOrder();
}

void CusObject::FinishOrder()
{
    // Counts orders served within one second of real time, unless the robot service did it.
    if (Clocks::Real() - startOrderTime <= 1 && !GameSetting::isUsingRobotService)
        ++GameSetting::countServedOrder1s;
    CusController::Instance->CountServedOrder();
    // Runs before the routine, which hides the bubble only if isCheckOrder is still clear after
    // its wait.
    CloseOrderMoments();
    StartRoutine(IeOffCusOrder());
}

Routine CusObject::IeOffCusOrder()
{
    if (!GameSetting::isUsingDoctorSkill)
    {
        const auto clips = CusOrder_->_btnOrder_Service->Get<ClipPlayer>();
        clips->Play("ShowBubbleObjOrderOff");
        co_await Seconds{0.3};
    }
    if (!isCheckOrder) // the next one may have come already
        CusOrder_->Show(false);
}

Routine CusObject::IeOffCusOrderCheckUP()
{
    const auto clips = CusOrder_->_btnOrder_CheckUp->Get<ClipPlayer>();
    clips->Play("ShowBubbleObjOrderOff");
    co_await Seconds{0.3};
    if (!GameSetting::isUsingSuperMachine && isCheckup()) // otherwise his illness is shown by now
        CusOrder_->Show(false);
}

Routine CusObject::CusFinishOrder()
{
    const auto bed = DevicesController::Instance->Bed(id_Bed);
    CusOrder_->ShowObjCoinFinishOrder();
    Order(bed->Order() + 3);
    GetUp(bed->PosOutBed->Position());

    // All counts are raised before the first wait, so they hold even if the level ends while he is
    // still cheering.
    DataManager::GetDataModel().achievement.HealPatients(1);
    DataManager::GetDataModel().happiness.AddTaskScore(HappinessTask::PatientHealed, 1);
    ++GameSetting::countTreatPatient;
    EventRacingManager::AddScore(RaceScore::PatientHealed, 1);
    SaveNewPatient();
    co_await Seconds{kCheers};
    ScaleTo(Object(), 0, kGoes).Curve(Ease::InBack);
    if (const auto stars = Templates::Create("ward/farewell", CusController::Instance->Object()))
        stars->Position(Object()->Position() + Vec2{0, 0.9f});
    co_await Seconds{kGoes};

    MyFirebaseTracking::TrackCusServeDone(Index);
    ByteBrewTracking::TrackCusServeDone();
    // An emergency bed is released only now, 2 seconds after he got up: 1.8 for the cheering and
    // 0.2 for shrinking.
    if (isSoS())
        DevicesSOS::Instance->FinishSoS(id_Bed);
    CusController::Instance->RemoveList(Object());
}

float CusObject::StandingSize()
{
    return GameSetting::IDHospital() == 1 ? 1 : 0.95f;
}

// Undoes what SetLayer and BackToBed changed: size, rotation, and the height and scale of what
// floats over him.
void CusObject::GetUp(Vec2 place)
{
    Object()->Scale(StandingSize());
    Object()->Rotation(0);
    Object()->Position(place);
    overhead->LocalPosition({0, overheadStanding});
    overhead->Scale(1);
    Pose(happy);
}

void CusObject::SaveNewPatient()
{
    const auto known = PatientData::GetListUnlockedPatient();
    const auto& saved = CusController::Instance->lstSavedPatient;
    // Checks the album and also those met in this level, so a second patient of the same kind
    // isn't saved twice.
    if (std::find(known.begin(), known.end(), idPatient) == known.end() &&
        std::find(saved.begin(), saved.end(), idPatient) == saved.end())
        CusController::Instance->SaveNewPatientToList(idPatient);
}

void CusObject::EnableEffectNewPatient()
{
    effectNewPatient->Active(true);
}
