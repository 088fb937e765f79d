/*
 * Builds the events for the second analytics service: resources, constructions, tutorial steps,
 * patients, level ends and purchases. The methods collect the player's level, hospital and id from
 * the game's data at the moment of the call and hand them to MyFirebase::TrackEvent. Earning and
 * spending share TrackResource, which also renews the player's properties. Nothing is stored here,
 * so a report shows the state at the time it is made.
 */
#include "services/MyFirebaseTracking.h"

#include "data/DataCurrency.h"
#include "data/DataLoginUtils.h"
#include "data/DataManager.h"
#include "data/GameData.h"
#include "foundation/GameSetting.h"
#include "gameplay/CusController.h"  // upwards: reports tell how the level goes
#include "gameplay/GameController.h" // upwards: reports tell how the level goes
#include "services/Analytics.h"
#include "services/MyFirebase.h"

namespace
{
std::string PlayerLevel()
{
    return std::to_string(GameData::OnGetLevel());
}

std::string Hospital()
{
    return std::to_string(GameSetting::IDHospital());
}

std::string UserId()
{
    return std::to_string(DataLoginUtils::SyncUserId());
}

// Both resource events have the same shape except for the name of the source parameter, which is
// "source_type" for earning and "source" for spending. Keep the two apart, as they are separate
// parameters to whoever receives the events.
void TrackResource(const char* event, const char* sourceName, const std::string& source, const std::string& sourceId,
                   const std::string& item, int value, int level)
{
    // Level 0 means the player's present one, which is what EconomyReports::TrackBalance passes;
    // any other number is sent as given.
    MyFirebase::TrackEvent(event, {{"Level", level == 0 ? PlayerLevel() : std::to_string(level)},
                                   {"Hospital", Hospital()},
                                   {"User_id", UserId()},
                                   {sourceName, source},
                                   {"source_id", sourceId},
                                   {"item_id", item},
                                   {"value", std::to_string(value)}});
    // A resource event usually means a new balance, so the properties are brought up to date right
    // after it.
    MyFirebaseTracking::SetPlayerProperties();
}
}

void MyFirebaseTracking::TrackEarnSource(const std::string& sourceType, const std::string& sourceId,
                                         const std::string& item, int value, int level)
{
    TrackResource("earn_resource", "source_type", sourceType, sourceId, item, value, level);
}

void MyFirebaseTracking::TrackSpentSource(const std::string& source, const std::string& sourceId,
                                          const std::string& item, int value, int level)
{
    TrackResource("spent_resource", "source", source, sourceId, item, value, level);
}

void MyFirebaseTracking::TrackConstructions(int id, const std::string& name)
{
    // The level goes out as a number here, while the tutorial, patient and resource events send it
    // as text.
    MyFirebase::TrackEvent("constructions", {{"Level", GameData::OnGetLevel()},
                                             {"Hospital", Hospital()},
                                             {"User_id", UserId()},
                                             {"construction_id", std::to_string(id)},
                                             {"construction_name", name}});
}

void MyFirebaseTracking::TrackTutorial(int step, const std::string& name, int type)
{
    // The parameters are built once because the same step goes to both analytics services, under
    // "tutorial" in one and "Tutorial" in the other.
    const Analytics::Parameters parameters{{"Level", PlayerLevel()}, {"Hospital", Hospital()},
                                           {"User_id", UserId()},    {"step_id", std::to_string(step)},
                                           {"step_name", name},      {"tutorial_type", std::to_string(type)}};
    TrackEvent("tutorial", parameters);
    Analytics::Send("Tutorial", parameters);
}

// The caller chooses the event's name, so the different moments of a patient's visit can share
// these parameters. No user id is among them.
void MyFirebaseTracking::TrackPatient(const char* event, int index)
{
    MyFirebase::TrackEvent(event,
                           {{"Level", PlayerLevel()}, {"Cus_Index", std::to_string(index)}, {"Hospital", Hospital()}});
}

void MyFirebaseTracking::TrackLevelEnd(int level, LevelEnd end, int coins)
{
    // Level, hospital and result are numbers in this event; the result is the numeric value of its
    // LevelEnd entry.
    MyFirebase::Parameters parameters{
        {"level", level}, {"restaurant_id", GameSetting::IDHospital()}, {"win", static_cast<int>(end)}};
    // The time played is left out when there is no GameController. The cast cuts off fractions, so
    // 92.7 seconds are sent as 92.
    if (GameController::Instance)
        parameters.emplace_back("play_time", static_cast<int>(GameController::secondsPlayed));
    // The number of patients depends on a different object, so it is checked separately and can be
    // missing while the time is there.
    if (CusController::Instance)
        parameters.emplace_back("max_cus", CusController::Instance->MaxCusInit);
    parameters.emplace_back("max_coin", coins);
    parameters.emplace_back("user_id", DataLoginUtils::SyncUserId());
    MyFirebase::TrackEvent("Level_End", parameters);
}

void MyFirebaseTracking::TrackLevelEndMinigame(int level, LevelEnd end, int coins)
{
    // The mini-game's event has neither play time nor number of patients, so it needs no
    // controller.
    MyFirebase::TrackEvent("Level_End_Minigame", {{"level", level},
                                                  {"restaurant_id", GameSetting::IDHospital()},
                                                  {"win", static_cast<int>(end)},
                                                  {"max_coin", coins},
                                                  {"user_id", DataLoginUtils::SyncUserId()}});
}

void MyFirebaseTracking::TrackIAPClickBuySuccess(const std::string& popupName, TYPE_POPUP type,
                                                 const std::string& detail)
{
    // The same condition as IsTester in EconomyReports. Change both together, or the two services
    // will count different purchases.
    if (GameSetting::isUserTest || DataLoginUtils::PlayerCountry() == "VN")
        return;
    MyFirebase::TrackEvent("IAP_BUY_RESULT_SUCCESS", {{"PopupName", popupName},
                                                      {"Type", EnumText(type)},
                                                      {"ProductId", detail},
                                                      {"Level", PlayerLevel()},
                                                      {"Hospital", Hospital()},
                                                      {"WorldMap", std::to_string(GameSetting::IDWorldMap)},
                                                      {"User_id", UserId()}});
}

void MyFirebaseTracking::TrackInAppPurchase(const std::string& event, int price, const std::string& productId)
{
    MyFirebase::TrackEvent(event,
                           {{"price", price}, {"user_id", DataLoginUtils::SyncUserId()}, {"productID", productId}});
}

void MyFirebaseTracking::TrackEvent(const std::string& event, const std::map<std::string, std::string>& parameters)
{
    // Copies the map's entries into the list that MyFirebase takes. All values stay texts, even
    // those that look like numbers, and they arrive sorted by name.
    MyFirebase::TrackEvent(event, {parameters.begin(), parameters.end()});
}

void MyFirebaseTracking::SetUserProperties(const std::string& name, const std::string& value)
{
    MyFirebase::SetUserProperty(name, value);
}

void MyFirebaseTracking::SetPlayerProperties()
{
    constexpr int kFirstMap = 1;
    // Hospitals, coins and keys are those of map 1, even while the player is on another one. The
    // coins can therefore differ from the balance in EconomyReports::TrackCoinChange, which
    // follows the present map.
    const DataWorldmap& map = DataManager::GetDataWorldmap(kFirstMap);
    SetNumber("max_level", GameData::OnGetLevel());
    SetNumber("max_res", map.HospitalUnlocked());
    SetNumber("remaining_coin", map.CurrentCoin());
    SetNumber("remaining_gem", DataManager::m_DataCurrency().CurrentGem());
    SetNumber("remaining_key", map.TotalKeys());
}
