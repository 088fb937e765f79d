#include "gameplay/HintHand.h"

#include "core/Clocks.h"
#include "data/GameData.h"
#include "devices/DevicesBed.h"
#include "devices/DevicesController.h"
#include "devices/DevicesCounterCheckup.h"
#include "devices/DevicesLaboratory.h"
#include "devices/Thing.h"
#include "foundation/GameSetting.h"
#include "gameplay/CusController.h"
#include "gameplay/CusOrder.h"
#include "gameplay/CusVisit.h"
#include "gameplay/GameController.h"
#include "gameplay/OrderKind.h"
#include "staff/NurseController.h"
#include "tutorial/TutorialManage.h"

#include <span>

namespace
{
constexpr float kShown = 3; // seconds
constexpr int kBedDelay = 3;
constexpr int kBeginner = 5; // the last level that reminds of beds sooner
constexpr Vec2 kChest{0.1f, 0.85f};
constexpr Vec2 kPillow{0, 0.9f}; // from a bed's ring; below it may be the bubble of the bed in front

Vec2 PlaceOf(DeviceSlot slot)
{
    return DevicesController::Instance->Find(slot)->PointShowRing->Position();
}

Vec2 PlaceOf(const DevicesBed& bed)
{
    return bed.PointShowRing->Position() + kPillow;
}

// Somebody who waits for things, and where they are brought to.
struct Need
{
    Vec2 place;
    std::span<const int> things;
    bool mayGoOn = false; // from his bed to a machine
};

// Asked in each frame, so the list keeps its room.
const std::vector<Need>& FindNeeds()
{
    static std::vector<Need> needs;
    needs.clear();
    const auto& devices = *DevicesController::Instance;
    for (const auto& bed : devices.Devices_Bed)
        if (bed && bed->_cus && bed->_cus->isCheckOrder)
            needs.push_back({PlaceOf(*bed), bed->_cus->Lst_IdOrder, !bed->_cus->visit->IsAway()});
    if (const auto counter = devices.Find<DevicesCounterCheckup>(DeviceSlot::CheckupCounter); counter->_isCheckOrder)
        needs.push_back({counter->PointShowRing->Position(), counter->Lst_IdOrder});
    return needs;
}

bool IsCarried(int thing)
{
    return thing != 0 && NurseController::Instance->GetHaveOrder(thing);
}

bool HasRoom()
{
    return !NurseController::Instance->nurseMovement->CheckTrayFull();
}

// A sample can be taken from him, or he can be sent to a machine that is free.
bool IsForBed(const Need& need)
{
    const int order = need.things.empty() ? 0 : need.things.front();
    const DeviceSlot machine = Thing::MachineFor(order);
    return (OrderKind::IsSample(order) && HasRoom()) ||
           (machine != DeviceSlot::None && need.mayGoOn && !DevicesController::Instance->Find(machine)->_isReady);
}

// Where what she carries is made into the thing.
std::optional<Vec2> PlaceToFeed(int thing)
{
    const Thing* const known = Thing::Find(thing);
    if (known && IsCarried(known->madeOf))
        return PlaceOf(known->from);
    if (OrderKind::IsOneOf(OrderKind::kResults, thing) && IsCarried(OrderKind::kTube))
        return PlaceOf(DeviceSlot::TestCounter);
    return {};
}

// Where the thing, or what it is made of, is to be had.
std::optional<Vec2> PlaceToTake(int thing)
{
    const auto& devices = *DevicesController::Instance;
    const auto ifThere = [&](DeviceSlot slot, bool there)
    { return there ? std::optional(PlaceOf(slot)) : std::nullopt; };
    if (OrderKind::IsOneOf(OrderKind::kRecords, thing))
        return PlaceOf(DeviceSlot::RecordDesk);
    if (OrderKind::IsEcgResult(thing))
        return ifThere(DeviceSlot::ECG, devices.Find(DeviceSlot::ECG)->_isFinish);
    if (OrderKind::IsOneOf(OrderKind::kResults, thing))
    {
        const auto& waiting = devices.Find<DevicesLaboratory>(DeviceSlot::TestCounter)->Lst_IDMedicine;
        return ifThere(DeviceSlot::TestCounter, std::ranges::count(waiting, thing) > 0);
    }
    const Thing* const known = Thing::Find(thing);
    if (!known || known->from == DeviceSlot::None)
        return {};
    const bool ready = devices.Find(known->from)->Min > 0;
    return ready || known->madeOf == 0 ? ifThere(known->from, ready) : PlaceOf(Thing::Find(known->madeOf)->from);
}

std::optional<Vec2> GetPos(const Need& need)
{
    if (IsForBed(need))
        return need.place;
    for (const int thing : need.things)
        if (const auto place = PlaceToFeed(thing))
            return place;
        else if (const auto source = HasRoom() ? PlaceToTake(thing) : std::nullopt)
            return source;
    return {};
}

bool MaySendOn(const CusObject& patient)
{
    const auto& devices = *DevicesController::Instance;
    return patient.isNotSick ? !devices.Find<DevicesCounterCheckup>(DeviceSlot::CheckupCounter)->_isReady
                             : devices.HaveBed();
}
}

void HintHand::ResetHand()
{
    timeshowhand = 0;
    if (objHand)
        objHand->Active(false);
}

void HintHand::CheckShowHand()
{
    const auto lesson = TutorialManage::Instance;
    if (!objHand || (TutorialManage::isTutorial && !(lesson && lesson->isCanShowAutoHand)))
        return;
    const Found hint = FindHint();
    if (!hint || GameController::Instance->isShowClear) // a notice with a hand of its own
        return ResetHand();
    timeshowhand += Clocks::FrameTime();
    const float shown = timeshowhand - static_cast<float>(hint->delay);
    if (shown > kShown)
        return ResetHand();
    objHand->Position(hint->place);
    objHand->Active(shown > 0);
}

HintHand::Found HintHand::FindHint()
{
    for (const auto& look : {CheckOrderSick, CheckOrderDoctor})
        if (const Found hint = look())
            return hint;
    if (!NurseController::Instance->_l_End.empty())
        return {}; // she has been told already
    const Found bed = CheckShowClearBed();
    return bed ? bed : CheckOrder();
}

HintHand::Found HintHand::CheckOrderSick()
{
    Ref<CusObject> next;
    for (const auto& patient : CusController::Instance->ListCus)
        if (patient->Waits() && MaySendOn(*patient) && (!next || patient->timeCus < next->timeCus))
            next = patient;
    if (!next)
        return {};
    return Hint{next->Object()->Position() + kChest, GameSetting::TimeDelayShowHandAnim};
}

HintHand::Found HintHand::CheckOrderDoctor()
{
    for (const auto& patient : CusController::Instance->ListCus)
    {
        const CusOrder& bubble = *patient->CusOrder_;
        const bool asks = patient->isSleep() && bubble.isOderDoctor && !bubble.isClickOderDoctor;
        if (asks && bubble.GetMin() < bubble.GetMax())
            return Hint{bubble._imgDoctor->Object()->Position(), GameSetting::TimeDelayShowHandAnim};
    }
    return {};
}

HintHand::Found HintHand::CheckShowClearBed()
{
    for (const auto& bed : DevicesController::Instance->Devices_Bed)
        if (bed && bed->isUnlock && bed->isBedClean && !bed->isReady_Bed && !bed->iscleaning)
            return Hint{PlaceOf(*bed), GameData::OnGetLevel() > kBeginner
                                           ? GameSetting::TimeDelayShowHandAnim
                                           : std::min(kBedDelay, GameSetting::TimeDelayShowHandAnim)};
    return {};
}

// What she carries comes first: with a full tray she can fetch nothing else.
HintHand::Found HintHand::CheckOrder()
{
    const std::vector<Need>& needs = FindNeeds();
    for (const Need& need : needs)
        if (std::ranges::any_of(need.things, IsCarried))
            return Hint{need.place, GameSetting::TimeDelayShowHandAnim};
    for (const Need& need : needs)
        if (const auto place = GetPos(need))
            return Hint{*place, GameSetting::TimeDelayShowHandAnim};
    if (needs.empty() || HasRoom() || !NurseController::Instance->nurseMovement->MayThrow())
        return {};
    return Hint{PlaceOf(DeviceSlot::TrashCan), GameSetting::TimeDelayShowHandAnim};
}
