#include "services/AIHelpServiceManager.h"

#include "data/DataLoginUtils.h"
#include "data/DataManager.h"
#include "foundation/EventManager.h"
#include "foundation/GameConstan.h"
#include "popups/UIController.h"     // upwards: a popup stands in for the support
#include "settings/HelpController.h" // upwards: a popup stands in for the support
#include "text/Numbers.h"

#include <nlohmann/json.hpp>

namespace
{
const char* TagOf(DataCurrency& currency)
{
    constexpr float kVip = 32; // spent
    if (currency.TotalPurchases() >= kVip)
        return "VIP_USER";
    return currency.TotalBuyIAP() > 0 ? "PURCHASER" : "FREE";
}
}

void AIHelpServiceManager::UpdateUserInfo()
{
    DataCurrency& currency = DataManager::GetDataModel().currency;
    const std::string id = std::to_string(DataLoginUtils::SyncUserId());
    const nlohmann::ordered_json data{{"user_id", id},
                                      {"device_id", DataLoginUtils::GetDeviceID()},
                                      {"os", "ANDROID"},
                                      {"device_name", StorageData::DeviceName()},
                                      {"version", GameConstan::AppVersion},
                                      {"gem", std::to_string(currency.CurrentGem())},
                                      {"money_spent", Numbers::Text(currency.TotalPurchases())},
                                      {"buy_inapp", std::to_string(currency.TotalBuyIAP())}};
    player = {id, DataLoginUtils::SyncFullName(), TagOf(currency), data.dump()};
}

void AIHelpServiceManager::ShowFAQsWithConfig()
{
    UpdateUserInfo();
    UIController::Instance->OpenPopupWindows(UIConstants::UIHelp);
}

void AIHelpServiceManager::Welcome(const char* term)
{
    ShowFAQsWithConfig();
    if (HelpController::Instance)
        HelpController::Instance->Greet(term);
}

void AIHelpServiceManager::OnUnreadMessages(int count)
{
    unreadMsgCount = count;
    hasNewMessage = count > 0;
    EventManager::RaiseCheckNotiMessageAIHelp();
}

void AIHelpServiceManager::Reset()
{
    unreadMsgCount = 0;
    hasNewMessage = false;
}

void AIHelpServiceManager::Answer()
{
    if (!hasNewMessage)
        return ShowFAQsWithConfig();
    ShowMissKeyMessage();
    Reset();
}
