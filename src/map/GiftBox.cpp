/*
 * Runs a gift box from its drop to the flight of its contents. Open prepares everything hidden,
 * Drop shows the box, and OpenBox, called by a tap or by the timer, starts Unpack, which reveals
 * the gifts and then the button. EarnGift sends each gift off, and the first landing reaches
 * Close, which destroys the popup and calls back. The gifts were given before, so this only shows
 * them.
 */
#include "map/GiftBox.h"

#include "core/Tween.h"
#include "data/DataManagerEvent.h"
#include "foundation/AudioManager.h"
#include "foundation/EventDispatcher.h"
#include "map/TopbarMapController.h"
#include "popups/EffectController.h"
#include "popups/ItemReward.h"
#include "popups/UIController.h"
#include "scene/Templates.h"
#include "ui/Canvas.h"
#include "ui/CanvasGroup.h"

namespace
{
constexpr const char* kOpens = "Opens";

bool IsMoney(REWARD_TYPE type)
{
    return type == REWARD_TYPE::COIN || type == REWARD_TYPE::GEM;
}
}

void GiftBox::Open(const std::vector<GameRewardItem>& wanted, std::function<void()> afterwards)
{
    closed = std::move(afterwards);
    Init();
    for (const auto& part : lid)
        part->Active(false);
    for (const auto& part : {animBoxReward->Object(), confetti, backpack, btn_Countinue->Object()})
        part->Active(false);
    Parent->DestroyChildren();
    for (const GameRewardItem& reward : wanted)
    {
        const auto icon = Templates::Create(item.name, Parent);
        icon->Get<ItemReward>()->typeBoost = reward.type;
        icon->Get<ItemReward>()->SetTextReward(reward.type, reward.quantity);
        gifts.push_back({reward, icon});
    }
    // The icons are built at scale 0, so none of them can be seen before the box is open.
    Parent->Scale(0);
    Get<Canvas>()->Order(UIController::IncreasePopupOrder(5));
    EventDispatcher::Instance.Dispatch(EventName::HideHandPlay);
    EventDispatcher::Instance.Dispatch(EventName::HideNavi);
    Later("Drop", 0.3, [this] { Drop(); });
}

void GiftBox::Drop()
{
    constexpr double kWaits = 0.8; // seconds for a tap
    ShowBox();
    // The wait covers the drop itself and then the time for a tap: a drop of 1 s makes the box
    // open by itself after 1.8 s.
    Later(kOpens, static_cast<double>(animBoxReward->Length(spawn)) + kWaits, [this] { OpenBox(); });
}

void GiftBox::OpenBox()
{
    // After a tap the timer is still running and would open the box a second time.
    Cancel(kOpens);
    AudioManager::Sound_BoxReward();
    GiftBoxBase::OpenBox();
    StartRoutine(Unpack());
}

Routine GiftBox::Unpack()
{
    const double opening = static_cast<double>(animBoxReward->Length(open));
    // The box may go only when its opening animation has played to the end; the lid and the gifts
    // then take its place.
    co_await Seconds{opening};
    animBoxReward->Object()->Active(false);
    for (const auto& part : lid)
        part->Active(true);
    ShowGifts();
    co_await Seconds{0.4};
    btn_Countinue->Object()->Active(true);
    btn_Countinue->Interactable(true);
    if (const auto group = btn_Countinue->Get<CanvasGroup>())
    {
        group->Alpha(0);
        group->FadeTo(1, 0.3f);
    }
}

void GiftBox::ShowGifts()
{
    if (const auto bar = TopbarMapController::Instance)
    {
        bar->ShowTopbarCustom(true, true, false, false, false, true);
        for (const auto& button : {bar->btnCoin, bar->btnGem}) // the store would open below the presents
            button->Interactable(false);
    }
    // Coins and gems fly to the top bar, so a box with nothing but money needs no backpack.
    backpack->Active(std::ranges::any_of(gifts, [](const Gift& gift) { return !IsMoney(gift.reward.type); }));
}

void GiftBox::EarnGift()
{
    // A second tap would send the same gifts off again.
    if (std::exchange(isClaim, true))
        return;
    AudioManager::PlaySoundClickBtn();
    btn_Countinue->Object()->Active(false);
    for (const Gift& gift : gifts)
        Fly(gift);
    // With no gifts nothing ever lands, so nothing else would close the popup.
    if (gifts.empty())
        Close();
}

// The first one to land lets the popup go.
void GiftBox::Fly(const Gift& gift)
{
    constexpr float kSeconds = 0.5f;
    const REWARD_TYPE type = gift.reward.type;
    if (!IsMoney(type))
        return EffectController::Instance->FlyObject(gift.icon, gift.icon->Position(), backpack->Position(), kSeconds,
                                                     0, Bound(this, &GiftBox::Close));
    // The icon of money is hidden, as the currency effect flies in its stead. The currency events
    // wait for the landing, so the numbers don't change too early.
    gift.icon->Scale(0);
    const auto landed = [type, close = Bound(this, &GiftBox::Close)]() mutable
    {
        DataManagerEvent::RaiseCurrencyEvents(type);
        close();
    };
    EffectController::Instance->IncreaseCurrency(gift.icon->Position(), type, gift.reward.quantity, landed, kSeconds);
}

void GiftBox::Close()
{
    // Every gift that lands comes here; only the first one sets the timer.
    if (std::exchange(isClosing, true))
        return;
    const auto end = [this]
    {
        // The callback is moved into a local before the object is destroyed, so it can still be
        // called afterwards.
        const auto call = std::exchange(closed, {});
        Object()->Destroy();
        if (call)
            call();
    };
    // The second gives the other gifts time to land; an empty box has none to wait for.
    Later("Close", gifts.empty() ? 0 : 1, end);
}
