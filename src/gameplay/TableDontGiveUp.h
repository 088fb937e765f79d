#pragma once

#include "foundation/TableFiles.h"

// One kind of help for a level that is about to be lost.
struct DontGiveUpData
{
    std::string Name;
    int PriceGem = 0;
    int indexGem = 0, AdsIndex = 0; // percent, seconds or patients, for a booster or gems and for an advert
    int NumAdsPurchaser = 0, NumAdsNonePurchaser = 0; // adverts a day
    std::string EffectKey;
    int LevelUnlock = 0;
};
FIELDS(DontGiveUpData, Name, PriceGem, indexGem, AdsIndex, NumAdsPurchaser, NumAdsNonePurchaser, EffectKey, LevelUnlock)

// What helps a level on that is about to be lost.
struct TableDontGiveUp
{
    DontGiveUpData NMT;     // more time
    DontGiveUpData Patient; // more patience
    DontGiveUpData NMC;     // more patients
    DontGiveUpData NSC;     // another chance

    static constexpr const char* TABLE_NAME = "DontGiveUp";
    static TableDontGiveUp LoadLocalCfg();
};
FIELDS(TableDontGiveUp, NMT, Patient, NMC, NSC)
