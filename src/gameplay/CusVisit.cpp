/*
 * Takes a patient from his bed to a machine and back. Go reserves the machine and starts Walk,
 * which moves him there and reports his arrival; Return undoes this at any point of the way. The
 * machine reference doubles as the state: it is set from Go until Return, and meanwhile a second
 * Go does nothing.
 */
#include "gameplay/CusVisit.h"

#include "devices/DevicesBed.h"
#include "devices/DevicesController.h"
#include "foundation/AudioManager.h"
#include "foundation/GameSetting.h"
#include "gameplay/CusObject.h"
#include "gameplay/CusOrder.h"
#include "staff/DoctorMovement.h"

void CusVisit::Go(DeviceSlot slot)
{
    if (machine)
        return;
    const auto wanted = DevicesController::Instance->Find<DevicesVisited>(slot);
    if (!wanted || !wanted->isUnlock || wanted->_isReady)
        return _cus->CusOrder_->SuggestNotDevices();
    machine = wanted;
    machine->Reserve(_cus);
    AudioManager::PlaySoundTeleportToBed();
    _cus->CusOrder_->Show(false);
    const auto bed = DevicesController::Instance->Bed(_cus->id_Bed);
    bed->PatientAway();
    if (slot == DeviceSlot::ECG)
        bed->OrderItemECG(_cus->id_Sick, false); // from now on he needs the result
    bed->_doctor->StopLoadWork();
    walk = StartRoutine(Walk());
}

Routine CusVisit::Walk()
{
    // Taken before StandAt and Scale change him, as the hop starts from the old place and size.
    const CusFigure::Stand before = _cus->Here();
    const auto start = machine->PointCusStart, end = machine->PointCus;
    _cus->StandAt(start->Position());
    _cus->Object()->Rotation(start->Rotation());
    _cus->Object()->Scale(end->Scale());
    _cus->Object()->Depth(0); // the furniture decides
    _cus->Order(machine->orderCus);
    _cus->HopFrom(before, machine->pose);
    // WalkTo moves him one step each time it is asked, so it comes last: no step is taken during a
    // pause or a hop.
    const Until arrived(
        [this, end]
        { return GameSetting::LevelRuns() && !_cus->Hops() && _cus->WalkTo(end->Position(), machine->timeMove); });
    co_await arrived;
    _cus->Object()->Depth(0);
    _cus->Object()->Rotation(end->Rotation());
    machine->Arrived();
}

void CusVisit::ShowReady()
{
    if (!machine->poseReady.empty())
        _cus->Pose(machine->poseReady);
}

void CusVisit::Return()
{
    if (!machine)
        return;
    // Walk reads machine in its condition and after it, so it has to end before the reference is
    // emptied.
    walk.Stop();
    std::exchange(machine, {})->Leave();
    const CusFigure::Stand before = _cus->Here();
    _cus->BackToBed();
    _cus->HopFrom(before, _cus->lay);
    const auto bed = DevicesController::Instance->Bed(_cus->id_Bed);
    bed->PatientBack();
    if (bed->_doctor)
        bed->_doctor->LoadWork();
}
