/*
 * Builds offer tables from the rows of their files and registers with TableTypes which row type
 * belongs to which table name. RegisterOffers calls RegisterOffersTables before it adds the
 * offers.
 */
#include "offers/RegisterOffers.h"

#include "foundation/TableTypes.h"
#include "offers/TablePickOneOffer.h"
#include "offers/TablePiggyBank.h"
#include "offers/TableRewardDontGiveUp.h"
#include "store/TableGreatDealsABTest.h"
#include "store/TableOfferHoliday.h"

TableGreatDealsABTest TableGreatDealsABTest::LoadLocalCfg()
{
    return {TableFiles::Rows<TableGreatDealsItem>(TABLE_NAME)};
}

TableOfferHoliday TableOfferHoliday::LoadLocalCfg()
{
    return {TableFiles::Rows<OfferHolidayItemData>(TABLE_NAME)};
}

TablePickOneOffer TablePickOneOffer::LoadLocalCfg()
{
    return {TableFiles::Rows<ItemPickOneOffer>(TABLE_NAME)};
}

TableRewardDontGiveUp TableRewardDontGiveUp::LoadLocalCfg()
{
    return {TableFiles::Rows<ItemRewardDontGiveUp>(TABLE_NAME)};
}

void RegisterOffersTables()
{
    // The row types of the four loaders above recur here inside KeyedRows, so a new row type for
    // one of those tables has to change in both places.
    TableTypes::Add<KeyedRows<TableGreatDealsItem>>("IAP_Offer_ABtest");
    TableTypes::Add<KeyedRows<OfferHolidayItemData>>("Holiday_Offer");
    TableTypes::Add<KeyedRows<ItemPickOneOffer>>("IAP_PickOneOffer");
    TableTypes::Add<KeyedRows<PiggyBankData>>("PiggyBank");
    TableTypes::Add<KeyedRows<ItemRewardDontGiveUp>>("Reward_DontGiveUp");
}
