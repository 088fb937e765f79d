#pragma once

#include "devices/DevicesLaboratory.h"

// Takes samples and gives results. Some of these have to be evaluated then.
class DevicesCounterTest final : public DevicesLaboratory
{
public:
    // The nurse has taken a sample, "tube" being what lies on her tray.
    void AddOrder(int tube, int illness, Ref<CusOrder> bubble) { Expect(tube + illness, bubble); }
    bool Wants(int thing) const override;
    void HandIn(int thing) override;

protected:
    bool IsMadeOf(int result, int thing) const override;
    void Done(const Order& order) override;
    void PlaySounds() const override;
    void StopSounds() override;
};
