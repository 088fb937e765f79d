/*
 * Moves values over time. StartTween puts a TweenState into a list, and StepAll adds the frame's
 * time to each and calls MoveTo, which waits out the delay, turns the time into a way from 0 to 1
 * and hands it to the tween's write function. That function is made by begin at the first write,
 * so starting values are read then and not when the tween is set up. A Sequence is itself one
 * tween, whose write function moves the tweens inside it.
 */
#include "core/Tween.h"

#include "core/Clocks.h"
#include "core/Lifecycle.h"
#include "core/Random.h"

// What the handles, the list and a sequence share. Settings made through a Tween land here and
// count from the next update on.
struct TweenState
{
    Ref<Entity> target;
    TweenBegin begin;
    std::function<void(float)> write;
    std::function<void()> end;
    float duration = 0, delay = 0;
    double passed = 0;
    Ease ease = Ease::OutQuad;
    int loops = 1;
    bool backAndForth = false, realTime = false, ended = false;
    bool inSequence = false; // which moves it

    bool Gone() const { return ended || !target; }
    // An endless tween counts as one loop: with a delay of 0.5, a duration of 2 and loops of -1
    // this gives 2.5.
    float Length() const { return delay + duration * static_cast<float>(std::max(loops, 1)); }
    void MoveTo(double time);
    void Write(double time);
    void End();
};

// The time here is without the delay. With a duration of 2 and 3 loops, time 5 gives 2.5 rounds:
// round 2, half way. At time 6 it is over and stays in round 2 at way 1, rather than starting a
// round 3 at 0.
void TweenState::Write(double time)
{
    if (!write)
        write = begin();
    const double rounds = duration > 0 ? time / duration : loops;
    const bool over = loops >= 0 && rounds >= loops;
    const int round = over ? std::max(loops, 1) - 1 : static_cast<int>(rounds);
    const auto way = static_cast<float>(over ? 1 : rounds - round);
    // Odd rounds run backwards, so two loops back and forth end at way 0, where they began.
    write(Eased(ease, backAndForth && round % 2 == 1 ? 1 - way : way));
}

void TweenState::End()
{
    ended = true;
    // The copy keeps the running function alive if OnEnd replaces it meanwhile.
    if (const auto call = end) // which may set another
        call();
}

void TweenState::MoveTo(double time)
{
    passed = time;
    if (passed < delay)
        return;
    Write(passed - delay);
    // Asked again after writing, since the write may have killed the tween or destroyed its
    // target.
    if (!Gone() && loops >= 0 && passed >= Length())
        End();
}

Tween& Tween::Curve(Ease ease)
{
    state->ease = ease;
    return *this;
}

Tween& Tween::Delay(float seconds)
{
    state->delay = seconds;
    return *this;
}

Tween& Tween::Loops(int count)
{
    state->loops = count;
    return *this;
}

Tween& Tween::BackAndForth()
{
    state->backAndForth = true;
    return *this;
}

Tween& Tween::OnRealTime()
{
    state->realTime = true;
    return *this;
}

Tween& Tween::OnEnd(std::function<void()> call)
{
    state->end = std::move(call);
    return *this;
}

bool Tween::Running() const
{
    return state && !state->Gone();
}

void Tween::Kill()
{
    if (state)
        state->ended = true;
}

void Tween::Finish()
{
    if (!Running())
        return;
    const auto playing = state; // its end may replace this very handle
    // Gives an endless tween an end to jump to, that of a single loop.
    playing->loops = std::max(playing->loops, 1);
    playing->Write(playing->Length() - playing->delay);
    if (!playing->Gone())
        playing->End();
}

namespace
{
std::vector<std::shared_ptr<TweenState>> all;
}

Tween Tweens::Start(std::shared_ptr<TweenState> state)
{
    all.push_back(state);
    return Tween(std::move(state));
}

void Tweens::StepAll()
{
    // Tweens started during this pass move first in the next one.
    const std::size_t count = all.size();
    for (std::size_t i = 0; i < count; ++i)
    {
        // A copy, since a write or an end may start tweens and so move the vector's memory.
        const auto tween = all[i];
        if (tween->Gone() || tween->inSequence)
            continue;
        const double seconds = tween->realTime ? Clocks::FrameReal() : Clocks::FrameTime();
        // A tween that throws is ended without its OnEnd.
        if (!Lifecycle::Guard(*tween->target, [&] { tween->MoveTo(tween->passed + seconds); }))
            tween->ended = true;
    }
    // Tweens that joined a sequence leave the list for good; the sequence's steps keep them alive.
    std::erase_if(all, [](const auto& tween) { return tween->Gone() || tween->inSequence; });
}

Tween StartTween(Ref<Entity> target, float seconds, TweenBegin begin)
{
    auto state = std::make_shared<TweenState>();
    state->target = target;
    state->begin = std::move(begin);
    state->duration = seconds;
    return Tweens::Start(std::move(state));
}

Tween TweenNumber(Ref<Entity> target, float from, float to, float seconds, std::function<void(float)> write)
{
    return StartTween(target, seconds, [=] { return [=](float way) { write(Mix(from, to, way)); }; });
}

namespace
{
// A tween of one property of a place, from where it stands when the tween begins.
template <class Value>
Tween TweenPlace(Ref<GameObject> object, Value (Place::*read)() const, void (Place::*write)(Value), Value to,
                 float seconds)
{
    return StartTween(object, seconds,
                      [=]() -> std::function<void(float)>
                      {
                          // Read after the delay, so the tween sets off from wherever the object
                          // has got to by then.
                          const Value from = ((*object).*read)();
                          return [=](float way) { ((*object).*write)(Mix(from, to, way)); };
                      });
}
}

Tween SlideTo(Ref<GameObject> object, Vec2 position, float seconds)
{
    return TweenPlace<Vec2>(object, &Place::Position, &Place::Position, position, seconds);
}

Tween SlideToLocal(Ref<GameObject> object, Vec2 localPosition, float seconds)
{
    return TweenPlace<Vec2>(object, &Place::LocalPosition, &Place::LocalPosition, localPosition, seconds);
}

Tween SlideToOffset(Ref<GameObject> object, Vec2 offset, float seconds)
{
    return TweenPlace<Vec2>(object, &Place::Offset, &Place::Offset, offset, seconds);
}

Tween ScaleTo(Ref<GameObject> object, Vec2 scale, float seconds)
{
    return TweenPlace<Vec2>(object, &Place::Scale, &Place::Scale, scale, seconds);
}

Tween ScaleTo(Ref<GameObject> object, float scale, float seconds)
{
    return ScaleTo(object, Vec2{scale, scale}, seconds);
}

Tween TurnTo(Ref<GameObject> object, float degrees, float seconds)
{
    return TweenPlace<float>(object, &Place::Rotation, &Place::Rotation, degrees, seconds);
}

Tween FollowPath(Ref<GameObject> object, std::vector<Vec2> points, float seconds)
{
    const auto begin = [object, points]() mutable -> std::function<void(float)>
    {
        // The way starts where the object stands, so even a single point gives one leg.
        points.insert(points.begin(), object->Position());
        float length = 0;
        for (std::size_t i = 1; i < points.size(); ++i)
            length += Distance(points[i - 1], points[i]);
        return [object, points, length](float way)
        {
            float left = way * length;
            // Walks along the legs until the rest of the way fits into one. With legs of 3 and 1,
            // way 0.875 is 3.5 along: 3 are used up and 0.5 is left, half of the second leg. The
            // loop stops at the last leg, which takes up what rounding leaves over.
            std::size_t leg = 1;
            for (; leg + 1 < points.size() && left > Distance(points[leg - 1], points[leg]); ++leg)
                left -= Distance(points[leg - 1], points[leg]);
            if (leg >= points.size())
                return;
            const float step = Distance(points[leg - 1], points[leg]);
            // A leg without length would divide by zero, so it counts as walked.
            object->Position(Mix(points[leg - 1], points[leg], step > 0 ? left / step : 1));
        };
    };
    return StartTween(object, seconds, begin).Curve(Ease::Linear);
}

Tween ArcTo(Ref<GameObject> object, Vec2 position, float height, float seconds)
{
    const auto begin = [=]() -> std::function<void(float)>
    {
        const Vec2 from = object->Position();
        // The height is 0 at both ends; at way 0.5 the factor 4 * 0.5 * 0.5 is 1, which gives the
        // full height.
        return [=](float way) { object->Position(Mix(from, position, way) + Vec2{0, 4 * height * way * (1 - way)}); };
    };
    return StartTween(object, seconds, begin).Curve(Ease::Linear);
}

Tween Shake(Ref<GameObject> object, Vec2 strength, float seconds, int swings)
{
    const auto begin = [=]() -> std::function<void(float)>
    {
        const Vec2 rest = object->Offset();
        const float turn = Random::Float(0, 6.28f);
        return [=](float way)
        {
            // Each swing is half a turn. The factor 1 - way below shrinks to 0, so the last write
            // puts the offset back to rest.
            const float angle = turn + way * static_cast<float>(swings) * 3.14159f;
            object->Offset(rest + strength * Vec2{std::sin(angle), std::cos(angle * 1.3f)} * (1 - way));
        };
    };
    return StartTween(object, seconds, begin).Curve(Ease::Linear);
}

Tween Punch(Ref<GameObject> object, float strength, float seconds)
{
    const auto begin = [=]() -> std::function<void(float)>
    {
        const Vec2 rest = object->Scale();
        // The sine runs through three half waves: bigger, smaller, bigger. With a strength of 0.3
        // the first peak, near way 1/6, is about 1 + 0.3 * 5/6 = 1.25 times the scale.
        return [=](float way) { object->Scale(rest * (1 + strength * std::sin(way * 9.42478f) * (1 - way))); };
    };
    return StartTween(object, seconds, begin).Curve(Ease::Linear);
}

Sequence& Sequence::Then(Tween tween)
{
    lastStart = length;
    return With(std::move(tween));
}

// Starts at lastStart, even after a Pause. The tween's length is taken now, so its delay and loops
// must be set before. Then(0.3 s).With(0.5 s) makes the sequence 0.5 long, and the next Then
// starts there.
Sequence& Sequence::With(Tween tween)
{
    tween.state->inSequence = true;
    length = std::max(length, lastStart + tween.state->Length());
    steps.push_back({std::move(tween.state), nullptr, lastStart});
    return *this;
}

Sequence& Sequence::Pause(float seconds)
{
    length += seconds;
    return *this;
}

Sequence& Sequence::Call(std::function<void()> call)
{
    // Due once all before it is over; it adds no length itself.
    steps.push_back({nullptr, std::move(call), length});
    return *this;
}

// The steps of a sequence on their way.
struct Sequence::Round
{
    const TweenState& whole; // which owns this
    std::vector<Step> steps;
    // last is the time of the previous update; -1 lets a call at time 0 run in the first one.
    float length, last = -1;

    void MoveTo(float time)
    {
        if (time < last) // the next round begins
        {
            // Brings the old round to its end first, so that steps which the last update didn't
            // reach still finish and make their calls. The tweens are then revived but keep their
            // write functions, so each round starts from the values read in the first.
            Play(length + 1);
            last = -1;
            for (const Step& step : steps)
                if (step.tween)
                    step.tween->ended = false;
        }
        Play(time);
        last = time;
    }

    void Play(float time) const
    {
        for (const Step& step : steps)
        {
            // Asked before each step, since the one before may have killed the sequence or
            // destroyed its target.
            if (whole.Gone())
                return;
            if (time < step.start)
                continue;
            // A call runs in the one update that crosses its start: for a start of 0.5, going from
            // 0.48 to 0.51 runs it, and the next update has last at 0.51.
            if (step.tween && !step.tween->Gone())
                step.tween->MoveTo(time - step.start);
            else if (step.call && last < step.start)
                step.call();
        }
    }
};

Tween Sequence::Play(Ref<Entity> target)
{
    // Linear, because the way times the length must give back the time. No begin is needed, as
    // write is set below before the first update. The steps move into the Round, so a Sequence can
    // be played once.
    const Tween tween = StartTween(target, length, nullptr).Curve(Ease::Linear);
    // At its end it goes past every step, whatever was rounded.
    tween.state->write = [round = Round{*tween.state, std::move(steps), length}](float way) mutable
    { round.MoveTo(way < 1 ? way * round.length : round.length + 1); };
    return tween;
}
