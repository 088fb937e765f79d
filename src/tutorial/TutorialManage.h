#pragma once

#include "tutorial/DataTutorial.h"

// Runs the tutorials.
class TutorialManage final
{
public:
    static inline std::vector<DataTutorialMap> TutorialMap;
    static inline std::vector<DataTutorialGamePlay> TutorialGamePlay; // of the hospital loaded last
};
