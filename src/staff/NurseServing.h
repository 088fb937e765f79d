#pragma once

#include "staff/NurseActions.h"

class CusObject;
class DevicesBed;

// What the nurse does for patients: brings what they asked for, and makes their beds.
class NurseServing : public NurseActions
{
public:
    int idNurseInBed = 0; // the bed where she stands; 0 elsewhere

    void UsingBoostClearMachine(); // the booster makes the bed in her place

protected:
    void NurseServe();
    void CounterCheckup();
    void MedicalRobot();
    void NurseServeMedicineStore();

private:
    template <class Place>
    void ServeCheckup(Place& counter);
    bool ServePatient(DevicesBed& bed); // false when she has nothing for him
    bool TakeSample(DevicesBed& bed);   // likewise
    bool TakeOxi(DevicesBed& bed);      // an empty tube, once there is one
    void ServeBed(DevicesBed& bed, bool acted);
    void NotServed(const DevicesBed& bed);
    Routine IELoadCleanBlanket();
    void FinishBed();
    void StepTo(Vec2 place);

    RoutineHandle cleaning;
    Tween step;
};
