/*
 * Lets the blocking screen go after a wait in real time, or hides it at once if it is not active.
 */
#include "popups/LoadSocial.h"

#include "popups/UIController.h"

void LoadSocial::OnDisable()
{
    // Another one may have taken the place meanwhile, and its entry must stay.
    if (Instance == Ref<LoadSocial>(this))
        Instance = {};
    if (UIController::Instance)
        UIController::Instance->RemoveFormListPopup(Object());
}

void LoadSocial::SefDestroyLoad(float timewait)
{
    leaving.Stop();
    if (Object()->ActiveInTree())
        leaving = StartRoutine(Leave(timewait));
    else
        Object()->Active(false);
}

Routine LoadSocial::Leave(float seconds)
{
    co_await RealSeconds{seconds};
    if (once)
        Object()->Destroy();
    else
        Object()->Active(false);
}
