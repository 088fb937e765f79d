#pragma once

#include "staff/NurseActions.h"

// What the nurse does for patients: brings what they asked for, takes samples, and makes their beds.
class NurseServing : public NurseActions
{
public:
    int idNurseInBed = 0;  // the bed where she stands; 0 elsewhere
    int _cus_id_Stick = 0; // sickness of the last sample
    float timeLoadCleanBlanket = 0;

    void NurseServe();
    void CounterCheckup();
    void MedicalRobot(DeviceSlot slot);
    void NurseServeMedicineStore();
    void TakeOxi(int ID_Medicine, int idSpr);
    void UsingBoostClearMachine(); // the booster makes the bed in her place

protected:
    void ResetMedicine();
    Routine IELoadCleanBlanket();
    Routine IEDelayCleanBlanket();
    void BackToBedSide();
};
