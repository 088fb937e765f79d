#pragma once

#include "gameplay/CusPatience.h"

class CusVisit;
class DevicesBed;

// The way of a patient from the tap on him until he has paid.
class CusTreatment : public CusPatience
{
public:
    int Cus_NumOrder = 0;                                 // how often he will need something in bed
    std::vector<int> LstOrder1, LstOrder2, LstOrder3;     // what, each time
    std::vector<int> Lst_IdOrder;                         // what he needs now; 0 once it was brought
    std::vector<int> Lst_OrderCheck;                      // the same at the check-up
    float Bed_Order1 = 0, Bed_Order2 = 0, Bed_Order3 = 0; // seconds of treatment after which he needs it; 0 is never
    bool isOrderDone_1 = false, isOrderDone_2 = false, isOrderDone_3 = false;
    bool isCheckOrder = false;                  // his treatment waits for what he needs
    double startOrderTime = 0;                  // real time
    float TimeHospitalBed_Cus = 0, timeBed = 0; // seconds of treatment, and those done
    int CountCoinCus = 0;                       // his bill
    Ref<CusVisit> visit;                        // his ways to machines
    Ref<GameObject> overhead;                   // what floats over him, his bubble too
    float overheadInBed = 0;                    // how high that is while he lies
    Ref<GameObject> effectNewPatient;           // over somebody who isn't in the album yet

    void OnRelease(const PointerEvent&) override;

    void SetOnMouseDown(); // sends him on
    void SetCusOnBed(bool isCusTut);
    void SetLayer(int bed);
    void BackToBed();
    static float StandingSize();
    void SetBedSOS();                             // waits for an ambulance …
    void BringIn(Ref<DevicesBed> bed, Vec2 from); // … which has arrived

    void FinishCheckup();
    void FinishRobotCheckup(Vec2 place, bool isSick); // who isn't pays and goes home
    void DevicesCDFIFinish(int revenue);              // the machine has done what he was sent for
    void DevicesECGFinish();
    void ServeECGFinish();

    void LoadNurseServe(int place);
    void LoadNurseDoctorCheckup(int place);
    void MedicineFinish(int revenue); // of the thing that was brought
    Routine IeOffCusOrderCheckUP();
    Routine CusFinishOrder();

    void SaveNewPatient();
    void EnableEffectNewPatient();

private:
    void EnterCheckup(Vec2 place, int order, const std::string& pose);
    Routine IeGoHealthy();
    void CountSmile();
    void LieDown(Ref<DevicesBed> bed);
    Routine IeAskForDoctor(); // once he lies there
    void SetCusCounterCheckup();
    void SetCusRobotCheckup();
    void GetUp(Vec2 place);
    void CloseOrderMoments();
    void FinishOrder();
    Routine IeOffCusOrder();

    float overheadStanding = 0;
};
FIELDS(CusTreatment, visit, overhead, overheadInBed, effectNewPatient)
