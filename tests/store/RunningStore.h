#pragma once

#include "foundation/GameConfigManager.h"
#include "map/RunningMap.h"
#include "net/NetworkLink.h"
#include "store/IAPController.h"
#include "store/TableStore.h"

// A test of what is bought. The store is open, and the player has some gems.
class RunningStore : public RunningMap
{
protected:
    RunningStore()
    {
        NetworkLink::SetByHand(true);
        StandInShop::answer = StandInShop::Answer::Bought;
        Gems(100);
        IAPController::DoInit();
        Play();
    }

    static int Gems() { return DataManager::m_DataCurrency().CurrentGem(); }
    static void Gems(int count) { DataManager::m_DataCurrency().CurrentGem(count); }
    static const TableStore& Catalogue() { return *GameConfigManager::Instance->tableStore; }
    // After which nothing counts twice any more.
    static void HaveBought() { DataManager::m_DataCurrency().TotalBuyIAP(1); }
};
