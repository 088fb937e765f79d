#include "store/RegisterStore.h"

#include "map/MapButtonBase.h"
#include "map/MapButtonRule.h"
#include "map/MapFeatures.h"
#include "popups/BackKey.h"
#include "popups/Showcase.h"
#include "popups/UIController.h"
#include "services/ShopPanel.h"
#include "store/BuyBoostController.h"
#include "store/CoinConvert.h"
#include "store/IAPRewardController.h"
#include "store/InforBoost.h"
#include "store/PackReward.h"
#include "store/PackSale.h"
#include "store/Purchase.h"
#include "store/StoreAISmallController.h"
#include "store/StoreBigItemController.h"
#include "store/StoreBoostItem.h"
#include "store/StoreController.h"
#include "store/StoreFreeGemItem.h"
#include "store/StoreHeartItemController.h"
#include "store/StoreMoreItem.h"
#include "store/StoreSmallController.h"
#include "store/StoreSmallItemController.h"

namespace
{
void OpenStore(StoreTab tab)
{
    UIController::InitUIStore([tab](Ref<StoreController> store) { store->OnClickBtnTab(tab); });
}

void ShowRewards(std::size_t count)
{
    using enum REWARD_TYPE;
    std::vector<GameRewardItem> rewards{{GEM, 150},  {COIN, 3000},      {INFINITY_HEART, 3600},
                                        {ROCKET, 2}, {FREEZE, 3},       {DOUBLEREVENUE, 1},
                                        {AVATAR, 3}, {ROBOTSERVICE, 2}, {CLEANMACHINE, 2}};
    rewards.resize(std::min(count, rewards.size()));
    IAPRewardController::Open(rewards);
}

bool IsDelivering()
{
    return static_cast<bool>(IAPRewardController::Instance);
}
}

void RegisterStore()
{
    RegisterStoreTables();
    ComponentTypes::Add<IAPRewardController>("IAPRewardController");
    ComponentTypes::Add<InforBoost>("InforBoost");
    ComponentTypes::Add<BuyBoostController>("BuyBoostController");
    ComponentTypes::Add<CoinConvert>("CoinConvert");
    ComponentTypes::Add<PackReward>("PackReward");
    ComponentTypes::Add<StoreAISmallController>("StoreAISmallController");
    ComponentTypes::Add<StoreBigItemController>("StoreBigItemController");
    ComponentTypes::Add<StoreBoostItem>("StoreBoostItem");
    ComponentTypes::Add<StoreController>("StoreController");
    ComponentTypes::Add<StoreFreeGemItem>("StoreFreeGemItem");
    ComponentTypes::Add<StoreHeartItemController>("StoreHeartItemController");
    ComponentTypes::Add<StoreMoreItem>("StoreMoreItem");
    ComponentTypes::Add<StoreSmallController>("StoreSmallController");
    ComponentTypes::Add<StoreSmallItemController>("StoreSmallItemController");
    MapButtonRule::Add({.name = PackSale::kButton,
                        .column = MapButtonRule::Column::Offers,
                        .isShown = PackSale::IsFirstPurchase,
                        .onTap = MapFeatures::ClickFirstPurchase,
                        .fill = [](MapButtonBase& button)
                        {
                            button.SetActiveGoRank(true);
                            button.SetTextSale("x2");
                        }});
    BackKey::Add(IsDelivering);
    BackKey::Add(ShopPanel::Cancel);
    Showcase::Add("UIStoreCoins", [] { OpenStore(StoreTab::Coins); });
    Showcase::Add("UIStoreBoosters", [] { OpenStore(StoreTab::Boosters); });
    Showcase::Add("UIStoreFull",
                  [] { UIController::InitUIStore([](Ref<StoreController> store) { store->UpdateUIFull(); }); });
    Showcase::Add("UIStoreSmall", [] { Purchase{.price = 100}.OfferMissing(); });
    Showcase::Add("UIStoreAISmall", [] { Purchase{.currency = REWARD_TYPE::COIN, .price = 150}.OfferMissing(); });
    Showcase::Add("UIBuyBoost",
                  [] {
                      UIController::InitUIBuyBoost([](Ref<BuyBoostController> popup)
                                                   { popup->SetUIAndData(BOOST_TYPE::Freeze); });
                  });
    Showcase::Add("UIIAPReward", [] { ShowRewards(4); });
    Showcase::Add("UIIAPReward1", [] { ShowRewards(1); });
    Showcase::Add("UIIAPReward9", [] { ShowRewards(9); });
}
