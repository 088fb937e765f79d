#include "offers/RegisterOffers.h"

#include "data/NewDay.h"
#include "offers/DontGiveUpManager.h"
#include "offers/GreatDealsManager.h"
#include "offers/NeverGiveUpManager.h"
#include "offers/PiggyBankManager.h"
#include "offers/SpecialOfferManager.h"
void RegisterOffers()
{
    RegisterOffersTables();
    NewDay::Add(GreatDealsManager::ResetData);
    NewDay::Add(DontGiveUpManager::ResetData);
    NewDay::Add(NeverGiveUpManager::ResetData);
    NewDay::Add(SpecialOfferManager::ResetData);
    NewDay::Add(PiggyBankManager::ResetData);
}
