#include "testers/PopupTour.h"

#include "foundation/CheatQA.h"
#include "popups/UIController.h"

void PopupTour::Next()
{
    static constexpr const char* kStops[] = {"UISetting",
                                             "UIDailyBonus",
                                             "UILostHeart",
                                             "UIEditProfile",
                                             "UIAchievement",
                                             "UIStore",
                                             "UISpecialOffer",
                                             "UIStarterPack",
                                             "UIPiggyBank",
                                             "UIPiggyBankInfo",
                                             "",
                                             "",
                                             "UIGamePause",
                                             "UIGameLose",
                                             "UIGameWin",
                                             "UIQuitGameplay",
                                             "UIRestartGameplay",
                                             "UINeedMore",
                                             "UIGameplay",
                                             "UIThankUpdate"};
    UIController& screen = *UIController::Instance;
    const auto stop = static_cast<std::size_t>(CheatQA::Instance->indexUI++);
    if (screen.currentPopup)
        screen.currentPopup->Destroy();
    if (stop < std::size(kStops) && *kStops[stop])
        screen.OpenByName(kStops[stop]);
}
