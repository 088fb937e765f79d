#pragma once

#include "core/Single.h"
#include "events/TableEventEmergencyRushReward.h"
#include "events/TableEventRacingGoal.h"
#include "events/TableEventRacingReward.h"
#include "events/TableIAPEndless.h"
#include "events/TableItemEndless.h"
#include "foundation/TableConfigBoxReward.h"
#include "foundation/TableGameConfig.h"
#include "foundation/TableLevelUnlockFeature.h"
#include "foundation/TableRewardConfig.h"
#include "hospital/TableFashionConfigReward.h"
#include "hospital/TableFashions.h"
#include "hospital/UpgradeData.h"
#include "levelflow/TableDontGiveUp.h"
#include "levelflow/TableRewardLevel.h"
#include "map/TableHospitals.h"
#include "minigames/TableGameDraw.h"
#include "minigames/TableGameMinigameEndLess.h"
#include "minigames/TableGamePullPin.h"
#include "minigames/TableItemMiniGame.h"
#include "minigames/TableItemMiniGameRun.h"
#include "offers/TableGreatDealsABTest.h"
#include "offers/TableOfferHoliday.h"
#include "offers/TablePickOneOffer.h"
#include "offers/TablePiggyBank.h"
#include "offers/TableRewardDontGiveUp.h"
#include "retention/TableAchievement.h"
#include "retention/TableDailyBonus.h"
#include "retention/TableIDPatient.h"
#include "retention/TableItemGoalTaskWCB.h"
#include "retention/TableItemWCB.h"
#include "retention/TableMemory.h"
#include "retention/TablePatient.h"
#include "retention/TableRewardWCB.h"
#include "retention/TableUnlockPatient.h"
#include "seasonal/TableFashionWeek.h"
#include "seasonal/TableFashionWeekIAP.h"
#include "seasonal/TableFashionWeekIAPEmerald.h"
#include "seasonal/TableFashionWeekReward.h"
#include "seasonal/TableHappinessConfig.h"
#include "seasonal/TableHappinessTask.h"
#include "seasonal/TableSeasonPass.h"
#include "seasonal/TableSeasonPassIAP.h"
#include "seasonal/TableSeasonPassQuest.h"
#include "seasonal/TableSeasonPassReward.h"
#include "server/TableAvatar.h"
#include "server/TableRewardRate.h"
#include "store/StoreTypeTable.h"
#include "store/TableStore.h"

// Holds the configuration tables for as long as the game runs.
class GameConfigManager final : public Single<GameConfigManager>
{
public:
    static inline bool loadConfigCompleted = false;

    void OnCreate() override;

    TableGameConfig tableGameConfig;
    TableAvatar tableAvatar;
    TableDailyBonus tableDailyBonus;
    StoreTypeTable tableStoreType;
    std::shared_ptr<TableStore> tableStore; // who keeps a pack shares it, since the store loads the catalogue anew
    TableAchievement tableAchievement;
    TableMemory tableMemory;
    TablePatient tablePatient;
    TablePiggyBank tablePiggyBank;
    TableHospitals::Maps tableHospitals;
    FashionData tableFashions;
    TableConfigBoxReward tableConfigBoxReward;
    TableLevelUnlockFeature tableLevelUnlockFeature;
    TableDontGiveUp tableDontGiveUp;
    TableRewardConfig tableRewardConfig;
    TableUnlockPatient tableUnlockPatient;
    TableIDPatient tableIDPatient;
    TableSeasonPass tableSeasonPass;
    TableSeasonPassQuest tableSSPQuest;
    TableFashionConfigReward::Rows tableFashionConfigReward;
    TableGreatDealsABTest tableGreatDealsABTest;
    TableItemMiniGame tableLevelMinigame;
    TableItemMiniGameRun tableLevelMinigameRun;
    TableGameDraw tableGameDraw;
    TableGamePullPin tableGamePullPin;
    TableGameMinigameEndLess tableGameMinigameEndLess;
    TableRewardRate tableRewardRate;
    TableItemWCB tableItemWCB;
    TableItemGoalTaskWCB tableItemGoalTaskWCB;
    TableRewardWCB tableRewardWCB;
    TableItemEndless tableEndless;
    TableIAPEndless tableIAPEndless;
    TableEventRacingGoal tableEventRacingGoal;
    TableEventRacingReward tableEventRacingReward;
    TableHappinessTask tableHappinessTask;
    TableHappinessConfig tableHappinessConfig;
    TableRewardLevel tableRewardLevel;
    TableRewardDontGiveUp tableRewardDontGiveUp;
    TableOfferHoliday tableOfferHoliday;
    TableFashionWeek tableFashionWeek;
    TableFashionWeekReward tableFashionWeekReward;
    TableFashionWeekIAP tableFashionWeekIAP;
    TableFashionWeekIAPEmerald tableFashionWeekIAPEmerald;
    TableEventEmergencyRushReward tableEventEmergencyRushReward;
    TablePickOneOffer tableRewardPickOneOffer;

    // Loaded later by the features that need them.
    UpgradeData upgradeData; // of the current hospital
    TableSeasonPassReward tableSSPReward;
    TableSeasonPassIAP tableSeasonpassIAP;

    void LoadLocalConfig();
};
