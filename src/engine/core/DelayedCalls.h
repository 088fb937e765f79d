#pragma once

#include "core/Ref.h"

#include <functional>
#include <memory>

// Calls that come after a time, by the name that they were given. The engine's own; see Component::Later.
class DelayedCalls
{
public:
    static void Add(Entity& owner, std::string name, double first, double every, std::function<void()> call);
    static void Cancel(const Entity& owner, std::string_view name);
    static void CancelAll(const Entity& owner);
    static bool IsPending(const Entity& owner, std::string_view name);
    static void RunDue();

private:
    struct Call
    {
        Ref<Entity> owner;
        std::string name;
        double due, every; // every = 0 comes once
        std::int64_t since;
        std::function<void()> function;
        bool cancelled = false;

        bool Over() const { return cancelled || !owner; }
        bool IsOf(const Entity& entity) const { return !Over() && &*owner == &entity; }
    };
    static inline std::vector<std::shared_ptr<Call>> all;
};
