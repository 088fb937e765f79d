/*
 * Turns what GameSetting counted during a won level into progress for achievements, season quests,
 * the piggy bank and the running event. The methods are static and keep no state here; they read
 * the counters and write to the data model and the feature managers. Level adds the event scores
 * and Events pushes them, so Events belongs after it. SeasonPoints draws and stores new points at
 * each call, so one win should call it once.
 */
#include "levelflow/WinFeeds.h"

#include "core/Random.h"
#include "data/DataAchievement.h"
#include "data/DataIAP.h"
#include "data/DataLoginUtils.h"
#include "data/DataManager.h"
#include "data/GameData.h"
#include "data/PurchaseKeys.h"
#include "events/EventEmergencyRushManager.h"
#include "events/EventRacingManager.h"
#include "foundation/GameConfigManager.h"
#include "foundation/GameSetting.h"
#include "foundation/TableLevelUnlockFeature.h"
#include "gameplay/CusController.h"
#include "gameplay/GameController.h"
#include "levelflow/LevelWin.h"
#include "offers/GreatDealsManager.h"
#include "offers/PiggyBankManager.h"
#include "retention/PatientData.h"
#include "seasonal/DataFashionWeek.h"
#include "seasonal/DataHappinessTask.h"
#include "seasonal/DataSSPTask.h"
#include "seasonal/DataSeasonPass.h"
#include "seasonal/SeasonPassManager.h"
#include "seasonal/TableSeasonPass.h"
#include "server/APIServerManager.h"

void WinFeeds::BeforeNextLevel()
{
    // The steps below compare the player's level with the limits of the hospital, so a level
    // number that has already moved on would miss both the last and the first level.
    AddNewPatients();
    RenewOffers();
    OfferLogin();
    if (!GameSetting::hadCusOut)
    {
        DataManager::GetDataModel().achievement.CompleteLevelWithoutLosingPatient(1);
        DataManager::GetDataModel().sspTask.AddQuestScore(SeasonTask::LoseNobody, 1);
    }
}

void WinFeeds::AddNewPatients()
{
    const auto spawner = CusController::Instance;
    if (!spawner)
        return;
    PatientData::newPatientCount(CusController::newPatientCount); // also those who left unserved
    if (spawner->lstSavedPatient.empty())
        return;
    // The merge works on a copy, so the spawner's own list stays as it was. This level's patients
    // come first and the earlier ones follow; an id found in both is handed over twice, as nothing
    // is filtered here.
    std::vector<int> met = spawner->lstSavedPatient;
    const std::vector<int> known = PatientData::GetListUnlockedPatient();
    met.insert(met.end(), known.begin(), known.end());
    PatientData::SetListUnlockedPatient(met);
}

void WinFeeds::RenewOffers()
{
    DataIAP& iap = DataManager::GetDataModel().iap;
    const int level = GameData::OnGetLevel(), hospital = GameSetting::IDHospital();
    if (iap.GetInt(DataKey::IAPKey::NewBeginningShowed) == 1 && level == GameSetting::TotalLevelHos(hospital))
        iap.SetInt(DataKey::IAPKey::NewBeginningRenew, 1);
    // The first level of a hospital follows the total of the one before: if that total is 20,
    // level 21 is the first. A purchased bank is reset only there, so it stays purchased through
    // the rest of the hospital.
    const bool firstOfHospital = level == GameSetting::TotalLevelHos(hospital - 1) + 1;
    if (iap.GetInt(DataKey::IAPKey::PiggyBankPurchased) == 1 && firstOfHospital)
        PiggyBankManager::ResetDataPurchased();
}

void WinFeeds::OfferLogin()
{
    // The comparison is strict: with an unlock level of 10, counting starts at level 11. Only a
    // player still logged in by device is counted.
    const bool open =
        GameData::OnGetLevel() > GameConfigManager::Instance->tableLevelUnlockFeature.Level_unlock_Facebook;
    if (open && DataLoginUtils::SyncLoginType() == LoginType::Device)
        APIServerManager::CountLevelShowFaceBook(APIServerManager::CountLevelShowFaceBook() + 1);
}

void WinFeeds::Level(const LevelPay& pay)
{
    Achievements(pay.coins);
    DailyTasks();
    const bool ordinary = GameSetting::Run == RunKind::Normal || GameSetting::IsEndLess();
    if (ordinary && PiggyBankManager::CanShowButtonGamewin())
    {
        // GemCurrent keeps the amount from before this win, so it must be read ahead of AddGem.
        // The popup shows it first, and the map button gets it for its count. A full bank still
        // records the amount but gains nothing.
        PiggyBankManager::GemCurrent = PiggyBankManager::Gem();
        if (!PiggyBankManager::IsFull())
            PiggyBankManager::AddGem();
    }
    // A rush scores the coins of its customers, any other run the coins that were paid; a win
    // feeds one of the two events, not both.
    if (GameSetting::isEmergencyRush())
        EventEmergencyRushManager::AddScore(GameSetting::CoinCusFinish);
    else
        EventRacingManager::AddScore(RaceScore::CoinsWon, pay.coins);
}

void WinFeeds::Achievements(int coins)
{
    DataAchievement& achievement = DataManager::GetDataModel().achievement;
    achievement.DoNotLetTheNusreStop(GameController::Instance->maxMovingTime);
    achievement.EarnCoins(coins);
    achievement.CompleteLevelsInWorld(1);
    achievement.CompleteLevels(1);
    achievement.FreezePatientAndWinLevel(GameSetting::countCusFreeze);
    achievement.CompleteOrders(GameSetting::countServedOrder);
    achievement.CompleteAnOrderWithinASecond(GameSetting::countServedOrder1s);
    // Endless keys have an achievement of their own. A run that is neither endless nor normal adds
    // its keys to neither, though the season quest for keys counts them in every kind of run.
    if (GameSetting::IsEndLess())
        achievement.CollectKeysInEndlessMode(GameSetting::collectedKey);
    else if (GameSetting::Run == RunKind::Normal)
        achievement.CollectKey(GameSetting::collectedKey);
}

void WinFeeds::DailyTasks()
{
    DataSSPTask& season = DataManager::GetDataModel().sspTask;
    season.AddQuestScore(SeasonTask::TreatPatients, GameSetting::countTreatPatient);
    season.AddQuestScore(SeasonTask::CollectKeys, GameSetting::collectedKey);
    season.AddQuestScore(SeasonTask::PlacePatientsEarly, GameSetting::countPlacePatientGreen);
    // Only a normal run counts as a won level for the season, while the happiness task further
    // down takes a win of any kind.
    if (GameSetting::Run == RunKind::Normal)
        season.AddQuestScore(SeasonTask::WinLevels, 1);
    season.AddQuestScore(SeasonTask::CleanBeds, GameSetting::countCleanBed);
    season.AddQuestScore(SeasonTask::ServeOrders, GameSetting::countServedOrder);
    season.AddQuestScore(SeasonTask::StopWeather, GameSetting::countStopWeather);
    DataManager::GetDataModel().fashionWeek.SetExcPass1level();
    DataManager::GetDataModel().happiness.AddTaskScore(HappinessTask::LevelWon, 1);
}

int WinFeeds::SeasonPoints()
{
    DataSeasonPass& season = DataManager::GetDataModel().seasonPass;
    const int id = SeasonPassManager::ID();
    // Points need a visible season button and an intro already marked as shown; otherwise nothing
    // is stored and the caller gets 0.
    if (!SeasonPassManager::CanShowButton() || season.GetSSPData(id).ShowIntro != 1)
        return 0;
    const SeasonPassData& row = GameConfigManager::Instance->tableSeasonPass.datas.at(0);
    // The range comes from the first row of the table whatever the season's id is, so the table
    // must not be empty. The points are stored before they are returned, and the caller must not
    // add them again.
    const int points = Random::Int(row.MinPoint, row.MaxPoint);
    season.AddScore(id, points, true);
    DataManager::GetDataModel().happiness.AddTaskScore(HappinessTask::SeasonPointsWon, 1);
    SeasonPassManager::canPlayAnim = true;
    return points;
}

void WinFeeds::Events()
{
    EventRacingManager::PushScore();
    if (GameSetting::isEmergencyRush())
        EventEmergencyRushManager::PushScore();
    if (GreatDealsManager::CanShowButton())
        GameSetting::canAutoShowBigSale = true;
}
