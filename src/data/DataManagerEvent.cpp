#include "data/DataManagerEvent.h"

#include "foundation/GameRewardItem.h"

void DataManagerEvent::RaiseCurrencyEvents(REWARD_TYPE type)
{
    switch (type)
    {
    case REWARD_TYPE::COIN:
    case REWARD_TYPE::GEM:
        return onCurrencyChange.Raise();
    case REWARD_TYPE::HEART:
        return onHeartChange.Raise();
    case REWARD_TYPE::INFINITY_HEART:
        return onInfinityHeartChange.Raise();
    case REWARD_TYPE::FREEZE:
    case REWARD_TYPE::ROCKET:
    case REWARD_TYPE::ROBOTSERVICE:
    case REWARD_TYPE::NMT:
    case REWARD_TYPE::NMC:
    case REWARD_TYPE::PATIENCE:
    case REWARD_TYPE::NSC:
        return onBoostChange.Raise();
    case REWARD_TYPE::POINT_SSP:
        return onSSPPointChange.Raise();
    case REWARD_TYPE::RANK_SSP:
        return onSSPLevelChange.Raise();
    default:
        return;
    }
}
