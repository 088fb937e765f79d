/*
 * Answers a sign-in with the account set in the environment, and reports how long ago the game was
 * first opened.
 */
#include "services/FacebookManager.h"

#include "core/World.h"
#include "foundation/GameSetting.h"
#include "services/Analytics.h"
#include "text/Numbers.h"

#include <sstream>

void FacebookManager::Init()
{
    if (const char* const given = std::getenv("WARDVALE_ACCOUNT"))
    {
        std::istringstream parts(given);
        std::getline(parts, account.id, ':');
        std::getline(parts, account.name, ':');
        // The token takes the rest of the text, so it may contain colons itself.
        std::getline(parts, account.token);
    }
    constexpr double kDay = 24 * 60 * 60;
    // Without a readable saved date no event is sent; 36 hours since then give 1.5 days.
    if (const auto first = GameSetting::TryParseExactFormat(Preferences::GetString("first_open")))
        Analytics::Send("UserOpenLastDay_" + GameSetting::GetExactFormat((DateTime::LocalNow() - *first) / kDay));
}

void FacebookManager::OnSignIn(std::function<void(const Account& account)> callBack)
{
    World::HandOver(
        [callBack = std::move(callBack)]
        {
            // The state is set before the callback runs, so IsLoggedIn already holds the new
            // answer inside it.
            isLoggedIn = static_cast<bool>(account);
            callBack(account);
        });
}
