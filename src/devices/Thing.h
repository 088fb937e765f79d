#pragma once

#include "devices/DeviceSlot.h"

#include <span>
#include <vector>

// What patients ask for: where the nurse gets it or they go themselves, what it is made of, and what it earns.
struct Thing
{
    static constexpr int kSyringe = 4, kCleanSyringe = 8;

    int number = 0;        // by which levels, floors and pictures know it
    DeviceSlot from{};     // where she takes it
    int madeOf = 0;        // what that place needs first
    DeviceSlot visited{};  // the machine to which the patient goes
    DeviceSlot paysLike{}; // the device whose revenue it brings
    bool isResult = false; // the illness of its patient is added to its number

    bool IsSupply() const { return from != DeviceSlot::None && madeOf == 0 && !isResult; } // lies ready to be taken

    static std::span<const Thing> All();
    static const Thing* Find(int number); // nullptr for tubes, groups of things and the like
    static DeviceSlot MachineFor(int order);
    static bool IsMachine(int order) { return MachineFor(order) != DeviceSlot::None; }

    static int SupplyAt(DeviceSlot slot); // its number; 0 where none lies
    // What a machine can be fed with, the first being taken first, and what it makes of that; 0 of anything else.
    static std::vector<int> NeededAt(DeviceSlot slot);
    static int MadeAt(DeviceSlot slot, int raw);
};
