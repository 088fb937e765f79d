#pragma once

#include "devices/DevicesCovered.h"
#include "draw/Particles.h"

// A machine that patients go to from their beds.
class DevicesVisited : public DevicesCovered
{
public:
    // Set by the template and the floor
    Ref<GameObject> PointCusStart, PointCus; // where the patient comes to, and where he stays
    Ref<Particles> EffFinish;
    std::string pose, poseReady; // of the patient: while it works, and when it has finished
    int orderCus = 0;            // in which he is drawn there
    float timeMove = 5;          // his way between the two points, in units per second
    float timeDelayMove = 0.5f;  // seconds that a visit takes even with Super Machine

    // It is his from the moment he sets out, so that nobody else is sent.
    void Reserve(Ref<CusObject> patient);
    virtual void Arrived() = 0;
    virtual void Leave(); // he is back in his bed, for whatever reason

protected:
    void Reset() override;
    float QuickTime() const override { return timeDelayMove; }
    int Coins() const override { return TableRevenue(); }
    void Playeff() const;
};
FIELDS(DevicesVisited, PointCusStart, PointCus, EffFinish, pose, poseReady, orderCus, timeMove, timeDelayMove)
