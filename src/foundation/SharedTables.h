#pragma once

#include "data/BOOST_TYPE.h"
#include "foundation/AdsInterRows.h"
#include "foundation/SharedRows.h"

// The tables that many features share, each kept from its loading on.
class SharedTables
{
public:
    static inline OrderedMap<int, LevelUnlockMiniGame> dictUnlockMiniGame;
    static inline OrderedMap<int, StarDecor> dictStarDecor;
    static inline OrderedMap<int, BoostItemData> dictBooster;
    static inline OrderedMap<int, ItemDecorCfg> dictDecorate;
    static inline int currentHos = 0; // the hospital of dictDecorate
    static inline std::vector<std::string> lstCountry, lstCountryT1;
    static inline OrderedMap<int, TableFashion> dictFashionHair, dictFashionBody, dictFashionShoer;
    static inline OrderedMap<int, TableFashion> dictFashionAccessory;
    static inline OrderedMap<int, TableRewardFashion> DataRewardFashion;
    static inline OrderedMap<int, std::vector<AdsInterRemote>> dictAdsInterRemote;
    static inline OrderedMap<int, AdsInterEndLessMode> adsInterEndLessMode;
    static inline OrderedMap<std::string, float> dictPriceIAP; // dollars by product id
    static inline TableTypeUser tblType;
    static inline OrderedMap<int, TableFashionsIAP> loadSetFashion;
    static inline OrderedMap<int, TableClan> LoadClan;
    static inline OrderedMap<int, TableFashionsName> LoadName;

    static const BoostItemData& Booster(BOOST_TYPE type);

    // All that the game needs from its start on.
    static void LoadDataGame();
    static void LoadThanksUpdate();
    static void LoadConfigStarDecor();
    static void LoadLevelUnlockMiniGame();
    static void LoadTutorial(int map);
    static void LoadDataFashion();
    static void LoadInfoClan();

    static void LoadBoostData();
    static void LoadDataDecorate(); // of the current hospital, unless it is loaded already
    static void LoadCountry();
    static void LoadCountryT1();
    static void LoadConfigTypeUser();
    static void LoadSetFashionIAP();
    static void LoadFashionName();
    static void LoadIAPPrice();
    static void LoadDataAdsInterRemote();
    static void LoadDataAdsInterEndLess();
    static void LoadInfoTestButton();

    // 1 hair, 2 body, 3 shoes, 4 accessory; nullptr for anything else.
    static const OrderedMap<int, TableFashion>* GetTableFashion(int type);
};
