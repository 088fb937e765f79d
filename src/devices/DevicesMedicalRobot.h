#pragma once

#include "devices/DevicesCovered.h"

// A robot that examines patients. It may ask for things, or for a doctor, and finds out who needs a bed at all.
class DevicesMedicalRobot final : public DevicesCovered
{
public:
    // What came up during the examination.
    enum class Wish
    {
        None,
        Things,
        Doctor
    };

    // Set by the template and the floor
    Ref<GameObject> _point_CusCheckup, _point_FinishCheckup; // where the patient sits, and stands afterwards
    int idBed = 0;                                           // the number by which doctors find their way to it
    int orderCus = 0;                                        // in which the patient is drawn
    Vec2 PosBB;                                              // of the bubble's orders, in pixels

    bool _isCheckOrder = false; // the examination waits
    std::vector<int> Lst_IdOrder;
    std::vector<int> lst_random{0, 1}; // the first examinations' wishes, in any order

    static Ref<DevicesMedicalRobot> AtBed(int bed); // empty where no robot is
    bool IsFree() const { return !_isReady && isUnlock && Object()->Active(); }

    void OnFrame() override;
    void OnPress(const PointerEvent&) override;
    void LoadInfo() override;
    void ServeFinishOrderBoost() override;

    static bool IsTaught(int level, std::string_view key); // a tutorial of this level needs a certain patient

    void StartDoctorCheckup();
    void ResetDevices();
    void ServeFinishOrder(int thing); // the nurse brought it
    void FinishBs();                  // the doctor has come

protected:
    void Reset() override { ResetDevices(); }
    float QuickTime() const override { return 1; }
    int Coins() const override { return TableRevenue(); }

private:
    void RandomOrder(bool isShowObjCoin);
    void Finish();
    bool IsSick();
    Routine StartAniBs();

    Wish idabc = Wish::None;
    bool secondWish = false; // comes at half time
    std::vector<int> lst_randomCus{0};
};
FIELDS(DevicesMedicalRobot, _point_CusCheckup, _point_FinishCheckup, idBed, orderCus, PosBB)
