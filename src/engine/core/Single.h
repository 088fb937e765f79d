#pragma once

#include "core/Component.h"

// A component of which one lives at a time, reached through Instance.
// The engine fills Instance before any OnCreate of the same tree; a later object of the class is destroyed
// while it is being created.
template <class T, class Base = Component>
class Single : public Base
{
public:
    static inline Ref<T> Instance;

    // Called by the engine: false when another one lives. One that is being destroyed gives up its place.
    static bool Claim(T& candidate)
    {
        if (Instance && !Instance->Dying())
            return false;
        Instance = Ref<T>(&candidate);
        return true;
    }
};
