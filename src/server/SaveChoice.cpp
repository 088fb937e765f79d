#include "server/SaveChoice.h"

#include "data/DataLoginUtils.h"
#include "data/DataSyncUtils.h"
#include "data/SaveImport.h"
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
#include "tutorial/TutorialManage.h"

namespace
{
constexpr const char* kAskAgain = "AskAgain";

bool IsOnMap()
{
    return GameSetting::STATE_GAME == StateGame::MAP && !UIController::isLoadingScene && !LoadingController::Instance;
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
            const auto server = DataSyncUtils::GetServerStorageData(save.all_data, save.answer);
            if (!SaveImport::Read(save.all_data))
                ShowChoice(save);
            else if (IsLocalFurther(DataSyncUtils::GetLocalStorageData(), server))
                KeepLocal();
            else
                Import(save);
            done();
        });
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
    WhenOnMap([this, save] { ShowChoice(save); });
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
            takeServer, DataSyncUtils::GetServerStorageData(save.all_data, save.answer), [this] { KeepLocal(); },
            DataSyncUtils::GetLocalStorageData());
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

// Somebody may take the popup away without an answer. The next upload is refused again then, and asks again.
Routine SaveChoice::WatchPopup(ServerSave save, bool isWhole)
{
    const Until closed([] { return !ConfirmLogin::Instance; });
    co_await closed;
    if (!chooses)
        co_return;
    chooses = false;
    if (isWhole)
        SaveUpload::Instance->DoSyncAfterSeconds();
    else
        PutOff(save);
}

void SaveChoice::KeepLocal()
{
    DataLoginUtils::SyncForceLastDeviceId(1);
    End();
}

void SaveChoice::Import(const ServerSave& save)
{
    const auto summary = DataSyncUtils::GetServerStorageData(save.all_data, save.answer);
    DataSyncUtils::SaveData(save.all_data, save.isSamePlayer);
    DataLoginUtils::SyncForceLastDeviceId(1);
    End();
    SceneLoadingHandle::OpenMap(summary.NewestHos);
}

void SaveChoice::End()
{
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
