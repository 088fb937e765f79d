/*
 * Loads the game's data tables by name and copies some of their values into GameSetting and
 * ConfigAdsInter, where other code reads them. Some tables are loaded afresh at each call, others
 * are kept once they are filled. A missing row generally ends a method early and leaves the
 * earlier settings in force. Order matters in one place: the ad settings compare the player's
 * country with the list that LoadCountryT1 fills.
 */
#include "foundation/SharedTables.h"

#include "data/Boosters.h"
#include "data/DataLoginUtils.h"
#include "data/DataManager.h"
#include "data/GameData.h"
#include "foundation/GameSetting.h"
#include "foundation/LoadedTutorials.h"
#include "foundation/TableFiles.h"
#include "popups/McFashions.h"
#include "popups/UIController.h"
#include "services/ConfigAdsInter.h"
#include "startup/UIThankUpdate.h"

namespace
{
// The table's own type tells the loader what to read. The assignment replaces all rows, so a row
// pointer taken from Find before a reload must not be used after it.
template <class Table>
void Load(Table& table, std::string_view name)
{
    table = TableFiles::Load<Table>(name);
}
}

void SharedTables::LoadDataGame()
{
    LoadThanksUpdate();
    LoadConfigStarDecor();
    LoadLevelUnlockMiniGame();
    LoadTutorial(GameSetting::IDWorldMap);
    // One filled table is enough to skip the whole fashion load; it runs again only when all four
    // are empty.
    if (dictFashionHair.Empty() && dictFashionBody.Empty() && dictFashionShoer.Empty() && dictFashionAccessory.Empty())
        LoadDataFashion();
    if (LoadClan.Empty())
        LoadInfoClan();
}

void SharedTables::LoadThanksUpdate()
{
    Load(UIThankUpdate::item, "ThanksForUpdate");
}

void SharedTables::LoadConfigStarDecor()
{
    Load(dictStarDecor, "StarDeco");
}

void SharedTables::LoadLevelUnlockMiniGame()
{
    Load(dictUnlockMiniGame, "LevelShowMiniGame");
}

void SharedTables::LoadTutorial(int)
{
    Load(LoadedTutorials::TutorialMap, "TutorialsMap");
}

void SharedTables::LoadDataFashion()
{
    Load(dictFashionHair, "FashionHair");
    Load(dictFashionBody, "FashionBody");
    Load(dictFashionShoer, "FashionShoer");
    Load(dictFashionAccessory, "FashionAccessory");
    Load(DataRewardFashion, "FashionReward");
}

// Row 1 holds the rewards for all four lists. Without it the lists in GameSetting keep what they
// had.
void SharedTables::LoadInfoClan()
{
    Load(LoadClan, "Fashion");
    const TableClan* const clan = LoadClan.Find(1);
    if (!clan)
        return;
    GameSetting::lstClan1 = clan->Reward1;
    GameSetting::lstClan2 = clan->Reward2;
    GameSetting::lstClan3 = clan->Reward3;
    GameSetting::lstClan4 = clan->Reward4;
}

// The table is keyed by the booster's row, not by its enum value. The type has to be one that
// Boosters::Find knows, and LoadBoostData must have run before.
const BoostItemData& SharedTables::Booster(BOOST_TYPE type)
{
    return dictBooster.At(Boosters::Find(type)->row);
}

void SharedTables::LoadBoostData()
{
    Load(dictBooster, "BoostConfig");
    // A booster whose lesson has a nonzero tutorial state must not lock again when the table asks
    // for a higher level. With 20 in the table and the player at 12, it unlocks at 12; at level 30
    // the 20 stays. The write goes through the table because the loop's view of the row is const.
    for (const auto& [id, booster] : dictBooster)
        if (!booster.Lesson.empty() && DataManager::GetTutorial(booster.Lesson) != 0)
            dictBooster[id].LevelUnlock = std::min(booster.LevelUnlock, GameData::OnGetLevel());
}

void SharedTables::LoadDataDecorate()
{
    const int hospital = GameSetting::IDHospital();
    if (hospital == currentHos)
        return;
    Load(dictDecorate, "Decorate_Hos" + std::to_string(hospital));
    // Noted after the load, so if loading throws, the old number stays and the next call tries
    // again.
    currentHos = hospital;
}

void SharedTables::LoadCountry()
{
    Load(lstCountry, "Country");
}

// Has to run before LoadDataAdsInterRemote; with an empty list, no country counts as tier 1 there.
void SharedTables::LoadCountryT1()
{
    Load(lstCountryT1, "CountryT1");
}

void SharedTables::LoadConfigTypeUser()
{
    Load(tblType, "ConfigTypeUser");
}

void SharedTables::LoadSetFashionIAP()
{
    Load(loadSetFashion, "FashionsIAP");
}

void SharedTables::LoadFashionName()
{
    // Pairs a list in GameSetting with the column that fills it, so one loop serves all six parts.
    Load(LoadName, "FashionName");
    using Part = std::pair<std::vector<std::string>&, std::string TableFashionsName::*>;
    for (const auto& [names, part] :
         {Part{GameSetting::Accessory, &TableFashionsName::Accessory},
          Part{GameSetting::Bangs, &TableFashionsName::Bangs}, Part{GameSetting::Body, &TableFashionsName::Body},
          Part{GameSetting::Hair, &TableFashionsName::Hair}, Part{GameSetting::Head, &TableFashionsName::Head},
          Part{GameSetting::Leg, &TableFashionsName::Leg}})
    {
        // The outfit id is the position in the list, and the list is as long as the table. With
        // ids 0, 1 and 5 there are three places: 5 is skipped and place 2 stays empty. A negative
        // id turns into a huge number in the cast and is skipped as well.
        names.assign(LoadName.Count(), {});
        for (const auto& [outfit, row] : LoadName)
            if (const auto place = static_cast<std::size_t>(outfit); place < names.size())
                names[place] = row.*part;
    }
    // Comes after all six lists are filled, since the view looks up its skins again from them.
    if (UIController::Instance && UIController::Instance->McFashions_)
        UIController::Instance->McFashions_->LoadIndexSkin(false, false, 0);
}

void SharedTables::LoadIAPPrice()
{
    Load(dictPriceIAP, "IAPPrice");
}

void SharedTables::LoadDataAdsInterRemote()
{
    // Row 1 is read at positions 0, 1 and 2 below, so a shorter row is rejected here with a clear
    // error. A table without row 1 passes, and the method then leaves the settings alone.
    const auto hasAllPlaces = [](const auto& table)
    {
        if (const auto* const places = table.Find(1); places && places->size() < 3)
            throw BadValue("a place is missing");
    };
    // A table that already has rows is kept, and its values are simply applied again.
    if (dictAdsInterRemote.Empty())
        dictAdsInterRemote = TableFiles::Load<decltype(dictAdsInterRemote)>("AdsInterRemote", hasAllPlaces);
    const auto* const places = dictAdsInterRemote.Find(1);
    if (!places)
        return;

    const AdsInterRemote &win = places->at(0), &lose = places->at(1), &pause = places->at(2);
    const std::string country = DataManager::GetDataModel().common.GetString(DataKey::CommonKey::CountryCode);
    const bool tier1 = std::ranges::count(lstCountryT1, country) > 0;
    // Chooses the unlock level by country. Both frequencies are copied in any case, so the choice
    // between those is left to ConfigAdsInter's users.
    const auto unlock = [&](const AdsInterRemote& place) { return tier1 ? place.LevelUnlockT1 : place.LevelUnlock; };

    ConfigAdsInter::StateAdsGamewin = win.ShowEvery;
    ConfigAdsInter::FrequencyT1_Gamewin = win.FrequencyT1;
    ConfigAdsInter::Trequency_Gamewin = win.Trequency;
    // The delay is taken from the win row alone; the lose and pause rows set none.
    ConfigAdsInter::TimeDelayAdsInter = win.TimeDelay;
    ConfigAdsInter::LevelUnlockAdsGamewin = unlock(win);

    ConfigAdsInter::StateAdsGamelose = lose.ShowEvery;
    ConfigAdsInter::FrequencyT1_Gamelose = lose.FrequencyT1;
    ConfigAdsInter::Trequency_Gamelose = lose.Trequency;
    ConfigAdsInter::LevelUnlockAdsGamelose = unlock(lose);

    ConfigAdsInter::StateAdsGamepause = pause.ShowEvery;
    ConfigAdsInter::FrequencyT1_Gamepause = pause.FrequencyT1;
    ConfigAdsInter::Trequency_Gamepause = pause.Trequency;
    ConfigAdsInter::LevelUnlockAdsGamepause = unlock(pause);
}

void SharedTables::LoadDataAdsInterEndLess()
{
    Load(adsInterEndLessMode, "EndlessMode_AdsInter");
    // The row belongs to the current hospital, so this has to be called again when the hospital
    // changes. A hospital without a row keeps the values of the one before.
    const AdsInterEndLessMode* const row = adsInterEndLessMode.Find(GameSetting::IDHospital());
    if (!row)
        return;
    ConfigAdsInter::StateAdsEndLessMode = row->enabled;
    ConfigAdsInter::LevelfrequencyEndLessMode = row->frequency;
}

void SharedTables::LoadInfoTestButton()
{
    const auto testers = TableFiles::Load<OrderedMap<std::string, TableTestButton>>("TestButton");
    const TableTestButton* const tester = testers.Find(DataLoginUtils::GetDeviceID());
    // A device that isn't listed gets state 0, while isUserTest and the unlock level are left as
    // they were.
    GameSetting::StateTestButton = tester ? tester->State : 0;
    if (!tester)
        return;
    GameSetting::isUserTest = true;
    GameSetting::levelUlockTestbutton = tester->LevelUnlock;
}

// Numbers the kinds as KindOfClothes does, from 1 for the head to 4 for accessories. Any other
// number gives null, so a caller with an unchecked type must test the result.
const OrderedMap<int, TableFashion>* SharedTables::GetTableFashion(int type)
{
    switch (type)
    {
    case 1:
        return &dictFashionHair;
    case 2:
        return &dictFashionBody;
    case 3:
        return &dictFashionShoer;
    case 4:
        return &dictFashionAccessory;
    default:
        return nullptr;
    }
}
