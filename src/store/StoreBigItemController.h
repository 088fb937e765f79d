#pragma once

#include "store/StoreItemBase.h"

class PackReward;

// A pack with all that is in it; an offer also with the time that is left.
class StoreBigItemController final : public StoreItemBase
{
public:
    Ref<Image> imgHeader;
    Ref<Label> txtTitle, txtSale, txtCountdownTime;
    Ref<GameObject> objSale, objTime;
    Ref<GameObject> groupReward1, groupReward2; // coins, gems and lives; everything else
    TemplateName currency, groupBoost;

    void Init(const StoreItemData& pack, STORE_ITEM_TYPE type);

private:
    void ShowBadge();
    void ShowRewards();
    void AddReward(std::size_t index, const std::vector<GameRewardItem>& given);
    void CountDown();

    RoutineHandle countdown;
};
FIELDS(StoreBigItemController, imgHeader, txtTitle, txtSale, txtCountdownTime, objSale, objTime, groupReward1,
       groupReward2, currency, groupBoost)
