/*
 * Shows what is new in the running version and gives a present for it once. The rows come from the
 * static item: OnEnable makes a widget for each, and onClaim saves the rewards and sends the
 * widgets' effects off. When the effects report back, the popup waits a little, closes and runs
 * onHideCallBack, so whatever waits behind it goes on only then.
 */
#include "startup/UIThankUpdate.h"

#include "data/DataManager.h"
#include "foundation/AudioManager.h"
#include "foundation/Durations.h"
#include "foundation/GameConstan.h"
#include "foundation/GameRewards.h"
#include "foundation/GameSetting.h"
#include "foundation/GameUtils.h"
#include "foundation/I18nManager.h"
#include "popups/EffectController.h"
#include "popups/ItemReward.h"
#include "popups/TopbarManager.h"
#include "popups/UIController.h"
#include "scene/Templates.h"

namespace
{
constexpr SavedText kVersion{"CurrentVersion"};     // which this device has thanked for
constexpr DataKey::Key kThanked = "ThankedVersion"; // whose present the player has taken, on any device

// The claim passes over rows whose kind meets none of these tests, so nothing is saved for them.
bool CanGive(REWARD_TYPE type)
{
    return type == REWARD_TYPE::COIN || type == REWARD_TYPE::GEM || type == REWARD_TYPE::HEART ||
           GameRewards::BoosterOf(type) || GameRewards::IsTimed(type);
}

// Built anew from item at each call. The widgets and the claim agree on the rows only as long as
// item doesn't change in between.
std::vector<GameRewardItem> Present()
{
    return RewardsOf(UIThankUpdate::item.ListID, UIThankUpdate::item.ListReward);
}
}

bool UIThankUpdate::CanAutoShow()
{
    // The running version must be the one that strVersion names, and neither mark may hold it
    // already. The two marks do different work: a new device has no CurrentVersion yet, and there
    // the player's own ThankedVersion keeps the present from being offered again.
    return GameSetting::strVersion == GameConstan::AppVersion && kVersion() != GameConstan::AppVersion &&
           DataManager::GetDataModel().common.GetString(kThanked) != GameConstan::AppVersion;
}

void UIThankUpdate::OnCreate()
{
    btnClaim->RemoveListeners();
    btnClaim->AddListener(Bound(this, &UIThankUpdate::onClaim));
}

void UIThankUpdate::OnEnable()
{
    Instance = Ref<UIThankUpdate>(this);
    isClose = false;
    ShowUIReward();
    // The running version is part of the term, so 1.2 looks for "WhatNewIOS/Content_1.2"; without
    // such a term the common text is shown.
    const std::string news = std::string("WhatNewIOS/Content_") + GameConstan::AppVersion;
    Content->Text(I18nManager::GetTextI18n(I18nManager::CheckTermExist(news) ? news : "WhatNew/Content_Defauft"));
    constexpr float kSeconds = 0.2f;
    // Only y is moved, to 1. x is read again at each step, so the sideways place is kept.
    TweenNumber(Ref<Entity>(this), scroll->Position().y, 1, kSeconds,
                [this](float place) {
                    scroll->Position({scroll->Position().x, place});
                })
        .OnRealTime();
}

void UIThankUpdate::OnFirstFrame()
{
    if (TopbarManager::Instance)
        TopbarManager::Instance->ShowTopbarCustom(Object(), {.showGem = true, .showCoin = true, .showHeart = true},
                                                  true);
}

void UIThankUpdate::OnDisable()
{
    Instance = {};
    if (UIController::Instance)
        UIController::Instance->RemoveFormListPopup(Object());
}

void UIThankUpdate::ShowUIReward()
{
    // This runs each time the popup is enabled, so the old widgets go first or a second set would
    // join them.
    parentBoost->DestroyChildren();
    lstReward.clear();
    for (const GameRewardItem& reward : Present())
    {
        const auto widget = Templates::Create(itemReward.name, parentBoost)->Get<ItemReward>();
        widget->typeBoost = reward.type;
        // Timed rewards are shown as a length in minutes. Of the rest, kinds that come after GEM
        // get an "x": 3 reads "x3", while 50 of GEM reads "50".
        widget->SetNumberBoost(GameRewards::IsTimed(reward.type)
                                   ? Durations::Minutes(reward.quantity)
                                   : (reward.type > REWARD_TYPE::GEM ? "x" : "") + std::to_string(reward.quantity));
        lstReward.push_back(widget);
    }
}

void UIThankUpdate::onClaim()
{
    // The hidden button is the sign that the claim has run; another click that still arrives ends
    // here and gives nothing.
    if (!btnClaim->Object()->Active())
        return;
    btnClaim->Object()->Active(false);
    AudioManager::PlaySoundClickBtn();
    // Both marks are set before the first reward is saved, so CanAutoShow is false from here on.
    kVersion(GameConstan::AppVersion);
    DataManager::GetDataModel().common.SetString(kThanked, GameConstan::AppVersion);
    constexpr int kMinute = 60; // seconds
    for (const GameRewardItem& reward : Present())
    {
        if (!CanGive(reward.type))
            continue;
        // The table has minutes and the saved amount is in seconds: a timed 30 is saved as 1800,
        // while 30 of another kind stays 30.
        GameUtils::SaveGameRewardType(reward.type, reward.quantity * (GameRewards::IsTimed(reward.type) ? kMinute : 1),
                                      "ThankUpdate", TYPE_ECONOMY::EARN, "Reward_ThankUpdate", false);
        RewardsAds.push_back(reward);
    }
    ProcessRewardADSMap();
}

void UIThankUpdate::ProcessRewardADSMap()
{
    const auto effects = EffectController::Instance;
    // With no widget or no effects nothing would ever call CloseSoon, and the popup would stay
    // open without its button.
    if (lstReward.empty() || !effects)
        return Close();
    for (const auto& widget : lstReward)
        effects->CollectRewards(widget->typeBoost, widget->Object()->Position(),
                                effects->GetEndPosition(widget->typeBoost), Bound(this, &UIThankUpdate::CloseSoon),
                                true);
}

// Each widget's effect is given this as its callback. The first call sets isClose and starts the
// wait, and the others leave, so Close is scheduled once however many rewards there are.
void UIThankUpdate::CloseSoon()
{
    if (std::exchange(isClose, true))
        return;
    constexpr double kSeconds = 2.5;
    Later("Close", kSeconds, [this] { Close(); });
}

void UIThankUpdate::Close()
{
    if (TopbarManager::Instance)
        TopbarManager::Instance->UpdateTopBarState(Object());
    // Taken out of the object before it is destroyed, since the member mustn't be touched
    // afterwards. It runs last, when this popup is already on its way out.
    const auto next = std::move(onHideCallBack);
    Object()->Destroy();
    if (next)
        next();
}
