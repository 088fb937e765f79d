#pragma once

#include "devices/Devices.h"
#include "devices/ThingsBubble.h"
#include "ui/Button.h"

class CusMedicineStore;

// The pharmacy counter, whose customers have a queue of their own and all the patience of the world.
class DevicesMedicineStore final : public Devices
{
public:
    static inline Ref<DevicesMedicineStore> Instance;

    // Set by the template and the floor
    std::vector<Ref<GameObject>> _NextPoint; // the way to the counter, which is the last point
    Ref<GameObject> _PointStart;
    Ref<GameObject> _AniDoor; // seen while somebody is served
    Ref<ThingsBubble> _CusOrder;
    Ref<Button> Btn_ClickNurse; // the bubble
    int orderCus = 0;           // in which customers are drawn

    std::vector<Ref<CusMedicineStore>> _ListCus; // the first one stands at the counter
    std::vector<int> Lst_IdOrder;                // what he still needs
    bool _isCheckStart = false;                  // somebody may come
    bool _isCheckInsFisrtCus = false;            // somebody has come
    bool _isCusOrder = false;                    // he has ordered
    float _timeCus = 0, _timeCreateCus = 0;      // seconds since the last one came, and until the next one may

    void OnEnable() override;
    void OnDisable() override;
    void OnFrame() override;
    void LoadInfo() override;

    void Order(); // the first one stands at the counter
    void LoadNurseServe(int thing);
    void UseBoostRobotService(Vec2 from); // which serves him once its help has landed

private:
    void InsCus();
    void Pay();
    void ServeAll();
    Routine IeOrder();
    Routine IeFinish();

    int _CountCoinItem = 0; // for what he has got
};
FIELDS(DevicesMedicineStore, _NextPoint, _PointStart, _AniDoor, _CusOrder, Btn_ClickNurse, orderCus)
