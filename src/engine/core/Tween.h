#pragma once

#include "core/Ease.h"
#include "core/GameObject.h"

struct TweenState;

// A change spread over time. It writes first in its first update, and ends silently with its target.
//
//     SlideTo(coin, counter->Position(), 0.4f).Curve(Ease::InBack).OnEnd(Bound(this, &Purse::Ring));
class Tween
{
public:
    Tween() = default;

    Tween& Curve(Ease ease);
    Tween& Delay(float seconds);
    Tween& Loops(int count); // -1 for ever
    Tween& BackAndForth();   // every second loop runs backwards
    Tween& OnRealTime();
    Tween& OnEnd(std::function<void()> call);

    bool Running() const;
    void Kill();   // leaves the value where it is, without OnEnd
    void Finish(); // jumps to the end, with OnEnd

private:
    friend class Tweens;
    friend class Sequence;
    explicit Tween(std::shared_ptr<TweenState> state) : state(std::move(state)) {}
    std::shared_ptr<TweenState> state;
};

// What a tween does once it begins: reads where it stands and returns what writes the way from there (0 to 1).
using TweenBegin = std::function<std::function<void(float way)>()>;
Tween StartTween(Ref<Entity> target, float seconds, TweenBegin begin);

// Any number: `write` gets the values from one end to the other.
Tween TweenNumber(Ref<Entity> target, float from, float to, float seconds, std::function<void(float)> write);

Tween SlideTo(Ref<GameObject> object, Vec2 position, float seconds); // in the world
Tween SlideToLocal(Ref<GameObject> object, Vec2 localPosition, float seconds);
Tween SlideToOffset(Ref<GameObject> object, Vec2 offset, float seconds);
Tween ScaleTo(Ref<GameObject> object, Vec2 scale, float seconds);
Tween ScaleTo(Ref<GameObject> object, float scale, float seconds);
Tween TurnTo(Ref<GameObject> object, float degrees, float seconds);
// Over all points with the same speed, in the world.
Tween FollowPath(Ref<GameObject> object, std::vector<Vec2> points, float seconds);
// A throw: straight on the ground, up to `height` above the way in its middle.
Tween ArcTo(Ref<GameObject> object, Vec2 position, float height, float seconds);
// Trembles by up to `strength` and comes to rest where it was.
Tween Shake(Ref<GameObject> object, Vec2 strength, float seconds, int swings = 10);
// Swells by a part of its scale and swings back.
Tween Punch(Ref<GameObject> object, float strength, float seconds);

// Tweens one after another, played as one: Sequence().Then(rise).With(fade).Pause(0.2f).Call(ring).Play(popup)
// It may loop, but not run backwards.
class Sequence
{
public:
    Sequence& Then(Tween tween); // after all before it
    Sequence& With(Tween tween); // together with the one before
    Sequence& Pause(float seconds);
    Sequence& Call(std::function<void()> call);
    Tween Play(Ref<Entity> target);

private:
    struct Step
    {
        std::shared_ptr<TweenState> tween;
        std::function<void()> call;
        float start;
    };
    struct Round;
    std::vector<Step> steps;
    float length = 0, lastStart = 0;
};

// Moves all tweens. The engine's own.
class Tweens
{
public:
    static Tween Start(std::shared_ptr<TweenState> state);
    static void StepAll();
};
