#include "tutorial/RegisterTutorial.h"

#include "draw/Spotlight.h"
#include "popups/BackKey.h"
#include "tutorial/TutorialConversation.h"
#include "tutorial/TutorialManage.h"
#include "tutorial/TutorialTarget.h"
#include "ui/Canvas.h"

namespace
{
bool IsTeaching()
{
    return TutorialManage::Instance && TutorialManage::Instance->hasTutorial;
}
}

void RegisterTutorial()
{
    ComponentTypes::Add<TutorialConversation>("TutorialConversation");
    ComponentTypes::Add<TutorialManage>("TutorialManage");
    ComponentTypes::Add<TutorialTarget>("TutorialTarget");
    RegisterTutorialTables();
    RegisterTutorialSteps();
    RegisterLevelCodes();
    RegisterMapCodes();
    BackKey::Add(IsTeaching);
}
