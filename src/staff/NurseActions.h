#pragma once

#include "devices/DeviceSlot.h"
#include "staff/NurseSuggest.h"
#include "staff/NurseTray.h"

class Devices;

// What the nurse does at the devices: takes things, feeds machines, fetches results, throws away.
class NurseActions : public NurseTray
{
public:
    std::string clean, clean2, OhNo, idle, trash1, trash2, vendingMachine; // her animations
    std::string WalkLeft, WalkOut, WalkRight, WalkUp;
    Ref<NurseSuggest> NurseSuggest_;

    DeviceSlot iD_Devices = DeviceSlot::None; // where she stands
    bool isNurseReady = false;                // may go on
    bool isNurseBusy = false;                 // does something
    bool isNurseMoveFinish = true;            // stands still
    bool isAction = false;                    // has fed the machine on this visit

    void FinishMedicalRecords(); // the desk lets her go

protected:
    void FindDevice();   // by where she stands
    bool TakeAtDevice(); // false where another kind of action is due

    // After each action one of these lets her go on.
    Routine IELoadDefault(float _Time, bool isNoIdle);
    Routine IELoadNoEvent(); // there was nothing to do

    void AniServer(const std::string& name); // turns to the device
    void TakeSupply(int item);
    void MedicalRecord();
    void NeedlesPasteurize();
    Routine CounterTest();
    Routine TakeECG();
    void Trash();
    Routine IeCleanTray();
    void Harmonic();
};
FIELDS(NurseActions, clean, clean2, OhNo, idle, trash1, trash2, vendingMachine, WalkLeft, WalkOut, WalkRight, WalkUp,
       NurseSuggest_)
