#pragma once

#include "core/Component.h"
#include "foundation/NotBuilt.h"

// The boosters that are chosen before a level.
class ManageBoostLevel final : public Component
{
public:
    static inline Ref<ManageBoostLevel> Instance;

    // Unlimited for some time: speed, doctors, double revenue, machines.
    static inline bool isInfinityBoost1 = false, isInfinityBoost2 = false;
    static inline bool isInfinityBoost3 = false, isInfinityBoost4 = false;

    void ResetUsingRocketInfi() { NotBuilt("boosters before a level"); }
    void ResetUsingDoctorSkillInfi() { NotBuilt("boosters before a level"); }
    void ResetUsingBoostDoubleRevenueInfi() { NotBuilt("boosters before a level"); }
    void ResetUsingBoostSuperMachineInfi() { NotBuilt("boosters before a level"); }
};
