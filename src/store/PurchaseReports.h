#pragma once

#include "services/StandInShop.h"

// Keeps count of purchases and tells the outside services of them.
class PurchaseReports
{
public:
    static void Bought(const ShopOrder& order, const ShopProduct& product);
    static void Failed(const ShopProduct& product, const std::string& reason);

    static int totalCountBuyIAP(); // those of real players
    static void totalCountBuyIAP(int count);

private:
    static void LogEvent(const ShopOrder& order, const ShopProduct& product);
    static void CheckFirstIAP();
};
