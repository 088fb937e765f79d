#pragma once

#include "devices/DevicesCovered.h"
#include "draw/Sprite.h"

// Ends bad weather, during which waiting costs twice the patience.
class DevicesHarmonic final : public DevicesCovered
{
public:
    Ref<ClipPlayer> weather; // over the whole ward
    Ref<ClipPlayer> aniSun;  // the sign over the machine
    Ref<ClipPlayer> _ActiveAuto;

    bool isWeather = false;
    bool isCheckStartWeather = false; // it has come, or is about to
    bool isAutomatic = false;         // the machine switches itself on
    float _timeWeather = 0;           // seconds of play until the next one; 0 is never

    void OnFrame() override;

    void StartWeather();
    void StartDevicesHarmonic(); // switches the machine on
    SpriteName Sign() const { return aniSun->Get<Sprite>()->sprite; }

protected:
    void ReadLevel() override;
    void Reset() override;
    void StopSounds() override; // of the weather

private:
    Routine IeComes();
    Routine IeSettles(); // after the machine was switched on
    void StopMachine();

    RoutineHandle coming, settling;
};
FIELDS(DevicesHarmonic, weather, aniSun, _ActiveAuto)
