#include "server/SaveChoice.h"

#include "data/DataLoginUtils.h"
#include "data/DataManager.h"
#include "data/DataSocial.h"
#include "data/DataSyncUtils.h"
#include "data/SaveImport.h"
#include "data/StoredJson.h"
#include "events/EventEmergencyRushManager.h" // upwards: the other save may take part in another one
#include "events/EventRacingManager.h"        // upwards: the other save may take part in another one
#include "foundation/EventManager.h"
#include "foundation/GameSetting.h"
#include "map/SceneLoadingHandle.h"
#include "popups/LoadingController.h"
#include "popups/UIController.h"
#include "server/ConfirmLogin.h"
#include "server/LoginSteps.h"
#include "server/SaveUpload.h"
#include "store/PaidPacks.h"
#include "tutorial/TutorialManage.h"

namespace
{
constexpr const char* kAskAgain = "AskAgain";

enum class Pick
{
    Local,
    Server,
    Ask
};

bool IsOnMap()
{
    return GameSetting::STATE_GAME == StateGame::MAP && !UIController::isLoadingScene && !LoadingController::Instance;
}

// Who has gone on with one device only keeps what he did there; with both, each save holds something that he would
// miss. Presents that came here meanwhile come again in the other save, which doesn't know them.
Pick PickOfOnePlayer(const StorageData& local, const StorageData& server, const std::vector<int>& common)
{
    const auto isCommon = [&common](const StorageData& save)
    {
        std::vector<int> progress = save.Progress();
        progress.resize(common.size()); // an older version noted less
        return progress == common;
    };
    if (isCommon(local))
        return Pick::Server;
    if (isCommon(server))
        return Pick::Local;
    StorageData before = local;
    std::tie(before.playerGem, before.coins) = std::tuple(common.at(4), common.at(5));
    before.cards = std::min(before.cards, common.back()); // fewer: he has decorated
    return isCommon(before) ? Pick::Server : Pick::Ask;
}

// Nothing is known that both come from: one is a guest's, or an older version saved here. A guest's game stays online
// as the device's own, and is back when the account has logged out. The account's would be gone.
Pick PickOfTwoGames(const StorageData& local, const StorageData& server)
{
    constexpr int kNothingWon = 1, kBeginning = 5; // levels
    const bool isFurther = SaveChoice::IsLocalFurther(local, server);
    if (isFurther && server.levelId <= kNothingWon)
        return Pick::Local;
    if (local.Progress() == server.Progress())
        return Pick::Server;
    const bool isSent = DataLoginUtils::SyncAllDatas() == 0; // as far as an older version knew
    const bool isGuest = DataLoginUtils::GuestId() != 0;     // else nothing of it waits online
    return !isFurther && (isSent || local.levelId <= (isGuest ? kBeginning : kNothingWon)) ? Pick::Server : Pick::Ask;
}
}

bool SaveChoice::IsLocalFurther(const StorageData& local, const StorageData& server)
{
    const auto progress = [](const StorageData& save)
    { return std::tuple(save.mapId, save.levelId, save.countUpgrade, save.playerGem, save.coins); };
    return progress(local) >= progress(server);
}

void SaveChoice::WhenOnMap(std::function<void()> choose)
{
    waiting.Stop();
    chooses = true;
    waiting = StartRoutine(Wait(std::move(choose)));
}

Routine SaveChoice::Wait(std::function<void()> choose)
{
    const Until onMap(IsOnMap);
    co_await onMap;
    EventManager::RaiseBeforeChooseDataEvent();
    choose();
}

void SaveChoice::DoChooseData(ServerSave save, Done done)
{
    WhenOnMap(
        [this, save = std::move(save), done = std::move(done)]
        {
            Choose(save);
            done();
        });
}

void SaveChoice::Choose(const ServerSave& save)
{
    const auto server = DataSyncUtils::GetServerStorageData(save.all_data, save.answer);
    const auto local = DataSyncUtils::GetLocalStorageData();
    const auto common = StoredJson::Load<std::vector<int>>("SyncProgress", DataLoginUtils::SyncProgress());
    const Pick pick = !SaveImport::Read(save.all_data) ? Pick::Ask
                      : common.empty()                 ? PickOfTwoGames(local, server)
                                                       : PickOfOnePlayer(local, server, common);
    if (pick == Pick::Ask)
        ShowChoice(save);
    else if (pick == Pick::Local)
        KeepLocal(save);
    else
        Import(save);
}

void SaveChoice::TakeServer(ServerSave save, Done done)
{
    WhenOnMap(
        [this, save = std::move(save), done = std::move(done)]
        {
            if (SaveImport::Read(save.all_data))
                Import(save);
            else
                ShowChoice(save);
            done();
        });
}

void SaveChoice::DoMultipleDeviceLogin(const ServerSave& save)
{
    WhenOnMap([this, save] { Choose(save); });
}

void SaveChoice::ShowChoice(const ServerSave& save)
{
    const bool isWhole = SaveImport::Read(save.all_data).has_value();
    const auto takeServer = [this, save, isWhole]
    {
        if (isWhole)
            Import(save);
        else
            PutOff(save);
    };
    const auto show = [=, this](Ref<ConfirmLogin> popup)
    {
        popup->ShowInfo(
            takeServer, DataSyncUtils::GetServerStorageData(save.all_data, save.answer),
            [this, save] { KeepLocal(save); }, DataSyncUtils::GetLocalStorageData());
        if (!isWhole)
            popup->SetUnreadable();
    };
    UIController::Instance->OpenPopupWindows(UIConstants::UIConfirmLogin, show);
    waiting = StartRoutine(WatchPopup(save, isWhole));
}

void SaveChoice::PutOff(const ServerSave& save)
{
    constexpr double kPause = 30 * 60; // seconds
    waiting.Stop();
    chooses = true;
    putOff = save;
    Later(kAskAgain, kPause, [this] { AskAgain(); });
    EventManager::RaiseAfterChooseDataEvent();
}

bool SaveChoice::AskAgain()
{
    Cancel(kAskAgain);
    const auto save = std::exchange(putOff, {});
    if (save)
        DoMultipleDeviceLogin(*save);
    return save.has_value();
}

// Somebody may take the popup away without an answer.
Routine SaveChoice::WatchPopup(ServerSave save, bool isWhole)
{
    const Until closed([] { return !ConfirmLogin::Instance; });
    co_await closed;
    if (!chooses)
        co_return;
    if (isWhole)
        DoMultipleDeviceLogin(save);
    else
        PutOff(save);
}

void SaveChoice::KeepLocal(const ServerSave& save)
{
    PaidPacks::TakeOver(PaidPacks::Of(save.all_data));
    End(save);
}

void SaveChoice::Import(const ServerSave& save)
{
    const auto summary = DataSyncUtils::GetServerStorageData(save.all_data, save.answer);
    const bool isGuest = DataLoginUtils::GuestId() != 0;
    const auto paid = isGuest ? PaidPacks::TakeFromGuest() : PaidPacks::All();
    DataSocial& social = DataManager::m_DataSocial();
    const std::string account = social.fbId(), token = social.fbToken();
    DataSyncUtils::SaveData(save.all_data, !isGuest);
    if (!account.empty()) // the save may be from before it was connected
    {
        social.fbId(account);
        social.fbToken(token);
    }
    DataLoginUtils::SyncProgress(ToText(DataSyncUtils::GetLocalStorageData().Progress()));
    PaidPacks::TakeOver(paid);
    End(save);
    SceneLoadingHandle::OpenMap(summary.NewestHos);
}

// The next upload takes the place of this save of the server. If the player has gone on elsewhere since it came, the
// server refuses that and sends the newer one; but where it looks at devices only, it would send the same for ever.
void SaveChoice::Replace(const ServerSave& save)
{
    const std::string time = DataSyncUtils::GetServerStorageData({}, save.answer).lastTimeSync;
    const bool isKnown = time.empty() || time == DataLoginUtils::SyncLastTime();
    DataLoginUtils::SyncForceLastDeviceId(isKnown ? 1 : 0);
    DataLoginUtils::SyncAllDatas(1);
    if (!isKnown)
        DataLoginUtils::SyncLastTime(time);
}

void SaveChoice::End(const ServerSave& save)
{
    Replace(save);
    chooses = false;
    DataSyncUtils::ClearSyncDatas();
    EventRacingManager::isLoadEventDone = false;
    EventEmergencyRushManager::isLoadEventDone = false;
    LoginSteps::saves.Tell();
    SaveUpload::Instance->DoSyncAfterSeconds();
    EventManager::RaiseAfterChooseDataEvent();
}

void SaveChoice::Forget()
{
    waiting.Stop();
    Cancel(kAskAgain);
    putOff.reset();
    chooses = false;
    if (ConfirmLogin::Instance)
        ConfirmLogin::Instance->Object()->Destroy();
}
