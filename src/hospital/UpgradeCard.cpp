/*
 * Switches one card between locked, for sale and full, and fills in what it is given. These three
 * states go through the private Show, which sets the shared parts first; callers add stars, effect
 * and badge separately.
 */
#include "hospital/UpgradeCard.h"

#include "foundation/GameUtils.h"
#include "foundation/REWARD_SIZE.h"

void UpgradeCard::Show(bool locked, bool full)
{
    goLock->Active(locked);
    goUnlock->Active(!locked);
    goFully->Active(full);
    btnUpgrade->Object()->Active(!full);
    goUpgradeInfo->Active(!full);
}

void UpgradeCard::ShowLocked(int level)
{
    Show(true, false);
    txtLock->Term("Upgrade/Unlock_at", {{"0", std::to_string(level)}});
}

void UpgradeCard::ShowForSale(const Purchase& next)
{
    Show(false, false);
    // A price of 0 hides the currency icon and reads as Free.
    imgPriceIcon->Object()->Active(next.price > 0);
    imgPriceIcon->Sprite(GameUtils::GetRewardIcon(next.currency, REWARD_SIZE::SMALL));
    if (next.price > 0)
        txtPrice->Text(std::to_string(next.price));
    else
        txtPrice->Term("Free");
}

void UpgradeCard::ShowFull()
{
    Show(false, true);
}

void UpgradeCard::ShowRanks(int rank, int most)
{
    // With most 5 and rank 3, four stars show and the first two are reached; stars from index most
    // - 1 on are hidden.
    for (int i = 0; i < static_cast<int>(imgRank.size()); ++i)
    {
        const auto& star = imgRank[static_cast<std::size_t>(i)];
        star->Object()->Active(i < most - 1);
        star->Sprite(i + 1 < rank ? rankReached : rankOpen);
    }
}

void UpgradeCard::ShowEffect(const std::string& caption, const std::string& value, Label::Values numbers)
{
    txtUpgradeInfo1->Term("Upgrade/" + caption);
    // A single number is a gain, with no pair to compare.
    imgArrow->Active(numbers.Count() > 1);
    txtUpgradeInfo2->Term("Upgrade/" + value, std::move(numbers));
}

void UpgradeCard::ShowBadge(bool active, bool best)
{
    imgRecommend->Active(active);
    txtHighly->Term(best ? "Upgrade/Highly_Recommended" : "Upgrade/Recommended");
}
