/*
 * Adds functions to three lists in the order of registration; one that is already in its list
 * isn't added twice.
 */
#include "server/LoginSteps.h"

#include <algorithm>

namespace
{
void AddOnce(std::vector<LoginSteps::Call>& calls, LoginSteps::Call call)
{
    if (std::ranges::find(calls, call) == calls.end())
        calls.push_back(call);
}
}

void LoginSteps::AtEachTry(Call call)
{
    AddOnce(tries, call);
}

void LoginSteps::WhenLoggedIn(Call call)
{
    AddOnce(logins, call);
}

void LoginSteps::WhenSaveIsSettled(Call call)
{
    AddOnce(saves, call);
}
