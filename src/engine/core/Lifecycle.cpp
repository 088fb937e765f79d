/*
 * Carries components through their life: entered, created, enabled, begun, disabled, ended.
 * SwitchOn and SwitchOff bring a tree to the state its switches ask for, and FirstFrames later
 * begins what was enabled. Destroy runs the last hooks and moves the tree to the graveyard, which
 * RemoveDead empties. Hooks may create, move or destroy objects at any point, so the loops walk a
 * copied list of Refs and test each one again before use.
 */
#include "core/Lifecycle.h"

#include "core/Log.h"
#include "core/Routine.h"

void Lifecycle::Report(const Entity& entity, const char* what)
{
    // Null when the entity isn't a component; the line then has the path alone.
    const auto component = dynamic_cast<const Component*>(&entity);
    const std::string type = component ? component->Type().name : "";
    // A hook that fails in every frame with the same message is logged once.
    Log::Once(LogLevel::Error, entity.Path() + (type.empty() ? "" : " (" + type + ")") + ": " + what);
}

std::vector<Ref<Component>>& Lifecycle::Listed(FrameHooks hook)
{
    static std::map<FrameHooks, std::vector<Ref<Component>>> lists;
    // A std::map leaves references to its lists valid when another hook gets its own, so ForEach
    // can keep one while it calls out.
    return lists[hook];
}

void Lifecycle::Enter(Component& component)
{
    component.entered = true;
    // RemoveDead goes through the same hooks; one added here must be added there.
    for (const auto hook : {kOnFrame, kOnAnimate, kOnStep, kOnPause, kOnQuit})
        if (component.type->hooks & hook)
            Listed(hook).emplace_back(&component);
    // A refused claim destroys the whole object, not just this component.
    if (component.type->claim && !component.type->claim(component))
        component.owner->Destroy();
}

// What the switches ask for; running tells what is the case. Enable and Disable bring the two
// together.
bool Lifecycle::ShouldRun(const Component& component)
{
    return component.enabled && !component.ended && component.owner->ActiveInTree();
}

std::vector<Ref<Component>> Lifecycle::ComponentsOf(const GameObject& root, bool activeOnly)
{
    std::vector<Ref<Component>> all;
    const auto collect = [&](const auto& self, const GameObject& object) -> void
    {
        // Looks at the switches from root downwards only. SwitchOn therefore asks ActiveInTree
        // again, which also notices what a hook has switched meanwhile.
        if (activeOnly && !object.active)
            return;
        for (const auto& component : object.components)
            all.emplace_back(component.get());
        for (const auto& child : object.children)
            self(self, *child);
    };
    collect(collect, root);
    return all;
}

void Lifecycle::Refresh(GameObject& root)
{
    if (root.ActiveInTree())
        SwitchOn({Ref<GameObject>(&root)});
    else
        SwitchOff(root);
}

void Lifecycle::Refresh(Component& component)
{
    if (!component.created || component.held)
        return; // its turn comes with the whole object
    if (ShouldRun(component))
        Enable(component);
    else
        Disable(component);
}

// Works in three passes, so that in a new tree each OnCreate can find the other components
// entered, and each OnEnable finds them created.
void Lifecycle::SwitchOn(const std::vector<Ref<GameObject>>& roots)
{
    std::vector<Ref<Component>> all;
    for (const auto& root : roots)
        for (const auto& component : ComponentsOf(*root, true))
            if (!component->held) // else this runs in a hook of a tree that is being created
                all.push_back(component);
    for (const auto& component : all)
    {
        if (!component || component->created)
            continue;
        // While held, a component is passed over by Refresh and by a nested SwitchOn, so a hook
        // can't enable it before its turn.
        component->held = true;
        if (!component->entered)
            Enter(*component);
    }
    for (const auto& component : all)
    {
        if (!component || component->created)
            continue;
        // If the object has been switched off meanwhile, both become false and a later SwitchOn
        // tries again. Otherwise it stays held until the last pass. An exception in OnCreate is
        // logged, and the component still counts as created.
        component->created = component->held = component->owner->ActiveInTree();
        if (component->created)
            Guard(*component, [&] { component->OnCreate(); });
    }
    for (const auto& component : all)
    {
        if (!component)
            continue;
        component->held = false;
        if (component->created && ShouldRun(*component))
            Enable(*component);
    }
}

void Lifecycle::SwitchOff(GameObject& root)
{
    // Takes the inactive objects as well, since the switch has already been turned when this runs.
    for (const auto& component : ComponentsOf(root, false))
    {
        if (!component || ShouldRun(*component))
            continue; // a hook moved it out of the tree
        Disable(*component);
        // OnDisable may have destroyed the component, hence the second test. Routines stop only if
        // the object itself is inactive, not when just the component is switched off.
        if (component && !component->owner->ActiveInTree())
            Routines::StopOf(*component);
    }
}

void Lifecycle::Enable(Component& component)
{
    if (component.running)
        return;
    // Set before the hook, so that a Refresh from within OnEnable doesn't enable it twice.
    component.running = true;
    if (!component.begun)
        waitingForFirstFrame.emplace_back(&component);
    Guard(component, [&] { component.OnEnable(); });
}

void Lifecycle::Disable(Component& component)
{
    if (!component.running)
        return;
    component.running = false;
    Guard(component, [&] { component.OnDisable(); });
}

void Lifecycle::FirstFrames()
{
    // What the hooks enable goes into the emptied list and waits for the next call. A component
    // switched off and on again may be queued twice; begun lets only the first through.
    for (const auto& component : std::exchange(waitingForFirstFrame, {}))
    {
        if (!component || !component->running || component->begun)
            continue; // one that is off queues again when it is switched on
        // Set without such a hook too, since ForEach passes over whatever hasn't begun.
        component->begun = true;
        if (component->type->hooks & kOnFirstFrame)
            Guard(*component, [&] { component->OnFirstFrame(); });
    }
}

bool Lifecycle::RunOnDestroy(const GameObject& root)
{
    bool any = false;
    for (const auto& component : ComponentsOf(root, false))
    {
        // Only what had its OnCreate gets an OnDestroy, and ended keeps it to one. What a hook
        // moved out of the tree is left alone.
        if (!component || component->ended || !component->created || !component->owner->IsUnder(root))
            continue;
        any = component->ended = true;
        Guard(*component, [&] { component->OnDestroy(); });
    }
    return any;
}

void Lifecycle::Destroy(GameObject& root)
{
    // A hook may destroy the same object again while this runs.
    if (root.dying)
        return;
    const Ref<GameObject> self(&root);
    root.dying = true;
    SwitchOff(root);
    while (self && RunOnDestroy(root))
        ; // again for what a hook moved into the dying tree
    if (!self)
        return; // a hook destroyed the parent, and this tree with it
    root.ForEachBelow(
        [](const GameObject& object)
        {
            for (const auto& component : object.components)
            {
                Routines::StopOf(*component);
                Routines::StopOfSpeaker(*component);
                component->Perish();
            }
            const_cast<GameObject&>(object).Perish();
        });
    // The tree leaves its parent now but is freed only in RemoveDead, so callers further up can
    // finish with it.
    graveyard.push_back(root.Leave());
}

void Lifecycle::RemoveDead()
{
    if (graveyard.empty())
        return;
    // Must not happen during ForEach, which walks these lists by index up to a count taken at its
    // start.
    for (const auto hook : {kOnFrame, kOnAnimate, kOnStep, kOnPause, kOnQuit})
        std::erase_if(Listed(hook), [](const Ref<Component>& component) { return !component; });
    const auto dead = std::exchange(graveyard, {}); // their destructors may bury more
}
