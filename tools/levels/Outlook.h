#pragma once

#include "devices/DeviceSlot.h"

#include <map>
#include <optional>
#include <vector>

// What will be on the tray, what will be ready and what will be missing, once the nurse has done what she was told.
class Outlook
{
public:
    struct Need
    {
        DeviceSlot place = DeviceSlot::None; // where it is brought to
        double since = 0;
        std::vector<int> things;
    };
    using Way = std::vector<DeviceSlot>;
    static constexpr DeviceSlot kSecondSterilizer{108}; // which shares the slot of the first

    Outlook();

    std::size_t room = 0; // free places on the tray
    std::vector<int> tray;
    std::vector<Need> needs; // the oldest first
    std::vector<DeviceSlot> visited;

    void Visit(DeviceSlot slot);
    bool IsVisited(DeviceSlot slot) const;
    // Where she gets the thing; empty while it can't be had. `later` says that it is only prepared on this way.
    std::optional<Way> WayTo(int thing, bool& later) const;
    bool IsNeeded(int thing) const;

private:
    std::optional<Way> WayToEvaluate(int finding, bool& later) const;

    struct Machine // makes one thing of another
    {
        int raw = 0, product = 0;
    };

    void LookAtDevices();
    void LookAtPatients();
    void Put(int thing);
    void TakeFrom(DeviceSlot slot);
    void Feed(DeviceSlot slot);
    static std::vector<Machine> MachinesAt(DeviceSlot slot);

    std::map<DeviceSlot, int> stock;                // of supplies
    std::map<DeviceSlot, std::vector<int>> waiting; // results, records and products
    std::map<DeviceSlot, bool> idle;                // can be fed
};
