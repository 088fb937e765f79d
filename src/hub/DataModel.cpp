/*
 * Builds the modules of the player's data and loads them as one list. The feature modules live
 * together in FeatureModules, and the model reaches them through references, while listDatas
 * points at these and at the modules the model holds itself. Members are initialised in the order
 * of their declaration, so features has to be declared before the references.
 */
#include "data/DataModel.h"

#include "data/DataAchievement.h"
#include "data/DataDailyBonus.h"
#include "data/DataFashion.h"
#include "data/DataIAP.h"
#include "data/DataSocial.h"
#include "events/DataEmergencyRush.h"
#include "events/DataEventRacing.h"
#include "retention/DataWelcomeBack.h"
#include "seasonal/DataFashionWeek.h"
#include "seasonal/DataHappinessTask.h"
#include "seasonal/DataSSPTask.h"
#include "seasonal/DataSeasonPass.h"

// A new module is needed in three places: here, as a reference in the constructor and in
// listDatas. One that is left out of the list isn't loaded.
struct FeatureModules
{
    DataSocial social;
    DataFashion fashion;
    DataDailyBonus dailyBonus;
    DataIAP iap;
    DataAchievement achievement;
    DataSeasonPass seasonPass;
    DataSSPTask sspTask;
    DataEventRacing eventRacing;
    DataHappinessTask happiness;
    DataFashionWeek fashionWeek;
    DataEmergencyRush eventEmergencyRush;
    DataWelcomeBack welcomeBack;
};

DataModel::DataModel()
    : features(std::make_unique<FeatureModules>()), social(features->social), fashion(features->fashion),
      dailyBonus(features->dailyBonus), iap(features->iap), achievement(features->achievement),
      seasonPass(features->seasonPass), sspTask(features->sspTask), eventRacing(features->eventRacing),
      happiness(features->happiness), fashionWeek(features->fashionWeek),
      eventEmergencyRush(features->eventEmergencyRush), welcomeBack(features->welcomeBack),
      listDatas{&social,     &common,       &currency,  &fashion,     &dailyBonus,         &tableDevices,
                &tableBoost, &tableEndLess, &iap,       &achievement, &tutorial,           &seasonPass,
                &sspTask,    &eventRacing,  &happiness, &fashionWeek, &eventEmergencyRush, &welcomeBack}
{
}

// Stands here because FeatureModules has to be a complete type where its owner deletes it.
DataModel::~DataModel() = default;

void DataModel::LoadAllDatas()
{
    for (DataManagerBase* const module : listDatas)
        module->LoadAllDatas();
    hospital.clear();
    dataWorldmapCurrency.clear();
}
