#include "staff/NurseSuggest.h"

#include "devices/Devices.h"
#include "devices/DevicesController.h"
#include "foundation/AudioManager.h"
#include "foundation/GameConfigManager.h"
#include "gameplay/ManagerHospital.h"
#include "gameplay/OrderKind.h"
#include "popups/EffectController.h"

namespace
{
constexpr std::size_t kRing = 3; // effect

// Where a thing comes from. What has to be made sterile first needs its raw tool, unless one is ready.
std::vector<DeviceSlot> SourcesOf(int order)
{
    const auto within = [order](int first, int last) { return order >= first && order <= last; };
    if (order == 8)
    {
        const auto sterilizer = DevicesController::Instance->Find(DeviceSlot::Sterilizer);
        if (sterilizer && sterilizer->Min < 1)
            return {DeviceSlot::Syringes, DeviceSlot::Sterilizer};
        return {DeviceSlot::Sterilizer};
    }
    if (order == 1 || order == 9 || within(3, 6))
        return {static_cast<DeviceSlot>(order)};
    if (within(71, 75))
        return {DeviceSlot::RecordDesk};
    if (within(101, 105))
        return {DeviceSlot::TestCounter};
    if (within(111, 115))
        return {DeviceSlot::ECG};
    return {};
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
    if (first != 0 && !OrderKind::IsMachine(first)) // for what is done at a machine there is nothing to fetch
    {
        bubble.Stop();
        bubble = StartRoutine(ShowBubble());
    }
    for (const int order : Lst_IdOrder)
        for (const DeviceSlot slot : SourcesOf(order))
            ShowRing(slot, time);
}

void NurseSuggest::ShowRing(DeviceSlot slot, float time)
{
    const auto effects = EffectController::Instance;
    const auto source = DevicesController::Instance->Find(slot);
    if (effects && source)
        effects->InsEffect(effects->EffectInit.at(kRing), source->PointShowRing->Position(), 0, time,
                           source->PointShowRing);
}
