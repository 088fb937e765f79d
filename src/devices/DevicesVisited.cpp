/*
 * Holds a machine for one patient from Reserve until Leave. Reset goes through the patient's visit
 * if there is one, and otherwise calls Leave itself to clear the state.
 */
#include "devices/DevicesVisited.h"

#include "gameplay/CusObject.h"
#include "gameplay/CusVisit.h"

void DevicesVisited::Reserve(Ref<CusObject> patient)
{
    _cus = patient;
    _isReady = true;
}

void DevicesVisited::Reset()
{
    if (_cus)
        _cus->visit->Return(); // which leaves it
    else
        Leave();
}

void DevicesVisited::Leave()
{
    Silence();
    _cus = {};
    _isReady = _isWork = _isFinish = false;
    _time = 0;
    if (_heartTime)
        _heartTime->Hide();
    ShowState("idle");
}

void DevicesVisited::Playeff() const
{
    if (EffFinish)
        EffFinish->Play();
}
