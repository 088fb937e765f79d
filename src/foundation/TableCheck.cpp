#include "foundation/TableCheck.h"

#include "foundation/ConnectDB.h"
#include "foundation/GameConfigManager.h"
#include "server/TableLanguage.h"
#include "social/ItemCategory.h"
#include "staff/NursePointHos.h"
#include "startup/ItemThankUpdate.h"
#include "storage/Files.h"
#include "tutorial/DataTutorial.h"

#include <nlohmann/json.hpp>
#include <regex>

namespace
{
template <class Row>
using Keyed = OrderedMap<std::string, Row>;
template <class Row>
using Lists = OrderedMap<int, std::vector<Row>>;
using Texts = std::vector<std::string>;

struct NamedType
{
    std::regex name;
    const ValueType* type;
    void (*read)(const Json& json); // and completes it, as the game does
};

template <class T>
NamedType As(const char* name)
{
    const auto read = [](const Json& json)
    {
        auto table = FromJson<T>(json);
        TableFiles::Complete(table);
    };
    return {std::regex(name), &ValueTypeOf<T>(), read};
}

const std::vector<NamedType>& KnownTypes()
{
    static const std::vector<NamedType> types{
        As<TableGameConfig>("Game_config"),
        As<TableLevelUnlockFeature>("LevelUnlock_Feature"),
        As<TableConfigBoxReward>("ConfigBoxReward"),
        As<TableRewardConfig>("RewardConfig"),
        As<Keyed<TableGameplay>>("GamePlay(EndLess)?_\\d"),
        As<Keyed<TableCusOrder>>("CusOrder(EndLess)?_\\d"),
        As<Keyed<TableinfoCus>>("TimeCus(EndLess)?_\\d"),
        As<Lists<TableLevelUnlock>>("LevelUnlock_Hosp\\d"),
        As<Lists<TableinfoDoctor>>("UnlockDoctor"),
        As<Lists<AdsUiUpgrade>>("AdsBelongToUpgrade"),
        As<Keyed<ItemGamePullPin>>("Minigame_PullPin"),
        As<Keyed<TableinfoMiniGameEndless>>("MinigameEndless"),
        As<Keyed<TableinfoEvenyEndlessLevel>>("Event_EmergencyRush"),
        As<Keyed<TableTestButton>>("TestButton"),
        As<Keyed<LevelUnlockMiniGame>>("LevelShowMiniGame"),
        As<Keyed<StarDecor>>("StarDeco"),
        As<Keyed<BoostItemData>>("BoostConfig"),
        As<Keyed<ItemDecorCfg>>("Decorate_Hos\\d"),
        As<Texts>("Country(T1)?"),
        As<Keyed<TableFashion>>("Fashion(Hair|Body|Shoer|Accessory)"),
        As<Keyed<TableRewardFashion>>("FashionReward"),
        As<Keyed<TableClan>>("Fashion"),
        As<Keyed<TableFashionsIAP>>("FashionsIAP"),
        As<Keyed<TableFashionsName>>("FashionName"),
        As<Keyed<float>>("IAPPrice"),
        As<TableTypeUser>("ConfigTypeUser"),
        As<ItemThankUpdate>("ThanksForUpdate"),
        As<Keyed<Texts>>("Audio"),
        As<Lists<AdsInterRemote>>("AdsInterRemote"),
        As<Keyed<AdsInterEndLessMode>>("EndlessMode_AdsInter"),
        As<TableDontGiveUp>("DontGiveUp"),
        As<Keyed<ItemRewardLevel>>("Reward_Difficult_Level"),
        As<TableHospitals::Maps>("Hospital"),
        As<UpgradeData>("table_upgrade_\\d"),
        As<FashionData>("FashionDownload"),
        As<TableFashionConfigReward::Rows>("FashionConfigReward"),
        As<Keyed<StoreItemType>>("TypeUser"),
        As<TableStore>("IAP_Type_\\d"),
        As<Keyed<TableGreatDealsItem>>("IAP_Offer_ABtest"),
        As<Keyed<OfferHolidayItemData>>("Holiday_Offer"),
        As<Keyed<ItemPickOneOffer>>("IAP_PickOneOffer"),
        As<Keyed<PiggyBankData>>("PiggyBank"),
        As<Keyed<ItemRewardDontGiveUp>>("Reward_DontGiveUp"),
        As<TableAvatar>("Avatar"),
        As<TableRewardRate>("FreeRewardRate"),
        As<Keyed<LanguageItemData>>("Language"),
        As<Lists<ItemCategory>>("EmojiConfig"),
        As<Keyed<EventRacingGoalData>>("Event_Racing_Goal"),
        As<TableEventRacingReward>("Event_Racing_Reward"),
        As<TableEventEmergencyRushReward>("EventEmergencyRush"),
        As<Lists<ItemEndlessData>>("EventEndLessTreasure"),
        As<Keyed<ItemIAPEndless>>("IAP_Treasure"),
        As<Keyed<SeasonPassData>>("SeasonPass"),
        As<TableSeasonPassQuest>("SeasonPass_dailyQuest"),
        As<Keyed<SSPRewardData>>("SeasonPass_reward(T\\d+)?"),
        As<TableSeasonPassIAP>("IAP_SSP\\d*"),
        As<Keyed<FashionWeek>>("FashionWeek"),
        As<Keyed<FashionWeekData>>("FashionWeekReward\\d+"),
        As<Keyed<ItemDataFashionWeek>>("IAPFashionWeek_Type\\d"),
        As<Keyed<ItemDataFashionWeekEmerald>>("IAPFashionWeekEmerald"),
        As<Keyed<HappinessConfigData>>("Event_Happines_config"),
        As<TableHappinessTask>("Event_Happines_Task"),
        As<Keyed<AchievementItemData>>("Achievement"),
        As<Keyed<PatientItemData>>("Patient_1"),
        As<Keyed<IDPatientData>>("Patient_ID"),
        As<NursePointHos::Routes>("NurseRoutes_\\d"),
        As<Keyed<UnlockPatientData>>("Patient_Unlock"),
        As<Keyed<MemoryItemData>>("Memory"),
        As<Keyed<DailyBonusItemData>>("DailyBonus"),
        As<TableRewardWCB>("WelcomeBack"),
        As<Keyed<ItemWCBTask>>("WelcomeBack_Task"),
        As<TableItemGoalTaskWCB>("WelcomeBack_GoalTask"),
        As<Keyed<ItemMiniGameData>>("MiniGame"),
        As<Keyed<ItemGameDraw>>("MiniGameDraw"),
        As<Keyed<ItemGameEndLess>>("MinigameEndlessItem"),
        As<Keyed<ItemMiniGameRun>>("MiniGameRun"),
        As<std::vector<DataTutorialMap>>("Tutorials(Map|\\d)"),
    };
    return types;
}

// Members that no field of the game reads are misspelt, or were forgotten in the row.
void FindUnknownMembers(const Json& json, const ValueType& type, const std::string& place,
                        std::vector<std::string>& problems)
{
    if (!json.is_structured())
        return;
    for (const auto& [name, value] : json.items())
    {
        const std::string inner = place + "." + name;
        const bool isRecord = type.shape == FieldShape::Record;
        const Field* const field = isRecord ? type.record().Find(name) : nullptr;
        if (isRecord && !field)
            problems.push_back(inner + " is read by nobody");
        else if (field || type.item)
            FindUnknownMembers(value, field ? field->type() : type.item(), inner, problems);
    }
}

void Check(const std::filesystem::path& file, std::vector<std::string>& problems)
{
    const std::string name = file.stem().string(), place = "Data/" + name;
    const auto known =
        std::ranges::find_if(KnownTypes(), [&](const NamedType& type) { return std::regex_match(name, type.name); });
    if (known == KnownTypes().end())
        return problems.push_back(place + " is read by nobody");
    try
    {
        const Json json = ParseJson(Files::Read(file).value());
        known->read(json);
        FindUnknownMembers(json, *known->type, place, problems);
    }
    catch (const std::exception& error)
    {
        problems.push_back(place + ": " + error.what());
    }
}
}

std::vector<std::string> CheckTables()
{
    std::vector<std::string> problems;
    for (const auto& entry : std::filesystem::directory_iterator(Files::ShippedFolder() / "Data"))
        Check(entry.path(), problems);
    return problems;
}
