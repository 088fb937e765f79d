/*
 * Fills the game's configuration tables when the manager is created. OnCreate marks its object
 * persistent and then calls LoadLocalConfig, which takes one table after another from the loaders
 * of the table types. Apart from the store, the targets are references to objects that exist since
 * construction, so an assignment replaces the content and whoever holds such a reference sees the
 * new rows. LoadLocalConfig can be called again and then runs through the same list.
 */
#include "foundation/GameConfigManager.h"

#include "core/GameObject.h"
#include "data/DataManager.h"

void GameConfigManager::OnCreate()
{
    Object()->Persistent(true);
    LoadLocalConfig();
}

// The tiers of buyers come before the tables that depend on them.
void GameConfigManager::LoadLocalConfig()
{
    // A new table needs a member in the header and a line here. Without the line it stays as it
    // was constructed, as upgradeData, tableSSPReward and tableSeasonpassIAP do until their
    // features load them.
    tableGameConfig = TableGameConfig::LoadLocalCfg();
    tableAvatar = TableAvatar::LoadLocalCfg();
    tableDailyBonus = TableDailyBonus::LoadLocalCfg();
    tableStoreType = StoreTypeTable::LoadLocalCfg();
    // Only the pointer changes here: whoever shares the earlier catalogue keeps that one alive.
    tableStore = TableStore::LoadLocalCfg();
    tableAchievement = TableAchievement::LoadLocalCfg();
    tableMemory = TableMemory::LoadLocalCfg();
    tablePatient = TablePatient::LoadLocalCfg();
    // The only loader here that takes an argument. UserType is read once at this point, so the
    // data model has to know the buyer before this line runs.
    tablePiggyBank = TablePiggyBank::LoadLocalCfg(DataManager::GetDataModel().iap.UserType());
    tableHospitals = TableHospitals::LoadLocalCfg();
    tableFashions = TableFashions::LoadLocalCfg();
    tableConfigBoxReward = TableConfigBoxReward::LoadLocalCfg();
    tableLevelUnlockFeature = TableLevelUnlockFeature::LoadLocalCfg();
    tableDontGiveUp = TableDontGiveUp::LoadLocalCfg();
    tableRewardConfig = TableRewardConfig::LoadLocalCfg();
    tableUnlockPatient = TableUnlockPatient::LoadLocalCfg();
    tableIDPatient = TableIDPatient::LoadLocalCfg();
    tableSeasonPass = TableSeasonPass::LoadLocalCfg();
    tableSSPQuest = TableSeasonPassQuest::LoadLocalCfg();
    tableFashionConfigReward = TableFashionConfigReward::LoadLocalCfg();
    tableGreatDealsABTest = TableGreatDealsABTest::LoadLocalCfg();
    tableLevelMinigame = TableItemMiniGame::LoadLocalCfg();
    tableLevelMinigameRun = TableItemMiniGameRun::LoadLocalCfg();
    tableGameDraw = TableGameDraw::LoadLocalCfg();
    tableGamePullPin = TableGamePullPin::LoadLocalCfg();
    tableGameMinigameEndLess = TableGameMinigameEndLess::LoadLocalCfg();
    tableRewardRate = TableRewardRate::LoadLocalCfg();
    tableItemWCB = TableItemWCB::LoadLocalCfg();
    tableItemGoalTaskWCB = TableItemGoalTaskWCB::LoadLocalCfg();
    tableRewardWCB = TableRewardWCB::LoadLocalCfg();
    tableEndless = TableItemEndless::LoadLocalCfg();
    tableIAPEndless = TableIAPEndless::LoadLocalCfg();
    tableEventRacingGoal = TableEventRacingGoal::LoadLocalCfg();
    tableEventRacingReward = TableEventRacingReward::LoadLocalCfg();
    tableHappinessTask = TableHappinessTask::LoadLocalCfg();
    tableHappinessConfig = TableHappinessConfig::LoadLocalCfg();
    tableRewardLevel = TableRewardLevel::LoadLocalCfg();
    tableRewardDontGiveUp = TableRewardDontGiveUp::LoadLocalCfg();
    loadConfigCompleted = true;
    tableOfferHoliday = TableOfferHoliday::LoadLocalCfg();
    tableFashionWeek = TableFashionWeek::LoadLocalCfg();
    tableFashionWeekReward = TableFashionWeekReward::LoadLocalCfg();
    tableFashionWeekIAP = TableFashionWeekIAP::LoadLocalCfg();
    tableFashionWeekIAPEmerald = TableFashionWeekIAPEmerald::LoadLocalCfg();
    tableEventEmergencyRushReward = TableEventEmergencyRushReward::LoadLocalCfg();
    tableRewardPickOneOffer = TablePickOneOffer::LoadLocalCfg();
}
