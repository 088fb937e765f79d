/*
 * Moves and animates one figure, keeping the Object, which stands where the rules want it, apart
 * from the drawn _animation, which may lag behind in a hop. Go sets a way and Follow, called once
 * a frame, turns to the next point and steps towards it through WalkTo and StandAt. SetRotation,
 * Pose and StandAt end a running hop first. isWalk says that the walk is shown, isP that a pause
 * has halted it.
 */
#include "gameplay/CusFigure.h"

#include "core/Callbacks.h"
#include "core/Clocks.h"
#include "foundation/AudioManager.h"

namespace
{
constexpr float kWalkSpeed = 2;                              // of the animations
constexpr float kArrived = 1e-10f;                           // square of the distance
constexpr int kOverAll = 46;                                 // who hops
constexpr float kHop = 0.25f, kHopHeight = 1.3f;             // seconds, units
constexpr float kLongerByUnit = 0.03f, kHigherByUnit = 0.3f; // so that he passes over those who lie on his way
}

void CusFigure::SetAnim(int track, const std::string& name, bool loop, float timeScale)
{
    if (_animation)
        _animation->Play(name, {.loop = loop, .speed = timeScale, .track = track});
}

void CusFigure::SetRotation(Vec2 posCurrent, Vec2 posTarget)
{
    EndHop();
    const bool left = posCurrent.x > posTarget.x, down = posCurrent.y > posTarget.y;
    // The four walks are diagonal: from (3, 2) to (1, 1) is left and down, so walkLeft; the way
    // back is walkUp. On a straight line along one axis he keeps the direction he had.
    if (posCurrent.x != posTarget.x && posCurrent.y != posTarget.y)
        setnameAni = left ? (down ? walkLeft : walkOut) : (down ? walkRight : walkUp);
    if (!setnameAni.empty()) // he stands there already
        SetAnim(0, setnameAni, true, kWalkSpeed);
    isWalk = true;
}

void CusFigure::Pose(const std::string& name)
{
    EndHop();
    // Before isWalk is cleared, because StopSteps does nothing without it.
    StopSteps();
    SetAnim(0, name, true, 1);
    isWalk = false;
}

void CusFigure::HopFrom(const Stand& before, const std::string& pose)
{
    const auto figure = _animation->Object();
    landing.Finish();
    // Pose ends an earlier hop and so restores order and size, which must happen before both are
    // saved below.
    Pose(happy);
    orderAfterHop = Order();
    Order(kOverAll);
    figure->Position(before.place);
    sizeAfterHop = figure->Scale();
    // The figure inherits the size of its Object, so that is divided out. If he was 1 before and
    // the Object is now 0.8, the factor 1.25 makes him look like 1 again.
    figure->Scale(sizeAfterHop * (before.size / Object()->Scale().x));
    const auto land = [this, figure, pose]
    {
        Pose(pose);
        landing = Punch(figure, 0.1f, 0.25f);
    };
    // A way of 5 units takes 0.25 + 0.15 = 0.4 seconds and rises 1.3 + 1.5 = 2.8 units.
    const float way = (Object()->Position() - before.place).Length(), seconds = kHop + kLongerByUnit * way;
    growth = ScaleTo(figure, sizeAfterHop, seconds);
    hop = ArcTo(figure, Object()->Position(), kHopHeight + kHigherByUnit * way, seconds).OnEnd(Bound(this, land));
}

void CusFigure::EndHop()
{
    // The saved order doubles as the sign that he hops; without it there is nothing to restore.
    if (!orderAfterHop)
        return;
    hop.Kill();
    growth.Kill();
    _animation->Object()->LocalPosition({});
    _animation->Object()->Scale(sizeAfterHop);
    Order(*orderAfterHop);
    orderAfterHop.reset();
}

void CusFigure::StopSteps() const
{
    if (isWalk)
        AudioManager::StopSoundStepsPatient();
}

void CusFigure::StandAt(Vec2 place)
{
    EndHop();
    Object()->Position(place);
    Object()->Depth(place.y);
}

bool CusFigure::WalkTo(Vec2 target, float speed)
{
    const Vec2 way = target - Object()->Position();
    if (way.x * way.x + way.y * way.y < kArrived)
        return true;
    const float step = speed * Clocks::FrameTime(), length = way.Length();
    // The last step is cut to end exactly on the target. The call still returns false; the next
    // one finds him there and returns true.
    StandAt(step >= length ? target : Object()->Position() + way * (step / length));
    return false;
}

void CusFigure::Go(std::vector<Vec2> points)
{
    way = std::move(points);
    turned = false;
}

void CusFigure::Turn()
{
    // Needs a way that isn't empty.
    SetRotation(Object()->Position(), way.front());
    turned = true;
}

bool CusFigure::Follow(float speed)
{
    if (way.empty())
        return false;
    if (!turned)
        Turn();
    if (!WalkTo(way.front(), speed))
        return false;
    // The next point may lie in another direction, so he has to turn again. True comes once, as
    // the last point goes; afterwards the empty way gives false.
    way.erase(way.begin());
    turned = false;
    return way.empty();
}

void CusFigure::StopForPause()
{
    if (!isWalk || isP)
        return;
    isP = true;
    StopSteps();
    // Not through Pose, which would clear isWalk: WalkOn needs it to know whether to show the walk
    // again.
    SetAnim(0, order2, true, 1);
}

void CusFigure::WalkOn()
{
    if (!isP)
        return;
    // Clearing turned makes Follow turn him anew at his next step.
    isP = turned = false;
    if (isWalk)
        SetAnim(0, setnameAni, true, kWalkSpeed);
}

int CusFigure::Order() const
{
    return _animation->order;
}

void CusFigure::Order(int value)
{
    _animation->order = value;
}
