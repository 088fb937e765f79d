/*
 * Shows one piece of clothing in the state that its look gives: worn, owned, for sale, from an
 * event or coming soon. SetData fills in the texts and calls Refresh, which sets the buttons and
 * starts a countdown while time is left. The bubble opens and closes apart from that.
 */
#include "hospital/ItemFashion.h"

#include "foundation/GameUtils.h"
#include "foundation/MonoExtensions.h"
#include "ui/Canvas.h"

namespace
{
constexpr const char *kShow = "AniShowbbfs", *kHide = "AniHidebbfs";
}

bool ItemFashion::SetData(const Wardrobe::Part& shown)
{
    part = shown;
    const TableFashion& row = part.row;
    const SpriteName icon = GameUtils::GetRewardIcon(Wardrobe::RewardOf(part.kind), REWARD_SIZE::LARGE, row.ID);
    // Returns before anything is shown, so the caller has to deal with an item that was turned
    // down.
    if (!icon || part.GetLook() == Wardrobe::Look::Hidden)
        return false;
    img_Icon->Sprite(icon);
    txtHeader->Term("Fashion/" + row.KeyI2);
    txtPrice->Text(std::to_string(row.Price));
    if (!row.Collect.empty())
        txtEvent->Term("Fashion/" + row.Collect);
    if (!row.KeyI2Lock.empty())
        txtBubble->Term("Fashion/" + row.KeyI2Lock);
    objBubble->Object()->Active(false);
    Refresh();
    return true;
}

void ItemFashion::Refresh()
{
    using enum Wardrobe::Look;
    const Wardrobe::Look look = part.GetLook();
    btnChosen->Active(look == Worn);
    btnPuton->Object()->Active(look == Owned);
    btnBuy->Object()->Active(look == ForGems);
    btnEvent->Object()->Active(look == FromEvent);
    img_lock->Active(look == FromEvent || look == ComingSoon);
    objLocked->Active(look == ComingSoon);
    // Refresh can run again at any time; stopping first keeps a second countdown from running
    // beside the old one.
    countdown.Stop();
    objTime->Active(part.SecondsLeft() > 0);
    if (part.SecondsLeft() > 0)
        countdown = MonoExtensions::EverySecond(this, &ItemFashion::CountDown);
}

void ItemFashion::CountDown()
{
    const int left = part.SecondsLeft();
    if (left > 0)
        return txtTimeCountdown->Text(GameUtils::GetTimeStringUIMap(left));
    // Time is up, so the look may have changed; Refresh also stops this countdown and hides the
    // time.
    Refresh();
}

void ItemFashion::ToggleBubble(int order)
{
    const auto bubble = objBubble->Object();
    if (bubble->Active())
        return HideBubble();
    // SetData may have switched the bubble off while a hide was pending, which would then close
    // the newly opened one.
    Cancel(kHide);
    bubble->Get<Canvas>()->Order(order);
    bubble->Active(true);
    objBubble->Play(kShow);
}

void ItemFashion::HideBubble()
{
    // A hide under way is left to finish instead of starting its clip again.
    if (!objBubble->Object()->Active() || IsPending(kHide))
        return;
    objBubble->Play(kHide);
    Later(kHide, static_cast<double>(objBubble->Length(kHide)), [this] { objBubble->Object()->Active(false); });
}
