#pragma once

#include "devices/Devices.h"
#include "figure/Figure.h"

// A machine that moves while it works. It is brought in a parcel, which opens when the player has reached it.
class DevicesMachine : public Devices
{
public:
    Ref<Figure> _animation, _aniUnlock; // the machine, and its parcel
    std::vector<std::string> idle;      // its clips, by level from 1
    std::string Ani_Lock, Ani_Unlock;

    void LoadLevelUp() override;
    void PauseDevices() override;
    void StartPauseDevices() override;

protected:
    void ShowState(); // as it was shown last: in its parcel or ready for work
    void ShowLocked();
    void ShowUnlocked();
    virtual void ShowMachine(bool shown); // at rest
    virtual Ref<GameObject> Machine() const { return _animation->Object(); }

private:
    Routine IeDeLayAniUpLevel(bool isCheck); // whether it is better than before, rather than new
};
FIELDS(DevicesMachine, _animation, _aniUnlock, idle, Ani_Lock, Ani_Unlock)
