#pragma once

#include "gameplay/CusPayment.h"
#include "popups/Refusal.h"

// The buttons of a patient's bubble: call a doctor to him, or send him to a machine.
class CusOrder final : public CusPayment
{
public:
    bool isOderDoctor = false;      // asks for a doctor
    bool isClickOderDoctor = false; // one was called

    void OnEnable() override;
    void OnDisable() override;

    int GetMin() const; // doctors for his illness who are out
    int GetMax() const; // and all of them
    void SetImgOderDoctor();
    void ShowOrderDoctor() override;
    void ClickOderDoctor();
    void ClickOderDoctorTutorials();
    int RobotCheckUp(bool isShowObjCoin, std::vector<int>& lst_random); // what came up: 0 nothing, 1 things, 2 a doctor
    void TapBed();
    void Refuse(Ref<Button> button); // what was tapped isn't possible now
    void ClickOderDevices();         // sends him to the machine that he needs
    void SuggestNotDevices();        // which somebody else is using
    void SetClickBBSos();
    void ClickBBCheckUp();

private:
    bool HasFreeDoctor() const { return GetMin() < GetMax(); }
    void InsDoctor();
    void CallToEmergency();
    Routine CloseDoctorButton();
    Routine IeSuggest();

    Refusal refusal;
    RoutineHandle suggestion;
};
