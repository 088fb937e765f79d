#pragma once

#include "foundation/SharedRows.h"

// The decoration of the current hospital, as lists show it: what is bought comes first.
class DecorateManager
{
public:
    static inline std::vector<ItemDecorCfg> lstItemDecor; // as of the last SortListDecor
    static inline int numItemDone = 0;                    // the column that the list opens at; a column holds two items

    static void SortListDecor();

    // Saves once kept decoration by world map; what was bought then counts in its hospital, too.
    static void TakeOverOldSaves();
};
