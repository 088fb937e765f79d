/*
 * Does the bookkeeping after a lost level, in two independent steps. Settle closes the level for
 * the welcome back event and adds to the loss counts and streaks kept in saved data and in
 * GameSetting. Report sends the failure to the tracking with the state the level ended in. A
 * second call of Settle for the same loss would count it twice.
 */
#include "levelflow/LevelLoss.h"

#include "data/DataIAP.h"
#include "data/DataManager.h"
#include "data/GameData.h"
#include "data/PurchaseKeys.h"
#include "foundation/GameConfigManager.h"
#include "foundation/GameSetting.h"
#include "foundation/GameUtils.h"
#include "foundation/LevelKind.h"
#include "foundation/TableLevelUnlockFeature.h"
#include "levelflow/LevelReport.h"
#include "offers/GreatDealsManager.h"
#include "retention/WelcomeBackManager.h"
#include "services/MyFirebaseTracking.h"

namespace
{
void CountOne(DataManagerBase& module, const char* key)
{
    module.SetInt(key, module.GetInt(key) + 1);
}
}

void LevelLoss::Settle()
{
    WelcomeBackManager::ScoreLevel(false);
    GameSetting::pointWcbTask2 = GameSetting::pointWcbTask3 = 0;
    MyFirebaseTracking::TrackLevelEnd(GameData::OnGetLevel(), MyFirebaseTracking::LevelEnd::Lost, 0);
    // Comes before the counts, so that whatever a new day resets, this loss is added afterwards.
    DataManager::CheckResetNewDay();
    CountKind();
    DataCurrency& currency = DataManager::m_DataCurrency();
    currency.TotalGameLoseBlackFriday(currency.TotalGameLoseBlackFriday() + 1);
    currency.TotalGameLoseCyberMonday(currency.TotalGameLoseCyberMonday() + 1);
    AllowGreatDeals();
    CountStreaks();
}

void LevelLoss::CountKind()
{
    // Until the feature is unlocked, losses are not counted by kind at all.
    if (!GameUtils::CheckUnlockFeature(GameConfigManager::Instance->tableLevelUnlockFeature.Level_unlock_DontGiveUp))
        return;
    DataCommon& common = DataManager::GetDataModel().common;
    if (GameSetting::Mode == LevelMode::Time)
        CountOne(common, DataKey::CommonKey::TimeGameLoseCount);
    else if (GameSetting::Mode == LevelMode::Patients)
        CountOne(common, DataKey::CommonKey::CusGameLoseCount);
    // Not an else: a timed level that also forbids patients to leave raises both the time count
    // and this one.
    if (GameSetting::Condition1 == 1)
        CountOne(common, DataKey::CommonKey::CusLeaveGameLoseCount);
}

void LevelLoss::AllowGreatDeals()
{
    constexpr int kFirstLevels = 4;
    const bool wasShown = DataManager::GetDataModel().iap.GetInt(DataKey::IAPKey::GreatDealsShowLost) != 0;
    // The first four levels never set the flag, so level 5 is the earliest. It is only raised
    // here, not lowered.
    if (!wasShown && GreatDealsManager::CanShowButton() && GameData::OnGetLevel() > kFirstLevels)
        GameSetting::canShowGreatDeal = true;
}

void LevelLoss::CountStreaks()
{
    const int level = GameData::OnGetLevel();
    // With no loss on record (0), losing level 7 raises both counters. Losing 7 again raises only
    // the first, and then losing 8 only the second. LevelStreakLose must therefore be updated
    // after both comparisons.
    if (level == GameSetting::LevelStreakLose || GameSetting::LevelStreakLose == 0)
        ++GameSetting::streakLoseDontGiveUp1;
    if (level != GameSetting::LevelStreakLose)
        ++GameSetting::streakLoseDontGiveUp2;
    GameSetting::LevelStreakLose = level;
    ++GameSetting::streakLoseNeverGiveUp;
    ++GameSetting::streakLoseMysteriousGift;
}

void LevelLoss::Report()
{
    auto parameters = LevelReport::Parameters(GameSetting::CoinCusFinish);
    // Read from the live level settings, which LevelHelp::GoOn clears for the rule it rescues, so
    // the flags tell how the level stands now.
    parameters["Cus_Leave"] = LevelReport::Flag(GameSetting::CusOut);
    parameters["NoTrash"] = LevelReport::Flag(GameSetting::CusTrash);
    ByteBrewTracking::TrackLevelFail(parameters);
    if (GameSetting::isMiniEndLess())
        ByteBrewTracking::TrackEventMinigameTimeUp({.lose = "Failed_Minigame"});
}
