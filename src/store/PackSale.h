#pragma once

#include "foundation/TYPE_POPUP.h"
#include "popups/PopWindowsBase.h"
#include "store/TableStore.h"

// One pack that is sold for money, from the tap on its price until the reward popup has closed. The pack is the one
// that the player saw, whatever the catalogue says by the time the purchase is through.
//
//     PackSale{.pack = data, .popupName = "GreatDeals", .typeShow = typeShow, .seller = Ref(this)}.Buy();
struct PackSale
{
    static constexpr const char* kButton = "btnFirstPurchase"; // on the map

    StoreItemData pack;
    std::string popupName = "SHOP_FULL"; // for the reports
    TYPE_POPUP typeShow = TYPE_POPUP::CLICK_OPEN;
    std::string changeType = {}; // the same; that of its offer if empty
    // An offer's popup closes when its pack is bought, and its opener goes on when the rewards have been claimed.
    Ref<PopWindowsBase> seller = {};
    std::function<void()> bought = {};  // once the rewards are shown
    std::function<void()> claimed = {}; // once their popup has closed; not with a seller

    void Buy() const; // or says why not

    // What the player gets for it: twice as much where his first purchase counts twice.
    static std::vector<GameRewardItem> Rewards(const StoreItemData& pack);
    static bool IsDoubled(const StoreItemData& pack);
    static bool IsFirstPurchase(); // it is still to come, and counts twice

    // False where nobody sells such a thing, or nothing would come of it now.
    static bool CanArrive(const std::string& product);
    static void DeliverUnasked(const std::string& product, const std::string& order = ""); // nobody waits any more
    static void DeliverUnasked(const std::string& product, const std::vector<GameRewardItem>& rewards);

private:
    void Deliver(const std::string& order, const std::vector<GameRewardItem>& rewards, bool doubled) const;
    void Give(const std::vector<GameRewardItem>& rewards) const;
    void ShowRewards(const std::vector<GameRewardItem>& rewards) const;
    void ShowLater(const std::vector<GameRewardItem>& rewards) const;
    std::vector<GameRewardItem> Shown(std::vector<GameRewardItem> rewards) const;
    static void CountPurchase(const StoreItemData& pack);
};
