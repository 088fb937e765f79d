#pragma once

#include "data/DataCommon.h"
#include "data/DataCurrency.h"
#include "data/DataDailyBonus.h"
#include "data/DataFashion.h"
#include "data/DataHospital.h"
#include "data/DataIAP.h"
#include "data/DataSocial.h"
#include "data/DataWorldmap.h"
#include "data/TableBoost.h"
#include "data/TableEndLess.h"
#include "devices/TableDevices.h"
#include "events/DataEmergencyRush.h"
#include "events/DataEventRacing.h"
#include "retention/DataAchievement.h"
#include "retention/DataWelcomeBack.h"
#include "seasonal/DataFashionWeek.h"
#include "seasonal/DataHappinessTask.h"
#include "seasonal/DataSSPTask.h"
#include "seasonal/DataSeasonPass.h"

#include <map>

// The player's saved state: one module for each category. Nothing is read before it is asked for.
class DataModel
{
public:
    DataSocial social;
    DataCommon common;
    DataCurrency currency;
    DataFashion fashion;
    DataDailyBonus dailyBonus;
    TableDevices tableDevices;
    TableBoost tableBoost;
    TableEndLess tableEndLess;
    DataIAP iap;
    DataAchievement achievement;
    DataManagerBase tutorial{DataKey::DataCategory::Tutorial};
    DataSeasonPass seasonPass;
    DataSSPTask sspTask;
    DataEventRacing eventRacing;
    DataHappinessTask happiness;
    DataFashionWeek fashionWeek;
    DataEmergencyRush eventEmergencyRush;
    DataWelcomeBack welcomeBack; // stays out of the export

    // By id, made when they are asked for.
    std::map<int, DataHospital> hospital;
    std::map<int, DataWorldmap> dataWorldmapCurrency;

    // In the order of the export.
    const std::vector<DataManagerBase*> listDatas{
        &social,     &common,       &currency,  &fashion,     &dailyBonus,        &tableDevices,
        &tableBoost, &tableEndLess, &iap,       &achievement, &tutorial,          &seasonPass,
        &sspTask,    &eventRacing,  &happiness, &fashionWeek, &eventEmergencyRush};

    // After the save was replaced or deleted: every module reads the preferences again.
    // References to hospitals and world maps end here.
    void LoadAllDatas();
};
