#pragma once

#include "foundation/SharedRows.h"

// The decoration of the current hospital, as lists show it: what is bought comes first.
class DecorateManager
{
public:
    static inline std::vector<ItemDecorCfg> lstItemDecor; // as of the last SortListDecor
    static inline int numItemDone = 0;                    // the column that the list opens at; a column holds two items

    static void SortListDecor();

    // Whether something isn't built yet that the player's level allows, and for which he has the cards.
    static bool CanBuild(bool hasCards);

    // Saves once kept decoration by world map; what was bought then counts in its hospital, too.
    static void TakeOverOldSaves();
};
