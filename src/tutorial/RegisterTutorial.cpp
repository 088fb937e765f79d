#include "tutorial/RegisterTutorial.h"

#include "popups/BackKey.h"
#include "tutorial/TutorialManage.h"
namespace
{
bool IsTeaching()
{
    return TutorialManage::Instance && TutorialManage::Instance->hasTutorial;
}
}

void RegisterTutorial()
{
    RegisterTutorialTables();
    RegisterTutorialSteps();
    BackKey::Add(IsTeaching);
}
