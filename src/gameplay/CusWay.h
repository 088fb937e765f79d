#pragma once

#include "core/Geometry.h"

#include <vector>

class CusObject;

// Where a patient is on his way through the hospital.
enum class CusStage
{
    Entering,  // on the way to the entrance
    Queueing,  // on the way to his first place in the queue
    Waiting,   // there; he may be moved up
    Checkup,   // is being examined
    Diagnosed, // needs a bed by now
    Bed,
    Ambulance, // an emergency that isn't in its bed yet, or is brought to another hospital
    Emergency, // lies there and asks for a doctor
    GaveUp,    // leaves without treatment
    GoesHome   // because the level is over
};

// The way of a patient on foot: in, along the queue, to a chair, and out.
class CusWay
{
public:
    explicit CusWay(CusObject& cus) : _cus(cus) {}

    void EnterQueue(); // from the entrance
    void MoveUp(int place);
    void LeavePlace(CusStage next); // in the queue or at the check-up; it is free again
    void GoOut();                   // from now on he leaves

    // One step each
    void Queue();      // from the street to his place, or to the chair there
    void CusMoveOut(); // after his patience has run out
    void CusOutWin();  // at the end of the level

private:
    void WalkIn();
    void GoToPlace();
    void Arrive();
    void TakeSeat();
    std::vector<Vec2> WayOut() const;
    void CusOut();

    CusObject& _cus;
};
