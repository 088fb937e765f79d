/*
 * Plays ahead what the nurse has been told to do. The tray, the stock, the machines and the needs
 * are copied from the running game, and the targets already tapped are then visited on these
 * copies, one after the other. Questions about what is needed and where to get it are answered
 * from the state foreseen in this way. Visit changes that state, the questions don't. The number
 * of free places, room, has to change along with the tray.
 */
#include "Outlook.h"

#include "core/Clocks.h"
#include "devices/DevicesBed.h"
#include "devices/DevicesController.h"
#include "devices/DevicesCounterCheckup.h"
#include "devices/DevicesECG.h"
#include "devices/DevicesLaboratory.h"
#include "devices/DevicesMaker.h"
#include "devices/DevicesMedicalRecord.h"
#include "devices/DevicesMedicalRobot.h"
#include "devices/DevicesMedicineStore.h"
#include "devices/SterilizationArea.h"
#include "devices/Thing.h"
#include "gameplay/CusController.h"
#include "gameplay/OrderKind.h"
#include "staff/NurseController.h"

#include <set>

namespace
{
constexpr DeviceSlot kLaboratories[] = {DeviceSlot::TestCounter, DeviceSlot::EvaluationDesk};

const DevicesController& All()
{
    return *DevicesController::Instance;
}

// Where one thing is made of another.
std::set<DeviceSlot> Makers()
{
    std::set makers{Outlook::kSecondSterilizer};
    for (const Thing& thing : Thing::All())
        if (thing.madeOf != 0)
            makers.insert(thing.from);
    return makers;
}

bool Holds(const std::vector<int>& things, int thing)
{
    return std::find(things.begin(), things.end(), thing) != things.end();
}

// Removes one thing, not its likes: {4, 4, 7} without a 4 is {4, 7}. Callers count the freed place
// by the answer.
bool TakeOut(std::vector<int>& things, int thing)
{
    const auto found = std::find(things.begin(), things.end(), thing);
    if (found == things.end())
        return false;
    things.erase(found);
    return true;
}

Ref<Devices> At(DeviceSlot slot)
{
    // The controller isn't asked for the second sterilizer, which is found through its area. It
    // counts only while its object is active; otherwise LookAtDevices passes it over.
    if (slot != Outlook::kSecondSterilizer)
        return All().Find(slot);
    const auto area = SterilizationArea::Instance;
    return area && area->_may2->Object()->Active() ? area->_may2.As<Devices>() : Ref<Devices>();
}

DeviceSlot SlotOf(const Ref<Devices>& device)
{
    const auto& all = All().Devices_All;
    const auto found = std::find(all.begin(), all.end(), device);
    return found == all.end() ? Outlook::kSecondSterilizer : static_cast<DeviceSlot>(found - all.begin());
}
}

Outlook::Outlook()
{
    const auto& places = NurseController::Instance->nurseMovement->_lstIDMedicine_Tray;
    // A 0 is a free place: {12, 0, 31, 0} gives the tray {12, 31} and room 4 - 2 = 2.
    for (const int thing : places)
        if (thing != 0)
            tray.push_back(thing);
    room = places.size() - tray.size();
    LookAtDevices();
    LookAtPatients();
    for (const auto& target : NurseController::Instance->tapped)
        Visit(SlotOf(target));
}

void Outlook::LookAtDevices()
{
    for (const Thing& thing : Thing::All())
        if (const auto device = thing.IsSupply() ? All().Find(thing.from) : Ref<Devices>())
            stock[thing.from] = device->isUnlock || device->Max > 0 ? device->Min : 0;
    static const std::set<DeviceSlot> makers = Makers();
    for (const DeviceSlot slot : makers)
        if (const auto machine = At(slot); machine && machine->isUnlock)
        {
            const auto maker = machine.As<DevicesMaker>();
            idle[slot] = maker ? maker->TakesNow() : !machine->_isReady;
            // Min is how many finished things lie there: with 2 the product is listed twice, so
            // that each visit can take one.
            waiting[slot].assign(static_cast<std::size_t>(machine->Min),
                                 maker ? maker->ID_ItemFinish : Thing::kCleanSyringe);
        }
    if (const auto desk = All().Find<DevicesMedicalRecord>(DeviceSlot::RecordDesk))
        for (const int illness : desk->Lst_IdOrder)
            waiting[DeviceSlot::RecordDesk].push_back(OrderKind::kRecords + illness);
    if (const auto ecg = All().Find<DevicesECG>(DeviceSlot::ECG); ecg && ecg->_isFinish)
        waiting[DeviceSlot::ECG] = {ecg->id_Medicine};
    // A laboratory at work gets no entry in either map, so Visit neither feeds nor empties it, and
    // no way leads there.
    for (const DeviceSlot slot : kLaboratories)
        if (const auto laboratory = All().Find<DevicesLaboratory>(slot); laboratory && !laboratory->_isWork)
        {
            idle[slot] = true;
            waiting[slot] = laboratory->Lst_IDMedicine;
        }
}

void Outlook::LookAtPatients()
{
    for (const auto& patient : CusController::Instance->ListCus)
        if (patient->isCheckOrder && !patient->Lst_IdOrder.empty())
            needs.push_back({BedSlot(patient->id_Bed), patient->startOrderTime, patient->Lst_IdOrder});
    if (const auto counter = All().Find<DevicesCounterCheckup>(DeviceSlot::CheckupCounter);
        counter && counter->_isCheckOrder)
        needs.push_back({DeviceSlot::CheckupCounter, 0, counter->Lst_IdOrder});
    for (const DeviceSlot slot : {DeviceSlot::Robot1, DeviceSlot::Robot2})
        if (const auto robot = All().Find<DevicesMedicalRobot>(slot); robot && !robot->Lst_IdOrder.empty())
            needs.push_back({slot, 0, robot->Lst_IdOrder});
    if (const auto store = DevicesMedicineStore::Instance; store && store->_isCusOrder)
        needs.push_back({DeviceSlot::Pharmacy, Clocks::Real(), store->Lst_IdOrder});
    // The counter and the robots have the time 0 and so come before orders that began later; among
    // equals the stable sort keeps the order of adding. The pharmacy has the present time and so
    // comes after orders already begun.
    std::stable_sort(needs.begin(), needs.end(),
                     [](const Need& one, const Need& other) { return one.since < other.since; });
}

std::vector<Outlook::Machine> Outlook::MachinesAt(DeviceSlot slot)
{
    std::vector<Machine> made;
    const auto machine = At(slot);
    if (const auto maker = machine.As<DevicesMaker>())
    {
        for (const int raw : maker->Needs())
            if (maker->ProductOf(raw) != raw)
                made.push_back({raw, maker->ProductOf(raw)});
    }
    else if (slot == DeviceSlot::Sterilizer)
        made.push_back({Thing::kSyringe, Thing::kCleanSyringe});
    return made;
}

void Outlook::Put(int thing)
{
    // What doesn't fit is dropped without a word; room is unsigned and would wrap round below 0.
    if (room == 0)
        return;
    tray.push_back(thing);
    --room;
}

void Outlook::TakeFrom(DeviceSlot slot)
{
    auto& ready = waiting[slot];
    // The two laboratories hand over all that fits: with room 2 and three results, two are taken
    // and the third goes on waiting.
    const bool oneAtATime = slot != DeviceSlot::TestCounter && slot != DeviceSlot::EvaluationDesk;
    while (room > 0 && !ready.empty())
    {
        Put(ready.front());
        ready.erase(ready.begin());
        if (oneAtATime)
            return;
    }
}

void Outlook::Feed(DeviceSlot slot)
{
    if (slot == DeviceSlot::TestCounter || slot == DeviceSlot::EvaluationDesk)
    {
        const auto laboratory = All().Find<DevicesLaboratory>(slot);
        // A laboratory takes all it wants and stays idle, where another machine takes one raw
        // thing and is busy from then on. It was found before, or idle would have no entry for it.
        room += std::erase_if(tray, [&](int thing) { return laboratory->Wants(thing); });
        return;
    }
    for (const auto& [raw, product] : MachinesAt(slot))
        if (idle[slot] && TakeOut(tray, raw))
        {
            ++room;
            idle[slot] = false;
            return;
        }
}

void Outlook::Visit(DeviceSlot slot)
{
    visited.push_back(slot);
    if (const int supply = Thing::SupplyAt(slot); supply != 0 && stock[slot] > 0 && room > 0)
    {
        --stock[slot];
        Put(supply);
    }
    // Feeding comes before taking, because it frees a place: a full tray that gives up its raw
    // thing has room for the finished one.
    if (idle.contains(slot))
        Feed(slot);
    if (waiting.contains(slot))
        TakeFrom(slot);
    for (Need& need : needs)
        if (need.place == slot)
        {
            // Each thing on the tray meets one wish: of {5, 5} one stays wanted if she brings a
            // single 5. A need that is met stays in the list, empty.
            const auto brought = std::erase_if(need.things, [this](int thing) { return TakeOut(tray, thing); });
            room += brought;
            // However many samples are asked for, one tube goes on the tray, after the deliveries,
            // whose places it can use.
            if (std::erase_if(need.things, OrderKind::IsSample) > 0)
                Put(OrderKind::kTube);
        }
}

bool Outlook::IsVisited(DeviceSlot slot) const
{
    return std::find(visited.begin(), visited.end(), slot) != visited.end();
}

bool Outlook::IsNeeded(int thing) const
{
    if (thing >= OrderKind::kTube) // results and samples always are
        return true;
    return std::any_of(needs.begin(), needs.end(), [thing](const Need& need) { return Holds(need.things, thing); });
}

// Tries the stock first, then what lies ready, then what a free machine can make. `later` is set
// but never cleared, so the caller starts with false, and it may be true even when no way was
// found.
std::optional<Outlook::Way> Outlook::WayTo(int thing, bool& later) const
{
    if (const Thing* const known = Thing::Find(thing); known && known->IsSupply())
    {
        const auto left = stock.find(known->from);
        if (left != stock.end() && left->second > 0)
            return Way{known->from};
        return {};
    }
    for (const auto& [slot, things] : waiting)
        if (Holds(things, thing) && (slot != DeviceSlot::RecordDesk || !IsVisited(slot)))
            return Way{slot};
    // Both kinds are numbered alike from their own starts: kEvaluatedResults + 3 is made from
    // kFindings + 3.
    if (OrderKind::IsOneOf(OrderKind::kEvaluatedResults, thing))
        return WayToEvaluate(thing - OrderKind::kEvaluatedResults + OrderKind::kFindings, later);
    for (const auto& [slot, free] : idle)
        for (const auto& [raw, product] : MachinesAt(slot))
        {
            if (product != thing || !free || IsVisited(slot))
                continue;
            later = true;
            if (Holds(tray, raw))
                return Way{slot};
            // The raw thing is looked for by the same rules, and the machine comes last: with the
            // raw thing in stock at A and the machine at B, the way is {A, B}.
            if (auto way = WayTo(raw, later))
            {
                way->push_back(slot);
                return way;
            }
        }
    return {};
}

// What the laboratory has found goes on to the desk, once that has time.
std::optional<Outlook::Way> Outlook::WayToEvaluate(int finding, bool& later) const
{
    const auto found = waiting.find(DeviceSlot::TestCounter);
    if (found == waiting.end() || !Holds(found->second, finding) || !idle.contains(DeviceSlot::EvaluationDesk) ||
        IsVisited(DeviceSlot::EvaluationDesk))
        return {};
    later = true;
    return Way{DeviceSlot::TestCounter, DeviceSlot::EvaluationDesk};
}
