#pragma once

#include "core/GameObject.h"
#include "core/Tween.h"
#include "popups/GiftMoveType.h"

#include <array>
#include <deque>

// A reward on its way: what is seen of it, where it goes, and what comes after its last icon has landed.
struct RewardFlight
{
    SpriteName sprite;
    Vec2 size;                   // of an icon, in pixels; 0 keeps that of the picture
    std::array<Color, 2> colors; // of its trail: a strong one and a light one
    Vec2 start, target;
    std::function<void()> onComplete;
};

// Moves the icons, and keeps them for the next flight.
class MoveControl final : public Component
{
public:
    Ref<GameObject> parent; // a canvas over everything
    TemplateName trail;

    void Move(const RewardFlight& flight, GiftMoveType moveType, int value);
    void Forget() { pool.clear(); } // its icons are about to be destroyed

private:
    using Icon = Ref<GameObject>;
    using Call = std::function<void()>;
    struct Group;

    void Bezier(const RewardFlight& flight, float curve);
    void Linear(const RewardFlight& flight);
    void Vanish(const RewardFlight& flight, GiftMoveType moveType);
    void Several(const RewardFlight& flight, GiftMoveType moveType, int count);
    void SendOff(const std::shared_ptr<Group>& group);
    void Land(const std::shared_ptr<Group>& group);

    Icon Spawn(const RewardFlight& flight, Vec2 place);
    void Appear(const Icon& icon, const RewardFlight& flight, bool hasTrail, float delay, Call then);
    void AddTrail(const Icon& icon, const RewardFlight& flight);
    void FlyThrough(const Icon& icon, Vec2 middle, Vec2 target, float seconds, float delay, Ease curve, Call landed);
    void Enqueue(const Icon& icon);
    Call Ended(const Icon& icon, Call onComplete); // keeps the icon and tells

    std::deque<Icon> pool;
};
FIELDS(MoveControl, parent, trail)
