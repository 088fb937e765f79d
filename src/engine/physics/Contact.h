#pragma once

#include "core/GameObject.h"

// What a component hears when its object begins to touch another, or leaves it.
struct Contact
{
    Ref<GameObject> other; // empty once somebody who heard of it first has destroyed it
    bool trigger = false;  // one of the two can be passed through
};
