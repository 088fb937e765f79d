#pragma once

#include "foundation/SavedValue.h"
#include "foundation/SingletonPersistent.h"
#include "foundation/TYPE_POPUP.h"
#include "services/StandInShop.h"

// The one door to the app store. It gives nothing: PackSale says what a product holds.
class IAPController final : public SingletonPersistent<IAPController>
{
public:
    // As whom the player may have paid, too: his game has gone on under an account since.
    static constexpr SavedInt FormerGuest{"FormerGuest"};

    static void DoInit();       // at each start of the game, until the store answers
    static void AskForOrders(); // that are still open: something has changed, and they may be delivered now
    void InitializePurchasing();
    bool IsInitialized() const { return isInitialized; }

    // Once the purchase is through, `purchaseSucessCb` delivers it. If the game ends before that, it is gone, and the
    // product is delivered by PackSale at the next start.
    void BuyProductID(const std::string& productId, const std::string& popupName, TYPE_POPUP typeShow,
                      std::function<void(const std::string& order)> purchaseSucessCb);

    // "$" for "USD"; a code that isn't known stands for itself.
    static std::string GetCurrencySymbol(const std::string& isoCode);
    static std::string PriceText(const ShopProduct& product);

private:
    struct Pending
    {
        std::string popupName;
        TYPE_POPUP typeShow = TYPE_POPUP::CLICK_OPEN;
        std::function<void(const std::string& order)> deliver;
        double begin = 0; // on the real clock
    };

    void OnInitialized(const std::vector<ShopProduct>& shopProducts);
    bool ProcessPurchase(const ShopOrder& order);
    bool CanDeliver(const ShopOrder& order) const;
    void Deliver(const ShopOrder& order);
    void OnPurchaseFailed(const std::string& productId, const std::string& reason);
    const ShopProduct* Find(const std::string& productId) const;

    bool isInitialized = false;
    std::vector<ShopProduct> products;
    std::map<std::string, Pending> pending; // by product
};
