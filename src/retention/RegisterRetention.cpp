/*
 * Connects the achievement, album, daily and welcome-back screens with the rest of the game:
 * tables, template components, map steps and buttons, daily resets, tutorial codes and showcases.
 * RegisterRetention only hands over functions and names; the callbacks do their work later, when
 * the map, a new day or a showcase calls them. The three map steps defined here share one pattern:
 * return false if there is nothing to show, otherwise open a popup, give it next and return true.
 */
#include "retention/RegisterRetention.h"

#include "data/NewDay.h"
#include "foundation/AudioManager.h"
#include "foundation/ConnectDB.h"
#include "map/MapButtonBase.h"
#include "map/MapButtonController.h"
#include "map/MapButtonRule.h"
#include "map/MapChain.h"
#include "map/MapController.h"
#include "popups/Showcase.h"
#include "popups/UIController.h"
#include "retention/AchievementController.h"
#include "retention/AchievementItemController.h"
#include "retention/AchievementManager.h"
#include "retention/AchievementNotiController.h"
#include "retention/AchievementTab.h"
#include "retention/AlbumTab.h"
#include "retention/ConstructionItemController.h"
#include "retention/DailyBonusController.h"
#include "retention/DailyBonusManager.h"
#include "retention/DailyRewardController.h"
#include "retention/DailyRewardManager.h"
#include "retention/DecorationTab.h"
#include "retention/MysteriousGift.h"
#include "retention/MysteriousGiftController.h"
#include "retention/NeedMoreCard.h"
#include "retention/PatientItemController.h"
#include "retention/RewardWelcomeBackController.h"
#include "retention/WelcombackNew.h"
#include "retention/WelcomeBackController.h"
#include "retention/WelcomeBackManager.h"

namespace
{
using Next = MapChain::Next;

bool ShowDailyBonus(const Next& next)
{
    // False means that no popup took next. A step that returned true without passing next on would
    // leave nobody holding it.
    if (!DailyBonusManager::CanAutoShowPopup())
        return false;
    UIController::InitUIDailyBonus({}, {}, {}, next);
    return true;
}

bool WelcomeBack(const Next& next)
{
    // The check comes before anything is opened, so a player who isn't due sees nothing of this
    // step.
    if (!WelcomeBackManager::CheckShowWelcomBack())
        return false;
    UIController::InitUIRewardWelcomeBack({}, {}, {}, next);
    return true;
}

bool ShowReachedAchievement(const Next& next)
{
    // The list is only looked at here, not emptied, so this step opens the popup again as long as
    // ids remain in it.
    if (AchievementManager::listIDRecomment.empty())
        return false;
    UIController::InitUIAchievementNoti({}, {}, {}, next);
    return true;
}

void OpenWelcomeBack()
{
    AudioManager::PlaySoundClickBtn();
    // One button serves two screens: the board once the welcome back has started, the start screen
    // before that.
    WelcomeBackManager::IsStarted() ? UIController::InitUIWelcomeBack() : UIController::InitUIWelcomeBackStart();
}

// Its time runs once the player has seen the first day.
void FillWelcomeBack(MapButtonBase& button)
{
    const bool runs = WelcomeBackManager::GetTimeCountDown() > 0;
    button.SetActiveGoTimeCountdown(runs);
    // Passes GetTimeCountDown itself and not the number just read, so the button can ask for the
    // time left anew. At 0 seconds or less the clock is hidden and no countdown is set up.
    if (runs)
        button.CountDown(WelcomeBackManager::GetTimeCountDown,
                         [] { MapButtonController::CheckButton(WelcomeBackManager::kButton); });
}

void AddComponents()
{
    // The strings are what templates use to name a component, so they must keep matching the
    // templates even if a class is renamed. A new component of this folder needs a line here as
    // well.
    ComponentTypes::Add<AchievementController>("AchievementController");
    ComponentTypes::Add<AchievementTab>("AchievementTab");
    ComponentTypes::Add<AchievementItemController>("AchievementItemController");
    ComponentTypes::Add<AchievementNotiController>("AchievementNotiController");
    ComponentTypes::Add<AlbumTab>("AlbumTab");
    ComponentTypes::Add<PatientItemController>("PatientItemController");
    ComponentTypes::Add<DailyBonusController>("DailyBonusController");
    ComponentTypes::Add<DailyBonusItemController>("DailyBonusItemController");
    ComponentTypes::Add<DailyRewardController>("DailyRewardController");
    ComponentTypes::Add<WelcombackNew>("WelcombackNew");
    ComponentTypes::Add<WelcomeBackController>("WelcomeBackController");
    ComponentTypes::Add<ItemWelcomeBackDay>("ItemWelcomeBackDay");
    ComponentTypes::Add<RewardWelcomeBackController>("RewardWelcomeBackController");
    ComponentTypes::Add<MysteriousGiftController>("MysteriousGiftController");
    ComponentTypes::Add<NeedMoreCard>("NeedMoreCard");
    ComponentTypes::Add<ConstructionItemController>("ConstructionItemController");
    ComponentTypes::Add<DecorationTab>("DecorationTab");
}

void AddToMap()
{
    // This step goes straight to the map's own function; the other three use the functions above,
    // which test their condition first.
    MapChain::Fill(MapStep::CanAutoShowPopupDeco, MapController::ShowWhatToBuild);
    MapChain::Fill(MapStep::CanAutoShowDailyBonus, ShowDailyBonus, MapTurn::Aside);
    MapChain::Fill(MapStep::CanAutoWelcomeBack, WelcomeBack);
    MapChain::Fill(MapStep::CanAutoShowAchievementNoti, ShowReachedAchievement, MapTurn::Aside);
    MapButtonRule::Add({.name = DailyRewardManager::kButton,
                        .column = MapButtonRule::Column::Offers,
                        .isShown = DailyRewardManager::CanShowButton,
                        .onTap = [] { MapButtonController::OnClickBtnDailyReward(); },
                        .secondsLeft = DailyRewardManager::GetTimeCountDown});
    // FillWelcomeBack passes the same kButton to CheckButton, so both places must go on naming one
    // button. The daily reward gives its time through secondsLeft, while this button sets its
    // clock in fill, which also hides it when no time runs.
    MapButtonRule::Add({.name = WelcomeBackManager::kButton,
                        .column = MapButtonRule::Column::Events,
                        .isShown = WelcomeBackManager::IsOpen,
                        .onTap = OpenWelcomeBack,
                        .fill = FillWelcomeBack});
}

void AddShowcases()
{
    const std::pair<const char*, int> pages[] = {{"Achievements", AchievementController::kAchievements},
                                                 {"Decorations", AchievementController::kConstruction},
                                                 {"Album", AchievementController::kPatients}};
    // The capture copies page, because the stored lambda outlives both the loop and the pages
    // array. Captured by reference, it would read a local that is gone when the showcase opens.
    for (const auto& [name, page] : pages)
        Showcase::Add(name,
                      [page = page]
                      {
                          ConnectDB::LoadDataDecorate(); // which the map does otherwise
                          // The tab is chosen in a callback that receives the book, so nothing
                          // here has to reach for the screen before it exists.
                          const auto choose = [page](Ref<AchievementController> book) { book->SelectTab(page); };
                          UIController::InitUIAchievement(choose);
                      });
    Showcase::Add("UIAchievementNoti",
                  []
                  {
                      // Replaces the list that ShowReachedAchievement tests, so there is an
                      // achievement to show whatever the player has reached.
                      AchievementManager::listIDRecomment = {4};
                      UIController::InitUIAchievementNoti();
                  });
}
}

void RegisterRetention()
{
    RegisterRetentionTables();
    AddComponents();
    AddToMap();
    // Both resets are only handed over here; registering them clears nothing yet.
    NewDay::Add(MysteriousGift::ResetData);
    NewDay::Add(DailyRewardManager::ResetData);
    RegisterRetentionCodes();
    AddShowcases();
}
