#pragma once

#include "data/DataCommon.h"
#include "data/DataCurrency.h"
#include "data/DataHospital.h"
#include "data/DataWorldmap.h"
#include "data/TableBoost.h"
#include "data/TableDevices.h"
#include "data/TableEndLess.h"

#include <map>

class DataAchievement;
class DataDailyBonus;
class DataEmergencyRush;
class DataEventRacing;
class DataFashion;
class DataFashionWeek;
class DataHappinessTask;
class DataIAP;
class DataSSPTask;
class DataSeasonPass;
class DataSocial;
class DataWelcomeBack;
struct FeatureModules;

// The player's saved state: one module for each category. Nothing is read before it is asked for.
// Who uses a feature's module includes its header.
class DataModel
{
    std::unique_ptr<FeatureModules> features;

public:
    DataModel();
    ~DataModel();

    DataCommon common;
    DataCurrency currency;
    TableDevices tableDevices;
    TableBoost tableBoost;
    TableEndLess tableEndLess;
    DataManagerBase tutorial{DataKey::DataCategory::Tutorial};

    DataSocial& social;
    DataFashion& fashion;
    DataDailyBonus& dailyBonus;
    DataIAP& iap;
    DataAchievement& achievement;
    DataSeasonPass& seasonPass;
    DataSSPTask& sspTask;
    DataEventRacing& eventRacing;
    DataHappinessTask& happiness;
    DataFashionWeek& fashionWeek;
    DataEmergencyRush& eventEmergencyRush;
    DataWelcomeBack& welcomeBack;

    // By id, made when they are asked for.
    std::map<int, DataHospital> hospital;
    std::map<int, DataWorldmap> dataWorldmapCurrency;

    const std::vector<DataManagerBase*> listDatas; // in the order of the export

    // After the save was replaced or deleted: every module reads the preferences again.
    // References to hospitals and world maps end here.
    void LoadAllDatas();
};
