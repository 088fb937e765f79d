#pragma once

#include "devices/DeviceSlot.h"
#include "staff/NurseSuggest.h"
#include "staff/NurseTray.h"

class Devices;
class DevicesLaboratory;
class DevicesMaker;

// What the nurse does at the devices: takes things, feeds machines, throws away.
class NurseActions : public NurseTray
{
public:
    std::string clean, clean2, vendingMachine, OhNo, idle, trash2; // her animations
    std::string WalkLeft, WalkOut, WalkRight, WalkUp;
    std::string reach; // moves one arm only, so that it goes with the others
    Ref<NurseSuggest> NurseSuggest_;

    DeviceSlot iD_Devices = DeviceSlot::None; // where she stands
    bool isNurseReady = false;                // may go on
    bool isNurseBusy = false;                 // does something
    bool isNurseMoveFinish = true;            // stands still

protected:
    void FindDevice(); // by where she stands
    void TakeAtDevice();

    // What ends an action: one of these lets her go on. A later one takes the place of the one before.
    void Close(Routine reaction);
    Routine IELoadDefault(float _Time); // shorter when there is more to do
    Routine IELoadNoEvent();            // there was nothing to do
    Routine IeCleanTray();
    void Rest(); // unless she goes on at once
    void SetFree();

    void AniServer(); // turns to the device and reaches out
    void TrayIsFull();

private:
    void TakeSupply(int item);
    void NeedlesPasteurize();
    void VisitMaker();
    bool Feed(DevicesMaker& machine);
    void Trash();
    void MedicalRecord();
    Routine IeWriteRecord();
    void Laboratory();
    bool TakeResults(DevicesLaboratory& laboratory);
    void TakeEcgResult();
    void FeedVisited();
    void FillVending();
    Routine IeFillVending();
    void Weather();

    RoutineHandle closing;
};
FIELDS(NurseActions, clean, clean2, vendingMachine, OhNo, idle, trash2, WalkLeft, WalkOut, WalkRight, WalkUp, reach,
       NurseSuggest_)
