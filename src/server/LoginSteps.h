#pragma once

#include <vector>

// What the features ask the game server for around a login, in the order in which their folders were registered.
class LoginSteps
{
public:
    using Call = void (*)();

    static void AtEachTry(Call call);
    static void WhenLoggedIn(Call call);

private:
    friend class ServerLogin;
    static inline std::vector<Call> tries, logins;
};
