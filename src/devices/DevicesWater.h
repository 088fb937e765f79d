#pragma once

#include "devices/Devices.h"
#include "devices/HeartTime.h"
#include "draw/Sprite.h"
#include "figure/Figure.h"

// Fills cups with water from one or two taps.
class DevicesWater final : public Devices
{
public:
    std::vector<Ref<Figure>> Water; // the taps
    Ref<Sprite> picture;
    std::vector<SpriteName> _imgLevel; // its look, by level; the first when locked
    std::vector<Ref<GameObject>> PointWater, Light;
    Ref<HeartTime> _heartTime;

    float _timeWater = 0, _timeWater1 = 0; // seconds that each tap has been filling
    bool _isFinish1 = false;               // the second tap is full; _isFinish is the first one's
    float timeScale1 = 0, timeScale2 = 0;
    bool isPause = false;

    void UsingBoostSuperMachine() override;
    void LoadInfo() override;
    void LoadLevelUp() override;
    void AddGroup() override;
    void PauseDevices() override;
    void StartPauseDevices() override;
    void OnFrame() override;

    void StartWater(); // the nurse took a cup
};
FIELDS(DevicesWater, Water, picture, _imgLevel, PointWater, Light, _heartTime)
