/*
 * Places one or two sterilizers by the level of the first, and loads the second only while it is
 * there.
 */
#include "devices/SterilizationArea.h"

void SterilizationArea::OnEnable()
{
    Instance = Ref<SterilizationArea>(this);
    _may2->IDMachines = 2;
    Place();
}

void SterilizationArea::OnDisable()
{
    if (Instance == Ref<SterilizationArea>(this))
        Instance = {};
}

void SterilizationArea::Place()
{
    const bool pair = _may1->LevelDevices > 1;
    _may2->Object()->Active(pair);
    // Alone, the first stands at point 0; with a second at point 1, it moves to point 2.
    _may1->Object()->Position(pointMachines.at(pair ? 2 : 0)->Position());
    _may2->Object()->Position(pointMachines.at(1)->Position());
}

void SterilizationArea::LoadInfo()
{
    if (_may2->Object()->Active())
        _may2->LoadInfo();
}

void SterilizationArea::LoadLevelUp()
{
    Place();
    if (_may2->Object()->Active())
        _may2->LoadLevelUp();
}
