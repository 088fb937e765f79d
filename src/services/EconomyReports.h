#pragma once

#include "data/Balance.h"
#include "services/Report.h"

enum class TYPE_POPUP;

// What the player earns, spends and buys. The balances are those after the change, which is below 0 when spent.
struct EconomyReports
{
    using Parameters = Analytics::Parameters;

    static void TrackBalance(const Balance::Change& change); // tells both services
    static void TrackGemChange(const std::string& changeType, TYPE_ECONOMY type, const std::string& detail, int value,
                               Parameters parameters = {});
    static void TrackCoinChange(const std::string& changeType, TYPE_ECONOMY type, const std::string& detail, int value,
                                Parameters parameters = {});
    static void TrackBoostChange(const std::string& changeType, const std::string& detail, TYPE_ECONOMY type,
                                 Parameters parameters = {});
    // One was used, or came in; `left` are owned now.
    static void TrackOneBoost(const std::string& changeType, const std::string& detail, TYPE_ECONOMY type,
                              const std::string& name, int left, Parameters parameters = {});
    static void GemEconomy(int idLevel, int valueChange, TYPE_ECONOMY type, const std::string& source);
    static void CoinEconomy(int idLevel, int valueChange, TYPE_ECONOMY type, const std::string& source);

    // Each of these three leaves out testers and their country.
    static void TrackIAPPopupShow(const std::string& popupName, TYPE_POPUP type, const std::string& detail,
                                  Parameters parameters = {});
    static void TrackIAPClickBuy(const std::string& popupName, TYPE_POPUP type, const std::string& detail,
                                 Parameters parameters = {});
    static void TrackIAPClickBuySuccess(const std::string& popupName, TYPE_POPUP type, const std::string& detail,
                                        Parameters parameters = {});
    static void TrackIAPClickBuyFail(const std::string& popupName, TYPE_POPUP type, const std::string& productId,
                                     const std::string& detail, Parameters parameters = {});

    // What an endless mini-game and an Emergency Rush came to; callers leave out what they don't count.
    struct MinigameSummary
    {
        std::string GemEarn = {}, CoinEarn = {}, Gempent = {}, Boost = {}, NumPlay = {}, NumPlayGem = {}, lose = {},
                    win = {};
    };
    static void TrackEventMinigameTimeUp(const MinigameSummary& summary, Parameters parameters = {});
    struct RushSummary
    {
        std::string NumUser = {}, GemEarn = {}, CoinEarn = {}, Gemspent = {}, BoostEarn = {}, BoostSpent = {},
                    TimePlay = {}, Coinspent = {};
    };
    static void TrackEventEmergencyRush(const RushSummary& summary, Parameters parameters = {});
};
