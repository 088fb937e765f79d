#pragma once

#include "devices/DevicesCovered.h"
#include "devices/Thing.h"

// Makes one thing of another: the nurse puts that in, and comes back for what has become of it.
class DevicesMaker : public DevicesCovered
{
public:
    int ID_ItemIn = 0, ID_ItemFinish = 0; // what is in work, and what waits for her; 0 is nothing

    void OnFrame() override;

    // What can be put in, and what comes of it; 0 where it isn't taken.
    virtual std::vector<int> Needs() const { return Thing::NeededAt(Slot()); }
    virtual int ProductOf(int thing) const { return Thing::MadeAt(Slot(), thing); }
    virtual bool TakesNow() const { return !_isReady; } // it is idle
    virtual void StartDevices(int thing);
    int NurseTake();

protected:
    virtual DeviceSlot Slot() const = 0;
    void Reset() override;
    virtual void ShowStock() {}
    virtual void PlaySounds() {}
    virtual void Finished() {}
    virtual std::string StateWith(const std::string& state, int) const { return state; } // and the product
};
