#pragma once

#include "core/Single.h"
#include "tutorial/DataTutorial.h"

// Runs the tutorials.
class TutorialManage final : public Single<TutorialManage>
{
public:
    static inline std::vector<DataTutorialMap> TutorialMap;
    static inline std::vector<DataTutorialGamePlay> TutorialGamePlay; // of the hospital loaded last

    bool hasTutorial = false; // one runs
};
