/*
 * Ties component names to the classes that are made for them. RegisterPopups has to run before
 * anything asks for one of these names. Lookups go by the string and not by the class, so renaming
 * a class changes nothing for them as long as its string stays.
 */
#include "ui/RegisterPopups.h"

#include "hospital/McFashions.h"
#include "social/LoadSocial.h"
#include "startup/LoadingController.h"
#include "ui/AnimationController.h"
#include "ui/AreYouSure.h"
#include "ui/BubbleRewardController.h"
#include "ui/ClickZoomButton.h"
#include "ui/ColorLineFlyBoost.h"
#include "ui/EffectController.h"
#include "ui/MobileBlur.h"
#include "ui/OneItemReward.h"
#include "ui/RewardEffectItemController.h"
#include "ui/ScalerObj.h"
#include "ui/SelfDestruction.h"
#include "ui/TodayAnimation.h"
#include "ui/UIController.h"
#include "ui/UiScaler.h"
#include "ui/WarningController.h"

void RegisterPopups()
{
    ComponentTypes::Add<UIController>("UIController");
    ComponentTypes::Add<AnimationController>("AnimationController");
    ComponentTypes::Add<EffectController>("EffectController");
    // No header above bears this name; the class comes with one of the others.
    ComponentTypes::Add<MoveControl>("MoveControl");
    ComponentTypes::Add<WarningController>("WarningController");
    ComponentTypes::Add<AreYouSure>("AreYouSure");
    ComponentTypes::Add<ColorLineFlyBoost>("ColorLineFlyBoost");
    ComponentTypes::Add<RewardEffectItemController>("RewardEffectItemController");
    ComponentTypes::Add<BubbleRewardController>("BubbleRewardController");
    ComponentTypes::Add<MobileBlur>("MobileBlur");
    ComponentTypes::Add<UiScaler>("UiScaler");
    ComponentTypes::Add<OneItemReward>("OneItemReward");
    ComponentTypes::Add<ScalerObj>("ScalerObj");
    ComponentTypes::Add<ClickZoomButton>("ClickZoomButton");
    // A component of its own beside ClickZoomButton, so it needs its own name here.
    ComponentTypes::Add<ClickZoomOutButton>("ClickZoomOutButton");
    ComponentTypes::Add<SelfDestruction>("SelfDestruction");
    ComponentTypes::Add<TodayAnimation>("TodayAnimation");
    // These last two come from the social and startup folders, but are registered together with
    // the popups.
    ComponentTypes::Add<LoadSocial>("LoadSocial");
    ComponentTypes::Add<LoadingController>("LoadingController");
}
