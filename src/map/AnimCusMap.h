#pragma once

#include "figure/Figure.h"

// What a visitor does at a point of the way, or on the way to it.
enum class AnimationCusMap
{
    None,
    Angry,
    Happy,
    Lay,
    Order1,
    Order2,
    Order3,
    Order4,
    Sit,
    Waiting,
    WalkLeft,
    WalkRight,
    WalkOut,
    WalkUp,
    Idle
};
ENUM_NAMES(AnimationCusMap, None, Angry, Happy, Lay, Order1, Order2, Order3, Order4, Sit, Waiting, WalkLeft, WalkRight,
           WalkOut, WalkUp, Idle)

// A visitor on the map: walks from point to point, and stays a while where there is something to do.
class AnimCusMap final : public Component
{
public:
    bool isRandomSkin = false, ranDomSpeed = true;
    Ref<Figure> _animation;
    // What the figure calls each of them.
    std::string Angry, Happy, Lay, Order1, Order2, Order3, Order4, Sit, Waiting, WalkLeft, WalkRight, WalkOut, WalkUp,
        Idle;

    // The way, point by point; positions and depths as the object's parent sees them.
    std::vector<Vec2> lstPosMove;
    std::vector<AnimationCusMap> ListAnimCus;
    std::vector<float> DurationAnim; // seconds at the point
    std::vector<float> ToadoZ;       // depths, or nothing

    float _speedCus = 0.1f; // units a second
    float timeDelay = 0;    // seconds until it starts
    bool isDestroy = true;  // at the end of the way; otherwise it begins anew at posStart
    Vec2 posStart;

    bool isMoving = false, isAnim = false;
    std::size_t index = 0;
    float time = 0;

    void OnEnable() override;
    void OnFrame() override;

    const std::string& GetNameAnim(AnimationCusMap kind) const; // empty for None and Idle

private:
    bool MoveToPoint();
    void Stay(AnimationCusMap kind, bool there);
    void Walk(AnimationCusMap kind, bool there);
    void Begin(AnimationCusMap kind);
    void GoOn();
};
FIELDS(AnimCusMap, isRandomSkin, ranDomSpeed, _animation, Angry, Happy, Lay, Order1, Order2, Order3, Order4, Sit,
       Waiting, WalkLeft, WalkRight, WalkOut, WalkUp, Idle, lstPosMove, ListAnimCus, DurationAnim, ToadoZ, _speedCus,
       timeDelay, isDestroy, posStart)
