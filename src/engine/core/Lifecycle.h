#pragma once

#include "core/GameObject.h"

// Runs the hooks that follow from creating, switching and destroying. The engine's own; the game never calls it.
class Lifecycle
{
public:
    // Brings every component of the tree to the state that its switches ask for.
    static void Refresh(GameObject& root);
    static void Refresh(Component& component);
    static void SwitchOn(const std::vector<Ref<GameObject>>& roots);
    static void Destroy(GameObject& root);

    // Calls into the game: an exception is logged with the object's path, and the frame goes on. False after one.
    template <class Call>
    static bool Guard(const Entity& entity, const Call& call)
    {
        try
        {
            call();
            return true;
        }
        catch (const std::exception& error)
        {
            Report(entity, error.what());
            return false;
        }
    }

    // The components whose class has such a hook, in the order of their creation.
    template <class Call>
    static void ForEach(FrameHooks hook, const Call& call);

    static void FirstFrames();
    static void RemoveDead();

private:
    static void Report(const Entity& entity, const char* what);
    static void SwitchOff(GameObject& root);
    static void Enter(Component& component);
    static void Enable(Component& component);
    static void Disable(Component& component);
    static bool RunOnDestroy(const GameObject& root); // whether any component was left
    static bool ShouldRun(const Component& component);
    static std::vector<Ref<Component>>& Listed(FrameHooks hook);
    static std::vector<Ref<Component>> ComponentsOf(const GameObject& root, bool activeOnly);

    static inline std::vector<std::unique_ptr<GameObject>> graveyard;
    static inline std::vector<Ref<Component>> waitingForFirstFrame;
};

template <class Call>
void Lifecycle::ForEach(FrameHooks hook, const Call& call)
{
    auto& all = Listed(hook);
    const std::size_t count = all.size(); // what is created meanwhile joins in the next frame
    for (std::size_t i = 0; i < count; ++i)
        if (const Ref<Component> component = all[i]; component && component->running && component->begun)
            Guard(*component, [&] { call(*component); });
}
