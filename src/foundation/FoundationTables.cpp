#include "foundation/RegisterFoundation.h"

#include "foundation/LevelRows.h"
#include "foundation/SharedRows.h"
#include "foundation/TableAudio.h"
#include "foundation/TableConfigBoxReward.h"
#include "foundation/TableGameConfig.h"
#include "foundation/TableLevelUnlockFeature.h"
#include "foundation/TableRewardConfig.h"
#include "foundation/TableTypes.h"

TableAudio TableAudio::LoadLocalCfg()
{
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
    TableTypes::Add<TableGameConfig>("Game_config");
    TableTypes::Add<TableLevelUnlockFeature>("LevelUnlock_Feature");
    TableTypes::Add<TableConfigBoxReward>("ConfigBoxReward");
    TableTypes::Add<TableRewardConfig>("RewardConfig");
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
    TableTypes::Add<std::vector<std::string>>("Country(T1)?");
    TableTypes::Add<KeyedRows<TableFashion>>("Fashion(Hair|Body|Shoer|Accessory)");
    TableTypes::Add<KeyedRows<TableRewardFashion>>("FashionReward");
    TableTypes::Add<KeyedRows<TableClan>>("Fashion");
    TableTypes::Add<KeyedRows<TableFashionsIAP>>("FashionsIAP");
    TableTypes::Add<KeyedRows<TableFashionsName>>("FashionName");
    TableTypes::Add<KeyedRows<float>>("IAPPrice");
    TableTypes::Add<TableTypeUser>("ConfigTypeUser");
    TableTypes::Add<KeyedRows<std::vector<std::string>>>("Audio");
}
