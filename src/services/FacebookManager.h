#pragma once

#include <functional>
#include <string>

// What the game needs of the social network, answered on this machine: the player signs in with the account that was
// set, and cancels when there is none.
class FacebookManager
{
public:
    struct Account
    {
        std::string id, name, token;
        explicit operator bool() const { return !id.empty(); }
    };

    static inline Account account; // for tests, and from tools/server: "id:name:token" in WARDVALE_ACCOUNT

    // Where the network keeps its players' photos: "https://…/". Empty: nobody has one.
    static inline std::string photos;

    static void Init();
    static bool IsLoggedIn() { return isLoggedIn; }

    // The answer comes in a later frame; an empty account means that there was no sign-in.
    static void OnSignIn(std::function<void(const Account& account)> callBack);
    static void SignOut() { isLoggedIn = false; }

private:
    static inline bool isLoggedIn = false;
};
