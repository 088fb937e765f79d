#pragma once

#include "devices/Devices.h"
#include "draw/Sprite.h"
#include "figure/Figure.h"

// The counter where a doctor finds out what a patient has.
class DevicesCounterCheckup final : public Devices
{
public:
    Ref<Sprite> counter;
    Ref<Figure> _animation, _animationYT; // doctor and assistant
    std::string kham, work_back, work_front, idle, work;
    Ref<GameObject> _point_CusCheckup, _point_FinishCheckup; // where the patient sits, and stands afterwards
    Ref<GameObject> _imgLock, _objManHinhYT;                 // when locked; the assistant's screen
    Vec2 PosBB;                                              // of the bubble's orders, in pixels

    bool _isCheckOrder = false;   // he needs something first
    std::vector<int> Lst_IdOrder; // what he needs; 0 once it was brought
    bool isAudio = false;
    float _timeBs = 0, _timeDelay = 0; // seconds: end of the doctor's part, begin of the assistant's

    void UsingBoostSuperMachine() override;
    void LoadInfo() override;
    void LoadLevelUp() override;
    void PauseDevices() override;
    void StartPauseDevices() override;
    void OnFrame() override;

    int OrderOfPatient() const { return counter->order + 2; } // who stands before it
    void StartDoctorCheckup();
    void ResetDevices();
    void ServeFinishOrder(int thing = 0); // that the nurse brought
    void ServeFinishOrderBoost();         // Robot Service brought everything

private:
    void ShowPeople(bool shown);
    void Examine();
    void Finish();
    void OrdersServed();
    Routine IeLevelUp();
};
FIELDS(DevicesCounterCheckup, counter, _animation, _animationYT, kham, work_back, work_front, idle, work,
       _point_CusCheckup, _point_FinishCheckup, _imgLock, _objManHinhYT, PosBB)
