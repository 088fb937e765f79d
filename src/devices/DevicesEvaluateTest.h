/*
 * Declares the second step after DevicesCounterTest, which places the orders here as soon as a
 * finding is done.
 */
#pragma once

#include "devices/DevicesLaboratory.h"

// Evaluates what the laboratory has found.
class DevicesEvaluateTest final : public DevicesLaboratory
{
public:
    void AddOrder(int finding);
    bool Wants(int thing) const override;

protected:
    bool IsMadeOf(int result, int thing) const override;
    void PlaySounds() const override;
    void StopSounds() override;
};
