#pragma once

#include "core/Ref.h"

#include <coroutine>
#include <exception>
#include <functional>
#include <memory>

class Component;
class GameObject;
class RoutineHandle;

// What a routine may wait for. Work out first, then wait: a co_await names a wait, nothing else.
struct NextFrame
{
};
struct EndOfFrame
{
};
struct Seconds
{
    double time;
};
struct RealSeconds
{
    double time;
};
// A condition, in a variable of its own: `const Until seated([this] { return IsSeated(); }); co_await seated;`
class Until
{
public:
    explicit Until(std::function<bool()> condition) : condition(std::move(condition)) {}
    std::function<bool()> condition;
};

struct RoutineState;

// A function that goes on over many frames. Start it with StartRoutine(Walk()); it takes values and Refs only.
class [[nodiscard]] Routine
{
public:
    struct promise_type;

    Routine(Routine&&) noexcept = default;
    Routine& operator=(Routine&&) = delete;

private:
    friend class Routines;
    explicit Routine(std::shared_ptr<RoutineState> state) : state(std::move(state)) {}
    std::shared_ptr<RoutineState> state;
};

// A started routine. It may outlive it.
class RoutineHandle
{
public:
    bool Running() const;
    void Stop() const;

private:
    friend class Routines;
    friend struct Routine::promise_type;
    std::shared_ptr<RoutineState> state;
};

enum class WaitFor
{
    NextFrame,
    EndOfFrame,
    GameTime,
    RealTime,
    Condition
};

// Owns the coroutine's frame, which ends with it.
struct RoutineState
{
    explicit RoutineState(std::coroutine_handle<> frame) : frame(frame) {}
    ~RoutineState() { End(); }
    RoutineState(const RoutineState&) = delete;

    std::coroutine_handle<> frame;
    Ref<Component> owner; // it was started on this one
    Ref<Entity> speaker;  // whose function it runs
    WaitFor wait = WaitFor::NextFrame;
    double until = 0;
    std::function<bool()> condition;
    std::int64_t since = 0;
    bool stepping = false, stopped = false;
    std::exception_ptr failure;

    bool Ended() const { return !frame; }
    void End()
    {
        if (frame)
            std::exchange(frame, nullptr).destroy();
    }
};

struct Routine::promise_type
{
    // The parameters of the coroutine, the object of a member function first.
    template <class... Arguments>
    explicit promise_type(Arguments&... arguments)
    {
        if constexpr (sizeof...(arguments) > 0)
            Speaker(arguments...);
    }

    Routine get_return_object();
    std::suspend_always initial_suspend() noexcept { return {}; }
    std::suspend_always final_suspend() noexcept { return {}; }
    void return_void() {}
    void unhandled_exception() { state->failure = std::current_exception(); }

    std::suspend_always await_transform(NextFrame) { return Wait(WaitFor::NextFrame, 0); }
    std::suspend_always await_transform(EndOfFrame) { return Wait(WaitFor::EndOfFrame, 0); }
    std::suspend_always await_transform(Seconds wait);
    std::suspend_always await_transform(RealSeconds wait);
    std::suspend_always await_transform(const Until& wait);
    std::suspend_always await_transform(const RoutineHandle& other);

    // The compiler destroys temporaries of such a statement twice: give the wait a name first.
    void await_transform(const Until&&) = delete;
    void await_transform(const RoutineHandle&&) = delete;
    void await_transform(Routine) = delete; // start it, then wait for its handle

private:
    template <class First, class... Rest>
    void Speaker(First& first, Rest&...)
    {
        if constexpr (std::is_base_of_v<Entity, std::remove_const_t<First>>)
        {
            speaker = Ref<Entity>(const_cast<std::remove_const_t<First>*>(&first));
        }
    }
    std::suspend_always Wait(WaitFor wait, double until);

    RoutineState* state = nullptr; // which owns this
    Ref<Entity> speaker;           // whose function it runs
};

// Steps all routines. The engine's own.
class Routines
{
public:
    static RoutineHandle Start(Component& owner, Routine routine);
    static void StopOf(const Component& owner);
    static void StopOfSpeaker(const Entity& speaker);
    static void StepAll(bool endOfFrame);

private:
    friend class RoutineHandle;
    static void Step(const std::shared_ptr<RoutineState>& state);
    static void Stop(RoutineState& state);
    static inline std::vector<std::shared_ptr<RoutineState>> all;
};

namespace routines
{
template <class Argument>
constexpr bool kIsValue = !std::is_reference_v<Argument> && !std::is_pointer_v<Argument>;

template <class... Arguments>
constexpr bool kAreValues = (kIsValue<Arguments> && ...);

// Only the object of a member function may come by reference: the routine ends with it.
template <class First, class... Rest>
constexpr bool kMayTakeThese = (kIsValue<First> ||
                                std::is_base_of_v<Entity, std::remove_cvref_t<First>>)&&kAreValues<Rest...>;

template <class... Arguments>
constexpr bool MayTake()
{
    if constexpr (sizeof...(Arguments) == 0)
        return true;
    else
        return kMayTakeThese<Arguments...>;
}
}

template <class... Arguments>
struct std::coroutine_traits<Routine, Arguments...>
{
    static_assert(routines::MayTake<Arguments...>(),
                  "a routine outlives the call that made it: it takes values and Refs, and is no lambda");
    using promise_type = Routine::promise_type;
};
