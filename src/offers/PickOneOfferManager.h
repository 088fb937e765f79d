#pragma once

#include "store/TableStore.h"

// The rules of the offer to pick one of three packs, or to take all.
class PickOneOfferManager
{
public:
    static constexpr int kPacks = 4; // the last one is all of them together

    static StoreItemData data();                                                            // in the store
    static std::vector<StoreItemData> Packs();                                              // in its own popup
    static std::string Name(int idPack) { return "PickOneOffer" + std::to_string(idPack); } // from 1 on

    static bool CanShowButton(); // its first yes starts the time
    static bool CanAutoShowPopup();
    static int GetTimeCountDown();
    static void SaveData(int idPack); // it was bought
};
