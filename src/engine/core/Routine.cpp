/*
 * Runs coroutines over many frames. Start steps a routine at once up to its first co_await, where
 * the promise notes in the shared RoutineState what it waits for; StepAll later resumes those
 * whose wait is over. Stopping a routine and reaching its end both destroy the coroutine's frame,
 * but one that is just running is only marked as stopped, and Step clears up after it.
 */
#include "core/Routine.h"

#include "core/Clocks.h"
#include "core/Lifecycle.h"

Routine Routine::promise_type::get_return_object()
{
    auto owned = std::make_shared<RoutineState>(std::coroutine_handle<promise_type>::from_promise(*this));
    owned->speaker = speaker;
    state = owned.get();
    return Routine(std::move(owned));
}

std::suspend_always Routine::promise_type::Wait(WaitFor wait, double until)
{
    state->wait = wait;
    state->until = until;
    // Keeps IsDue from resuming it again within the same frame, unless it waits for the end of
    // that frame.
    state->since = Clocks::Frame();
    return {};
}

std::suspend_always Routine::promise_type::await_transform(Seconds wait)
{
    return Wait(WaitFor::GameTime, Clocks::Game() + wait.time);
}

std::suspend_always Routine::promise_type::await_transform(RealSeconds wait)
{
    return Wait(WaitFor::RealTime, Clocks::Real() + wait.time);
}

std::suspend_always Routine::promise_type::await_transform(const Until& wait)
{
    state->condition = wait.condition;
    return Wait(WaitFor::Condition, 0);
}

std::suspend_always Routine::promise_type::await_transform(const RoutineHandle& other)
{
    // The copied handle keeps the other's state alive for as long as this condition may ask for
    // it.
    state->condition = [other] { return !other.Running(); };
    return Wait(WaitFor::Condition, 0);
}

bool RoutineHandle::Running() const
{
    return state && !state->Ended() && !state->stopped;
}

void RoutineHandle::Stop() const
{
    if (state)
        Routines::Stop(*state);
}

RoutineHandle Routines::Start(Component& owner, Routine routine)
{
    RoutineHandle handle;
    // The routine is still suspended at its start, so none of its body runs. The caller gets an
    // empty handle, which doesn't read as running.
    if (!owner.Object()->ActiveInTree())
        return handle;
    handle.state = routine.state;
    handle.state->owner = Ref<Component>(&owner);
    all.push_back(handle.state);
    Step(handle.state);
    return handle;
}

void Routines::Step(const std::shared_ptr<RoutineState>& state)
{
    state->stepping = true;
    state->frame.resume();
    state->stepping = false;
    // A routine that threw counts as done too: its exception was kept in failure and is thrown
    // again below, under the owner's guard.
    if (!state->stopped && !state->frame.done())
        return;
    state->End();
    if (state->failure)
        Lifecycle::Guard(*state->owner, [&] { std::rethrow_exception(std::exchange(state->failure, nullptr)); });
}

void Routines::Stop(RoutineState& state)
{
    if (state.Ended() || state.stopped)
        return;
    state.stopped = true;
    if (!state.stepping) // one that ends itself finishes its step first
        state.End();
}

namespace
{
bool IsDue(const RoutineState& state, bool endOfFrame)
{
    // Each pass leaves the waits of the other alone.
    if (state.wait == WaitFor::EndOfFrame || endOfFrame)
        return endOfFrame && state.wait == WaitFor::EndOfFrame;
    if (state.since == Clocks::Frame())
        return false;
    switch (state.wait)
    {
    case WaitFor::GameTime:
        return Clocks::Game() >= state.until;
    case WaitFor::RealTime:
        return Clocks::Real() >= state.until;
    case WaitFor::Condition:
        return state.condition();
    default:
        return true;
    }
}
}

void Routines::StepAll(bool endOfFrame)
{
    // Routines started during this pass have had their first step in Start already, so they are
    // left out.
    const std::size_t count = all.size();
    for (std::size_t i = 0; i < count; ++i)
    {
        // A copy, since a step may start routines and so move the vector's memory.
        const auto state = all[i];
        if (state->Ended())
            continue;
        bool due = false;
        if (!Lifecycle::Guard(*state->owner, [&] { due = IsDue(*state, endOfFrame); }))
            Stop(*state); // its condition failed and would fail again
        else if (due)
            Step(state);
    }
    if (!endOfFrame)
        std::erase_if(all, [](const auto& state) { return state->Ended(); });
}

void Routines::StopOf(const Component& owner)
{
    for (std::size_t i = 0; i < all.size(); ++i)
        if (const auto state = all[i]; !state->Ended() && state->owner == Ref<const Component>(&owner))
            Stop(*state);
}

void Routines::StopOfSpeaker(const Entity& speaker)
{
    for (std::size_t i = 0; i < all.size(); ++i)
        if (const auto state = all[i]; !state->Ended() && state->speaker == Ref<const Entity>(&speaker))
            Stop(*state);
}
