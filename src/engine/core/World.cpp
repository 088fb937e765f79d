/*
 * Drives the game frame by frame. Frame goes through the phases in the order of the enum; in each,
 * the engine's own work in RunPhase comes first, then the steps added with AddStep. Other threads
 * reach the game through HandOver, whose calls wait in a locked list for the Answers phase. The
 * rest looks up root objects by path, tells components of pausing and quitting, and ends all
 * objects.
 */
#include "core/World.h"

#include "core/Clocks.h"
#include "core/DelayedCalls.h"
#include "core/Lifecycle.h"
#include "core/Log.h"
#include "core/Tween.h"

#include <mutex>

namespace
{
// One list per phase; the size relies on Picture being the last in the enum.
std::array<std::vector<std::function<void()>>, static_cast<std::size_t>(Phase::Picture) + 1> steps;
std::vector<std::function<void()>> handedOver;
std::mutex handingOver;

void RunHandedOver()
{
    std::vector<std::function<void()>> calls;
    {
        const std::lock_guard lock(handingOver);
        // Taken out under the lock but called without it, so a call may hand over another without
        // blocking itself. That one runs in the next frame.
        calls.swap(handedOver);
    }
    for (const auto& call : calls)
        World::Guard(call);
}

void RunPhase(Phase phase)
{
    switch (phase)
    {
    case Phase::Answers:
        RunHandedOver();
        break;
    case Phase::FirstFrame:
        Lifecycle::FirstFrames();
        break;
    case Phase::Frame:
        Lifecycle::ForEach(kOnFrame, [](Component& component) { component.OnFrame(); });
        break;
    case Phase::Routines:
        Routines::StepAll(false);
        DelayedCalls::RunDue();
        break;
    case Phase::Animation:
        Tweens::StepAll();
        Lifecycle::ForEach(kOnAnimate, [](Component& component) { component.OnAnimate(); });
        break;
    case Phase::Layout:
        Lifecycle::FirstFrames(); // what was built since is filled in before it is seen
        break;
    case Phase::EndOfFrame:
        Routines::StepAll(true);
        break;
    case Phase::Removal:
        Lifecycle::RemoveDead();
        break;
    // These phases consist of added steps alone.
    default:
        break;
    }
}
}

void World::Frame()
{
    Clocks::BeginFrame();
    for (std::size_t phase = 0; phase < steps.size(); ++phase)
    {
        RunPhase(static_cast<Phase>(phase));
        for (const auto& step : steps[phase])
            World::Guard(step);
    }
}

void World::Guard(const std::function<void()>& call)
{
    try
    {
        call();
    }
    catch (const std::exception& error)
    {
        Log::Once(LogLevel::Error, error.what());
    }
}

// A step must not add another to its own phase while it runs, since Frame is looping over that
// list.
void World::AddStep(Phase phase, std::function<void()> step)
{
    steps[static_cast<std::size_t>(phase)].push_back(std::move(step));
}

void World::Pause(bool paused)
{
    Lifecycle::ForEach(kOnPause, [paused](Component& component) { component.OnPause(paused); });
}

void World::Quit()
{
    Lifecycle::ForEach(kOnQuit, [](Component& component) { component.OnQuit(); });
}

// A list of its own, so that callers can create or destroy roots while they go through it.
std::vector<Ref<GameObject>> World::Roots()
{
    std::vector<Ref<GameObject>> all;
    for (const auto& root : roots)
        all.emplace_back(root.get());
    return all;
}

// For "Table/Coin" the root must be named "Table" and is asked for "Coin"; without a slash the
// root itself is meant. Roots may share a name: if one has no active match, the next is tried.
Ref<GameObject> World::Find(std::string_view path)
{
    const auto slash = path.find('/');
    for (const auto& root : Roots())
    {
        if (!root->Active())
            continue;
        const auto found = root->Name() != path.substr(0, slash) ? Ref<GameObject>()
                           : slash == path.npos                  ? root
                                                                 : root->Find(path.substr(slash + 1));
        if (found && found->ActiveInTree())
            return found;
    }
    return {};
}

void World::HandOver(std::function<void()> call)
{
    const std::lock_guard lock(handingOver);
    handedOver.push_back(std::move(call));
}

void World::Clear()
{
    for (const auto& root : Roots())
        if (root)
            root->Destroy();
    // Done here rather than left to the Removal phase of a later frame.
    Lifecycle::RemoveDead();
}
