#include "services/StandInShop.h"

#include "core/World.h"
#include "scene/Templates.h"
#include "services/ShopPanel.h"
#include "storage/Preferences.h"
#include "storage/Records.h"

#include <random>

namespace
{
// Orders are kept until they are delivered, as in a real store, whatever ends the game in between.
constexpr const char* kOrders = "StandInShopOrders";

std::vector<ShopOrder> OpenOrders()
{
    const std::string text = Preferences::GetString(kOrders);
    return text.empty() ? std::vector<ShopOrder>() : FromText<std::vector<ShopOrder>>(text);
}

void Close(const std::string& id)
{
    std::vector<ShopOrder> orders = OpenOrders();
    std::erase_if(orders, [&](const ShopOrder& order) { return order.id == id; });
    Preferences::SetString(kOrders, ToText(orders));
}
}

void StandInShop::Start(std::vector<ShopProduct> products, Listener newListener)
{
    listener = std::move(newListener);
    World::HandOver([products = std::move(products)] { listener.ready(products); });
    TellOpenOrders();
}

void StandInShop::Buy(const std::string& product, int player)
{
    switch (answer)
    {
    case Answer::AskThePlayer:
        return ShopPanel::Ask(product, [=](bool yes) { yes ? Pay(product, player) : Refuse(product, kCancelled); });
    case Answer::Bought:
        return Pay(product, player);
    case Answer::Cancelled:
        return Refuse(product, kCancelled);
    case Answer::Failed:
        return Refuse(product, "PaymentDeclined");
    case Answer::Late:
        return Order(product, player);
    }
}

void StandInShop::TellOpenOrders()
{
    const auto tell = []
    {
        for (const ShopOrder& order : OpenOrders())
            if (listener.bought(order))
                Close(order.id);
    };
    World::HandOver(tell);
}

void StandInShop::Pay(const std::string& product, int player)
{
    Order(product, player);
    TellOpenOrders();
}

void StandInShop::Order(const std::string& product, int player)
{
    std::vector<ShopOrder> orders = OpenOrders();
    orders.push_back({.id = std::to_string(std::random_device()()), // no device gives the same
                      .product = product,
                      .receipt = R"({"Store":"None","Payload":"{}"})",
                      .player = player});
    Preferences::SetString(kOrders, ToText(orders));
}

void StandInShop::Refuse(const std::string& product, const std::string& reason)
{
    World::HandOver([=] { listener.failed(product, reason); });
}
