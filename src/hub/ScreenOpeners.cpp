/*
 * Opens popups and screens whose template or contents depend on the state of the game. The
 * choosers are built from small functions that name a template by config, hospital, season or
 * fashion week. Other popups go through OpenPopupWindows with a fill function that sets their
 * data. Screens outside that path are made by Add, which checks the template first and keeps the
 * game moving when it is missing.
 */
#include "popups/ScreenOpeners.h"

#include "foundation/GameConfigManager.h"
#include "foundation/GameSetting.h"
#include "foundation/GameUtils.h"
#include "foundation/LogMissing.h"
#include "foundation/TableGameConfig.h"
#include "hospital/DecorateManager.h"
#include "hospital/HospitalObjects.h"
#include "hospital/NewItem.h"
#include "levelflow/UnlockNewHos.h"
#include "map/BoxReward2020.h"
#include "map/MapButtonController.h"
#include "map/MapNavigationController.h"
#include "minigames/UIInfoMinigame.h"
#include "offers/GreatDealsManager.h"
#include "popups/UIController.h"
#include "scene/Templates.h"
#include "seasonal/DataFashionWeek.h"
#include "seasonal/SeasonPassManager.h"
#include "services/ConfigAdsInter.h"
#include "services/MaxController.h"
#include "startup/UIThankUpdate.h"
#include "store/ConvertController.h"

namespace
{
using Callback = ScreenOpeners::Callback;

// Shows an interstitial for the pause screen if the current mode allows one. Endless play and
// normal levels each have their own check, and the level check also takes the level number.
void ShowAdsInterGamepause()
{
    if (!GameUtils::CheckHasInternet())
        return;
    // The two labels differ in the capital P, which keeps endless and normal pauses apart; they
    // aren't interchangeable.
    const char* const place = GameSetting::IsEndLess() ? "GamePause" : "Gamepause";
    if (GameSetting::IsEndLess() ? ConfigAdsInter::CheckShowAdsInterGameEndLess()
                                 : ConfigAdsInter::CheckShowAdsInterGamepause(GameSetting::Num_Levels))
        MaxController::Instance->ShowInterstitial(place);
}

PopupChoice Book()
{
    // Sorting has to be done before the choice is returned, so that the book opens on a list
    // already in order.
    DecorateManager::SortListDecor();
    return {UIConstants::UIAchievement};
}

PopupChoice LevelStart()
{
    // Any value but 0 selects the second layout of the level popup.
    const bool second = GameConfigManager::Instance->tableGameConfig.ControlUpgrade_ABTest != 0;
    return {second ? UIConstants::UISellectLevelNew : UIConstants::UISellectLevel};
}

PopupChoice Upgrades()
{
    return {UIConstants::UIUpgrade + std::to_string(GameSetting::IDHospital())};
}

PopupChoice GreatDeals()
{
    const int look = GreatDealsManager::Group().TypeUI;
    // Looks 1 to 4 have templates of their own, so 3 adds "3" to the name. Any other number, such
    // as 0 or 5, falls back to the plain name.
    return {UIConstants::UIGreatDeals + (look >= 1 && look <= 4 ? std::to_string(look) : "")};
}

// The pack's own template where the season has one.
PopupChoice OfSeason(const char* path, const char* nameInPack)
{
    return {path, SeasonPassManager::LoadObject(nameInPack), true};
}

PopupChoice OfFashionWeek(const char* path, const std::string& nameInPack, bool isSeasonPass)
{
    // The pack's template carries the bundle number at its end: with bundle 2, "UIFashionWeek" is
    // looked up as "UIFashionWeek2". The path without a number goes along as the ordinary
    // template.
    return {path, Week().LoadObject(nameInPack + std::to_string(Week().IDBundle())), isSeasonPass};
}

// The component of a new screen. Where there is none, what should come after it comes at once.
template <class T>
Ref<T> Add(const std::string& path, const Callback& after)
{
    // Looks at the template before a screen is made from it, so a template without the wanted
    // component never leaves a half-working screen on display.
    const auto model = Templates::Find(path);
    if (model && model->Get<T>())
        return UIController::Instance->AddScreen(path)->Get<T>();
    LogMissing(path);
    // Keeps a chain of steps from stopping at a missing screen. The empty result then tells the
    // caller to skip its own setup, so the callback isn't handed over a second time.
    if (after)
        after();
    return {};
}
}

// The choosers receive functions, not finished choices. These constants are built at program
// start, when config, hospital and season can't be read yet; the functions read them when they
// run.
const PopupChooser ScreenOpeners::InitUIAchievement{Book};
const PopupChooser ScreenOpeners::InitUISellectLevel{LevelStart};
const PopupChooser ScreenOpeners::InitUIUpgrade{Upgrades};
const PopupChooser ScreenOpeners::InitUIGreatDeals{GreatDeals};
const PopupChooser ScreenOpeners::InitUISeasonPass{[] { return OfSeason(UIConstants::UISeasonPass, "UISeasonPass"); }};
// The name in the pack has a small p, unlike the constant. It is looked up as text, so the
// spelling must stay as it is in the pack.
const PopupChooser ScreenOpeners::InitUISSPIntro{[] { return OfSeason(UIConstants::UISSPIntro, "UISSpIntro"); }};
const PopupChooser ScreenOpeners::InitUISSPGoldPass{[]
                                                    { return OfSeason(UIConstants::UISSPGoldPass, "UISSPGoldPass"); }};
const PopupChooser ScreenOpeners::InitUISSPInfo{[] { return OfSeason(UIConstants::UISSPInfo, "UISSPInfo"); }};
const PopupChooser ScreenOpeners::InitUIFashionWeek{
    [] { return OfFashionWeek(UIConstants::UIFashionWeek, "UIFashionWeek", false); }};
const PopupChooser ScreenOpeners::InitUIFashionWeekIAP{
    [] { return OfFashionWeek(UIConstants::UIFashionWeekIAP, "UIFashionWeekIAP", true); }};
const PopupChooser ScreenOpeners::InitUIFashionWeekIAPEmerald{
    [] { return OfFashionWeek(UIConstants::UIFashionWeekIAPEmerald, "UIFashionWeekIAPEmerald", true); }};

void ScreenOpeners::InitUIGamePause()
{
    // The ad function stands in the place of onShow, so the ad check belongs to the popup's
    // appearance and not to its closing.
    UIController::Instance->OpenPopupWindows(UIConstants::UIGamePause, {}, {}, ShowAdsInterGamepause);
}

void ScreenOpeners::InitUIMapNavigation(std::any args, Callback onShow, Callback onHide, int idNewHos)
{
    // Carries the hospital number by value, as the popup is filled through a callback and not
    // here.
    const auto fill = [idNewHos](Ref<MapNavigationController> popup) { popup->IDNewHos = idNewHos; };
    UIController::Instance->OpenPopupWindows(UIConstants::UIMapNavigation, fill, std::move(args), std::move(onShow),
                                             std::move(onHide));
}

void ScreenOpeners::InitUIConvert(INSUFFICIENT_TYPE insufficientType, int insufficientCurrency, Callback onConvert,
                                  bool showAtShop, std::any args, Callback onShow, Callback onHide)
{
    // Copies all it needs, onConvert included, so it stays valid if the popup is filled after this
    // method has returned.
    const auto fill = [=](Ref<ConvertController> popup)
    { popup->SetUIAndData(insufficientType, insufficientCurrency, onConvert, showAtShop); };
    UIController::Instance->OpenPopupWindows(UIConstants::UIConvert, fill, std::move(args), std::move(onShow),
                                             std::move(onHide));
}

void ScreenOpeners::InitUIInfoMinigame(std::any args, Callback onShow, Callback onHide)
{
    const auto fill = [](Ref<UIInfoMinigame> popup) { popup->SetData(); };
    UIController::Instance->OpenPopupWindows(UIConstants::UIInfoMinigame, fill, std::move(args), std::move(onShow),
                                             std::move(onHide));
}

void ScreenOpeners::InitUIRewardSSP(PopupLoaded onLoaded, std::any args, Callback, Callback)
{
    UIController::Instance->OpenPopupWindows(UIConstants::UIRewardSSP, onLoaded, std::move(args));
}

// The next step is given both to Add and to the item, but just one of them gets to use it: Add
// runs it when the screen is missing, otherwise the item receives it with its data.
void ScreenOpeners::InitNewItemDecor(const ItemDecorCfg& _item, Callback nextStep)
{
    if (const auto item = Add<NewItem>("Prefabs/NewItemDecor", nextStep))
        item->ShowInfo(_item, nextStep);
}

// Follows the same rule as InitNewItemDecor: callBack goes to the box, or runs at once when there
// is no box to show.
void ScreenOpeners::InitRewardBoxDecor(int Rank, const std::vector<int>& lstID, const std::vector<int>& lstReward,
                                       bool isNewStar, Callback callBack)
{
    if (const auto box = Add<BoxReward2020>("Prefabs/BoxReward", callBack))
        box->SetData(Rank, lstID, lstReward, isNewStar, callBack);
}

// Here too, action either goes to the popup with the ids and rewards or runs straight away if the
// template fails the check.
void ScreenOpeners::InitUnlockNewHos(int idNewHos, const std::vector<int>& lstID, const std::vector<int>& lstReward,
                                     Callback action)
{
    if (const auto popup = Add<UnlockNewHos>("Prefabs/UnlockNewHos", action))
        popup->SetData(idNewHos, lstID, lstReward, action);
}

void ScreenOpeners::InitThankUpdate(Callback onHideCallBack)
{
    // A ControlThanksfor of 1 picks the template for a new hospital; other values get the general
    // one.
    const char* const path =
        GameSetting::ControlThanksfor == 1 ? "Prefabs/UI/Map/UIThankUpdateNewHos" : "Prefabs/UI/Map/UIThankUpdate";
    const auto popup = Add<UIThankUpdate>(path, onHideCallBack);
    if (!popup)
        return;
    // The callback is moved only now, because Add may have had to call it. On the early return
    // above it has already run.
    popup->onHideCallBack = std::move(onHideCallBack);
    UIController::Instance->AddToListPopup(popup->Object());
}

void ScreenOpeners::InitUIWarningNoAds()
{
    // Uses AddScreen directly, since no component has to be filled here. If no screen comes back,
    // nothing is listed and nothing is logged.
    if (const auto popup = UIController::Instance->AddScreen("Prefabs/UI/Map/UIWarningAds"))
        UIController::Instance->AddToListPopup(popup);
}

void ScreenOpeners::InitUnlockLevel()
{
    UIController::Instance->OpenPopupWindows("Prefabs/UI/Map/UIUnlockLevel");
}

// Builds the floor of the current hospital; for hospital 3 the object is named "Hospital3" and the
// path ends in 3 too. A failure is logged, but the empty reference is still returned, so the
// caller has to test it.
Ref<GameObject> ScreenOpeners::InitHospital()
{
    const std::string hospital = std::to_string(GameSetting::IDHospital()), path = UIConstants::Hospital + hospital;
    const auto floor = HospitalObjects::Create("Hospital" + hospital, path);
    if (!floor)
        LogMissing(path);
    return floor;
}
