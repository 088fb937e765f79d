#pragma once

#include "foundation/CallList.h"

// What the features ask the game server for around a login, in the order in which their folders were registered.
class LoginSteps
{
public:
    static inline bool isSaveOpen = false; // a login goes on, or the choice of the save that does

    static void AtEachTry(void (*call)()) { tries.Add(call); }
    static void WhenLoggedIn(void (*call)()) { logins.Add(call); }
    // The game here goes on, or the server's has taken its place.
    static void WhenSaveIsSettled(void (*call)()) { saves.Add(call); }
    // Each time that the server has taken the save, which tries again by itself: for what has waited for a connection.
    static void AfterEachUpload(void (*call)()) { uploads.Add(call); }

private:
    friend class ServerLogin;
    friend class SaveChoice;
    friend class SaveUpload;
    static inline CallList<> tries, logins, saves, uploads;
};
