#include "gameplay/CusWalk.h"

#include "core/Callbacks.h"
#include "core/Clocks.h"
#include "foundation/AudioManager.h"
#include "foundation/GameSetting.h"
#include "gameplay/CusController.h"
#include "services/ByteBrewTracking.h"

namespace
{
constexpr float kWalkSpeed = 2;                              // of the animations
constexpr float kHurry = 1.5f;                               // who goes because the level is over
constexpr float kArrived = 1e-10f;                           // square of the distance
constexpr int kOverAll = 46;                                 // who hops
constexpr float kHop = 0.25f, kHopHeight = 1.3f;             // seconds, units
constexpr float kLongerByUnit = 0.03f, kHigherByUnit = 0.3f; // so that he passes over those who lie on his way

// Which side point leads from the check-up to the entrance, by hospital. In the first two he leaves like all others.
constexpr std::array<int, 7> kFromCheckup{-1, -1, -1, 3, 2, -1, 6};
}

bool CusWalk::isInBar() const
{
    return Waits() || stage == CusStage::Checkup || stage == CusStage::GoesHome;
}

bool CusWalk::isStartCusTimeWait() const
{
    return stage != CusStage::Entering && stage != CusStage::Queueing && stage != CusStage::Ambulance;
}

bool CusWalk::InQueue() const
{
    return stage == CusStage::Entering || stage == CusStage::Queueing || stage == CusStage::Waiting;
}

void CusWalk::SetAnim(int track, const std::string& name, bool loop, float timeScale)
{
    if (_animation)
        _animation->Play(name, {.loop = loop, .speed = timeScale, .track = track});
}

void CusWalk::SetRotation(Vec2 posCurrent, Vec2 posTarget)
{
    EndHop();
    const bool left = posCurrent.x > posTarget.x, down = posCurrent.y > posTarget.y;
    if (posCurrent.x != posTarget.x && posCurrent.y != posTarget.y)
        setnameAni = left ? (down ? walkLeft : walkOut) : (down ? walkRight : walkUp);
    if (!setnameAni.empty()) // he stands there already
        SetAnim(0, setnameAni, true, kWalkSpeed);
    isWalk = true;
}

void CusWalk::Pose(const std::string& name)
{
    EndHop();
    StopSteps();
    SetAnim(0, name, true, 1);
    isWalk = false;
}

void CusWalk::HopFrom(const Stand& before, const std::string& pose)
{
    const auto figure = _animation->Object();
    landing.Finish();
    Pose(happy);
    orderAfterHop = Order();
    Order(kOverAll);
    figure->Position(before.place);
    sizeAfterHop = figure->Scale();
    figure->Scale(sizeAfterHop * (before.size / Object()->Scale().x));
    const auto land = [this, figure, pose]
    {
        Pose(pose);
        landing = Punch(figure, 0.1f, 0.25f);
    };
    const float way = (Object()->Position() - before.place).Length(), seconds = kHop + kLongerByUnit * way;
    growth = ScaleTo(figure, sizeAfterHop, seconds);
    hop = ArcTo(figure, Object()->Position(), kHopHeight + kHigherByUnit * way, seconds).OnEnd(Bound(this, land));
}

void CusWalk::EndHop()
{
    if (!orderAfterHop)
        return;
    hop.Kill();
    growth.Kill();
    _animation->Object()->LocalPosition({});
    _animation->Object()->Scale(sizeAfterHop);
    Order(*orderAfterHop);
    orderAfterHop.reset();
}

void CusWalk::StopSteps() const
{
    if (isWalk)
        AudioManager::StopSoundStepsPatient();
}

void CusWalk::StandAt(Vec2 place)
{
    EndHop();
    Object()->Position(place);
    Object()->Depth(place.y);
}

bool CusWalk::WalkTo(Vec2 target, float speed)
{
    const Vec2 way = target - Object()->Position();
    if (way.x * way.x + way.y * way.y < kArrived)
        return true;
    const float step = speed * Clocks::FrameTime(), length = way.Length();
    StandAt(step >= length ? target : Object()->Position() + way * (step / length));
    return false;
}

void CusWalk::Go(std::vector<Vec2> points)
{
    way = std::move(points);
    turned = false;
}

void CusWalk::Turn()
{
    SetRotation(Object()->Position(), way.front());
    turned = true;
}

bool CusWalk::Follow(float speed)
{
    if (way.empty())
        return false;
    if (!turned)
        Turn();
    if (!WalkTo(way.front(), speed))
        return false;
    way.erase(way.begin());
    turned = false;
    return way.empty();
}

void CusWalk::StopForPause()
{
    if (!isWalk || isP)
        return;
    isP = true;
    StopSteps();
    SetAnim(0, order2, true, 1);
}

void CusWalk::WalkOn()
{
    if (!isP)
        return;
    isP = turned = false;
    if (isWalk)
        SetAnim(0, setnameAni, true, kWalkSpeed);
}

std::vector<Vec2> CusWalk::WayOut() const
{
    const CusController& ward = *CusController::Instance;
    const int hospital = GameSetting::IDHospital();
    std::vector<Vec2> points;
    if (isCusCheckup && hospital > 2)
    {
        points.push_back(ward.PointOutQK->Position());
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

void CusWalk::GoOut()
{
    Go(WayOut());
    StopSteps();
    Order(CusController::Instance->LayerCusInts - 1);
}

void CusWalk::CusMoveOut()
{
    if (Follow(CusController::Instance->_speedCus))
        CusOut();
}

void CusWalk::CusOutWin()
{
    if (stage != CusStage::GoesHome)
    {
        stage = CusStage::GoesHome;
        GoOut();
    }
    if (Follow(kHurry * CusController::Instance->_speedCus))
        CusOut();
}

void CusWalk::CusOut()
{
    ByteBrewTracking::TrackCusOut({{"StateMove", stage == CusStage::GoesHome ? "MoveGamewin" : "EndTimeWait"}});
    ++GameSetting::CusOutOrder;
    CusController::Instance->RemoveListCusOut(Ref<CusWalk>(this).As<CusObject>());
    Object()->Destroy();
}

int CusWalk::Order() const
{
    return _animation->order;
}

void CusWalk::Order(int value)
{
    _animation->order = value;
}
