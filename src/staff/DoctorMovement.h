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
    bool isBack = false;  // in the room again, so that he can be called
    int ID_Doctor = 0;    // which lamp is his
    int IdGender = 0, ID_Stick = 0, ID_Bed = 0;
    float currentSpeed = 0;

    void OnEnable() override;
    void OnDisable() override;
    void OnFrame() override;

    bool Walks() const;
    void SelectBed(int specialty);
    void SetOnBed(); // at once
    void LoadWork();
    void StopLoadWork(); // while his patient is away
    void ExitTimeLest(); // the treatment is over
    void UsingBoostRocket();
    void AniPause() { _animation->speed = 0; }
    void AniMoveTo() { _animation->speed = 1; }
    void AniGameWin();
    void AniGameLose();

private:
    // To a point, drawn in this order on the way there.
    struct Leg
    {
        Vec2 to;
        int order = 0;
    };

    void Wear();
    void Fade(float from, float to);
    void DoctorGo();
    void DoctorEnd();
    bool Walk(); // one step; true when it ends a leg
    void SetRotation(Vec2 from, Vec2 to);
    void StartExamine();
    bool IsAtEmergency() const;
    void ReachRoom();
    void Leave();

    std::vector<Leg> way; // there or back
    std::size_t leg = 0;
    bool begun = false; // he has turned to where this leg ends
    std::string setnameAin;
};
FIELDS(DoctorMovement, _animation, idleLeft, idleRight, walkDown, walkLeft, walkRight, walkUp, workLeft, workRight,
       lose2, win, objEffectBoost)
