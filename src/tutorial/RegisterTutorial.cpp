/*
 * Registers the tutorial components, tables and steps, and gives BackKey a test that tells whether
 * a lesson is running.
 */
#include "tutorial/RegisterTutorial.h"

#include "draw/Spotlight.h"
#include "popups/BackKey.h"
#include "tutorial/TutorialConversation.h"
#include "tutorial/TutorialGetPostion.h"
#include "tutorial/TutorialManage.h"
#include "tutorial/TutorialTarget.h"
#include "tutorial/UITutorialPlus.h"
#include "ui/Canvas.h"

namespace
{
bool IsTeaching()
{
    const auto lessons = TutorialManage::Instance;
    // The checks go from left to right: without a manager, or without a tutorial, the target is
    // never touched. A mere hint doesn't count as teaching.
    return lessons && lessons->hasTutorial && !lessons->tutorialTarget->isHint;
}
}

void RegisterTutorial()
{
    ComponentTypes::Add<TutorialConversation>("TutorialConversation");
    ComponentTypes::Add<TutorialGetPostion>("TutorialGetPostion");
    ComponentTypes::Add<TutorialManage>("TutorialManage");
    ComponentTypes::Add<TutorialTarget>("TutorialTarget");
    ComponentTypes::Add<UITutorialPlus>("UITutorialPlus");
    RegisterTutorialTables();
    RegisterTutorialSteps();
    BackKey::Add(IsTeaching);
}
