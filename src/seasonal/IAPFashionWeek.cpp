/*
 * Runs two shop popups of the Fashion Week. The first shows the outfit packs, with a lock on those
 * not yet open, and hands out the free last one; the second sells emeralds. WeekPacks decides what
 * is sold, open or taken, and UpdateUI only shows its answers. The callback for hiding is passed
 * on from popup to popup, so that whoever waits for it is called after the last of them.
 */
#include "seasonal/IAPFashionWeek.h"

#include "foundation/AudioManager.h"
#include "foundation/EventDispatcher.h"
#include "foundation/I18nExtension.h"
#include "popups/UIController.h"
#include "seasonal/WeekPacks.h"
#include "store/IAPRewardController.h"
#include "store/TableStore.h"

namespace
{
// There must be a pack for each place: at() throws if there are fewer, while surplus packs are
// left out.
void Fill(PopWindowsBase& popup, const std::vector<Ref<OfferPack>>& places, const std::vector<StoreItemData>& packs,
          const char* reportName)
{
    for (std::size_t i = 0; i < places.size(); ++i)
    {
        places[i]->SoldBy(popup, reportName);
        places[i]->Show(packs.at(i));
    }
}
}

void IAPFashionWeek::OnFirstFrame()
{
    ShowTopbar({.showGem = true, .showCoin = true, .showHeart = true});
    EventDispatcher::Instance.Dispatch(EventName::HideNavi);
}

void IAPFashionWeek::InitButtonEvents()
{
    PopWindowsBase::InitButtonEvents();
    On(buttons.at(WeekPacks::kFree - 1), &IAPFashionWeek::TakeFree);
    // Packs count from 1 and the lists from 0, hence the - 1 throughout. Locks and buttons need a
    // place for the free pack, too.
    for (int pack = 1; pack <= WeekPacks::kFree; ++pack)
        On(locks.at(static_cast<std::size_t>(pack - 1)), [this, pack] { OnClickShowText(pack); });
}

void IAPFashionWeek::UpdateUI()
{
    // The packs are filled before SetButton, which reads the sale from their data.
    Fill(*this, packs, WeekPacks::Outfits(), "IAPFashionWeek");
    for (int pack = 1; pack <= WeekPacks::kFree; ++pack)
        SetButton(pack);
    txtFree->Term(WeekPacks::IsTaken() ? "Event Fashion week/btn_claimed" : "Free");
}

void IAPFashionWeek::SetButton(int pack)
{
    const auto place = static_cast<std::size_t>(pack - 1);
    // There are three looks: an open pack has a live button and no lock, a taken free pack has a
    // dead button and no lock, and the rest have a dead button under a lock.
    const bool isOpen = WeekPacks::IsOpen(pack), isTaken = pack == WeekPacks::kFree && WeekPacks::IsTaken();
    const auto& button = buttons.at(place);
    button->Interactable(isOpen);
    button->Get<Image>()->Sprite(isOpen ? sprOpen : sprClosed);
    locks.at(place)->Object()->Active(!isOpen && !isTaken);
    // The free pack has a button but no OfferPack, so its place lies beyond the end of `packs`.
    if (place < packs.size())
        packs[place]->objSale->Active(isOpen && packs[place]->data.Sale > 0);
}

void IAPFashionWeek::OnClickShowText(int pack)
{
    AudioManager::PlaySoundClickBtn();
    const auto& lock = locks.at(static_cast<std::size_t>(pack - 1));
    const char* const why = pack == WeekPacks::kFree ? "IAP/Lock2" : "IAP/Lock1";
    UIController::ShowBubbleReward({.parent = Object(),
                                    .posSpawn = lock->Object()->Position() + Vec2{0, 0.5f},
                                    .text = I18nExtension::GetTextI18n(why),
                                    .opener = lock});
}

void IAPFashionWeek::TakeFree()
{
    AudioManager::PlaySoundClickBtn();
    const std::vector<GameRewardItem> outfit = WeekPacks::TakeFree();
    // Nothing was given, so the popup stays open with its callback.
    if (outfit.empty())
        return;
    // The callback moves to the reward popup before OnHide, which would otherwise find it still
    // here and run it too early.
    IAPRewardController::Open(outfit, std::exchange(onHideCallBack, {}));
    OnHide(false);
}

void IAPFashionWeek::ComeBackForFree(int bought)
{
    // Only buying the last sold pack brings the popup back, and only if the free one is open by
    // then. The callback that was waiting is taken out and wrapped: hiding now opens the popup
    // again, and that one gets the old callback.
    if (Instance && bought == WeekPacks::kSold && WeekPacks::IsOpen(WeekPacks::kFree))
        Instance->onHideCallBack = [waiting = std::exchange(Instance->onHideCallBack, {})]
        { UIController::InitUIFashionWeekIAP({}, {}, {}, waiting); };
}

void IAPFashionWeekEmerald::OnFirstFrame()
{
    ShowTopbar({.showGem = true, .showCoin = true, .showHeart = true});
    EventDispatcher::Instance.Dispatch(EventName::HideNavi);
}

void IAPFashionWeekEmerald::UpdateUI()
{
    // Asked for once, so that quantities and packs follow the same list; each pack sold needs its
    // label in txtQuantity.
    const std::vector<StoreItemData> sold = WeekPacks::Emeralds();
    Fill(*this, packs, sold, "UIFashionWeekIAPEmerald");
    for (std::size_t i = 0; i < sold.size(); ++i)
        txtQuantity.at(i)->Text(std::to_string(WeekPacks::EmeraldsOf(sold[i])));
}
