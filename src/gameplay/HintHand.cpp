#include "gameplay/HintHand.h"

#include "core/Clocks.h"
#include "data/GameData.h"
#include "devices/DevicesBed.h"
#include "devices/DevicesController.h"
#include "devices/DevicesCounterCheckup.h"
#include "devices/DevicesLaboratory.h"
#include "foundation/GameSetting.h"
#include "gameplay/CusController.h"
#include "gameplay/CusOrder.h"
#include "gameplay/CusVisit.h"
#include "gameplay/OrderKind.h"
#include "staff/NurseController.h"
#include "tutorial/TutorialManage.h"

namespace
{
constexpr float kShown = 3; // seconds
constexpr int kOrderDelay = 5, kBedDelay = 3;
constexpr int kBeginner = 5; // the last level that reminds of beds sooner
constexpr Vec2 kChest{0.1f, 0.85f};

Vec2 PlaceOf(DeviceSlot slot)
{
    return DevicesController::Instance->Find(slot)->PointShowRing->Position();
}

// Where a record or a result waits for the nurse.
std::optional<Vec2> PlaceOfResult(int order)
{
    const auto& devices = *DevicesController::Instance;
    if (OrderKind::IsOneOf(OrderKind::kRecords, order))
        return PlaceOf(DeviceSlot::RecordDesk);
    if (OrderKind::IsEcgResult(order) && devices.Find(DeviceSlot::ECG)->_isFinish)
        return PlaceOf(DeviceSlot::ECG);
    const auto laboratory = devices.Find<DevicesLaboratory>(DeviceSlot::TestCounter);
    const bool waits = std::ranges::find(laboratory->Lst_IDMedicine, order) != laboratory->Lst_IDMedicine.end();
    const bool carriesSample = NurseController::Instance->GetHaveOrder(OrderKind::kTube);
    if (OrderKind::IsOneOf(OrderKind::kResults, order) && (waits || carriesSample))
        return PlaceOf(DeviceSlot::TestCounter);
    return {};
}

bool MaySendOn(const CusObject& patient)
{
    const auto& devices = *DevicesController::Instance;
    return patient.isNotSick ? !devices.Find<DevicesCounterCheckup>(DeviceSlot::CheckupCounter)->_isReady
                             : devices.HaveBed();
}
}

// A sample can be taken, or he can be sent to a machine that is free.
bool HintHand::IsForBed(const CusObject& patient)
{
    const int order = patient.Lst_IdOrder.empty() ? 0 : patient.Lst_IdOrder.front();
    const auto slot = static_cast<DeviceSlot>(order); // an order is called like the place that has it
    return OrderKind::IsSample(order) || (OrderKind::IsMachine(order) && !patient.visit->IsAway() &&
                                          !DevicesController::Instance->Find(slot)->_isReady);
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
    if (!hint)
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
            return Hint{bed->PointShowRing->Position(),
                        GameData::OnGetLevel() > kBeginner ? GameSetting::TimeDelayShowHandAnim : kBedDelay};
    return {};
}

HintHand::Found HintHand::CheckOrder()
{
    for (const auto& bed : DevicesController::Instance->Devices_Bed)
    {
        if (!bed || !bed->_cus || !bed->_cus->isCheckOrder)
            continue;
        const auto& orders = bed->_cus->Lst_IdOrder;
        const bool carried =
            std::any_of(orders.begin(), orders.end(),
                        [](int order) { return order != 0 && NurseController::Instance->GetHaveOrder(order); });
        const std::optional<Vec2> place =
            carried || IsForBed(*bed->_cus) ? bed->PointShowRing->Position() : GetPos(*bed->_cus);
        if (place)
            return Hint{*place, kOrderDelay};
    }
    return {};
}

std::optional<Vec2> HintHand::GetPos(const CusObject& patient)
{
    const auto& devices = *DevicesController::Instance;
    for (const int order : patient.Lst_IdOrder)
    {
        if (const auto place = PlaceOfResult(order))
            return place;
        const auto slot = static_cast<DeviceSlot>(order); // an order is called like the place that has it
        switch (slot)
        {
        case DeviceSlot::Syringes:
        case DeviceSlot::Forceps:
            return PlaceOf(slot);
        case DeviceSlot::Ointment:
        case DeviceSlot::Bottles:
        case DeviceSlot::Water:
        case DeviceSlot::Pills:
            if (devices.Find(slot)->Min > 0)
                return PlaceOf(slot);
            break;
        case DeviceSlot::Sterilizer:
        {
            const bool ready = devices.Find(slot)->Min > 0 ||
                               NurseController::Instance->GetHaveOrder(static_cast<int>(DeviceSlot::Syringes));
            return PlaceOf(ready ? slot : DeviceSlot::Syringes);
        }
        default:
            break;
        }
    }
    return {};
}
