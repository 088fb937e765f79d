/*
 * Presents the welcome-back reward group by group and lets its items fly off on a claim.
 * TakeReward already runs when the popup is created, so the button only drives the show: OnClaim
 * plays the exit animation, Collect starts the flights, and a timer closes the popup.
 */
#include "retention/WelcombackNew.h"

#include "data/DataManagerEvent.h"
#include "foundation/AudioManager.h"
#include "foundation/EventDispatcher.h"
#include "foundation/GameConfigManager.h"
#include "retention/ClaimFlight.h"
#include "retention/TableRewardWCB.h"
#include "retention/WelcomeBackManager.h"

namespace
{
constexpr const char* kClose = "Close";
}

void WelcombackNew::OnCreate()
{
    PopWindowsBase::OnCreate();
    LoadReward();
    WelcomeBackManager::TakeReward();
}

void WelcombackNew::LoadReward()
{
    groupReward->DestroyChildren();
    // Collect needs these views later. The list is only added to, which fits the single call from
    // OnCreate.
    for (const GameRewardItem& reward : GameConfigManager::Instance->tableRewardWCB.Rewards)
        items.push_back(ItemReward::Create(itemReward, groupReward, reward));
}

void WelcombackNew::OnEnable()
{
    PopWindowsBase::OnEnable();
    AudioManager::PlaySoundGemRiseUp();
    StartRoutine(DelayAnim());
}

// Who closes it without "Claim" has the present all the same.
void WelcombackNew::OnDisable()
{
    PopWindowsBase::OnDisable();
    // The currency events come only now, although TakeReward ran in OnCreate, and they come
    // whichever way the popup closes.
    for (const GameRewardItem& reward : GameConfigManager::Instance->tableRewardWCB.Rewards)
        DataManagerEvent::RaiseCurrencyEvents(reward.type);
}

void WelcombackNew::OnFirstFrame()
{
    ShowTopbar({.showGem = true, .showCoin = true, .showHeart = true}, false);
    EventDispatcher::Instance.Dispatch(EventName::HideNavi);
}

void WelcombackNew::InitButtonEvents()
{
    PopWindowsBase::InitButtonEvents();
    On(btnClaim, &WelcombackNew::OnClaim);
}

Routine WelcombackNew::DelayAnim()
{
    // Hides all groups before the first wait, so none shows ahead of its turn. With three groups
    // the last appears about 0.5 seconds after the first.
    for (const auto& group : Groupobj)
        group->Active(false);
    for (const auto& group : Groupobj)
    {
        group->Active(true);
        co_await RealSeconds{0.25};
    }
}

void WelcombackNew::OnClaim()
{
    AudioManager::PlaySoundClickBtn();
    // Switched off before the wait, so a second press can't start the flights twice.
    btnClaim->Interactable(false);
    StartRoutine(IEDelayClaim());
}

Routine WelcombackNew::IEDelayClaim()
{
    claimGoes->Play("goesAway");
    headerGoes->Play("goesAway");
    co_await Seconds{0.5};
    Collect();
}

void WelcombackNew::Collect()
{
    const auto closeSoon = [this]
    {
        // Every flight gets this callback, so it may run several times; only the first call sets
        // the timer, and the popup closes one second after it.
        if (!IsPending(kClose))
            Later(kClose, 1, [this] { OnHide(true); });
    };
    for (const auto& item : items)
    {
        ClaimFlight::Start(item->typeBoost, item->Object()->Position(), Bound(this, closeSoon));
        item->Object()->Active(false);
    }
    // Without items no flight would call closeSoon, and the popup would stay open with its button
    // switched off.
    if (items.empty())
        closeSoon();
}
