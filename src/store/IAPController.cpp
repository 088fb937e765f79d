#include "store/IAPController.h"

#include "core/Clocks.h"
#include "core/Log.h"
#include "data/DataLoginUtils.h"
#include "foundation/ConnectDB.h"
#include "foundation/EventManager.h"
#include "foundation/GameSetting.h"
#include "foundation/GameUtils.h"
#include "map/MapController.h"
#include "popups/UIController.h"
#include "popups/WARNING_TYPE.h"
#include "services/ByteBrewTracking.h"
#include "storage/Preferences.h"
#include "store/PackSale.h"
#include "store/PaidPacks.h"
#include "store/PurchaseReports.h"
#include "text/Numbers.h"

namespace
{
struct CurrencySymbol
{
    std::string_view code, symbol;
};
// The ones from right to left end with a mark that keeps the number behind them.
constexpr CurrencySymbol kSymbols[] = {
    {"AED", "د.إ.\u200f"},  {"AFN", "؋ "},          {"ALL", "Lek"},         {"AMD", "դր."},
    {"ARS", "$"},           {"AUD", "$"},           {"AZN", "man."},        {"BAM", "KM"},
    {"BDT", "৳"},           {"BGN", "лв."},         {"BHD", "د.ب.\u200f "}, {"BND", "$"},
    {"BOB", "$b"},          {"BRL", "R$"},          {"BYR", "р."},          {"BZD", "BZ$"},
    {"CAD", "$"},           {"CHF", "fr."},         {"CLP", "$"},           {"CNY", "¥"},
    {"COP", "$"},           {"CRC", "₡"},           {"CSD", "Din."},        {"CZK", "Kč"},
    {"DKK", "kr."},         {"DOP", "RD$"},         {"DZD", "DZD"},         {"EEK", "kr"},
    {"EGP", "ج.م.\u200f "}, {"ETB", "ETB"},         {"EUR", "€"},           {"GBP", "£"},
    {"GEL", "Lari"},        {"GTQ", "Q"},           {"HKD", "HK$"},         {"HNL", "L."},
    {"HRK", "kn"},          {"HUF", "Ft"},          {"IDR", "Rp"},          {"ILS", "₪"},
    {"INR", "₹"},           {"IQD", "د.ع.\u200f "}, {"IRR", "ريال "},       {"ISK", "kr."},
    {"JMD", "J$"},          {"JOD", "د.ا.\u200f "}, {"JPY", "¥"},           {"KES", "S"},
    {"KGS", "сом"},         {"KHR", "៛"},           {"KRW", "₩"},           {"KWD", "د.ك.\u200f "},
    {"KZT", "Т"},           {"LAK", "₭"},           {"LBP", "ل.ل.\u200f "}, {"LKR", "රු."},
    {"LTL", "Lt"},          {"LVL", "Ls"},          {"LYD", "د.ل.\u200f "}, {"MAD", "د.م.\u200f "},
    {"MKD", "ден."},        {"MNT", "₮"},           {"MOP", "MOP"},         {"MVR", "ރ."},
    {"MXN", "$"},           {"MYR", "RM"},          {"NIO", "N"},           {"NOK", "kr"},
    {"NPR", "रु"},           {"NZD", "$"},           {"OMR", "ر.ع.\u200f "}, {"PAB", "B/."},
    {"PEN", "S/."},         {"PHP", "PhP"},         {"PKR", "Rs"},          {"PLN", "zł"},
    {"PYG", "Gs"},          {"QAR", "ر.ق.\u200f "}, {"RON", "lei"},         {"RSD", "Din."},
    {"RUB", "р."},          {"RWF", "RWF"},         {"SAR", "ر.س.\u200f "}, {"SEK", "kr"},
    {"SGD", "$"},           {"SYP", "ل.س.\u200f "}, {"THB", "฿"},           {"TJS", "т.р."},
    {"TMT", "m."},          {"TND", "د.ت.\u200f "}, {"TRY", "TL"},          {"TTD", "TT$"},
    {"TWD", "NT$"},         {"UAH", "₴"},           {"USD", "$"},           {"UYU", "$U"},
    {"UZS", "so'm"},        {"VEF", "Bs. F."},      {"VND", "₫"},           {"XOF", "XOF"},
    {"YER", "ر.ي.\u200f "}, {"ZAR", "R"},           {"ZWL", "Z$"}};
}

void IAPController::DoInit()
{
    ByteBrewTracking::CustomEventTracking("StartInitIAP");
    if (Instance)
        Instance->InitializePurchasing();
}

void IAPController::AskForOrders()
{
    PaidPacks::DeliverOpen();
    if (Instance && Instance->isInitialized)
        StandInShop::TellOpenOrders();
}

void IAPController::InitializePurchasing()
{
    if (isInitialized)
        return;
    ConnectDB::LoadIAPPrice();
    std::vector<ShopProduct> wanted;
    for (const auto& [id, price] : ConnectDB::dictPriceIAP)
        wanted.push_back({.id = id, .price = std::round(static_cast<double>(price) * 100) / 100, .currency = "USD"});
    StandInShop::Start(std::move(wanted),
                       {.ready = Bound(this, &IAPController::OnInitialized),
                        .bought = [](const ShopOrder& order) { return Instance && Instance->ProcessPurchase(order); },
                        .failed = Bound(this, &IAPController::OnPurchaseFailed)});
}

void IAPController::OnInitialized(const std::vector<ShopProduct>& shopProducts)
{
    ByteBrewTracking::CustomEventTracking("EndInitIAP");
    isInitialized = true;
    products = shopProducts;
    for (const ShopProduct& product : products)
        if (product.isForSale)
            GameSetting::localPriceDictionary[product.id] = PriceText(product);
    GameSetting::isLoadIAPDone = true;
    EventManager::RaiseRefreshPriceIAP();
}

std::string IAPController::GetCurrencySymbol(const std::string& isoCode)
{
    const auto found = std::ranges::find(kSymbols, isoCode, &CurrencySymbol::code);
    return found == std::end(kSymbols) ? isoCode : std::string(found->symbol);
}

std::string IAPController::PriceText(const ShopProduct& product)
{
    const auto cents = std::llround(product.price * 100);
    std::string text = Numbers::Grouped(cents / 100);
    if (const auto rest = cents % 100)
        text += (rest < 10 ? ".0" : ".") + std::to_string(rest);
    else if (cents < 1000)
        text = "0" + text;
    return GetCurrencySymbol(product.currency) + text;
}

const ShopProduct* IAPController::Find(const std::string& productId) const
{
    const auto found = std::ranges::find(products, productId, &ShopProduct::id);
    return found == products.end() || !found->isForSale ? nullptr : &*found;
}

void IAPController::BuyProductID(const std::string& productId, const std::string& popupName, TYPE_POPUP typeShow,
                                 std::function<void(const std::string& order)> purchaseSucessCb)
{
    if (!GameUtils::CheckHasInternet() || !GameSetting::isLoadIAPDone)
        return UIController::ShowWarning(WARNING_TYPE::NO_INTERNET_PURCHASE);
    if (!Find(productId))
    {
        Log::Error("the store doesn't have " + productId);
        return UIController::ShowWarning(WARNING_TYPE::PURCHASE_CANCELED);
    }
    constexpr double kApart = 1; // seconds: a second finger on a price doesn't want it twice
    const double now = Clocks::Real();
    if (const auto asked = pending.find(productId); asked != pending.end() && now - asked->second.begin < kApart)
        return;
    pending[productId] = {popupName, typeShow, std::move(purchaseSucessCb), now};
    StandInShop::Buy(productId, DataLoginUtils::SyncUserId());
}

// The store forgets an order that is delivered, so what it brought has to be on the disk by then.
bool IAPController::ProcessPurchase(const ShopOrder& order)
{
    if (!PaidPacks::Has(order.id))
    {
        if (!CanDeliver(order))
            return false;
        Deliver(order);
    }
    return Preferences::FoldIn();
}

// Whatever can't be delivered stays open: the next season may take it, the next version may know it, and who has paid
// may come back.
bool IAPController::CanDeliver(const ShopOrder& order) const
{
    const int players[] = {0, DataLoginUtils::SyncUserId(), FormerGuest()};
    return std::ranges::count(players, order.player) > 0 && PackSale::CanArrive(order.product);
}

void IAPController::Deliver(const ShopOrder& order)
{
    if (const auto waiting = pending.extract(order.product); waiting && waiting.mapped().deliver)
        waiting.mapped().deliver(order.id);
    else
        PackSale::DeliverUnasked(order.product, order.id);
    const ShopProduct* const product = Find(order.product);
    PurchaseReports::Bought(order, product ? *product : ShopProduct{.id = order.product});
}

void IAPController::OnPurchaseFailed(const std::string& productId, const std::string& reason)
{
    const auto failed = pending.extract(productId);
    const auto warn = [] { UIController::ShowWarning(WARNING_TYPE::PURCHASE_CANCELED); };
    MapController::IsAway() ? MapController::WhenFree(warn) : warn();
    if (failed)
        ByteBrewTracking::TrackIAPClickBuyFail(failed.mapped().popupName, failed.mapped().typeShow, productId, reason);
    if (const ShopProduct* const product = Find(productId))
        PurchaseReports::Failed(*product, reason);
}
