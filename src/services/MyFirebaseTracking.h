#pragma once

#include "foundation/TYPE_POPUP.h"

#include <map>
#include <string>

// Tells the second analytics service what happens in the game.
class MyFirebaseTracking
{
public:
    // A level of 0 stands for the player's own.
    static void TrackEarnSource(const std::string& sourceType, const std::string& sourceId, const std::string& item,
                                int value, int level);
    static void TrackSpentSource(const std::string& source, const std::string& sourceId, const std::string& item,
                                 int value, int level);

    static void TrackConstructions(int id, const std::string& name);
    static void TrackTutorial(int step, const std::string& name, int type);
    // By the number of the patient in his level.
    static void TrackCusInit(int index) { TrackPatient("CusInit", index); }
    static void TrackCusServe(int index) { TrackPatient("CusServe", index); }
    static void TrackCusServeDone(int index) { TrackPatient("CusServeDone", index); }

    // How a level ended, and the coins that it paid.
    enum class LevelEnd
    {
        Lost,
        Won,
        Quit,
        WonEndless = 4,
        WonRush
    };
    static void TrackLevelEnd(int level, LevelEnd end, int coins);
    static void TrackLevelEndMinigame(int level, LevelEnd end, int coins);

    // Purchases
    static void TrackIAPClickBuySuccess(const std::string& popupName, TYPE_POPUP type, const std::string& detail);
    static void TrackInAppPurchase(const std::string& event, int price, const std::string& productId);
    static void TrackEvent(const std::string& event, const std::map<std::string, std::string>& parameters);

    // What the player is like
    static void SetUserProperties(const std::string& name, const std::string& value);
    static void SetUserID(int id) { SetNumber("player_id", id); }
    static void SetIAPCount(int total) { SetNumber("iap_count", total); }      // purchases ever
    static void SetIAACount(int total) { SetNumber("iaa_count", total); }      // adverts watched for a reward, ever
    static void SetOnlineTimes(int total) { SetNumber("online_time", total); } // seconds
    static void SetPlayerProperties(); // all that the save tells: level, hospitals, and what he has left

private:
    static void TrackPatient(const char* event, int index);
    static void SetNumber(const char* name, int value) { SetUserProperties(name, std::to_string(value)); }
};
