#pragma once

#include "core/ComponentType.h"
#include "core/Routine.h"

#include <functional>

class GameObject;
struct PointerEvent;
struct Contact;

// A part of an object that does something: the game's own classes derive from it and override its hooks.
class Component : public Entity
{
public:
    // Once, in the call that creates or first activates the object; parents before children.
    virtual void OnCreate() {}
    // Each time that object and component are on together, or no longer are.
    virtual void OnEnable() {}
    virtual void OnDisable() {}
    // Once, in the first frame that finds them on; then OnFrame every frame.
    virtual void OnFirstFrame() {}
    virtual void OnFrame() {}
    // Once, for whatever had OnCreate; every Ref still works.
    virtual void OnDestroy() {}

    // Widgets, clips and figures move here, after all rules.
    virtual void OnAnimate() {}
    // Before each step of the physics.
    virtual void OnStep() {}

    virtual void OnPress(const PointerEvent&) {}
    virtual void OnRelease(const PointerEvent&) {} // over the object that was pressed
    virtual void OnPointerUp(const PointerEvent&) {}
    virtual void OnPointerEnter(const PointerEvent&) {}
    virtual void OnPointerExit(const PointerEvent&) {}
    virtual void OnDrag(const PointerEvent&) {}

    virtual void OnContact(const Contact&) {}
    virtual void OnLeave(const Contact&) {}

    virtual void OnPause(bool) {}
    virtual void OnQuit() {}

    Ref<GameObject> Object() const;
    std::string Path() const override;

    // Switches the component off by itself, whatever its object does.
    bool Enabled() const { return enabled; }
    void Enabled(bool value);
    bool Running() const { return running; } // on, and so is its object
    bool Dying() const;                      // its object is being destroyed

    // The first component of that type on the same object.
    template <class T>
    Ref<T> Get() const;

    // Runs at once up to its first wait, then goes on until it or this object ends.
    RoutineHandle StartRoutine(Routine routine);
    void StopAll(); // ends the routines that were started on this component

    // Calls by name, also while the object is inactive; seconds of game time.
    void Later(std::string name, double seconds, std::function<void()> call);
    void Repeat(std::string name, double first, double every, std::function<void()> call);
    void Cancel(std::string_view name);
    void CancelAll();
    bool IsPending(std::string_view name) const;

    const ComponentType& Type() const { return *type; }

private:
    friend class GameObject;
    friend class Lifecycle;

    GameObject* owner = nullptr;
    const ComponentType* type = nullptr;
    bool enabled = true;
    bool entered = false; // the engine knows it and calls its hooks
    bool held = false;    // its hooks wait for the whole tree that is being created
    bool created = false, running = false, begun = false, ended = false;
};
