#include "staff/NurseServing.h"

#include "devices/DevicesBed.h"
#include "devices/DevicesController.h"
#include "devices/DevicesCounterCheckup.h"
#include "devices/DevicesCounterTest.h"
#include "devices/DevicesMedicalRobot.h"
#include "devices/DevicesMedicineStore.h"
#include "events/EventRacingManager.h"
#include "foundation/AudioManager.h"
#include "gameplay/CusManager.h"
#include "gameplay/CusObject.h"
#include "gameplay/CusOrder.h"
#include "gameplay/LevelTime.h"
#include "gameplay/OrderKind.h"
#include "staff/DoctorMovement.h"
#include "staff/NurseController.h"

#include <algorithm>

namespace
{
constexpr float kRingTime = 4;
constexpr float kStepTime = 0.15f;
constexpr Vec2 kToLying{0, 0.9f}, kToStanding{0, 1.1f}; // from the feet of a patient to his hands

void Thank(const CusObject& patient)
{
    const Ref<Figure> figure = patient._animation;
    figure->Play("thanks", {.loop = false, .track = 1, .done = [figure] { figure->Stop(1); }});
}

// Orders that were brought are 0. The bubble no longer shows them, and counts the others.
int PicturePlace(const std::vector<int>& orders, std::vector<int>::const_iterator order)
{
    return static_cast<int>(std::count_if(orders.begin(), order, [](int id) { return id != 0; }));
}
}

void NurseServing::NurseServe()
{
    const auto bed = DevicesController::Instance->Bed(idNurseInBed);
    const bool tube = TakeOxi(*bed);
    if (bed->isReady_Bed)
        ServeBed(*bed, tube);
    else if (!bed->isBedSoS)
        cleaning = StartRoutine(IELoadCleanBlanket());
    else
        Close(IELoadNoEvent());
}

void NurseServing::ServeBed(DevicesBed& bed, bool acted)
{
    // What the booster is bringing is none of her business.
    if (bed._cus && bed._doctor && !bed._cus->robotService.IsComing())
    {
        acted |= ServePatient(bed);
        acted |= TakeSample(bed);
        if (!acted && !bed.isCheckOxiFinish)
            return NotServed(bed);
    }
    if (!acted && bed.isCheckOxiFinish) // else she would have taken the empty tube
        return TrayIsFull();
    Close(acted ? IELoadDefault(0.2f) : IELoadNoEvent());
}

bool NurseServing::TakeOxi(DevicesBed& bed)
{
    if (!bed.isCheckOxiFinish || CheckTrayFull())
        return false;
    InsMedicine(OrderKind::kEmptyTube);
    bed.TakeOrderOxi();
    return true;
}

bool NurseServing::ServePatient(DevicesBed& bed)
{
    const Ref<CusObject> patient = bed._cus;
    bool served = false;
    for (std::size_t place = 0; place < _lstIDMedicine_Tray.size(); ++place)
    {
        const int item = _lstIDMedicine_Tray[place];
        auto& orders = patient->Lst_IdOrder;
        const auto order = std::find(orders.begin(), orders.end(), item);
        if (item == 0 || order == orders.end())
            continue;
        if (!served)
            AniServer();
        served = true;
        Throw(static_cast<int>(place), bed.PosOnBed->Position() + kToLying);
        if (OrderKind::IsEcgResult(item))
            patient->ServeECGFinish();
        EventRacingManager::CountServed(item);
        bed.OrderOxi(item);
        patient->LoadNurseServe(PicturePlace(orders, order));
        *order = 0;
        patient->MedicineFinish(CusManager::Revenue(item));
        std::erase(orders, 0);
    }
    if (served)
        Thank(*patient);
    return served;
}

void NurseServing::NotServed(const DevicesBed& bed)
{
    const auto& orders = bed._cus->Lst_IdOrder;
    if (CheckTrayFull() && std::any_of(orders.begin(), orders.end(), OrderKind::IsSample))
        return TrayIsFull();
    NurseSuggest_->NotificationOrder(orders, kRingTime);
    Close(IELoadNoEvent());
}

bool NurseServing::TakeSample(DevicesBed& bed)
{
    const Ref<CusObject> patient = bed._cus;
    const auto sample = std::find_if(patient->Lst_IdOrder.begin(), patient->Lst_IdOrder.end(), OrderKind::IsSample);
    if (sample == patient->Lst_IdOrder.end() || CheckTrayFull())
        return false;
    const int tube = *sample == OrderKind::kSample ? OrderKind::kTube : OrderKind::kEvaluatedTube;
    AniServer();
    InsMedicine(tube);
    bed._testTube->Object()->Active(false);
    patient->CusOrder_->OrderTest();
    DevicesController::Instance->Find<DevicesCounterTest>(DeviceSlot::TestCounter)
        ->AddOrder(tube, patient->id_Sick, patient->CusOrder_);
    return true;
}

template <class Place>
void NurseServing::ServeCheckup(Place& counter)
{
    if (!counter._isCheckOrder || counter.Lst_IdOrder.empty())
        return Close(IELoadNoEvent());
    const Ref<CusObject> patient = counter._cus;
    bool served = false;
    for (std::size_t place = 0; place < _lstIDMedicine_Tray.size() && !patient->robotService.IsComing(); ++place)
    {
        const int item = _lstIDMedicine_Tray[place];
        const auto order = std::find(counter.Lst_IdOrder.begin(), counter.Lst_IdOrder.end(), item);
        if (item == 0 || order == counter.Lst_IdOrder.end())
            continue;
        served = true;
        Throw(static_cast<int>(place), patient->Object()->Position() + kToStanding);
        EventRacingManager::CountServed(item);
        patient->LoadNurseDoctorCheckup(PicturePlace(counter.Lst_IdOrder, order));
        *order = 0;
        counter.ServeFinishOrder(item);
    }
    if (served)
    {
        Thank(*patient);
        AniServer();
        return Close(IELoadDefault(0.2f));
    }
    NurseSuggest_->NotificationOrder(counter.Lst_IdOrder, kRingTime);
    Close(IELoadNoEvent());
}

void NurseServing::CounterCheckup()
{
    ServeCheckup(*DevicesController::Instance->Find<DevicesCounterCheckup>(iD_Devices));
}

void NurseServing::MedicalRobot()
{
    ServeCheckup(*DevicesController::Instance->Find<DevicesMedicalRobot>(iD_Devices));
}

void NurseServing::NurseServeMedicineStore()
{
    const auto store = DevicesController::Instance->Find<DevicesMedicineStore>(iD_Devices);
    if (!store->_isCusOrder)
        return Close(IELoadNoEvent());
    bool served = false;
    for (std::size_t place = 0; place < _lstIDMedicine_Tray.size(); ++place)
    {
        const int item = _lstIDMedicine_Tray[place];
        if (std::find(store->Lst_IdOrder.begin(), store->Lst_IdOrder.end(), item) == store->Lst_IdOrder.end())
            continue;
        served = true;
        Throw(static_cast<int>(place), store->_NextPoint.back()->Position() + kToStanding);
        store->LoadNurseServe(item);
    }
    if (served)
    {
        AniServer();
        return Close(IELoadDefault(0.2f));
    }
    NurseSuggest_->NotificationOrder(store->Lst_IdOrder, kRingTime);
    Close(IELoadNoEvent());
}

Routine NurseServing::IELoadCleanBlanket()
{
    isNurseBusy = true;
    const auto bed = DevicesController::Instance->Bed(idNurseInBed);
    const auto& places = NurseController::Instance->List_PointCleanBlanket;
    StepTo(places.at(static_cast<std::size_t>(idNurseInBed))->Position());
    SetAnim(0, clean2, true, 1);
    bed->iscleaning = true;
    bed->AniReload();
    const Until made = LevelTime(2);
    co_await made;
    FinishBed();
}

void NurseServing::UsingBoostClearMachine()
{
    if (!cleaning.Running())
        return;
    cleaning.Stop();
    FinishBed();
}

void NurseServing::FinishBed()
{
    AudioManager::StopSoundBed();
    const auto bed = DevicesController::Instance->Bed(idNurseInBed);
    StepTo(NurseController::Instance->pointEnd->Position());
    bed->CleanBlanket();
    bed->EffCleanBed();
    bed->iscleaning = false;
    Rest();
    Close(IELoadDefault(0.1f));
}

// She is there at once, as the rules need it; only her figure takes a moment.
void NurseServing::StepTo(Vec2 place)
{
    const Vec2 before = Object()->Position();
    Object()->Position(place);
    if (!anmin)
        return;
    anmin->Object()->Position(before);
    step.Kill();
    step = SlideToLocal(anmin->Object(), {}, kStepTime);
}
