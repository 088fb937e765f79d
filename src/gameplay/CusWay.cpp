/*
 * Leads a patient through the queue and out of the hospital. Queue, called again and again, takes
 * him one step at a time from the entrance to his place and, for the first places, on to a chair;
 * his stage goes from Entering over Queueing to Waiting. LeavePlace frees what he occupied when he
 * is sent on. On the way out, GoOut lays the points and CusMoveOut or CusOutWin follows them until
 * CusOut removes him.
 */
#include "gameplay/CusWay.h"

#include "devices/DevicesController.h"
#include "devices/DevicesCounterCheckup.h"
#include "devices/DevicesMedicalRobot.h"
#include "foundation/AudioManager.h"
#include "foundation/GameSetting.h"
#include "gameplay/CusController.h"
#include "services/ByteBrewTracking.h"

namespace
{
constexpr int kChairs = 2;     // the first places of the queue lead to them
constexpr float kHurry = 1.5f; // who goes because the level is over

// Which side point leads from the check-up to the entrance, by hospital. In the first two he leaves like all others.
constexpr std::array<int, 7> kFromCheckup{-1, -1, -1, 3, 2, -1, 6};
}

void CusWay::Queue()
{
    if (_cus.stage == CusStage::Entering)
        return WalkIn();
    // Sounds while he has a way but hasn't turned to its next point yet; the last steps to a chair
    // are silent.
    if (_cus.Goes() && !_cus.HasTurned() && !_cus.isInChair)
        AudioManager::PlaySoundStepsPatient();
    // Both ways end here, and isInChair tells them apart: Arrive sets it before it sends him on to
    // the chair.
    if (_cus.Follow(CusController::Instance->_speedCus))
        _cus.isInChair ? TakeSeat() : Arrive();
}

void CusWay::WalkIn()
{
    if (!_cus.Goes())
        _cus.Go({CusController::Instance->_pointIn->Position()});
    if (_cus.Follow(CusController::Instance->_speedCus))
        EnterQueue();
}

void CusWay::EnterQueue()
{
    _cus.stage = CusStage::Queueing;
    GoToPlace();
}

void CusWay::MoveUp(int place)
{
    _cus.id_Point = place;
    // Somebody still entering only gets the new number; EnterQueue reads it once he is inside.
    if (_cus.stage != CusStage::Entering)
        GoToPlace();
}

void CusWay::GoToPlace()
{
    _cus.Go({CusController::Instance->NextPoint.at(static_cast<std::size_t>(_cus.id_Point))->Object()->Position()});
}

void CusWay::Arrive()
{
    // Places 0 and 1 have a chair; from place 2 on he stays standing.
    _cus.isInChair = _cus.id_Point < kChairs;
    _cus.Pose(_cus.patience.MoodPose());
    // Only on his first arrival. Later moves find him Waiting, so SetSick isn't called again by
    // them.
    if (_cus.stage == CusStage::Queueing)
    {
        _cus.stage = CusStage::Waiting;
        _cus.SetSick();
    }
    if (!_cus.isInChair)
        return;
    _cus.Go({CusController::Instance->PointChair.at(static_cast<std::size_t>(_cus.id_Point))->Position()});
    _cus.Turn(); // at once, or he would sit there for a frame
}

void CusWay::TakeSeat()
{
    // Posed anew, because he walked since Arrive and his mood may have changed on the way.
    _cus.Pose(_cus.patience.MoodPose());
    _cus.Order(CusController::Instance->LayerCusInts - 1);
}

void CusWay::LeavePlace(CusStage next)
{
    _cus.stage = next; // first, or he would be moved up in the queue that he leaves
    // Frees one of three things: his place in the queue, the robot at his bed, or the check-up
    // counter if no robot is found there.
    if (!_cus.isCusCheckup)
    {
        --CusController::Instance->MinCusInit;
        return CusController::Instance->SetNextPoint(_cus.id_Point);
    }
    if (const auto robot = DevicesMedicalRobot::AtBed(_cus.id_Bed))
        return robot->ResetDevices();
    DevicesController::Instance->Find<DevicesCounterCheckup>(DeviceSlot::CheckupCounter)->ResetDevices();
}

std::vector<Vec2> CusWay::WayOut() const
{
    const CusController& ward = *CusController::Instance;
    const int hospital = GameSetting::IDHospital();
    std::vector<Vec2> points;
    if (_cus.isCusCheckup && hospital > 2)
    {
        points.push_back(ward.PointOutQK->Position());
        const int side = kFromCheckup.at(static_cast<std::size_t>(hospital));
        if (side >= 0)
            points.push_back(ward.OffPoint.at(static_cast<std::size_t>(side))->Position());
    }
    else if (_cus.stage == CusStage::GaveUp)
        points.push_back(ward.OffPoint.at(static_cast<std::size_t>(_cus.id_Point))->Position());
    points.push_back(ward._pointIn->Position());
    points.push_back(ward.PointOut->Position());
    return points;
}

void CusWay::GoOut()
{
    _cus.Go(WayOut());
    _cus.StopSteps();
    _cus.Order(CusController::Instance->LayerCusInts - 1);
}

void CusWay::CusMoveOut()
{
    if (_cus.Follow(CusController::Instance->_speedCus))
        CusOut();
}

void CusWay::CusOutWin()
{
    if (_cus.stage != CusStage::GoesHome)
    {
        // Set before GoOut, because WayOut reads the stage: somebody who had given up no longer
        // takes the side point of his queue place.
        _cus.stage = CusStage::GoesHome;
        GoOut();
    }
    if (_cus.Follow(kHurry * CusController::Instance->_speedCus))
        CusOut();
}

void CusWay::CusOut()
{
    // The stage is all that tells the two reasons for leaving apart here.
    ByteBrewTracking::TrackCusOut({{"StateMove", _cus.stage == CusStage::GoesHome ? "MoveGamewin" : "EndTimeWait"}});
    ++GameSetting::CusOutOrder;
    CusController::Instance->RemoveListCusOut(Ref<CusObject>(&_cus));
    _cus.Object()->Destroy();
}
