#pragma once

#include "core/Component.h"

// An operation of a component that a template names: onClick="#box.ClickClaim" for a field of this type.
struct Action
{
    Ref<Component> target;
    std::string operation;

    void operator()() const; // nothing once the target is gone
    explicit operator bool() const { return static_cast<bool>(target); }
};
FIELDS(Action, target, operation)
