#pragma once

#include "devices/DeviceSlot.h"
#include "devices/Devices.h"

class DevicesBed;

// Knows every device of the level by its slot, and the beds by their numbers.
class DevicesController final : public Component
{
public:
    static inline Ref<DevicesController> Instance;

    std::vector<Ref<Devices>> Devices_All;         // by slot; some are empty
    std::vector<Ref<DevicesBed>> Devices_Bed;      // by number; there is no bed 0
    std::vector<Ref<GameObject>> ListPointDevices; // where the nurse stands, by slot

    float _timeWeatherEndLessMinigame = 0; // seconds, in the current stage of the endless mini-game

    void OnEnable() override;
    void OnDisable() override;

    Ref<Devices> Find(DeviceSlot slot) const; // empty where none stands
    template <class T>
    Ref<T> Find(DeviceSlot slot) const
    {
        return Find(slot).template As<T>();
    }
    Ref<DevicesBed> Bed(int number) const;

    void RestartDevices();
    void LoadUseBootRobotServiceStart();
    bool CheckBedSOS() const; // one for an emergency is free
    bool HaveBed() const;     // one is unlocked and clean
};
FIELDS(DevicesController, Devices_All, Devices_Bed, ListPointDevices)
