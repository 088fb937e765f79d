#include "server/ServerLogin.h"

#include "core/Callbacks.h"
#include "data/DataLoginUtils.h"
#include "data/DataManager.h"
#include "data/DataSocial.h"
#include "data/GameData.h"
#include "foundation/APIConstants.h"
#include "foundation/CheatQA.h"
#include "foundation/ConnectDB.h"
#include "foundation/DateTimeUtils.h"
#include "foundation/EventManager.h"
#include "foundation/GameSetting.h"
#include "foundation/GameUtils.h"
#include "foundation/TimeUtils.h"
#include "net/Http.h"
#include "popups/UIController.h"
#include "popups/WARNING_TYPE.h"
#include "server/APILogin.h"
#include "server/APIServerManager.h"
#include "server/LoginFBController.h"
#include "server/LoginSteps.h"
#include "server/SaveChoice.h"
#include "server/SaveUpload.h"
#include "services/ByteBrewTracking.h"
#include "services/MyFirebaseTracking.h"
#include "storage/Records.h"

namespace
{
constexpr const char* kRetry = "DoLogin";

struct Country
{
    std::string countryCode, country;
};
FIELDS(Country, countryCode, country)

void SetClock(const std::string& serverTime)
{
    if (DateTime time; DateTimeUtils::TryParseExactFormat(serverTime, time))
        TimeUtils::SyncServerTime(time);
}

void SetTester(int testbutton)
{
    if (testbutton < 0)
        return;
    GameSetting::isUserTest = testbutton != 0;
    if (CheatQA::Instance)
        CheatQA::Instance->isDebugAndroid = testbutton != 0;
}

// Whether the player has a name of his own, not one that he was given.
bool HasChosenName(const std::string& name)
{
    constexpr std::string_view kGuest = "Guest";
    const bool isGuest =
        name.starts_with(kGuest) && name.find_first_not_of("0123456789", kGuest.size()) == std::string::npos;
    return !name.empty() && name != DataKey::CommonKey::PlayerNameDefault && !isGuest;
}

void NamePlayer(const std::string& given)
{
    DataCommon& common = DataManager::GetDataModel().common;
    const std::string name = common.GetString(DataKey::CommonKey::PlayerName);
    if (!HasChosenName(name) && !given.empty())
        common.SetString(DataKey::CommonKey::PlayerName, given);
    DataLoginUtils::SyncFullName(common.GetString(DataKey::CommonKey::PlayerName));
}

// Older saves tell the server the player's real name.
void ForgetRealName()
{
    DataManager::m_DataSocial().fbName("");
}
}

void ServerLogin::DoLogin()
{
    Cancel(kRetry);
    ByteBrewTracking::CustomEventTracking("StartLoginServer");
    if (DataLoginUtils::SyncLoginType() == LoginType::Account)
        SendAPILoginByFacebook();
    else
        LoginByDevice();
    LoginSteps::tries.Tell();
}

void ServerLogin::Forget()
{
    Cancel(kRetry);
    ++login;
}

void ServerLogin::DoRetryLogin()
{
    if (!IsPending(kRetry))
        Later(kRetry, APIConstants::RetryAfter(loginRetryTimes++), [this] { DoLogin(); });
}

void ServerLogin::LoginAgain()
{
    if (std::exchange(isRenewed, true))
        DoRetryLogin();
    else
        DoLogin();
}

void ServerLogin::Send(const APIBase& request, void (ServerLogin::*answered)(const APILoginResult&))
{
    const int number = ++login;
    const auto report = [isByDevice = answered == &ServerLogin::OnDeviceAnswer](State_ConnectServer state)
    {
        if (isByDevice)
            ByteBrewTracking::TrackConnectServer("APILoginByDevice", state);
    };
    const auto succeeded = [this, number, answered, report](const APILoginResult& result)
    {
        if (number != login)
            return;
        report(State_ConnectServer::Connected);
        if (result.isDeleted == 1)
            OnDeleted();
        else
            (this->*answered)(result);
    };
    const auto failed = [this, number, report](int, const std::string&)
    {
        if (number != login)
            return;
        DoRetryLogin();
        report(State_ConnectServer::ConnectError);
        if (Uncover())
            UIController::ShowWarning(WARNING_TYPE::SERVER_ERROR);
    };
    report(State_ConnectServer::StartConnect);
    APIServerManager::SendPostAPI<APILoginResult>(request, Bound(this, succeeded), Bound(this, failed));
}

void ServerLogin::LoginByDevice()
{
    Send(APILoginByDevice(), &ServerLogin::OnDeviceAnswer);
}

void ServerLogin::SendAPILoginByFacebook()
{
    Send(APILoginByFacebook(), &ServerLogin::OnAccountAnswer);
}

void ServerLogin::LoginByFacebook()
{
    SaveUpload::Instance->StopSyncAfterSeconds();
    const auto signedIn = [this](const FacebookManager::Account& account)
    {
        if (account)
            return LoginFacebookCallBack(account);
        SaveUpload::Instance->DoSyncAfterSeconds();
        UIController::ShowWarning(WARNING_TYPE::WARNING_LOGOUTFB);
    };
    FacebookManager::OnSignIn(Bound(this, signedIn));
}

void ServerLogin::LoginFacebookCallBack(const FacebookManager::Account& account)
{
    constexpr float kLongest = 60; // seconds, for an upload and a login
    Cancel(kRetry);                // it would take the place of this one
    isConnecting = true;
    UIController::InitUILoading(kLongest);
    EventManager::RaiseBeforeLoginEvent();
    const auto connect = [this, account]
    {
        DataSocial& social = DataManager::m_DataSocial();
        social.fbId(account.id);
        social.fbToken(account.token);
        ForgetRealName();
        SendAPILoginByFacebook();
    };
    if (DataLoginUtils::SyncLoginType() != LoginType::Device || DataLoginUtils::SyncUserId() == 0)
        return connect();
    // The account may be somebody else's, whose game takes the place of this one until he logs out.
    const auto isSaved = [this, connect](bool isSafe)
    {
        if (isSafe)
            return connect();
        SaveUpload::Instance->DoSyncAfterSeconds();
        Uncover();
        UIController::ShowWarning(WARNING_TYPE::SERVER_ERROR);
    };
    SaveUpload::Instance->PushNow(isSaved);
}

bool ServerLogin::Uncover()
{
    const bool wasConnecting = std::exchange(isConnecting, false);
    if (wasConnecting)
        UIController::DestroyLoading();
    return wasConnecting;
}

// --- the answers

void ServerLogin::OnDeviceAnswer(const APILoginResult& result)
{
    loginRetryTimes = 0;
    if (result.IsSucessRequest() && result.userId != 0)
    {
        OnLoggedIn(result, LoginType::Device);
        SettleSave(result, result.showChoicePopup == 0, [name = result.fullName] { NamePlayer(name); });
    }
    else if (result.needCreateNewDeviceId == 1)
    {
        DataLoginUtils::CreateNewDeviceID();
        LoginAgain();
    }
    else
        DoRetryLogin();
}

void ServerLogin::OnAccountAnswer(const APILoginResult& result)
{
    const bool wasConnecting = Uncover();
    loginRetryTimes = 0;
    if (result.IsSucessRequest() && result.userId != 0)
    {
        OnLoggedIn(result, LoginType::Account);
        if (LoginFBController::Instance && result.firstLoginCloud == 1)
            LoginFBController::Instance->RewardFB();
        else if (LoginFBController::Instance)
            LoginFBController::Instance->CloseWhenLoginDone();
        const auto settled = [picture = result.avatar_url, guest = "Guest" + std::to_string(result.userId)]
        {
            ForgetRealName();
            DataManager::m_DataSocial().fbAvatarUrl(picture);
            NamePlayer(guest);
            GameUtils::SendProfile();
        };
        SettleSave(result, result.showChoicePopup == 1, settled);
    }
    else if (result.reloginAsNew == 1)
    {
        DataLoginUtils::SyncUserId(0);
        LoginAgain();
    }
    else
    {
        DoRetryLogin();
        if (wasConnecting)
            UIController::ShowWarning(WARNING_TYPE::SERVER_ERROR);
    }
}

// From another device, or here without an answer.
void ServerLogin::OnDeleted()
{
    Uncover();
    SaveUpload::Instance->StopSyncAfterSeconds();
    SaveChoice::Instance->WhenOnMap(
        []
        {
            APIServerManager::DoDeleteData();
            UIController::InitUIAccountDeleted();
        });
}

void ServerLogin::OnLoggedIn(const APILoginResult& result, LoginType type)
{
    ByteBrewTracking::CustomEventTracking("EndLoginServer");
    ByteBrewTracking::CustomEventTracking("start_version", {{"start_version", result.start_version}});
    isLogin = true;
    isRenewed = false;
    SetClock(result.serverTime);
    SetTester(result.testbutton);
    DataLoginUtils::SyncLoginType(type);
    if (const int before = DataLoginUtils::SyncUserId(); before != result.userId)
    {
        DataLoginUtils::GuestId(before);
        const bool isGuests = before != 0 && type == LoginType::Account;
        DataLoginUtils::HasEarlierGame(isGuests && GameData::OnGetLevel() > 1 ? 1 : 0);
        DataLoginUtils::SyncProgress(""); // his save and this one have nothing in common
        DataLoginUtils::SyncAllDatas(1);
    }
    DataLoginUtils::SyncUserId(result.userId);
    MyFirebaseTracking::SetUserID(result.userId);
    DataLoginUtils::ReferralCode(result.ref_code);
    LoginSteps::logins.Tell();
    OnGetPlayerCountry();
    EventManager::RaiseAfterLoginEvent(true, false);
}

void ServerLogin::SettleSave(const APILoginResult& result, bool isChoice, const std::function<void()>& done)
{
    SaveUpload::Instance->StopSyncAfterSeconds();
    SaveChoice::Instance->Forget(); // what an earlier answer asked
    if (isChoice)
        return SaveChoice::Instance->DoChooseData(result.save, done);
    if (result.needForcePush != 1 && result.needPull == 1)
        return SaveChoice::Instance->TakeServer(result.save, done);
    if (result.needForcePush == 1)
        DataLoginUtils::SyncAllDatas(1);
    done();
    LoginSteps::saves.Tell();
    SaveUpload::Instance->DoSyncAfterSeconds();
}

void ServerLogin::OnGetPlayerCountry()
{
    const auto answered = [](const HttpAnswer& answer)
    {
        const auto found = answer.Succeeded() ? FromText<Country>(answer.text) : Country();
        if (!found.countryCode.empty())
        {
            DataManager::GetDataModel().common.SetString(DataKey::CommonKey::CountryCode, found.countryCode);
            DataLoginUtils::PlayerCountryCode(found.countryCode);
            if (CheatQA::Instance)
                CheatQA::Instance->ShowCorner();
        }
        if (!found.country.empty())
        {
            DataManager::GetDataModel().common.SetString(DataKey::CommonKey::Country, found.country);
            DataLoginUtils::PlayerCountry(found.country);
        }
        ConnectDB::LoadDataAdsInterRemote();
    };
    Http::Send(Ref<Entity>(this), {.url = APIServerManager::SERVER_API_BASE_URL + "country", .post = true}, answered);
}
