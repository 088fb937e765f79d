#pragma once

#include "devices/DevicesCovered.h"

// Makes one thing of another: the nurse puts that in, and comes back for what has become of it.
class DevicesMaker : public DevicesCovered
{
public:
    int ID_ItemIn = 0, ID_ItemFinish = 0; // what is in work, and what waits for her; 0 is nothing

    void OnFrame() override;

    virtual std::vector<int> Needs() const = 0;         // what can be put in
    virtual int ProductOf(int thing) const = 0;         // 0 where it isn't taken
    virtual bool TakesNow() const { return !_isReady; } // it is idle
    virtual void StartDevices(int thing);
    int NurseTake();

protected:
    void Reset() override;
    virtual void ShowStock() {}
    virtual void PlaySounds() {}
    virtual void Finished() {}
    virtual std::string StateWith(const std::string& state, int) const { return state; } // and the product
};
