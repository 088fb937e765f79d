#pragma once

#include "devices/Devices.h"
#include "devices/HeartTime.h"
#include "figure/Figure.h"

// A large machine, under a dust sheet until the player has reached it. Its figure and its loose parts play "idle",
// "work" and, while something waits in it, "ready"; each leaves out what it doesn't have.
class DevicesCovered : public Devices
{
public:
    Ref<Figure> _animation;
    Ref<ClipPlayer> moves; // of the loose parts, which people stand before or behind
    Ref<HeartTime> _heartTime;

    void OnDisable() override;
    void UsingBoostSuperMachine() override;
    void LoadInfo() override;
    void LoadLevelUp() override;
    void PauseDevices() override;
    void StartPauseDevices() override;

    // Robot Service has done all that the machine was asked for.
    virtual void ServeFinishOrderBoost() {}

protected:
    virtual void ReadLevel() { LoadLevel(); }
    virtual void Reset() = 0;                       // nobody and nothing in it
    virtual float QuickTime() const { return 0; }   // seconds of work while Super Machine is in use
    virtual int Coins() const;                      // for one service
    virtual bool TakesTaps() const { return true; } // once it is uncovered
    void Uncover(bool uncovered);

    void ShowState(const std::string& state, float seconds = 0); // 0 is its own length
    void ShowWork() { ShowState("work", _wordTime); }
    bool WorkOn(); // for one frame; true once the work is done

    virtual void StopSounds() {} // that go on until then
    void Silence();
    bool sounds = false; // has begun such a one

private:
    Routine IeDeLayAniUpLevel(bool isCheck); // whether it is better than before, rather than new

    float pace = 1; // of the loose parts
};
FIELDS(DevicesCovered, _animation, moves, _heartTime)
