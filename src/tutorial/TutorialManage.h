#pragma once

#include "core/Single.h"
#include "foundation/NotBuilt.h"
#include "tutorial/DataTutorial.h"
#include "tutorial/TutorialOccasion.h"

#include <functional>
#include <string_view>

// Runs the tutorials. Until there are any, none runs and all count as done.
class TutorialManage final : public Single<TutorialManage>
{
public:
    static inline std::vector<DataTutorialMap> TutorialMap;
    static inline std::vector<DataTutorialGamePlay> TutorialGamePlay; // of the hospital loaded last

    bool hasTutorial = false;              // one runs
    static inline bool isTutorial = false; // a step runs: nobody comes, and nobody loses patience

    static bool HasTutorial(std::string_view) { return true; } // it was done

    static void SetTutorial(std::string_view, int) {} // 1: done

    // The first tutorial of that occasion that is still to be done; false when there is none.
    static bool InitStepTutorial(bool, TutorialOccasion, const std::function<void()>& FinshCallBack = {})
    {
        NotBuilt("tutorials");
        if (FinshCallBack)
            FinshCallBack();
        return false;
    }
    static bool InitStepTutorialMap(bool isMap, TutorialOccasion typeShow,
                                    const std::function<void()>& FinshCallBack = {})
    {
        return InitStepTutorial(isMap, typeShow, FinshCallBack);
    }
    static void StopOnTutorials() {}

    Ref<GameObject> objBlock; // takes all taps while a tutorial is on its way
};
