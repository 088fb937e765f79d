#include "core/Component.h"

#include "core/DelayedCalls.h"
#include "core/GameObject.h"
#include "core/Lifecycle.h"

Ref<GameObject> Component::Object() const
{
    return Ref<GameObject>(owner);
}

std::string Component::Path() const
{
    return owner ? owner->Path() : "";
}

bool Component::Dying() const
{
    return owner->Dying();
}

void Component::Enabled(bool value)
{
    if (enabled == value)
        return;
    enabled = value;
    Lifecycle::Refresh(*this);
}

RoutineHandle Component::StartRoutine(Routine routine)
{
    return Routines::Start(*this, std::move(routine));
}

void Component::StopAll()
{
    Routines::StopOf(*this);
}

void Component::Later(std::string name, double seconds, std::function<void()> call)
{
    DelayedCalls::Add(*this, std::move(name), seconds, 0, std::move(call));
}

void Component::Repeat(std::string name, double first, double every, std::function<void()> call)
{
    DelayedCalls::Add(*this, std::move(name), first, every, std::move(call));
}

void Component::Cancel(std::string_view name)
{
    DelayedCalls::Cancel(*this, name);
}

void Component::CancelAll()
{
    DelayedCalls::CancelAll(*this);
}

bool Component::IsPending(std::string_view name) const
{
    return DelayedCalls::IsPending(*this, name);
}
