#pragma once

#include "core/GameObject.h"
#include "core/Tween.h"
#include "figure/Figure.h"

#include <optional>

// The figure of somebody who comes to the hospital: how it stands, walks and hops.
class CusFigure : public Component
{
public:
    // Set by the template
    Ref<Figure> _animation;
    std::string angry2, happy, lay, laywaiting, layangry, order2, order4, sit, sitwaiting, sitangry, waiting2;
    std::string walkLeft, walkOut, walkRight, walkUp;

    int Order() const;
    void Order(int value);

    void SetAnim(int track, const std::string& name, bool loop, float timeScale);
    void SetRotation(Vec2 posCurrent, Vec2 posTarget);

    void StandAt(Vec2 place); // those nearer to the front are drawn over the others

    // One step towards a point; true once he stands on it.
    bool WalkTo(Vec2 target, float speed);

    void Go(std::vector<Vec2> points); // from now on this is his way
    bool Goes() const { return !way.empty(); }
    bool HasTurned() const { return turned; }
    void Turn();              // to where he goes next; the first step does it otherwise
    bool Follow(float speed); // one step; true in the frame that ends the way

    // Takes on a pose, in place of the walk.
    void Pose(const std::string& name);

    // The rules have him at his new place at once; only his figure takes a moment to get there, and to its new size.
    struct Stand
    {
        Vec2 place;
        float size;
    };
    Stand Here() const { return {Object()->Position(), Object()->Scale().x}; }
    void HopFrom(const Stand& before, const std::string& pose);
    bool Walks() const { return isWalk; }
    bool Hops() const { return orderAfterHop.has_value(); }

    void StopSteps() const; // their sound goes on otherwise
    void StopForPause();    // who walks stands still meanwhile
    void WalkOn();

private:
    void EndHop(); // whatever moves or poses him anew, the hop is over

    std::string setnameAni; // the way he faces
    bool isWalk = false;    // that one is shown
    bool isP = false;       // he stands because of a pause

    std::vector<Vec2> way; // what is left of it
    bool turned = false;   // to its next point

    Tween hop, growth, landing;
    std::optional<int> orderAfterHop; // while he hops
    Vec2 sizeAfterHop;                // of his figure
};
FIELDS(CusFigure, _animation, angry2, happy, lay, laywaiting, layangry, order2, order4, sit, sitwaiting, sitangry,
       waiting2, walkLeft, walkOut, walkRight, walkUp)
