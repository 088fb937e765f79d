#include "core/DelayedCalls.h"

#include "core/Clocks.h"
#include "core/Lifecycle.h"

void DelayedCalls::Add(Component& owner, std::string name, double first, double every, std::function<void()> call)
{
    all.push_back(std::make_shared<Call>(Call{Ref<Component>(&owner), std::move(name), Clocks::Game() + first, every,
                                              Clocks::Frame(), std::move(call)}));
}

void DelayedCalls::Cancel(const Component& owner, std::string_view name)
{
    for (const auto& call : all)
        if (call->owner && &*call->owner == &owner && call->name == name)
            call->cancelled = true;
}

void DelayedCalls::CancelAll(const Component& owner)
{
    for (const auto& call : all)
        if (call->owner && &*call->owner == &owner)
            call->cancelled = true;
}

bool DelayedCalls::IsPending(const Component& owner, std::string_view name)
{
    return std::any_of(all.begin(), all.end(),
                       [&](const auto& call)
                       { return !call->cancelled && call->owner && &*call->owner == &owner && call->name == name; });
}

void DelayedCalls::RunDue()
{
    const std::size_t count = all.size();
    for (std::size_t i = 0; i < count; ++i)
    {
        const auto call = all[i];
        if (call->cancelled || !call->owner || call->since == Clocks::Frame() || Clocks::Game() < call->due)
            continue;
        if (call->every > 0)
            call->due += call->every;
        else
            call->cancelled = true;
        Lifecycle::Guard(*call->owner, call->function);
    }
    std::erase_if(all, [](const auto& call) { return call->cancelled || !call->owner; });
}
