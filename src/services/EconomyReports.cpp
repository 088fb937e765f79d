/*
 * Turns changes of coins, gems and boosts, and the steps of a purchase, into analytics events.
 * TrackBalance is the way in for a balance change: it tells MyFirebaseTracking, then passes coins
 * and gems on to their own reports, which send a detailed change event and a shorter economy
 * event. Balances are read while reporting, so a change has to be booked before it is reported
 * here. The purchase reports share one set of parameters and may send a second event during a
 * race.
 */
#include "services/EconomyReports.h"

#include "data/DataLoginUtils.h"
#include "data/DataManager.h"
#include "data/GameData.h"
#include "events/EventRacingManager.h" // upwards: reports tell whether there is a race
#include "foundation/GameConstan.h"
#include "foundation/GameSetting.h"
#include "foundation/TYPE_POPUP.h"
#include "services/MyFirebaseTracking.h"

namespace
{
using Parameters = Analytics::Parameters;

std::string UserId()
{
    return std::to_string(DataLoginUtils::SyncUserId());
}

// The balance before is worked out backwards from the one after: with 70 left and a change of -30,
// ValueBefor is 100. The change therefore needs its sign.
void AddChange(Parameters& parameters, const std::string& changeType, TYPE_ECONOMY type, const std::string& detail,
               int after, int change)
{
    parameters["ChangeType"] = changeType;
    parameters["Type"] = EnumText(type);
    parameters["Definition"] = detail;
    parameters["ValueBefor"] = std::to_string(after - change);
    parameters["ValueAfter"] = std::to_string(after);
    parameters["ValueChange"] = std::to_string(change);
}

void SendEconomy(const char* event, int idLevel, int value, TYPE_ECONOMY type, const std::string& source,
                 bool countsBoughtForGems)
{
    Parameters parameters{
        {"AppVersion", GameConstan::AppVersion}, {"Level", std::to_string(idLevel)}, {"User_ID", UserId()}};
    // The type picks the parameter that carries the amount. Types without one here, such as
    // FORCESET, leave key null, and the event goes out without an amount.
    const char* const key = type == TYPE_ECONOMY::EARN                               ? "Earned"
                            : type == TYPE_ECONOMY::BOUGHT                           ? "Bought"
                            : type == TYPE_ECONOMY::SPENT                            ? "Spent"
                            : type == TYPE_ECONOMY::BOUGHTGEM && countsBoughtForGems ? "BoughtGem"
                                                                                     : nullptr;
    if (key && value != 0)
    {
        parameters[key] = std::to_string(value);
        parameters["Resources"] = source;
    }
    // A balance is sent even when it is 0, unlike the amounts above.
    if (type == TYPE_ECONOMY::BALANCE)
        parameters["Balance"] = std::to_string(value);
    // This has to come after the source was set, since it replaces it during the endless
    // mini-game.
    if (GameSetting::isMiniEndLess())
        parameters["Resources"] = "MinigameEndless";
    Analytics::Send(event, parameters);
}

bool IsTester()
{
    // Players whose country is "VN" count as testers too.
    return GameSetting::isUserTest || DataLoginUtils::PlayerCountry() == "VN";
}

Parameters OfPurchase(const std::string& popupName, TYPE_POPUP type, const std::string& productId,
                      Parameters parameters)
{
    // These three replace entries of the same name that the caller passed in.
    parameters["PopupName"] = popupName;
    parameters["Type"] = EnumText(type);
    parameters["ProductId"] = productId;
    return WithContext(std::move(parameters), kWhereAndWho);
}

void SendPurchase(const std::string& event, const Parameters& parameters)
{
    Analytics::Send(event, parameters);
    // During a race the same parameters go out twice, for example as IAP_CLICK_BUY and as
    // IAP_CLICK_BUY_WHEN_EVENT_RACING_OPEN, so the plain event still counts every purchase sent
    // through here.
    if (EventRacingManager::CanShowButton())
        Analytics::Send(event + "_WHEN_EVENT_RACING_OPEN", parameters);
}
}

void EconomyReports::TrackBalance(const Balance::Change& change)
{
    const bool isCoins = change.item == "COIN";
    const bool isSet = isCoins && change.type == TYPE_ECONOMY::FORCESET;
    // The amount goes to this service without a sign, as spending and earning are separate events
    // there. The final 0 stands for the player's present level, which TrackResource fills in.
    if (change.isTaken)
        MyFirebaseTracking::TrackSpentSource(change.changeType, change.detail, change.item, change.value, 0);
    else
        MyFirebaseTracking::TrackEarnSource(isSet ? "SETCOIN" : EnumText(change.type), change.changeType, change.item,
                                            change.value, 0);
    // From here on the sign tells the direction: 30 taken becomes -30, which AddChange needs to
    // find the balance before.
    const int value = change.isTaken ? -change.value : change.value;
    // Items other than coins and gems are done at this point, having been told to
    // MyFirebaseTracking alone.
    if (isCoins)
        TrackCoinChange(change.changeType, change.type, change.detail, value);
    else if (change.item == "GEM")
        TrackGemChange(change.changeType, change.type, change.detail, value);
}

void EconomyReports::TrackGemChange(const std::string& changeType, TYPE_ECONOMY type, const std::string& detail,
                                    int value, Parameters parameters)
{
    const int gems = DataManager::m_DataCurrency().CurrentGem();
    if (GameSetting::isMiniEndLess() && value > 0)
        TrackEventMinigameTimeUp({.Gempent = std::to_string(gems - value)});
    // A gem change of 0 sends neither of the two events below, whereas TrackCoinChange has no such
    // check.
    if (value == 0)
        return;
    AddChange(parameters, GameSetting::isMiniEndLess() ? "MinigameEndles" : changeType, type, detail, gems, value);
    Analytics::Send("GemChange", WithContext(std::move(parameters), kWhereAndWho));
    // The economy event gets the caller's changeType as its source; SendEconomy puts the
    // mini-game's name there itself.
    GemEconomy(GameData::OnGetLevel(), value, type, changeType);
}

void EconomyReports::TrackCoinChange(const std::string& changeType, TYPE_ECONOMY type, const std::string& detail,
                                     int value, Parameters parameters)
{
    CoinEconomy(GameData::OnGetLevel(), value, type, changeType);
    // Coins belong to a world map, so the balance after the change is that of the map the player
    // is on.
    AddChange(parameters, changeType, type, detail, DataManager::GetWorldmapCoin(GameSetting::IDWorldMap), value);
    Analytics::Send("CoinChange", WithContext(std::move(parameters), kWhereAndWho));
}

void EconomyReports::TrackBoostChange(const std::string& changeType, const std::string& detail, TYPE_ECONOMY type,
                                      Parameters parameters)
{
    // A boost change in the endless mini-game also sends a summary with nothing but the boost's
    // type filled in.
    if (GameSetting::isMiniEndLess())
        TrackEventMinigameTimeUp({.Boost = EnumText(type)});
    parameters["ChangeType"] = changeType;
    // The mini-game's name is joined on without a separator: "Pause" becomes
    // "PauseMinigameEndless".
    parameters["Detail"] = detail + (GameSetting::isMiniEndLess() ? "MinigameEndless" : "");
    parameters["Type"] = EnumText(type);
    Analytics::Send("BoostChange", WithContext(std::move(parameters), kWhereAndWho));
}

void EconomyReports::TrackOneBoost(const std::string& changeType, const std::string& detail, TYPE_ECONOMY type,
                                   const std::string& name, int left, Parameters parameters)
{
    // The count before is one step back from what is left: with 4 left, it was 5 if the boost was
    // spent and 3 otherwise. The change below is "1" in both directions, so Type has to tell them
    // apart.
    parameters["valueBefor"] = std::to_string(type == TYPE_ECONOMY::SPENT ? left + 1 : left - 1);
    parameters["valueAfter"] = std::to_string(left);
    parameters["valueChange"] = "1";
    parameters["BoostName"] = name;
    TrackBoostChange(changeType, detail, type, std::move(parameters));
}

void EconomyReports::GemEconomy(int idLevel, int valueChange, TYPE_ECONOMY type, const std::string& source)
{
    // False means that BOUGHTGEM adds no amount to the gem event; CoinEconomy passes true and gets
    // it under "BoughtGem".
    SendEconomy("GemEconomy", idLevel, valueChange, type, source, false);
}

void EconomyReports::CoinEconomy(int idLevel, int valueChange, TYPE_ECONOMY type, const std::string& source)
{
    SendEconomy("CoinEconomy", idLevel, valueChange, type, source, true);
}

void EconomyReports::TrackIAPPopupShow(const std::string& popupName, TYPE_POPUP type, const std::string& detail,
                                       Parameters parameters)
{
    // Showing a popup sends a single event, without the extra one for a race that clicks and
    // results get.
    if (IsTester())
        return;
    parameters["PopupName"] = popupName;
    parameters["Type"] = EnumText(type);
    parameters["Definition"] = detail;
    Analytics::Send("IAP_POPUP_SHOW", WithContext(std::move(parameters), kHospital));
}

void EconomyReports::TrackIAPClickBuy(const std::string& popupName, TYPE_POPUP type, const std::string& detail,
                                      Parameters parameters)
{
    if (!IsTester())
        SendPurchase("IAP_CLICK_BUY", OfPurchase(popupName, type, detail, std::move(parameters)));
}

void EconomyReports::TrackIAPClickBuySuccess(const std::string& popupName, TYPE_POPUP type, const std::string& detail,
                                             Parameters parameters)
{
    if (!IsTester())
        SendPurchase("IAP_BUY_RESULT_SUCCESS", OfPurchase(popupName, type, detail, std::move(parameters)));
}

void EconomyReports::TrackIAPClickBuyFail(const std::string& popupName, TYPE_POPUP type, const std::string& productId,
                                          const std::string& detail, Parameters parameters)
{
    // Failures are sent for testers as well. The product has its own argument here, because detail
    // holds the text about the failure, while the two reports above pass detail as the product.
    parameters["Detail"] = detail;
    SendPurchase("IAP_BUY_RESULT_FAIL", OfPurchase(popupName, type, productId, std::move(parameters)));
}

void EconomyReports::TrackEventMinigameTimeUp(const MinigameSummary& summary, Parameters parameters)
{
    // Inserting leaves entries that the caller already passed in as they are. Fields left out of
    // the summary are handed on as empty texts.
    parameters.insert({{"GemEarn", summary.GemEarn},
                       {"CoinEarn", summary.CoinEarn},
                       {"Gempent", summary.Gempent},
                       {"Boost", summary.Boost},
                       {"NumPlay", summary.NumPlay},
                       {"NumPlayGem", summary.NumPlayGem},
                       {"lose", summary.lose},
                       {"win", summary.win}});
    Analytics::Send("Minigame_TimeUp", WithContext(std::move(parameters), kUser));
}

void EconomyReports::TrackEventEmergencyRush(const RushSummary& summary, Parameters parameters)
{
    // Callers may report at any time; outside an Emergency Rush the call does nothing.
    if (!GameSetting::isEmergencyRush())
        return;
    parameters.insert({{"NumUser", summary.NumUser},
                       {"GemEarn", summary.GemEarn},
                       {"CoinEarn", summary.CoinEarn},
                       {"GempSent", summary.Gemspent},
                       {"BoostEarn", summary.BoostEarn},
                       {"BoostSpent", summary.BoostSpent},
                       {"TimePlay", summary.TimePlay},
                       {"Coinspent", summary.Coinspent}});
    Analytics::Send("EventEmergencyRush", WithContext(std::move(parameters), kUser));
}
