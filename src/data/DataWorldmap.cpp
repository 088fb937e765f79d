#include "data/DataWorldmap.h"

#include "data/DataManagerEvent.h"
#include "foundation/GameRewardItem.h"

DataWorldmap::DataWorldmap(int id) : idWorldmap(id)
{
    DataWorldmap::SetPrefix(DataKey::DataCategory::WorldMap + std::to_string(id));
}

void DataWorldmap::SetPrefix(std::string value)
{
    dataDecorate.SetPrefix(std::string(DataKey::DataCategory::Decorate) + "_" + value);
    DataManagerBase::SetPrefix(std::move(value));
}

void DataWorldmap::SetCoin(int value, bool raiseEvents)
{
    CurrentCoin(value);
    if (raiseEvents)
        DataManagerEvent::RaiseCurrencyEvents(REWARD_TYPE::COIN);
}

void DataWorldmap::AddCoin(std::int64_t value, bool raiseEvents)
{
    using Limits = std::numeric_limits<int>;
    SetCoin(static_cast<int>(std::clamp<std::int64_t>(CurrentCoin() + value, Limits::min(), Limits::max())),
            raiseEvents);
}
