#pragma once

#include "gameplay/CusFigure.h"
#include "gameplay/CusPatience.h"
#include "gameplay/CusRobotService.h"
#include "gameplay/CusWay.h"
#include "ui/TapArea.h"

class CusOrder;
class CusVisit;
class DevicesBed;

// A patient: comes in, waits his turn, is treated or leaves.
class CusObject final : public CusFigure
{
public:
    static constexpr int kSick = 0, kCheckup = 1, kSos = 2; // Type_Cus

    // Set by the template
    Ref<CusOrder> CusOrder_; // his bubble
    Ref<CusVisit> visit;     // his ways to machines
    Ref<TapArea> tapArea;
    Ref<GameObject> overhead;         // what floats over him, his bubble too
    float overheadInBed = 0;          // how high that is while he lies
    Ref<GameObject> effectNewPatient; // over somebody who isn't in the album yet
    Ref<GameObject> storm;            // over his head when he leaves for good
    int ID_Gender = 0;                // whose voice he has: 1 old man, 2 boy, 3 man, 4 woman, 5 girl, 6 old woman

    CusWay way{*this};
    CusPatience patience{*this};
    CusRobotService robotService{*this};

    int Type_Cus = kSick;
    int Index = 0;     // he is the level's so-manieth
    int idPatient = 0; // in the album
    int id_Sick = 0;   // 1 bone, 2 liver, 3 heart, 4 stomach, 5 ear: his illness, and the doctors who treat it
    int id_Point = 0;  // his place in the queue
    int id_Bed = 0;

    CusStage stage = CusStage::Entering;
    bool isInChair = false;    // or on the last steps to it
    bool isCusCheckup = false; // came through the check-up
    bool isNotSick = false;    // needs his check-up first

    bool isSoS() const { return Type_Cus == kSos; }
    bool isSleep() const { return stage == CusStage::Bed; }
    bool isCheckup() const { return stage == CusStage::Checkup; }
    bool isLeave() const { return stage == CusStage::GaveUp || stage == CusStage::GoesHome; }
    bool isInBar() const; // has taken his place and isn't in bed: the end of the level waits until he has left
    bool isStartCusTimeWait() const; // has arrived
    bool InQueue() const;
    bool Waits() const { return stage == CusStage::Waiting || stage == CusStage::Diagnosed; } // may be sent on

    float TimeWait_Cus = 0, timeCus = 0; // seconds of patience, and those left
    float _fillAmount = 0;               // the part that is left
    float timeWaterVending = 0;          // seconds until he is thirsty

    int CoinBed = 0, SmileBedvCheck = 0; // paid when he gets a bed; less when he is in a bad mood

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

    void OnFrame() override;
    void OnRelease(const PointerEvent&) override;

    void LoadInfoOrder(bool isSos);
    void LoadOrder();
    void CusMoveTo(int place) { way.MoveUp(place); } // in the queue
    void ResetTimeUsingFreeze() { patience.ResetTimeUsingFreeze(); }
    void UseBoostRobotService(Vec2 from) { robotService.Use(from); }

    void SetSick();        // shows his illness, or that he needs a check-up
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
FIELDS(CusObject, CusOrder_, visit, tapArea, overhead, overheadInBed, effectNewPatient, storm, ID_Gender)
