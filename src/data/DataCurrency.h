#pragma once

#include "data/BOOST_TYPE.h"
#include "data/DataKey.h"
#include "data/ModuleValue.h"
#include "text/DateTime.h"

enum class REWARD_TYPE;
enum class TYPE_ECONOMY;

// Gems, lives, cash, boosters and a few counts. The coins belong to the world maps.
// Balances never fall below 0. changeType and detail name the reason of a change for the reports.
class DataCurrency final : public DataManagerBase
{
public:
    std::string StorageKeyPrefix() const override { return DataKey::DataCategory::Currency; }

    int CurrentGem() { return GetInt(DataKey::CurrencyKey::PlayerGem); }
    void CurrentGem(int value);
    void SetGem(int value, TYPE_ECONOMY type, const std::string& changeType, const std::string& detail,
                bool raiseEvents);
    void AddGem(int value, TYPE_ECONOMY type, const std::string& changeType, const std::string& detail,
                bool raiseEvents);
    void MinusGem(int value, const std::string& changeType, const std::string& detail, bool raiseEvents);

    int CurrentHeart(); // a new player has as many as there can be
    void CurrentHeart(int value);
    void SetHeart(int value, bool raiseEvents);
    void AddHeart(int value, bool raiseEvents);
    void MinusHeart(int value, bool raiseEvents);

    int CurrentUSD() { return GetInt(DataKey::CurrencyKey::PlayerUSD, 0); }
    void CurrentUSD(int value);
    void SetUSD(int value, bool raiseEvents); // no event exists for cash, whatever raiseEvents asks
    void AddUSD(int value, bool raiseEvents);
    void MinusUSD(int value, bool raiseEvents);

    int GetBoost(BOOST_TYPE type);
    static std::string GetBoostName(BOOST_TYPE type);
    void AddBoost(BOOST_TYPE type, const std::string& changeType, const std::string& detail, TYPE_ECONOMY typeEconomy,
                  int value, bool raiseEvents);
    void MinusBoost(BOOST_TYPE type, const std::string& changeType, const std::string& detail, int value,
                    bool raiseEvents);
    void SetBoost(BOOST_TYPE type, const std::string& changeType, const std::string& detail, int value,
                  bool raiseEvents);

    // Seconds of unlimited use, for FREEZE_INFI and its like. No event exists for them either.
    void AddBoostInfi(REWARD_TYPE type, const std::string& changeType, const std::string& detail,
                      TYPE_ECONOMY typeEconomy, int value, bool raiseEvents);
    void SetBoostInfi(REWARD_TYPE type, const std::string& changeType, const std::string& detail, int value,
                      bool raiseEvents);

    // Unlimited use ends at a moment in the save. Beside it stands when it began: if that is still to come, the clock
    // was wrong then or is now, and the time begins anew instead of lasting until the clock has caught up.
    void SetEnd(const std::string& key, DateTime now, double seconds);
    void LimitEnd(const std::string& key, DateTime now);
    void LimitBoostsInfi();

    // Until when each can be used without end: a date, or empty.
    const ModuleText Boost_Freeze_Infi{this, DataKey::CurrencyKey::Boost_Freeze_Infi};
    const ModuleText Boost_Rocket_Infi{this, DataKey::CurrencyKey::Boost_Rocket_Infi};
    const ModuleText Boost_RobotService_Infi{this, DataKey::CurrencyKey::Boost_RobotService_Infi};
    const ModuleText Boost_SuperMachine_Infi{this, DataKey::CurrencyKey::Boost_SuperMachine_Infi};
    const ModuleText Boost_DoubleRevenue_Infi{this, DataKey::CurrencyKey::Boost_DoubleRevenue_Infi};
    const ModuleText Boost_CleanMachine_Infi{this, DataKey::CurrencyKey::Boost_CleanMachine_Infi};
    const ModuleText Boost_DoctorSkill_Infi{this, DataKey::CurrencyKey::Boost_DoctorSkill_Infi};

    const ModuleInt TotalBuyIAP{this, DataKey::CurrencyKey::TotalBuyIAP}; // how many purchases, not what they cost
    const ModuleFloat TotalPurchases{this, DataKey::CurrencyKey::TotalPurchases}; // the sum of their prices

    const ModuleInt TotalLevelNormal{this, DataKey::CurrencyKey::TotalLevelNormal};   // levels won
    const ModuleInt TotalLevelEndLess{this, DataKey::CurrencyKey::TotalLevelEndLess}; // endless ones
    const ModuleInt TotalPoint{this, DataKey::CurrencyKey::TotalPoint};               // both together
    const ModuleInt TotalLevelMiniGamePullPin{
        this, DataKey::CurrencyKey::TotalLevelMiniGamePullPin, 1, {1, 1'000'000}}; // the next one
    const ModuleInt TotalBoxKey{this, DataKey::CurrencyKey::TotalBoxKey};

    // Levels since the offer last showed itself
    const ModuleFloat TotalGameWinBlackFriday{this, DataKey::CurrencyKey::TotalGameWinBlackFriday};
    const ModuleFloat TotalGameLoseBlackFriday{this, DataKey::CurrencyKey::TotalGameLoseBlackFriday};
    const ModuleFloat TotalGameWinCyberMonday{this, DataKey::CurrencyKey::TotalGameWinCyberMonday};
    const ModuleFloat TotalGameLoseCyberMonday{this, DataKey::CurrencyKey::TotalGameLoseCyberMonday};

private:
    void Change(BOOST_TYPE type, int value, bool raiseEvents);
};
