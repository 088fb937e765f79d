#pragma once

#include "devices/DeviceSlot.h"
#include "scene/ClipPlayer.h"
#include "ui/Image.h"

// The bubble over the nurse when she came for nothing, and the rings round the devices that would have helped.
class NurseSuggest final : public Component
{
public:
    Ref<ClipPlayer> OrderSuggest;
    Ref<Image> _imgOrder;

    void OnFirstFrame() override;

    void StartSuggestTimeDevices();
    void NotificationOrder(const std::vector<int>& Lst_IdOrder, float time);
    bool ShowSources(const std::vector<int>& things, float time); // false when there is nothing to do but wait

private:
    Routine ShowBubble();
    static void ShowRing(DeviceSlot slot, float time);

    RoutineHandle bubble;
};
FIELDS(NurseSuggest, OrderSuggest, _imgOrder)
