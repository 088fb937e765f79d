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
