#pragma once

#include "foundation/GameRewardItem.h"
#include "foundation/TableFiles.h"

// A pack of the store.
struct StoreItemData
{
    int ID = 0;
    std::string Name;
    int Sale = 0;    // percent off
    float Price = 0; // dollars
    int PriceGem = 0;
    std::string Bundle; // product id of the store
    std::vector<int> ListRewardID, ListReward;
    int Time = 0;  // seconds that the offer lasts
    int Bonus = 0; // percent more

    std::vector<GameRewardItem> Rewards; // built from the two lists

    void Complete() { Rewards = RewardsOf(ListRewardID, ListReward); }
};
FIELDS(StoreItemData, ID, Name, Sale, Price, PriceGem, Bundle, ListRewardID, ListReward, Time, Bonus)

// The catalogue of the store, one for each tier of buyers.
struct TableStore
{
    static constexpr const char* TABLE_NAME = "IAP_Type_";
    using Packs = std::vector<StoreItemData>;

    Packs Pack, Gem, Coin, StarterPack, SpecialOffer, Revive, GreatDeals, NewBeginning, NeverGiveUp, DontGiveUp;
    Packs NoAds, SeasonPass, BonusPass, SeasonPassStore, HelloSummer, USD, HolidayOffer_1, HolidayOffer_2;
    Packs Heart, FreeGem, PickOne, Survival, PackCoin, SaveMe;

    // The catalogue for what the player has spent so far.
    static std::shared_ptr<TableStore> LoadLocalCfg();

    void Complete();

    const StoreItemData* Find(std::string_view product) const; // the pack of that product id; nullptr without one
};
FIELDS(TableStore, Pack, Gem, Coin, StarterPack, SpecialOffer, Revive, GreatDeals, NewBeginning, NeverGiveUp,
       DontGiveUp, NoAds, SeasonPass, BonusPass, SeasonPassStore, HelloSummer, USD, HolidayOffer_1, HolidayOffer_2,
       Heart, FreeGem, PickOne, Survival, PackCoin, SaveMe)
