#pragma once

#include "core/Single.h"
#include "devices/Devices.h"
#include "devices/StairAnimation.h"
#include "staff/NurseMovement.h"
#include "staff/NursePointHos.h"
#include "staff/NurseSetLayer.h"

// Sends the nurse to what was tapped, one after another, and marks it in the ward.
class NurseController final : public Single<NurseController>
{
public:
    // Set by the floor
    Ref<GameObject> PstartNurse;
    std::vector<Ref<GameObject>> List_Point;             // which her ways and drawing orders name by index
    std::vector<Ref<GameObject>> List_PointCleanBlanket; // where she makes a bed, by its number
    TemplateName objShowClick;                           // the mark of a tap
    Ref<NursePointHos> NursePointHos_;
    Ref<NurseSetLayer> NurseSetLayer_;
    Ref<StairAnimation> animThang;  // moving stairs between the points kFoot and kTop; most hospitals have none
    std::vector<std::string> faces; // by slot: the animation that turns her to the device

    Ref<GameObject> Nurse;
    Ref<NurseMovement> nurseMovement;
    RouteCode intStart = RouteCode::Start, intEnd = RouteCode::Start; // where she stands and where she goes
    Ref<GameObject> pointEnd;
    std::vector<RouteCode> _l_End;               // what was tapped; the first is where she goes
    std::vector<Ref<Devices>> tapped;            // the same as devices: two may share a number
    Ref<Devices> reached;                        // where she went last
    std::vector<Ref<GameObject>> L_ObjShowClick; // the marks, in the same order
    bool isRemoveAll = false;
    int movingTime = 0; // seconds for which there has been something to do

    void OnCreate() override;

    void Add(Ref<Devices> target); // at the end of her queue
    void LoadInfo();
    void StartMoveNurse();
    void SetPoint();        // lets her go, if there is anything to do
    void RemoveListPoint(); // she has arrived
    void RemoveAllListPoint();
    void LoadAniRemoveAll();
    void NursePause();
    void LoadNursePause();
    bool GetHaveOrder(int idOrder) const; // on her tray

private:
    void LoadTxtClick();
    void RemoveFrom(std::size_t place); // and what comes after it
    void CountMovingTime();

    RoutineHandle _countMovingTime;
};
FIELDS(NurseController, PstartNurse, List_Point, List_PointCleanBlanket, objShowClick, NursePointHos_, NurseSetLayer_,
       animThang, faces)
