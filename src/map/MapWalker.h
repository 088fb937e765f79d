#pragma once

#include "figure/Figure.h"

// Someone on the map who walks from point to point, and stays a while where there is something to do.
class MapWalker : public Component
{
public:
    bool isRandomSkin = false;
    Ref<Figure> _animation;

    // The way, point by point; positions and depths as the object's parent sees them.
    std::vector<Vec2> lstPosMove;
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

protected:
    enum class Manner
    {
        None, // waits there for good
        Stands,
        Walks
    };
    struct Point
    {
        Manner manner;
        const std::string& animation;
    };
    virtual std::size_t Points() const = 0;
    virtual Point At(std::size_t point) const = 0;
    virtual bool WalksByTime() const { return false; } // a walking point is left after its seconds, too
    virtual bool ReturnsToStart() const { return true; }

private:
    void Stay(const std::string& animation, bool there);
    void Walk(const std::string& animation, bool there);
    bool TimeIsUp();
    void Begin(const std::string& animation);
    void GoOn();
    void Fade();

    Vec2 begin; // of the way
};
FIELDS(MapWalker, isRandomSkin, _animation, lstPosMove, DurationAnim, ToadoZ, _speedCus, timeDelay, isDestroy, posStart)
