#pragma once

#include "core/Fields.h"

#include <functional>
#include <string>
#include <vector>

struct ShopProduct
{
    std::string id = {};
    double price = 0;          // in the player's money
    std::string currency = {}; // its ISO code
    bool isForSale = true;
};

// Something that was paid.
struct ShopOrder
{
    std::string id, product;
    std::string receipt; // JSON
    int player = 0;      // who has asked for it, as the game named him; 0: anybody
};
FIELDS(ShopOrder, id, product, receipt, player)

// What the game needs of an app store's billing, answered on this machine: a panel that says that no money is taken.
class StandInShop
{
public:
    struct Listener
    {
        std::function<void(const std::vector<ShopProduct>&)> ready;
        std::function<bool(const ShopOrder&)> bought; // true once it is delivered; an open order is told again
        std::function<void(const std::string& product, const std::string& reason)> failed;
    };
    enum class Answer
    {
        AskThePlayer,
        Bought,
        Cancelled,
        Failed,
        Late // paid, but not told before the next start or TellOpenOrders
    };

    static constexpr const char* kCancelled = "UserCancelled"; // the reason for a failure that is none

    // What purchases come to, for tests.
    static inline Answer answer = Answer::AskThePlayer;

    // All answers come in a later frame.
    static void Start(std::vector<ShopProduct> products, Listener listener);
    static void Buy(const std::string& product, int player);
    static void TellOpenOrders();
    static void Pay(const std::string& product, int player = 0); // nobody has to have asked for it

private:
    static void Order(const std::string& product, int player);
    static void Refuse(const std::string& product, const std::string& reason);

    static inline Listener listener;
};
