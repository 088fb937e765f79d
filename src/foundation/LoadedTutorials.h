#pragma once

#include "foundation/DataTutorial.h"

// What the nurse explains on the map, and in the hospital loaded last.
struct LoadedTutorials
{
    static inline std::vector<DataTutorialMap> TutorialMap;
    static inline std::vector<DataTutorialGamePlay> TutorialGamePlay;
};
