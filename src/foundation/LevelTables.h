#pragma once

#include "foundation/LevelRows.h"

// Reads the tables of a level and copies its row into the game state. A level that its table lacks changes nothing.
class LevelTables
{
public:
    static inline OrderedMap<int, TableGameplay> _tableGameplay;
    static inline OrderedMap<int, TableCusOrder> _tableCusOrder;
    static inline OrderedMap<int, TableinfoCus> TableinfoCus_;

    // Those of the current hospital, its tutorials included; in endless play its endless ones.
    static void LoadInfoLevel(int level);
    static void SetDataGameplay(int level);
    static void SetDataCus(int level);
    static void SetDataLoadCus(int level);

    static void LoadInfoItem(int hospital);
    static void LoadInfoAdsUpgrade();

    // Also hires the doctors that are due at the player's level.
    static void LoadInfoDoctor(int hospital);

    static void LoadInfoMiniGamePullPin(int level);
    static void LoadInfoMiniGameEndless(int hospital);
    static void LoadInfoEmergencyRush(int hospital);
};
