#include "map/GiftBox.h"

#include "core/Tween.h"
#include "data/DataManagerEvent.h"
#include "foundation/AudioManager.h"
#include "foundation/EventDispatcher.h"
#include "levelflow/ItemReward.h"
#include "map/TopbarMapController.h"
#include "popups/EffectController.h"
#include "popups/UIController.h"
#include "scene/Templates.h"
#include "ui/Canvas.h"
#include "ui/CanvasGroup.h"

namespace
{
bool IsMoney(REWARD_TYPE type)
{
    return type == REWARD_TYPE::COIN || type == REWARD_TYPE::GEM;
}
}

void GiftBox::Open(const std::vector<GameRewardItem>& wanted, std::function<void()> afterwards)
{
    closed = std::move(afterwards);
    for (const auto& part : lid)
        part->Active(false);
    for (const auto& part : {box, confetti, backpack, goOn->Object()})
        part->Active(false);
    rewards->DestroyChildren();
    for (const GameRewardItem& reward : wanted)
    {
        const auto icon = Templates::Create(item.name, rewards);
        icon->Get<ItemReward>()->typeBoost = reward.type;
        icon->Get<ItemReward>()->SetTextReward(reward.type, reward.quantity);
        icon->Scale(0);
        gifts.push_back({reward, icon});
    }
    goOn->AddListener(Bound(this, &GiftBox::OnClaim));
    Get<Canvas>()->Order(UIController::IncreasePopupOrder(5));
    EventDispatcher::Instance.Dispatch(EventName::HideHandPlay);
    EventDispatcher::Instance.Dispatch(EventName::HideNavi);
    StartRoutine(Unpack());
}

Routine GiftBox::Unpack()
{
    AudioManager::Sound_BoxReward();
    co_await Seconds{0.3};
    box->Active(true);
    co_await Seconds{0.95};
    confetti->Active(true);
    co_await Seconds{0.35};
    box->Active(false);
    for (const auto& part : lid)
        part->Active(true);
    co_await Seconds{0.5};
    ShowGifts();
    co_await Seconds{0.6};
    goOn->Object()->Active(true);
    if (const auto group = goOn->Get<CanvasGroup>())
    {
        group->Alpha(0);
        group->FadeTo(1, 0.3f);
    }
}

void GiftBox::ShowGifts()
{
    constexpr float kGrow = 0.4f, kSettle = 0.2f;
    if (const auto bar = TopbarMapController::Instance)
        bar->ShowTopbarCustom(true, true, false, false, false, true);
    for (const Gift& gift : gifts)
    {
        Sequence().Then(ScaleTo(gift.icon, 1.1f, kGrow)).Then(ScaleTo(gift.icon, 1, kSettle)).Play(gift.icon);
        if (!IsMoney(gift.reward.type))
            backpack->Active(true);
    }
}

void GiftBox::OnClaim()
{
    if (std::exchange(isClaim, true))
        return;
    AudioManager::PlaySoundClickBtn();
    goOn->Object()->Active(false);
    for (const Gift& gift : gifts)
        Fly(gift);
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
    if (std::exchange(isClosing, true))
        return;
    const auto end = [this]
    {
        const auto call = std::exchange(closed, {});
        Object()->Destroy();
        if (call)
            call();
    };
    Later("Close", gifts.empty() ? 0 : 1, end);
}
