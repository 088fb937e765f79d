#include "core/DelayedCalls.h"

#include "core/Clocks.h"
#include "core/Lifecycle.h"

void DelayedCalls::Add(Entity& owner, std::string name, double first, double every, std::function<void()> call)
{
    all.push_back(std::make_shared<Call>(
        Call{Ref<Entity>(&owner), std::move(name), Clocks::Game() + first, every, Clocks::Frame(), std::move(call)}));
}

void DelayedCalls::Cancel(const Entity& owner, std::string_view name)
{
    for (const auto& call : all)
        if (call->IsOf(owner) && call->name == name)
            call->cancelled = true;
}

void DelayedCalls::CancelAll(const Entity& owner)
{
    for (const auto& call : all)
        if (call->IsOf(owner))
            call->cancelled = true;
}

bool DelayedCalls::IsPending(const Entity& owner, std::string_view name)
{
    return std::any_of(all.begin(), all.end(),
                       [&](const auto& call) { return call->IsOf(owner) && call->name == name; });
}

void DelayedCalls::RunDue()
{
    const std::size_t count = all.size();
    for (std::size_t i = 0; i < count; ++i)
    {
        const auto call = all[i];
        if (call->Over() || call->since == Clocks::Frame() || Clocks::Game() < call->due)
            continue;
        if (call->every > 0)
            call->due += call->every;
        else
            call->cancelled = true;
        Lifecycle::Guard(*call->owner, call->function);
    }
    std::erase_if(all, [](const auto& call) { return call->Over(); });
}
