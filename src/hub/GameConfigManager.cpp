/*
 * Keeps the game's configuration tables and fills them from the local config when its object is
 * created. Each table made through NewTable is kept alive in one list and reached through a
 * reference. Load assigns a freshly read table into the old one, so a reference to the table stays
 * good, but nobody may count on its old rows. LoadLocalConfig runs the loads one after another,
 * and a table that fails doesn't stop those after it.
 */
#include "foundation/GameConfigManager.h"

#include "core/GameObject.h"
#include "core/Log.h"
#include "data/DataIAP.h"
#include "data/DataManager.h"
#include "events/TableEventEmergencyRushReward.h"
#include "events/TableEventRacingGoal.h"
#include "events/TableEventRacingReward.h"
#include "events/TableIAPEndless.h"
#include "events/TableItemEndless.h"
#include "foundation/TableConfigBoxReward.h"
#include "foundation/TableFashions.h"
#include "foundation/TableGameConfig.h"
#include "foundation/TableHospitals.h"
#include "foundation/TableLevelUnlockFeature.h"
#include "foundation/TableRewardConfig.h"
#include "foundation/UpgradeData.h"
#include "gameplay/TableDontGiveUp.h"
#include "hospital/TableFashionConfigReward.h"
#include "levelflow/TableRewardLevel.h"
#include "map/TableGamePullPin.h"
#include "minigames/TableGameDraw.h"
#include "minigames/TableGameMinigameEndLess.h"
#include "minigames/TableItemMiniGame.h"
#include "minigames/TableItemMiniGameRun.h"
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
#include "store/TableGreatDealsABTest.h"
#include "store/TableOfferHoliday.h"
#include "store/TableStore.h"

namespace
{
// A table that can't be loaded keeps what it had, and the others still come.
template <class Table, class Loader>
void Load(Table& table, const Loader& load)
{
    try
    {
        // The assignment starts after load has returned, so a throw while reading leaves the table
        // untouched. A table whose first load fails stays as it was constructed.
        table = load();
    }
    catch (const std::exception& error)
    {
        // Loaders have to throw something derived from std::exception; other types aren't caught
        // here and would end the whole run.
        Log::Once(LogLevel::Error, error.what());
    }
}
}

// Turns a NewTable into a reference to the type that is being initialised. The compiler takes
// Table from the target, so members of different types can be written the same way.
template <class Table>
GameConfigManager::NewTable::operator Table&() const
{
    const auto table = std::make_shared<Table>();
    // The shared_ptr keeps the table in its place when the list grows, so the reference returned
    // below stays valid as long as the list holds it. It also remembers which type to destroy.
    tables.push_back(table);
    return *table;
}

// Both are defaulted here, where the table types are complete and the conversion above can be
// instantiated.
GameConfigManager::GameConfigManager() = default;
GameConfigManager::~GameConfigManager() = default;

void GameConfigManager::OnCreate()
{
    Object()->Persistent(true);
    LoadLocalConfig();
}

// The tiers of buyers come before the tables that depend on them.
void GameConfigManager::LoadLocalConfig()
{
    // Member and loader are paired by hand. Some names differ, such as tableSSPQuest, which comes
    // from TableSeasonPassQuest.
    Load(tableGameConfig, TableGameConfig::LoadLocalCfg);
    Load(tableAvatar, TableAvatar::LoadLocalCfg);
    Load(tableDailyBonus, TableDailyBonus::LoadLocalCfg);
    Load(tableStoreType, StoreTypeTable::LoadLocalCfg);
    Load(tableStore, TableStore::LoadLocalCfg);
    Load(tableAchievement, TableAchievement::LoadLocalCfg);
    Load(tableMemory, TableMemory::LoadLocalCfg);
    Load(tablePatient, TablePatient::LoadLocalCfg);
    // This loader depends on the buyer, so the saved data has to be there before it runs. UserType
    // is read inside the lambda, where an exception is caught like one from the table itself.
    Load(tablePiggyBank, [] { return TablePiggyBank::LoadLocalCfg(DataManager::GetDataModel().iap.UserType()); });
    Load(tableHospitals, TableHospitals::LoadLocalCfg);
    Load(tableFashions, TableFashions::LoadLocalCfg);
    Load(tableConfigBoxReward, TableConfigBoxReward::LoadLocalCfg);
    Load(tableLevelUnlockFeature, TableLevelUnlockFeature::LoadLocalCfg);
    Load(tableDontGiveUp, TableDontGiveUp::LoadLocalCfg);
    Load(tableRewardConfig, TableRewardConfig::LoadLocalCfg);
    Load(tableUnlockPatient, TableUnlockPatient::LoadLocalCfg);
    Load(tableIDPatient, TableIDPatient::LoadLocalCfg);
    Load(tableSeasonPass, TableSeasonPass::LoadLocalCfg);
    Load(tableSSPQuest, TableSeasonPassQuest::LoadLocalCfg);
    Load(tableFashionConfigReward, TableFashionConfigReward::LoadLocalCfg);
    Load(tableGreatDealsABTest, TableGreatDealsABTest::LoadLocalCfg);
    Load(tableLevelMinigame, TableItemMiniGame::LoadLocalCfg);
    Load(tableLevelMinigameRun, TableItemMiniGameRun::LoadLocalCfg);
    Load(tableGameDraw, TableGameDraw::LoadLocalCfg);
    Load(tableGamePullPin, TableGamePullPin::LoadLocalCfg);
    Load(tableGameMinigameEndLess, TableGameMinigameEndLess::LoadLocalCfg);
    Load(tableRewardRate, TableRewardRate::LoadLocalCfg);
    Load(tableItemWCB, TableItemWCB::LoadLocalCfg);
    Load(tableItemGoalTaskWCB, TableItemGoalTaskWCB::LoadLocalCfg);
    Load(tableRewardWCB, TableRewardWCB::LoadLocalCfg);
    Load(tableEndless, TableItemEndless::LoadLocalCfg);
    Load(tableIAPEndless, TableIAPEndless::LoadLocalCfg);
    Load(tableEventRacingGoal, TableEventRacingGoal::LoadLocalCfg);
    Load(tableEventRacingReward, TableEventRacingReward::LoadLocalCfg);
    Load(tableHappinessTask, TableHappinessTask::LoadLocalCfg);
    Load(tableHappinessConfig, TableHappinessConfig::LoadLocalCfg);
    Load(tableRewardLevel, TableRewardLevel::LoadLocalCfg);
    Load(tableRewardDontGiveUp, TableRewardDontGiveUp::LoadLocalCfg);
    // Set even if tables above have failed, since Load catches their errors: it tells that they
    // were tried, not that each has data. The seven below follow in the same call.
    loadConfigCompleted = true;
    Load(tableOfferHoliday, TableOfferHoliday::LoadLocalCfg);
    Load(tableFashionWeek, TableFashionWeek::LoadLocalCfg);
    Load(tableFashionWeekReward, TableFashionWeekReward::LoadLocalCfg);
    Load(tableFashionWeekIAP, TableFashionWeekIAP::LoadLocalCfg);
    Load(tableFashionWeekIAPEmerald, TableFashionWeekIAPEmerald::LoadLocalCfg);
    Load(tableEventEmergencyRushReward, TableEventEmergencyRushReward::LoadLocalCfg);
    Load(tableRewardPickOneOffer, TablePickOneOffer::LoadLocalCfg);
}
