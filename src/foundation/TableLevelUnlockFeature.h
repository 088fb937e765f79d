/*
 * Holds the levels that open features in one flat record, filled by name from its table. The
 * levels begin at 0, so a record whose table hasn't been read would hold nothing back.
 */
#pragma once

#include "foundation/TableFiles.h"

// The player level at which each feature opens; 0 opens it at once.
struct TableLevelUnlockFeature
{
    int Level_UnlockBoost_1 = 0;
    int Level_unlock_Piggy = 0, Level_unlock_SpecialOffer = 0, Level_unlock_Starting = 0, Level_unlock_GreatDeal = 0;
    int Level_unlock_NeverGiveUp = 0, Level_unlock_DontGiveUp = 0, Level_unlock_NewBegin = 0;
    int Level_unlock_Upgrade = 0, Level_unlock_dailyBonus = 0, Level_unlock_RateInMap = 0, Level_unlock_achivement = 0;
    int Level_unlock_IAP_SSP = 0, Level_unlock_EventRace = 0, Level_unlock_Facebook = 0;
    int Level_unlock_Difficutl_1 = 0, Level_unlock_Difficutl_2 = 0, Level_unlock_Difficutl_3 = 0;
    int Level_unlock_PickOneOffer = 0;
    // A distance and not a level to reach: with 3, the next offer comes three levels later.
    int Num_Level_show_Fb = 0; // levels after which the login is offered again

    static constexpr const char* TABLE_NAME = "LevelUnlock_Feature";
    static TableLevelUnlockFeature LoadLocalCfg();
};
// Names are matched with the table as they are spelt, so renaming Level_unlock_Difficutl_1, for
// instance, needs the same change in the struct, here and in the JSON.
FIELDS(TableLevelUnlockFeature, Level_UnlockBoost_1, Level_unlock_Piggy, Level_unlock_SpecialOffer,
       Level_unlock_Starting, Level_unlock_GreatDeal, Level_unlock_NeverGiveUp, Level_unlock_DontGiveUp,
       Level_unlock_NewBegin, Level_unlock_Upgrade, Level_unlock_dailyBonus, Level_unlock_RateInMap,
       Level_unlock_achivement, Level_unlock_IAP_SSP, Level_unlock_EventRace, Level_unlock_Facebook,
       Level_unlock_Difficutl_1, Level_unlock_Difficutl_2, Level_unlock_Difficutl_3, Level_unlock_PickOneOffer,
       Num_Level_show_Fb)
