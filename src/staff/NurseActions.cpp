/*
 * Carries out what the nurse does when she has reached a device: takes things onto her tray, hands
 * them in, or shows why nothing happens. TakeAtDevice picks the action by iD_Devices. Each action
 * changes tray and device at once or in a routine of its own, and ends through Close with a
 * reaction: IELoadDefault after success, IELoadNoEvent after a refusal. Both end in SetFree, so an
 * action that skipped Close would leave her without that release.
 */
#include "staff/NurseActions.h"

#include "core/Callbacks.h"
#include "devices/DevicesAnOrder.h"
#include "devices/DevicesController.h"
#include "devices/DevicesECG.h"
#include "devices/DevicesHarmonic.h"
#include "devices/DevicesLaboratory.h"
#include "devices/DevicesMaker.h"
#include "devices/DevicesMedicalRecord.h"
#include "devices/DevicesNeedlesPasteurize.h"
#include "devices/DevicesTools.h"
#include "devices/DevicesTrashCan.h"
#include "devices/DevicesWater.h"
#include "devices/DevicesWaterVending.h"
#include "devices/Thing.h"
#include "devices/TypeMedicine.h"
#include "foundation/AudioManager.h"
#include "foundation/GameSetting.h"
#include "gameplay/GameController.h"
#include "gameplay/LevelTime.h"
#include "staff/NurseController.h"
#include "staff/Steps.h"

#include <algorithm>

namespace
{
constexpr float kRingTime = 4;
}

// Slot 0 is passed over. If several slots share the place the last one wins, and if none fits
// iD_Devices keeps its old value.
void NurseActions::FindDevice()
{
    const auto& places = DevicesController::Instance->ListPointDevices;
    for (std::size_t slot = 1; slot < places.size(); ++slot)
        if (places[slot] && Steps::IsAt(places[slot]->Position(), Object()->Position()))
            iD_Devices = static_cast<DeviceSlot>(slot);
}

void NurseActions::TakeAtDevice()
{
    // Supplies and makers are recognised by what they are, before the switch deals with the
    // devices that need an action of their own.
    if (const int supply = Thing::SupplyAt(iD_Devices))
        return TakeSupply(supply);
    if (DevicesController::Instance->Find<DevicesMaker>(iD_Devices))
        return VisitMaker();
    switch (iD_Devices)
    {
    case DeviceSlot::Sterilizer:
        return NeedlesPasteurize();
    case DeviceSlot::TrashCan:
        return Trash();
    case DeviceSlot::RecordDesk:
        return MedicalRecord();
    case DeviceSlot::TestCounter:
    case DeviceSlot::EvaluationDesk:
        return Laboratory();
    case DeviceSlot::WaterVending:
        return FillVending();
    case DeviceSlot::SingleOrder:
        return FeedVisited();
    case DeviceSlot::ECG:
        return TakeEcgResult();
    case DeviceSlot::WeatherMachine:
        return Weather();
    default: // only patients go there
        Close(IELoadNoEvent());
    }
}

// One reaction runs at a time. A stopped one does not reach its SetFree, so the new one has to.
// IeCleanTray, IeWriteRecord and IeFillVending run in closing themselves and call this as their
// last statement, as it stops them.
void NurseActions::Close(Routine reaction)
{
    closing.Stop();
    closing = StartRoutine(std::move(reaction));
}

Routine NurseActions::IELoadDefault(float _Time)
{
    isNurseBusy = true;
    // The time is waited twice, so 0.2 makes 0.4 in all. With another goal in _l_End it is 0.02,
    // so that she hurries on; a goal added later does not shorten it.
    const float wait = NurseController::Instance->_l_End.empty() ? _Time : 0.01f;
    const Until done = LevelTime(wait);
    co_await done;
    Rest();
    const Until rested = LevelTime(wait);
    co_await rested;
    // Asked again because _l_End may have become empty during the second wait.
    Rest();
    SetFree();
}

void NurseActions::Rest()
{
    if (NurseController::Instance->_l_End.empty() && _setnameAin != idle)
        SetAnim(0, idle, true, 1);
}

Routine NurseActions::IELoadNoEvent()
{
    isNurseBusy = true;
    // A refusal costs her 1.2 in all, whether or not another goal waits.
    SetAnim(0, OhNo, false, 1);
    const Until done = LevelTime(1);
    co_await done;
    SetAnim(0, idle, true, 1);
    const Until rested = LevelTime(0.2f);
    co_await rested;
    SetFree();
}

void NurseActions::SetFree()
{
    NurseController::Instance->SetPoint();
    isNurseReady = true;
    isNurseBusy = false;
}

// On her way to somewhere else she only reaches out: to turn for two frames would look like a stumble.
void NurseActions::AniServer()
{
    const auto controller = NurseController::Instance;
    const auto slot = static_cast<std::size_t>(iD_Devices);
    // A next goal equal to intEnd does not count as passing, so she still turns to the device.
    const bool passes = !controller->_l_End.empty() && controller->_l_End.front() != controller->intEnd;
    if (!passes && slot < controller->faces.size())
        SetAnim(0, controller->faces[slot], false, 10);
    // The reach runs on track 1 over the pose of track 0 and clears its track when done.
    if (anmin)
        anmin->Play(reach, {.loop = false, .track = 1, .done = Bound(this, [this] { anmin->Stop(1); })});
}

void NurseActions::TakeSupply(int item)
{
    const auto device = DevicesController::Instance->Find(iD_Devices);
    const auto shelf = device.As<TypeMedicine>();
    // Emptiness is checked before the tray: with an empty device and a full tray she gets the hint
    // about the device, not the one about the tray.
    if (device->Min < 1)
    {
        if (shelf)
            GameController::Instance->Unfinished();
        NurseSuggest_->StartSuggestTimeDevices();
        return Close(IELoadNoEvent());
    }
    if (CheckTrayFull())
        return TrayIsFull();

    AniServer();
    InsMedicine(item);
    if (shelf)
        shelf->StartMedicine();
    else if (const auto tools = device.As<DevicesTools>())
        tools->StartTools();
    else if (const auto water = device.As<DevicesWater>())
        water->StartWater();
    // By now the item is on the tray, so replacing this reaction by another loses nothing but the
    // pause.
    Close(IELoadDefault(0.2f));
}

void NurseActions::TrayIsFull()
{
    GameController::Instance->NotTray();
    Close(IELoadNoEvent());
}

// One visit can both hand in a used syringe and take a clean one. What the machine offers and
// accepts is noted first, because StartNeedlesPasteurize may change it.
void NurseActions::NeedlesPasteurize()
{
    const auto machine = DevicesController::Instance->Find<DevicesNeedlesPasteurize>(iD_Devices);
    const auto syringe = std::find(_lstIDMedicine_Tray.begin(), _lstIDMedicine_Tray.end(), Thing::kSyringe);
    const bool finished = machine->Min >= 1;
    const bool feeds = !machine->_isReady && syringe != _lstIDMedicine_Tray.end();
    if (feeds)
    {
        AniServer();
        Empty(static_cast<int>(syringe - _lstIDMedicine_Tray.begin()));
        machine->StartNeedlesPasteurize();
        Close(IELoadDefault(0.1f));
    }
    // The tray is checked after the hand-in, so the place of the used syringe can serve for the
    // clean one. The Close below then replaces the one above, and 0.2 holds instead of 0.1.
    if (finished && !CheckTrayFull())
    {
        AniServer();
        InsMedicine(Thing::kCleanSyringe);
        machine->TakeNeedlesPasteuriz();
        return Close(IELoadDefault(0.2f));
    }
    // The hand-in has already closed the visit; going on would replace its reaction by a refusal.
    if (feeds)
        return;
    if (finished)
        return TrayIsFull();
    if (machine->_isReady)
        NurseSuggest_->StartSuggestTimeDevices();
    else
        NurseSuggest_->ShowSources({Thing::kSyringe}, kRingTime);
    Close(IELoadNoEvent());
}

// Hands in one thing per visit, the first of Needs that lies on the tray, so the order of Needs
// decides and not that of the tray.
bool NurseActions::Feed(DevicesMaker& machine)
{
    if (!machine.TakesNow())
        return false;
    for (const int need : machine.Needs())
    {
        const auto thing = std::find(_lstIDMedicine_Tray.begin(), _lstIDMedicine_Tray.end(), need);
        if (thing == _lstIDMedicine_Tray.end())
            continue;
        Throw(static_cast<int>(thing - _lstIDMedicine_Tray.begin()), machine.PointShowRing->Position());
        machine.StartDevices(need);
        return true;
    }
    return false;
}

// Two sterilizers share their place: it matters which one was tapped.
void NurseActions::VisitMaker()
{
    const auto tapped = NurseController::Instance->reached.As<DevicesMaker>();
    const auto machine = tapped ? tapped : DevicesController::Instance->Find<DevicesMaker>(iD_Devices);
    // Read before Feed, since StartDevices may change Min. Feeding comes before taking to free a
    // place on a full tray.
    const bool finished = machine->Min > 0;
    const bool fed = Feed(*machine);
    if (finished && !CheckTrayFull())
        InsMedicine(machine->NurseTake());
    else if (finished && !fed)
        return TrayIsFull();
    else if (!fed)
    {
        // A working machine gets the hint about time, an idle one the sources of what it needs; if
        // ShowSources finds nothing to show, the hint about time steps in.
        if (machine->_isReady || !NurseSuggest_->ShowSources(machine->Needs(), kRingTime))
            NurseSuggest_->StartSuggestTimeDevices();
        return Close(IELoadNoEvent());
    }
    AniServer();
    Close(IELoadDefault(0.1f));
}

void NurseActions::Trash()
{
    // Only raw things go into the bin. If the tray holds none, the visit is refused and CusTrash
    // stays as it was.
    if (std::none_of(_lstIDMedicine_Tray.begin(), _lstIDMedicine_Tray.end(), IsRaw))
        return Close(IELoadNoEvent());
    GameSetting::CusTrash = true;
    AudioManager::PlaySoundClickBin();
    Close(IeCleanTray());
}

Routine NurseActions::IeCleanTray()
{
    isNurseBusy = true;
    const auto can = DevicesController::Instance->Find<DevicesTrashCan>(DeviceSlot::TrashCan);
    SetAnim(0, trash2, false, 2);
    can->StartAni();
    for (std::size_t i = 0; i < _lstIDMedicine_Tray.size(); ++i)
        if (IsRaw(_lstIDMedicine_Tray[i]))
            Throw(static_cast<int>(i), can->PointShowRing->Position());
    // The can stays open for this time after the throws; OffAni ends it.
    const Until thrown = LevelTime(0.3f);
    co_await thrown;
    can->OffAni();
    Close(IELoadDefault(0.05f));
}

void NurseActions::MedicalRecord()
{
    const auto desk = DevicesController::Instance->Find<DevicesMedicalRecord>(iD_Devices);
    if (!desk->HasOrder())
    {
        NurseSuggest_->StartSuggestTimeDevices();
        return Close(IELoadNoEvent());
    }
    // Checked before the writing starts, because the record is put on the tray only when it is
    // done.
    if (CheckTrayFull())
        return TrayIsFull();
    Close(IeWriteRecord());
}

Routine NurseActions::IeWriteRecord()
{
    isNurseBusy = true;
    const auto desk = DevicesController::Instance->Find<DevicesMedicalRecord>(iD_Devices);
    SetAnim(0, clean, true, 1);
    // Has to come before the wait, which ends as soon as _isReady is false. The wait has no fixed
    // length; the desk decides how long she writes.
    desk->StartMedicalRecord();
    const Until written([desk] { return !desk->_isReady; });
    co_await written;
    // 0 means that there is no record to take, and the tray stays as it is.
    if (const int record = desk->TakeRecord())
        InsMedicine(record);
    Close(IELoadDefault(0.1f));
}

void NurseActions::Laboratory()
{
    const auto laboratory = DevicesController::Instance->Find<DevicesLaboratory>(iD_Devices);
    if (laboratory->_isWork)
    {
        NurseSuggest_->StartSuggestTimeDevices();
        return Close(IELoadNoEvent());
    }
    bool acted = false;
    // Unlike Feed this hands in everything that is wanted. Wants is asked anew for each place, so
    // it can take account of what was handed in just before.
    for (std::size_t place = 0; place < _lstIDMedicine_Tray.size(); ++place)
        if (const int thing = _lstIDMedicine_Tray[place]; laboratory->Wants(thing))
        {
            Throw(static_cast<int>(place), laboratory->PointShowRing->Position());
            laboratory->HandIn(thing);
            acted = true;
        }
    // Noted before TakeResults empties the list. Results that waited while nothing was handed in
    // or taken can only mean a full tray.
    const bool waits = !laboratory->Lst_IDMedicine.empty();
    // The call stands on the right of |=, so results are taken even when something was handed in.
    acted |= TakeResults(*laboratory);
    if (!acted && waits)
        return TrayIsFull();
    if (!acted)
    {
        if (!NurseSuggest_->ShowSources(laboratory->Expected(), kRingTime))
            NurseSuggest_->StartSuggestTimeDevices();
        return Close(IELoadNoEvent());
    }
    AniServer();
    Close(IELoadDefault(0.1f));
}

bool NurseActions::TakeResults(DevicesLaboratory& laboratory)
{
    bool taken = false;
    // Walks over a copy, so ResetQTest may change the laboratory's list meanwhile. With two
    // results and one free place the first is taken, the second stays, and the answer is true.
    for (const int result : std::vector(laboratory.Lst_IDMedicine))
    {
        if (CheckTrayFull())
            return taken;
        InsMedicine(result);
        laboratory.ResetQTest(result);
        taken = true;
    }
    return taken;
}

void NurseActions::TakeEcgResult()
{
    const auto machine = DevicesController::Instance->Find<DevicesECG>(iD_Devices);
    if (!machine->_isFinish)
    {
        // The hint about time is given only while the machine works; an idle one gets the bare
        // refusal.
        if (machine->_isWork)
            NurseSuggest_->StartSuggestTimeDevices();
        return Close(IELoadNoEvent());
    }
    if (CheckTrayFull())
        return TrayIsFull();
    AniServer();
    InsMedicine(machine->NurseTakeDevicesECG());
    Close(IELoadDefault(0.1f));
}

void NurseActions::FeedVisited()
{
    const auto machine = DevicesController::Instance->Find<DevicesAnOrder>(iD_Devices);
    // Without _isNurseTake the tray is not even searched, so she keeps what she carries.
    if (!machine->_isNurseTake)
        return Close(IELoadNoEvent());
    const auto& tray = _lstIDMedicine_Tray;
    const auto place = std::find(tray.begin(), tray.end(), DevicesAnOrder::kNeeds);
    if (place == tray.end())
    {
        NurseSuggest_->NotificationOrder({DevicesAnOrder::kNeeds}, kRingTime);
        return Close(IELoadNoEvent());
    }
    AniServer();
    Throw(static_cast<int>(place - tray.begin()), machine->PointShowRing->Position());
    machine->StartDevices();
    Close(IELoadDefault(0.1f));
}

void NurseActions::FillVending()
{
    const auto machine = DevicesController::Instance->Find(iD_Devices);
    // A full machine, with Min equal to Max, is refused.
    Close(machine->Min < machine->Max ? IeFillVending() : IELoadNoEvent());
}

Routine NurseActions::IeFillVending()
{
    isNurseBusy = true;
    const auto machine = DevicesController::Instance->Find<DevicesWaterVending>(iD_Devices);
    SetAnim(0, vendingMachine, true, 1);
    machine->NurseDevicesWaterVending();
    // Holds her until the machine reports _isFinish, so the length of the filling is the machine's
    // and not set here.
    const Until full([machine] { return machine->_isFinish; });
    co_await full;
    Close(IELoadDefault(0.25f));
}

void NurseActions::Weather()
{
    const auto machine = DevicesController::Instance->Find<DevicesHarmonic>(iD_Devices);
    if (!machine->isWeather)
        return Close(IELoadNoEvent());
    AniServer();
    machine->StartDevicesHarmonic();
    Close(IELoadDefault(0.2f));
}
