#pragma once

#include "devices/DevicesMachine.h"
#include "devices/HeartTime.h"

// Fills cups with water from one or two taps.
class DevicesWater final : public DevicesMachine
{
public:
    std::vector<Ref<Figure>> Water; // the taps
    Ref<GameObject> look;
    std::vector<Ref<GameObject>> PointWater, Light; // the middle, left and right; every second one shines
    Ref<HeartTime> _heartTime;

    float _timeWater = 0, _timeWater1 = 0; // seconds that each tap has been filling
    bool _isFinish1 = true;                // the second tap is full; _isFinish is the first one's

    void UsingBoostSuperMachine() override;
    void LoadInfo() override;
    void AddGroup() override;
    void PauseDevices() override;
    void StartPauseDevices() override;
    void OnFrame() override;

    void StartWater(); // the nurse took a cup

protected:
    void ShowMachine(bool shown) override;
    Ref<GameObject> Machine() const override { return look; }

private:
    void ShowLights(bool working);
    void Begin(std::size_t tap);
    void FillOn(std::size_t tap);
    void Finish(std::size_t tap);
    void Rest();

    bool& IsFull(std::size_t tap) { return tap == 0 ? _isFinish : _isFinish1; }
    float& Time(std::size_t tap) { return tap == 0 ? _timeWater : _timeWater1; }
};
FIELDS(DevicesWater, Water, look, PointWater, Light, _heartTime)
