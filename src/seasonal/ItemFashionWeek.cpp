/*
 * Draws one level of the Fashion Week's row of presents. SetUI keeps a copy of the row, from which
 * LoadClaim can later refresh the card alone, by asking Week() again.
 */
#include "seasonal/ItemFashionWeek.h"

#include "foundation/GameUtils.h"
#include "popups/UIController.h"
#include "seasonal/DataFashionWeek.h"

void ItemFashionWeek::SetUI(const FashionWeekData& row, bool isLast)
{
    data = row;
    txtLevel->Text(std::to_string(row.Level));
    way->Active(!isLast);
    icon->Sprite(WeekProgress::PictureOf(data.Rewards));
    const bool isOne = data.Rewards.size() == 1;
    // Several rewards share one picture, so no single number would fit them.
    txtQuantity->Text(isOne ? GameUtils::GetRewardQuantityFormat(data.Rewards[0].type, data.Rewards[0].quantity) : "");
    LoadClaim();
}

float ItemFashionWeek::WayPart() const
{
    const int rank = Week().EmeraldRank();
    // With rank 4, the way of level 3 is full, that of level 4 shows the current part, at most 1,
    // and that of level 5 is empty.
    return data.Level < rank ? 1 : data.Level == rank ? std::min(WeekProgress::Part(), 1.f) : 0;
}

void ItemFashionWeek::LoadClaim()
{
    const bool isClaimed = Week().IsClaimed(data.Level), canClaim = Week().CanClaim(data.Level);
    // Claimed wins over claimable; both sprite lists need three entries in this order.
    const std::size_t look = isClaimed ? 0 : canClaim ? 1 : 2;
    card->Sprite(sprCard.at(look));
    imgLevel->Sprite(sprLevel.at(look));
    fill->Fill(WayPart());
    goLock->Active(!isClaimed && !canClaim);
    goTick->Active(isClaimed);
    goGlow->Active(canClaim);
    goClaim->Active(canClaim);
    btnClaim->Interactable(!isClaimed);
}

void ItemFashionWeek::ShowRewards()
{
    UIController::ShowBubbleReward({.parent = UIController::Instance->Object(),
                                    .posSpawn = icon->Object()->Position() + Vec2{0, 0.9f},
                                    .rewards = data.Rewards,
                                    .opener = btnClaim});
}
