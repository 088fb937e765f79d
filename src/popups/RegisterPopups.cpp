/*
 * Ties the names that templates use for components to the C++ classes behind them. It has to run
 * before a template that uses one of these names is built.
 */
#include "popups/RegisterPopups.h"

#include "popups/AnimationController.h"
#include "popups/AreYouSure.h"
#include "popups/BubbleRewardController.h"
#include "popups/ClickZoomButton.h"
#include "popups/ColorLineFlyBoost.h"
#include "popups/EffectController.h"
#include "popups/ItemReward.h"
#include "popups/LoadSkinMCFashion.h"
#include "popups/LoadSocial.h"
#include "popups/LoadingController.h"
#include "popups/McFashions.h"
#include "popups/MobileBlur.h"
#include "popups/OneItemReward.h"
#include "popups/QuitGameController.h"
#include "popups/RewardEffectItemController.h"
#include "popups/SaveWarning.h"
#include "popups/ScalerObj.h"
#include "popups/SelfDestruction.h"
#include "popups/TodayAnimation.h"
#include "popups/TopbarManager.h"
#include "popups/UIController.h"
#include "popups/UiScaler.h"
#include "popups/WarningController.h"

void RegisterPopups()
{
    // The string is what the templates refer to, while the type in the angle brackets is what the
    // compiler checks. Renaming a class therefore leaves the templates working as long as its
    // string stays; changing the string means changing the templates as well.
    ComponentTypes::Add<UIController>("UIController");
    ComponentTypes::Add<AnimationController>("AnimationController");
    ComponentTypes::Add<EffectController>("EffectController");
    // No include above bears this name; the class comes in with one of the other headers, so
    // removing an include that seems unneeded can break this line.
    ComponentTypes::Add<MoveControl>("MoveControl");
    ComponentTypes::Add<WarningController>("WarningController");
    ComponentTypes::Add<AreYouSure>("AreYouSure");
    ComponentTypes::Add<ColorLineFlyBoost>("ColorLineFlyBoost");
    ComponentTypes::Add<RewardEffectItemController>("RewardEffectItemController");
    ComponentTypes::Add<BubbleRewardController>("BubbleRewardController");
    ComponentTypes::Add<MobileBlur>("MobileBlur");
    ComponentTypes::Add<UiScaler>("UiScaler");
    ComponentTypes::Add<ItemReward>("ItemReward");
    ComponentTypes::Add<OneItemReward>("OneItemReward");
    ComponentTypes::Add<QuitGameController>("QuitGameController");
    ComponentTypes::Add<ScalerObj>("ScalerObj");
    ComponentTypes::Add<ClickZoomButton>("ClickZoomButton");
    // Registered apart from ClickZoomButton, since each component class needs an entry of its own.
    ComponentTypes::Add<ClickZoomOutButton>("ClickZoomOutButton");
    ComponentTypes::Add<SelfDestruction>("SelfDestruction");
    ComponentTypes::Add<TodayAnimation>("TodayAnimation");
    ComponentTypes::Add<SaveWarning>("SaveWarning");
    ComponentTypes::Add<LoadSocial>("LoadSocial");
    ComponentTypes::Add<LoadingController>("LoadingController");
    ComponentTypes::Add<McFashions>("McFashions");
    ComponentTypes::Add<LoadSkinMCFashion>("LoadSkinMCFashion");
    // A new component of this folder needs its include above and an entry here.
    ComponentTypes::Add<TopbarManager>("TopbarManager");
}
