#pragma once

#include "core/Component.h"

// Calls that come after a time, by the name that they were given. The engine's own; see Component::Later.
class DelayedCalls
{
public:
    static void Add(Component& owner, std::string name, double first, double every, std::function<void()> call);
    static void Cancel(const Component& owner, std::string_view name);
    static void CancelAll(const Component& owner);
    static bool IsPending(const Component& owner, std::string_view name);
    static void RunDue();

private:
    struct Call
    {
        Ref<Component> owner;
        std::string name;
        double due, every; // every = 0 comes once
        std::int64_t since;
        std::function<void()> function;
        bool cancelled = false;
    };
    static inline std::vector<std::shared_ptr<Call>> all;
};
