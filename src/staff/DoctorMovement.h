#pragma once

#include "figure/Figure.h"

// A doctor on the way to a bed, at work there, or on the way back.
class DoctorMovement final : public Component
{
public:
    Ref<Figure> _animation;
    std::string idleLeft, idleRight, walkDown, walkLeft, walkRight, walkUp, workLeft, workRight, lose2, win;
    Ref<GameObject> objEffectBoost;

    bool isReady = false; // at work
    bool isEnd = false;   // on the way back
    int ID_Doctor = 0;    // which lamp is his
    int IdGender = 0, ID_Stick = 0, ID_Bed = 0;
    float currentSpeed = 0;

    void OnEnable() override;
    void OnDisable() override;
    void OnFrame() override;

    void SelectBed(int specialty);
    void SetOnBed(); // at once
    void LoadWork();
    void StopLoadWork(); // while his patient is away
    void ExitTimeLest(); // the treatment is over
    void UsingBoostRocket();
    void AniPause();
    void AniMoveTo();
    void AniGameWin();
    void AniGameLose();

private:
    void DoctorGo();
    void DoctorEnd();
    void StartExamine();

    int leg = 0;        // of the way there or back
    bool begun = false; // he has turned to where this leg ends
};
FIELDS(DoctorMovement, _animation, idleLeft, idleRight, walkDown, walkLeft, walkRight, walkUp, workLeft, workRight,
       lose2, win, objEffectBoost)
