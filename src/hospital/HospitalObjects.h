#pragma once

#include "core/GameObject.h"

// What belongs to one hospital only: its floor and its decoration. Later hospitals bring theirs in their packs.
class HospitalObjects
{
public:
    // By its name in the pack, or its path among the shipped templates. Empty when there is none.
    static Ref<GameObject> Create(const std::string& nameInPack, const std::string& shipped,
                                  Ref<GameObject> parent = {});
};
