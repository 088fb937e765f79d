#pragma once

#include "staff/NurseServing.h"

class NurseFashions;

// The nurse: walks where NurseController sends her, and does there what is to be done.
class NurseMovement final : public NurseServing
{
public:
    std::string win, hi;
    Ref<GameObject> EffBoost, StopNurse, imgshadow;
    Ref<NurseFashions> nurseFashions;

    Vec2 point1, point2, point3, point4, point5, pointEnd;                             // her way
    float _speedNurse = 0;                                                             // units per second
    bool b1 = false, b2 = false, b3 = false, b4 = false, b5 = false, b6 = false;       // legs that are done
    bool br1 = false, br2 = false, br3 = false, br4 = false, br5 = false, br6 = false; // and begun
    bool isMoving = false;
    bool isDown = true, isup = false; // on which floor she is
    float _timeScale = 2;             // of her animation before a pause

    void OnEnable() override;
    void OnDisable() override;
    void OnFirstFrame() override;
    void OnFrame() override;

    void LoadInfo();
    void LoadLevelUp();
    void NurseMove();
    void MovePoint();
    void SetRotation(Vec2 posCurrent, Vec2 posTarget);
    void FinishMove();
    void LoadNurseTake();
    void UsingBoostRocket();
    Routine IeDeLayHI();
    Routine IEDelayAniStopNurse();

    void AniPause();
    void AniMoveTo();
    void AniWin();
    void AniLose();
    void AniEndGame();
};
FIELDS(NurseMovement, win, hi, EffBoost, StopNurse, imgshadow, nurseFashions)
