#pragma once

#include "core/Single.h"
#include "services/FacebookManager.h"

#include <functional>

enum class LoginType;
struct APILoginResult;
class APIBase;

// Logs the player in, by his device or by his account of the social network, and tries again until it works. The
// answer decides what becomes of his save.
class ServerLogin final : public Single<ServerLogin>
{
public:
    bool isLogin = false; // it has worked since the game was started
    int loginRetryTimes = 0;

    void DoLogin();
    void DoRetryLogin();    // after a pause
    void LoginByFacebook(); // signs in first
    void Forget();          // the player who logs in: his answers are ignored from now on

private:
    void LoginByDevice();
    void SendAPILoginByFacebook();
    void Send(const APIBase& request, void (ServerLogin::*answered)(const APILoginResult&));
    void LoginFacebookCallBack(const FacebookManager::Account& account);
    void OnDeviceAnswer(const APILoginResult& result);
    void OnAccountAnswer(const APILoginResult& result);
    void OnDeleted();
    void OnLoggedIn(const APILoginResult& result, LoginType type);
    void SettleSave(const APILoginResult& result, bool isChoice, const std::function<void()>& done);
    void LoginAgain();
    bool Uncover(); // false where the player doesn't wait for an answer
    void OnGetPlayerCountry();

    int login = 0;             // its number; only the latest one counts
    bool isConnecting = false; // the player has signed in and waits
    bool isRenewed = false;    // the server wanted another login at once, and got it
};
