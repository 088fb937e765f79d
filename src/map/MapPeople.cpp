/*
 * Brings visitors to the map at random intervals, and lets a figure walk between places with a
 * rest at each. The two components share no state. The walker relies on MoveOnMap to tell it when
 * it has arrived.
 */
#include "map/MapPeople.h"

#include "core/Clocks.h"
#include "core/Random.h"
#include "map/MapMove.h"
#include "scene/Templates.h"

void SpawnCusAnim::OnFirstFrame()
{
    if (!lstCus.empty())
        StartRoutine(Send());
}

Routine SpawnCusAnim::Send()
{
    constexpr int kMost = 7; // on one visit
    constexpr float kScale = 0.5f, kStep = 0.2f;
    // Begins anywhere and then goes round, so nobody repeats before the whole list has had its
    // turn: of 3, for example 2, 0, 1, 2.
    std::size_t next = static_cast<std::size_t>(Random::Int(static_cast<int>(lstCus.size())));
    for (int i = 0; i < kMost; ++i)
    {
        const double wait = Random::Float(timeMin, timeMax);
        co_await Seconds{wait};
        const auto person = Templates::Create(lstCus[next].name, Object());
        if (person)
        {
            person->LocalPosition({});
            // The third visitor, with i = 2, stands at tdZStart - 0.4.
            person->Depth(tdZStart - kStep * static_cast<float>(i));
            person->Scale(kScale);
        }
        next = (next + 1) % lstCus.size();
    }
}

void CusAIMap::OnEnable()
{
    _animation = Get<Figure>();
    _index = 1;
    _timeDelay = 0;
}

void CusAIMap::OnFrame()
{
    constexpr float kSpeed = 0.5f, kRest = 2;
    _time += Clocks::FrameTime();
    // With fewer than two places the index of 1 is out of range, and the figure stays where it is.
    if (!isCusMove || _time < _timeDelay || _index >= posMove.size())
        return;
    // The walk is started once per way; starting it each frame would hold it at its beginning.
    if (!std::exchange(isMoving, true))
        _animation->Play(_index == 1 ? "WalkLeft" : "WalkUp", {.loop = true});
    if (!MoveOnMap(*Object(), posMove[_index], kSpeed))
        return;
    isMoving = false;
    _time = 0;
    _timeDelay = kRest;
    if (_index + 1 == posMove.size())
        _index = 0;
    else if (_index == 0)
        _index = 1;
    _animation->Play(Random::Int(2) == 0 ? "IdleRight2" : "IdleLeft2", {.loop = true});
}
