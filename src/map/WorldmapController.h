#pragma once

#include "foundation/Event.h"

// Tells that another map is shown, which also brings its music.
class WorldmapController
{
public:
    using OnMapChange = Event<int>::Listener; // gets the map's id
    static inline Event<int> onMapChangeEvent;

    static void Init() { RaiseMapChangeEvent(1); }
    static void RaiseMapChangeEvent(int mapId);
};
