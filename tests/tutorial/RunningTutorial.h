#pragma once

#include "map/RunningMap.h"
#include "tutorial/TutorialCodes.h"
#include "tutorial/TutorialManage.h"

// A test of the tutorials. In all others everybody has been taught.
class RunningTutorial : public RunningMap
{
protected:
    RunningTutorial()
    {
        TutorialManage::isOff = false;
        TutorialManage::TutorialMap.clear();
    }
};
