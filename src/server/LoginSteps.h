#pragma once

#include <vector>

// What the features ask the game server for around a login, in the order in which their folders were registered.
class LoginSteps
{
public:
    using Call = void (*)();

    static void AtEachTry(Call call);
    static void WhenLoggedIn(Call call);
    static void WhenSaveIsSettled(Call call); // the game here goes on, or the server's has taken its place

private:
    friend class ServerLogin;
    friend class SaveChoice;
    static inline std::vector<Call> tries, logins, saves;
};
