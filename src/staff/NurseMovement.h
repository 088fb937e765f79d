#pragma once

#include "staff/NurseServing.h"

class NurseFashions;

// The nurse: walks where NurseController sends her, and does there what is to be done.
class NurseMovement final : public NurseServing
{
public:
    std::string win, hi;
    Ref<GameObject> EffBoost, StopNurse;
    Ref<NurseFashions> nurseFashions;

    Vec2 point1, point2, point3, point4, point5, pointEnd; // her way
    float _speedNurse = 0;                                 // units per second
    bool isMoving = false;

    void OnEnable() override;
    void OnDisable() override;
    void OnFirstFrame() override;
    void OnFrame() override;

    void LoadInfo();
    void LoadLevelUp();
    void UsingBoostRocket();
    Routine IeDeLayHI(); // greets
    Routine IEDelayAniStopNurse();

    void AniPause();
    void AniMoveTo(); // after a pause
    void AniWin();
    void AniLose();
    void AniEndGame();

private:
    void NurseMove();
    void MovePoint();
    void BeginLeg(Vec2 place, Vec2 target);
    void Ride(Vec2 place, Vec2 target); // where the stairs lead there
    void SetRotation(Vec2 posCurrent, Vec2 posTarget);
    void FinishMove();
    void LoadNurseTake();

    std::size_t leg = 0; // of her way
    bool begun = false;  // she has turned to where this leg ends
    bool steps = false;  // they can be heard
    bool rides = false;  // the moving stairs
};
FIELDS(NurseMovement, win, hi, EffBoost, StopNurse, nurseFashions)
