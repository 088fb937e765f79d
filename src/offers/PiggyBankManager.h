#pragma once

#include "offers/TablePiggyBank.h"
#include "store/TableStore.h"

// The rules of the piggy bank, which fills with gems at every won level and is sold as a whole.
class PiggyBankManager
{
public:
    static constexpr const char* kButton = "btnPiggyBank"; // on the map

    static inline bool autoShow = false; // the map opens its popup once
    static inline int GemCurrent = -1;   // the gems that the player saw in it last; below 0: none since the start

    static const PiggyBankData& data();
    static StoreItemData Pack(); // all that is in it
    static int Gem();
    static void Gem(int gems);
    static int GetRank(); // 1: not yet for sale, 2: for sale
    static bool CanBuyPiggyBank();
    static bool IsFull(); // when the player saw it last
    static bool HasUnseenGems();
    static int GetAddGem();
    static void AddGem(); // a level was won

    static bool CanShowButton(); // on the map
    static bool CanShowButtonGamewin();
    static bool CanAutoShowPopup();
    static bool HasEnd(); // a day at which the offer ends
    static int GetTimeCountDown();

    static void SaveData(); // it was bought
    static void ResetData();
    static void ResetDataPurchased();
};
