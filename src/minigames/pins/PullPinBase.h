#pragma once

#include "core/GameObject.h"
#include "core/Routine.h"

class PullPinCrossbar;
class PullPinItem;

// A board of the game in which pins are pulled: what falls on it, and the people around it. Those of the ward and of
// the park differ in who comes in at the beginning and in what happens at the end.
class PullPinBase : public Component
{
public:
    static inline Ref<PullPinBase> Instance;

    Ref<GameObject> _gp; // all that can be played with; comes once the first thing falls
    TemplateName objReal, objFake;
    Ref<GameObject> grItem; // holds what falls
    Ref<GameObject> addSpeed;
    std::vector<SpriteName> _sprItemReal, _sprItemFake;
    std::vector<SpriteName> _sprItemOrder; // the first one is what the patient waits for
    std::vector<Ref<GameObject>> spawnPosReal, spawnPos;
    float speedItem = 0, speedJumpItem = 0; // how hard walls push an item away
    float scaleReal = 1, scaleFake = 1;
    float _radiusItem = 22; // pixels
    std::vector<Ref<PullPinCrossbar>> lstPin;

    std::vector<Ref<PullPinItem>> lstAllItem; // all that fell, in that order

    void OnEnable() override;
    void OnFirstFrame() override;

    void SetClick(); // after each pull
    bool IsStill() const;
    bool CanBeWon() const; // by who pulls the right pins, once all lies still
    void LoadGameWin() { StartRoutine(Win()); }
    void LoadGameLose() { StartRoutine(Lose()); }

protected:
    virtual Routine Intro() = 0;
    virtual Routine Win() = 0;
    virtual Routine Lose() = 0;
    Routine InstItem();
    virtual void Loadorder();

private:
    void Drop(bool isReal);
    Vec2 FreeSpot();

    std::vector<Ref<GameObject>> free; // of spawnPos
};
FIELDS(PullPinBase, _gp, objReal, objFake, grItem, addSpeed, _sprItemReal, _sprItemFake, _sprItemOrder, spawnPosReal,
       spawnPos, speedItem, speedJumpItem, scaleReal, scaleFake, _radiusItem, lstPin)
