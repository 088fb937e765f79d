/*
 * Fills a popup with the stars still missing for a rank and one item per gift, and destroys it
 * once its closing clip has run.
 */
#include "map/InfoStar.h"

#include "data/DataManager.h"
#include "map/StarRewards.h"
#include "popups/ItemReward.h"
#include "scene/Templates.h"

void InfoStar::SetData(int hospital, int rank)
{
    // A goal of 10 with 12 stars gives -2, which is shown as 0.
    const int missing = StarRewards::Goal(hospital, rank) - DataManager::GetDataHospital(hospital).TotalStars();
    txtContent1->Term("Decorate/Point_topbar", {{"0", std::to_string(std::max(missing, 0))}});
    txtHeader->Term("Decorate/Receive1");
    txtBottom->Term("Decorate/each_level");
    parent->DestroyChildren();
    for (const GameRewardItem& gift : StarRewards::GiftsOf(hospital, rank))
    {
        const auto item = Templates::Create(itemReward.name, parent)->Get<ItemReward>();
        item->typeBoost = gift.type;
        item->SetTextReward(gift.type, gift.quantity);
    }
}

void InfoStar::Close()
{
    constexpr const char* kClose = "anim_info_star_close";
    // A second call would begin the clip anew.
    if (IsPending(kClose))
        return;
    animation->Play(kClose);
    Later(kClose, animation->Length(kClose), Bound(this, &InfoStar::Hide));
}
