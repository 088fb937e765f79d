/*
 * Answers questions about a patient from his stage and walks him out of the hospital. GoOut lays
 * the way, CusMoveOut or CusOutWin follows it by one step per call, and CusOut ends it: he is
 * counted, taken off the controller's list and destroyed.
 */
#include "foundation/GameSetting.h"
#include "gameplay/CusController.h"
#include "services/ByteBrewTracking.h"

namespace
{
constexpr float kHurry = 1.5f; // who goes because the level is over

// Which side point leads from the check-up to the entrance, by hospital. In the first two he leaves like all others.
constexpr std::array<int, 7> kFromCheckup{-1, -1, -1, 3, 2, -1, 6};
}

bool CusObject::isInBar() const
{
    return Waits() || stage == CusStage::Checkup || stage == CusStage::GoesHome;
}

bool CusObject::isStartCusTimeWait() const
{
    return stage != CusStage::Entering && stage != CusStage::Queueing && stage != CusStage::Ambulance;
}

bool CusObject::InQueue() const
{
    return stage == CusStage::Entering || stage == CusStage::Queueing || stage == CusStage::Waiting;
}

std::vector<Vec2> CusObject::WayOut() const
{
    const CusController& ward = *CusController::Instance;
    const int hospital = GameSetting::IDHospital();
    std::vector<Vec2> points;
    if (isCusCheckup && hospital > 2)
    {
        points.push_back(ward.PointOutQK->Position());
        // Hospital 3 leads over OffPoint 3 and hospital 4 over OffPoint 2, while the -1 of
        // hospital 5 means no side point. An id above 6 makes at() throw.
        const int side = kFromCheckup.at(static_cast<std::size_t>(hospital));
        if (side >= 0)
            points.push_back(ward.OffPoint.at(static_cast<std::size_t>(side))->Position());
    }
    else if (stage == CusStage::GaveUp)
        points.push_back(ward.OffPoint.at(static_cast<std::size_t>(id_Point))->Position());
    points.push_back(ward._pointIn->Position());
    points.push_back(ward.PointOut->Position());
    return points;
}

void CusObject::GoOut()
{
    Go(WayOut());
    StopSteps();
    Order(CusController::Instance->LayerCusInts - 1);
}

void CusObject::CusMoveOut()
{
    if (Follow(CusController::Instance->_speedCus))
        CusOut();
}

void CusObject::CusOutWin()
{
    // True on the first call only, which lays the way; later calls just follow it.
    if (stage != CusStage::GoesHome)
    {
        stage = CusStage::GoesHome;
        GoOut();
    }
    if (Follow(kHurry * CusController::Instance->_speedCus))
        CusOut();
}

void CusObject::CusOut()
{
    ByteBrewTracking::TrackCusOut({{"StateMove", stage == CusStage::GoesHome ? "MoveGamewin" : "EndTimeWait"}});
    ++GameSetting::CusOutOrder;
    // Off the list first, so the controller doesn't keep a patient who is being destroyed.
    CusController::Instance->RemoveListCusOut(Ref<CusObject>(this));
    Object()->Destroy();
}
