/*
 * Ties the configuration tables to their C++ types and holds the ranges their values must keep.
 * RegisterFoundationTables pairs name patterns with the type that a table is read into, the
 * Complete methods check single rows or tables through NeedWithin, and the LoadLocalCfg methods
 * fetch a table by its class's TABLE_NAME.
 */
#include "foundation/RegisterFoundation.h"

#include "foundation/LevelKind.h"
#include "foundation/LevelRows.h"
#include "foundation/NeedWithin.h"
#include "foundation/SharedRows.h"
#include "foundation/TableAudio.h"
#include "foundation/TableConfigBoxReward.h"
#include "foundation/TableGameConfig.h"
#include "foundation/TableLevelUnlockFeature.h"
#include "foundation/TableRewardConfig.h"
#include "foundation/TableTypes.h"

namespace
{
// Shared limits, used below for more than patients and waits, so a change here also moves the
// bounds of hearts, level times and healing speed.
constexpr int kMostPatients = 1000, kLongestWait = 600; // seconds
}

void TableGameplay::Complete() const
{
    NeedWithin("Cus", Cus, 0, kMostPatients);
    // The bound is 6 * 600 = 3600 seconds, an hour.
    NeedWithin("Time", Time, 0, 6 * kLongestWait);
    // Unlike the patients and times around it, the speed can't be zero; its range starts at 0.1.
    NeedWithin("SpeedCus", SpeedCus, 0.1, 1000);
    NeedWithin("TimeFirstCus", TimeFirstCus, 0, kLongestWait);
    // Patients and Time are let through by name, since the range check covers just Target to Rush.
    // A new mode has to lie between those two or be named here too.
    if (Mode != LevelMode::Patients && Mode != LevelMode::Time)
        NeedWithin("Mode", Mode, LevelMode::Target, LevelMode::Rush);
}

void TableCusOrder::Complete() const
{
    // An order row needs at least one patient in AllCus, while Check may be 0.
    NeedWithin("AllCus", AllCus, 1, kMostPatients);
    NeedWithin("Check", Check, 0, kMostPatients);
}

void TableinfoCus::Complete() const
{
    NeedWithin("TimeInit", TimeInit, 0, kLongestWait);
    NeedWithin("ListTimeInitWay", ListTimeInitWay, 0, kLongestWait);
}

void TableLevelUnlock::Complete() const
{
    constexpr int kLastOrder = 25;
    // Orders count from 1, so a row that leaves ID_Order at 0 is out of range.
    NeedWithin("ID_Order", ID_Order, 1, kLastOrder);
}

void TableGameConfig::Complete() const
{
    constexpr int kDay = 24 * 60 * 60;
    // Hearts borrow the patients' limit of 1000. Both maximums start at 1, so neither kind of
    // player can be left with no hearts at all.
    NeedWithin("MaxHeart", MaxHeart, 1, kMostPatients);
    NeedWithin("MaxHeartSSP", MaxHeartSSP, 1, kMostPatients);
    // Counted in seconds, from 1 to 86400, so a heart takes at most a day and never no time.
    NeedWithin("RestoreTime", RestoreTime, 1, kDay);
    NeedWithin("SpeedHealing_Default", SpeedHealing_Default, 0, kLongestWait);
}

TableAudio TableAudio::LoadLocalCfg()
{
    // The type given to Load and the TABLE_NAME come from the same class, here and in the four
    // loaders below; a copied loader needs both changed.
    return TableFiles::Load<TableAudio>(TABLE_NAME);
}

TableConfigBoxReward TableConfigBoxReward::LoadLocalCfg()
{
    return TableFiles::Load<TableConfigBoxReward>(TABLE_NAME);
}

TableGameConfig TableGameConfig::LoadLocalCfg()
{
    return TableFiles::Load<TableGameConfig>(TABLE_NAME);
}

TableLevelUnlockFeature TableLevelUnlockFeature::LoadLocalCfg()
{
    return TableFiles::Load<TableLevelUnlockFeature>(TABLE_NAME);
}

TableRewardConfig TableRewardConfig::LoadLocalCfg()
{
    return TableFiles::Load<TableRewardConfig>(TABLE_NAME);
}

void RegisterFoundationTables()
{
    // The names are regular expressions, so one line can cover several tables. The template
    // argument gives the shape of the whole table: a single object, KeyedRows, ListsOfRows or a
    // plain vector.
    TableTypes::Add<TableGameConfig>("Game_config");
    TableTypes::Add<TableLevelUnlockFeature>("LevelUnlock_Feature");
    TableTypes::Add<TableConfigBoxReward>("ConfigBoxReward");
    TableTypes::Add<TableRewardConfig>("RewardConfig");
    // Covers the normal and the endless table of each one-digit number, such as GamePlay_3 and
    // GamePlayEndLess_3. The two must keep the same columns, as they share a row type; the same
    // goes for CusOrder and TimeCus.
    TableTypes::Add<KeyedRows<TableGameplay>>("GamePlay(EndLess)?_\\d");
    TableTypes::Add<KeyedRows<TableCusOrder>>("CusOrder(EndLess)?_\\d");
    TableTypes::Add<KeyedRows<TableinfoCus>>("TimeCus(EndLess)?_\\d");
    TableTypes::Add<ListsOfRows<TableLevelUnlock>>("LevelUnlock_Hosp\\d");
    TableTypes::Add<ListsOfRows<TableinfoDoctor>>("UnlockDoctor");
    TableTypes::Add<ListsOfRows<AdsUiUpgrade>>("AdsBelongToUpgrade");
    TableTypes::Add<KeyedRows<TableinfoMiniGameEndless>>("MinigameEndless");
    TableTypes::Add<KeyedRows<TableinfoEvenyEndlessLevel>>("Event_EmergencyRush");
    TableTypes::Add<KeyedRows<TableTestButton>>("TestButton");
    TableTypes::Add<KeyedRows<LevelUnlockMiniGame>>("LevelShowMiniGame");
    TableTypes::Add<KeyedRows<StarDecor>>("StarDeco");
    TableTypes::Add<KeyedRows<BoostItemData>>("BoostConfig");
    TableTypes::Add<KeyedRows<ItemDecorCfg>>("Decorate_Hos\\d");
    // Country and CountryT1 are both plain lists of texts, without keys or row types.
    TableTypes::Add<std::vector<std::string>>("Country(T1)?");
    // Four tables, one for each kind of clothing, share the row type TableFashion.
    TableTypes::Add<KeyedRows<TableFashion>>("Fashion(Hair|Body|Shoer|Accessory)");
    TableTypes::Add<KeyedRows<TableRewardFashion>>("FashionReward");
    TableTypes::Add<KeyedRows<TableClan>>("Fashion");
    TableTypes::Add<KeyedRows<TableFashionsIAP>>("FashionsIAP");
    TableTypes::Add<KeyedRows<TableFashionsName>>("FashionName");
    // The rows here are bare numbers, not objects with fields.
    TableTypes::Add<KeyedRows<float>>("IAPPrice");
    TableTypes::Add<TableTypeUser>("ConfigTypeUser");
    TableTypes::Add<KeyedRows<std::vector<std::string>>>("Audio");
}
