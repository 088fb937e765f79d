#pragma once

#include "store/TableStore.h"

// The packs of the running season.
struct TableSeasonPassIAP
{
    static inline std::string TABLE_NAME = "IAP_SSP"; // the season adds its number

    std::vector<StoreItemData> SeasonPass;

    static TableSeasonPassIAP LoadLocalCfg();

    void Complete() { TableFiles::Complete(SeasonPass); }
};
FIELDS(TableSeasonPassIAP, SeasonPass)
