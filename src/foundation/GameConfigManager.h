/*
 * Declares the one object through which the game reaches its configuration tables. The tables
 * themselves lie on the heap in a list of shared pointers without a type, and the public members
 * are typed references to them. Make and NewTable tie the two together: while the manager is
 * constructed, each reference asks for an object of its own type. The store is the exception, a
 * shared pointer that is null until LoadLocalConfig sets it.
 */
#pragma once

#include "core/OrderedMap.h"
#include "core/Single.h"

#include <memory>
#include <vector>

// Names are enough for references and for a shared_ptr. A table held by value would need its full
// definition here, and with it every file that includes this header.
struct FashionConfigRewardData;
struct FashionData;
struct HospitalItemData;
struct StoreTypeTable;
struct TableAchievement;
struct TableAvatar;
struct TableConfigBoxReward;
struct TableDailyBonus;
struct TableDontGiveUp;
struct TableEventEmergencyRushReward;
struct TableEventRacingGoal;
struct TableEventRacingReward;
struct TableFashionWeek;
struct TableFashionWeekIAP;
struct TableFashionWeekIAPEmerald;
struct TableFashionWeekReward;
struct TableGameConfig;
struct TableGameDraw;
struct TableGameMinigameEndLess;
struct TableGamePullPin;
struct TableGreatDealsABTest;
struct TableHappinessConfig;
struct TableHappinessTask;
struct TableIAPEndless;
struct TableIDPatient;
struct TableItemEndless;
struct TableItemGoalTaskWCB;
struct TableItemMiniGame;
struct TableItemMiniGameRun;
struct TableItemWCB;
struct TableLevelUnlockFeature;
struct TableMemory;
struct TableOfferHoliday;
struct TablePatient;
struct TablePickOneOffer;
struct TablePiggyBank;
struct TableRewardConfig;
struct TableRewardDontGiveUp;
struct TableRewardLevel;
struct TableRewardRate;
struct TableRewardWCB;
struct TableSeasonPass;
struct TableSeasonPassIAP;
struct TableSeasonPassQuest;
struct TableSeasonPassReward;
struct TableStore;
struct TableUnlockPatient;
struct UpgradeData;

// Holds the configuration tables for as long as the game runs.
// Who uses a table includes its header: a column more compiles only their files.
class GameConfigManager final : public Single<GameConfigManager>
{
    // Has to stand before the references: members are initialised in the order of their
    // declaration, and Make hands this list to each of them. A shared_ptr<void> made from a typed
    // one still destroys the object as its real type.
    std::vector<std::shared_ptr<void>> tables;

    struct NewTable // of the type that it is assigned to
    {
        std::vector<std::shared_ptr<void>>& tables;

        // The compiler deduces Table from the reference being initialised: for "TableAvatar&
        // tableAvatar = Make()" it is TableAvatar. The operator can be const and still add to the
        // list, because the list is held by reference.
        template <class Table>
        operator Table&() const;
    };
    // Returns a short-lived helper that is converted in the same expression; only the reference to
    // the table outlives it.
    NewTable Make() { return {tables}; }

public:
    // Static, so it can be asked before there is an instance. LoadLocalConfig sets it and doesn't
    // put it back to false when it runs again.
    static inline bool loadConfigCompleted = false;

    // Only declared here, since the initialisers below are compiled where the constructor is
    // defined. That place needs the full definitions of the tables.
    GameConfigManager();
    ~GameConfigManager() override;

    void OnCreate() override;

    TableGameConfig& tableGameConfig = Make();
    TableAvatar& tableAvatar = Make();
    TableDailyBonus& tableDailyBonus = Make();
    StoreTypeTable& tableStoreType = Make();
    std::shared_ptr<TableStore> tableStore; // who keeps a pack shares it, since the store loads the catalogue anew
    TableAchievement& tableAchievement = Make();
    TableMemory& tableMemory = Make();
    TablePatient& tablePatient = Make();
    TablePiggyBank& tablePiggyBank = Make();
    // The key is the id of the world map. Hospitals count from 1 but the vector from 0, so
    // hospital 3 stands at index 2.
    OrderedMap<int, std::vector<HospitalItemData>>& tableHospitals = Make();
    FashionData& tableFashions = Make();
    TableConfigBoxReward& tableConfigBoxReward = Make();
    TableLevelUnlockFeature& tableLevelUnlockFeature = Make();
    TableDontGiveUp& tableDontGiveUp = Make();
    TableRewardConfig& tableRewardConfig = Make();
    TableUnlockPatient& tableUnlockPatient = Make();
    TableIDPatient& tableIDPatient = Make();
    TableSeasonPass& tableSeasonPass = Make();
    TableSeasonPassQuest& tableSSPQuest = Make();
    OrderedMap<int, FashionConfigRewardData>& tableFashionConfigReward = Make();
    TableGreatDealsABTest& tableGreatDealsABTest = Make();
    TableItemMiniGame& tableLevelMinigame = Make();
    TableItemMiniGameRun& tableLevelMinigameRun = Make();
    TableGameDraw& tableGameDraw = Make();
    TableGamePullPin& tableGamePullPin = Make();
    TableGameMinigameEndLess& tableGameMinigameEndLess = Make();
    TableRewardRate& tableRewardRate = Make();
    TableItemWCB& tableItemWCB = Make();
    TableItemGoalTaskWCB& tableItemGoalTaskWCB = Make();
    TableRewardWCB& tableRewardWCB = Make();
    TableItemEndless& tableEndless = Make();
    TableIAPEndless& tableIAPEndless = Make();
    TableEventRacingGoal& tableEventRacingGoal = Make();
    TableEventRacingReward& tableEventRacingReward = Make();
    TableHappinessTask& tableHappinessTask = Make();
    TableHappinessConfig& tableHappinessConfig = Make();
    TableRewardLevel& tableRewardLevel = Make();
    TableRewardDontGiveUp& tableRewardDontGiveUp = Make();
    TableOfferHoliday& tableOfferHoliday = Make();
    TableFashionWeek& tableFashionWeek = Make();
    TableFashionWeekReward& tableFashionWeekReward = Make();
    TableFashionWeekIAP& tableFashionWeekIAP = Make();
    TableFashionWeekIAPEmerald& tableFashionWeekIAPEmerald = Make();
    TableEventEmergencyRushReward& tableEventEmergencyRushReward = Make();
    TablePickOneOffer& tableRewardPickOneOffer = Make();

    // Loaded later by the features that need them.
    UpgradeData& upgradeData = Make(); // of the current hospital
    TableSeasonPassReward& tableSSPReward = Make();
    TableSeasonPassIAP& tableSeasonpassIAP = Make();

    void LoadLocalConfig();
};
