#include "staff/NurseSuggest.h"

#include "devices/DevicesBed.h"
#include "devices/DevicesController.h"
#include "devices/DevicesLaboratory.h"
#include "devices/Thing.h"
#include "foundation/AudioManager.h"
#include "foundation/GameConfigManager.h"
#include "foundation/TableGameConfig.h"
#include "gameplay/ManagerHospital.h"
#include "gameplay/OrderKind.h"
#include "popups/EffectController.h"

#include <set>

namespace
{
constexpr std::size_t kRing = 3; // effect

// It begins as a finding of the laboratory.
DeviceSlot SourceOfEvaluated(int result)
{
    const auto& devices = *DevicesController::Instance;
    const int finding = result - OrderKind::kEvaluatedResults + OrderKind::kFindings;
    const auto ready = devices.Find<DevicesLaboratory>(DeviceSlot::EvaluationDesk)->Lst_IDMedicine;
    const bool waits = std::ranges::find(ready, result) != ready.end();
    const bool inLaboratory = devices.Find<DevicesLaboratory>(DeviceSlot::TestCounter)->IsIn(finding);
    return !waits && inLaboratory ? DeviceSlot::TestCounter : DeviceSlot::EvaluationDesk;
}

// There is one tube. An empty one stays at its bed until the nurse comes for it.
std::set<DeviceSlot> SourceOfTube()
{
    for (const auto& bed : DevicesController::Instance->Devices_Bed)
        if (bed && bed->isCheckOxiFinish)
            return {BedSlot(bed->Id_Bed)};
    const auto station = DevicesController::Instance->Find(DeviceSlot::Oxygen);
    const bool inUse = station && station->Min == 0 && !station->_isReady;
    return inUse ? std::set<DeviceSlot>{} : std::set{DeviceSlot::Oxygen};
}

// Where a thing comes from. What is made of another thing needs that first, unless some is ready.
std::set<DeviceSlot> SourcesOf(int order)
{
    if (OrderKind::IsOneOf(OrderKind::kEvaluatedResults, order))
        return {SourceOfEvaluated(order)};
    if (order == OrderKind::kFullTube || order == OrderKind::kEmptyTube)
        return SourceOfTube();
    const Thing* const thing = Thing::Find(order);
    if (!thing || thing->from == DeviceSlot::None)
        return {};
    const auto maker = DevicesController::Instance->Find(thing->from);
    const bool needsRaw = thing->madeOf != 0 && maker && maker->Min < 1;
    return needsRaw ? std::set{Thing::Find(thing->madeOf)->from, thing->from} : std::set{thing->from};
}
}

void NurseSuggest::OnFirstFrame()
{
    OrderSuggest->Object()->Active(false);
}

void NurseSuggest::StartSuggestTimeDevices()
{
    if (!bubble.Running())
        bubble = StartRoutine(ShowBubble());
}

Routine NurseSuggest::ShowBubble()
{
    AudioManager::Sound_SuggestSound();
    _imgOrder->Sprite(ManagerHospital::Instance->SprSuggest.at(0));
    OrderSuggest->Object()->Active(true);
    OrderSuggest->Play();
    co_await Seconds{static_cast<double>(GameConfigManager::Instance->tableGameConfig.Time_AutoTut_Show_bubble)};
    OrderSuggest->Object()->Active(false);
}

void NurseSuggest::NotificationOrder(const std::vector<int>& Lst_IdOrder, float time)
{
    if (Lst_IdOrder.empty())
        return;
    const int first = Lst_IdOrder.front();
    if (first != 0 && !Thing::IsMachine(first)) // for what is done at a machine there is nothing to fetch
    {
        bubble.Stop();
        bubble = StartRoutine(ShowBubble());
    }
    ShowSources(Lst_IdOrder, time);
}

bool NurseSuggest::ShowSources(const std::vector<int>& things, float time)
{
    std::set<DeviceSlot> sources;
    for (const int thing : things)
        sources.merge(SourcesOf(thing));
    for (const DeviceSlot slot : sources)
        ShowRing(slot, time);
    return !sources.empty();
}

void NurseSuggest::ShowRing(DeviceSlot slot, float time)
{
    const auto effects = EffectController::Instance;
    const auto source = DevicesController::Instance->Find(slot);
    if (effects && source)
        effects->InsEffect(effects->EffectInit.at(kRing), source->PointShowRing->Position(), 0, time,
                           source->PointShowRing);
}
