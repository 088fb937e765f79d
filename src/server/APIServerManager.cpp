#include "server/APIServerManager.h"

#include "core/Log.h"
#include "core/World.h"
#include "data/DataIAP.h"
#include "data/DataLoginUtils.h"
#include "data/DataManager.h"
#include "data/DataSyncUtils.h"
#include "data/PurchaseKeys.h"
#include "foundation/EventManager.h"
#include "foundation/GameSetting.h"
#include "map/SceneLoadingHandle.h"
#include "net/Http.h"
#include "popups/UIController.h"
#include "popups/WARNING_TYPE.h"
#include "server/SaveChoice.h"
#include "server/SaveUpload.h"
#include "server/ServerLogin.h"
#include "services/FacebookManager.h"
#include "tutorial/TutorialManage.h"

namespace
{
constexpr float kTimeout = 30; // seconds
constexpr const char* kLevelsWithoutAccount = "CountLevelShowFaceBook";

// What is sent never stands in the log: there are tokens, names and saves in it.
std::string Describe(const APIBase& request)
{
    std::string text = request.protocol() + "(";
    for (const auto& [field, value] : request.GetPostData())
        text += (text.ends_with("(") ? "" : ", ") + field + " " + std::to_string(value.size());
    return text + ")";
}
}

void APIServerManager::OnCreate()
{
    SingletonPersistent::OnCreate();
    FacebookManager::Init();
    SERVER_API_BASE_URL = type_server == SERVER_TYPE::Dev ? devServer : liveServer;
    const char* const local = std::getenv("WARDVALE_SERVER"); // see tools/server
    if (!local || !*local)
        return;
    ENABLE = true;
    SERVER_API_BASE_URL = local;
}

void APIServerManager::Begin()
{
    if (IsOn())
        ServerLogin::Instance->DoLogin();
}

void APIServerManager::Post(const APIBase& request, std::function<void(std::string_view answer)> onSuccess,
                            WhenFailed onFailed)
{
    if (!IsOn())
    {
        if (onFailed)
            World::HandOver([onFailed = std::move(onFailed)] { onFailed(0, "there is no game server"); });
        return;
    }
    Log::Info(Describe(request));
    const auto answered = [name = request.protocol(), onSuccess = std::move(onSuccess),
                           onFailed = std::move(onFailed)](const HttpAnswer& answer)
    {
        const bool isWhole = answer.code == 200 && !answer.text.empty();
        Log::Info(name + ": " + std::to_string(answer.code) + ", " + std::to_string(answer.text.size()) + " bytes");
        if (isWhole)
            onSuccess(answer.text);
        else if (onFailed)
            onFailed(answer.code, answer.error);
    };
    Http::Send(
        Ref<Entity>(&*Instance),
        {.url = SERVER_API_BASE_URL + request.protocol(),
         .form = request.GetPostData(),
         .post = true,
         .headers = {{"Accept", "application/json"}, {"Authorization", "Bearer " + DataLoginUtils::GetDeviceID()}},
         .timeout = kTimeout},
        answered);
}

int APIServerManager::CountLevelShowFaceBook()
{
    return DataManager::GetDataModel().common.GetInt(kLevelsWithoutAccount, 0);
}

void APIServerManager::CountLevelShowFaceBook(int count)
{
    DataManager::GetDataModel().common.SetInt(kLevelsWithoutAccount, count);
}

// --- the end of a player

void APIServerManager::DoDeleteData()
{
    ServerLogin::Instance->Forget();
    SaveChoice::Instance->Forget();
    SaveUpload::Instance->StopSyncAfterSeconds();
    FacebookManager::SignOut();
    ForgetPlayer();
    EventManager::RaiseLogoutEvent();

    TutorialManage::StopOnTutorials();
    GameSetting::Run = RunKind::Normal;
    GameSetting::GetCurrentSceneMap();
    GameSetting::countAdsInter = 0;
    DataManager::GetDataModel().iap.SetInt(DataKey::IAPKey::CheckShowButtonNoAds, 0);
}

void APIServerManager::ForgetPlayer()
{
    DataSyncUtils::DeleteAllKeyWithIgnore();
    DataLoginUtils::SyncLoginType(LoginType::Device);
    DataLoginUtils::SyncUserId(0);
    DataLoginUtils::SyncUserName("");
    DataLoginUtils::SyncFullName("");
    DataLoginUtils::SyncAllDatas(0);
    DataLoginUtils::SyncForceLastDeviceId(0);
    DataLoginUtils::SyncLastTime("");
    DataLoginUtils::SyncProgress("");
    DataLoginUtils::IsLeft(0);
    DataSyncUtils::ReloadGameDatas();
    DataSyncUtils::ClearSyncDatas();
    Preferences::FoldIn(); // the game may never be started again
}

void APIServerManager::LogOutFB()
{
    if (SaveChoice::Instance->AskAgain()) // the save goes nowhere before the player has answered
        return;
    constexpr float kLongest = 60; // seconds, for two uploads
    UIController::InitUILoading(kLongest);
    SaveUpload::Instance->PushNow(
        [](bool isSafe)
        {
            UIController::DestroyLoading();
            if (SaveChoice::Instance->IsChooseData()) // which the player has to answer first
                return;
            if (!isSafe)
                return UIController::ShowWarning(WARNING_TYPE::SERVER_ERROR);
            DoDeleteData();
            DataLoginUtils::IsLeft(1);
            NewGame();
        });
}

void APIServerManager::NewGame()
{
    ServerLogin::Instance->DoLogin();
    SceneLoadingHandle::OpenMap(1);
}
