#include "server/SaveChoice.h"

#include "data/DataSyncUtils.h"
#include "data/SaveImport.h"
#include "events/EventRacingManager.h"
#include "foundation/EventManager.h"
#include "foundation/GameSetting.h"
#include "popups/UIController.h"
#include "popups/WARNING_TYPE.h"
#include "server/ConfirmLogin.h"
#include "server/DataLoginUtils.h"
#include "server/SaveUpload.h"
#include "startup/LoadingController.h"
#include "startup/SceneLoadingHandle.h"
#include "tutorial/TutorialManage.h"

namespace
{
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
            const bool isWhole = SaveImport::Read(save.all_data).has_value();
            if (isWhole && IsLocalFurther(DataSyncUtils::GetLocalStorageData(), server))
                KeepLocal();
            else if (isWhole)
                Import(save);
            done(isWhole);
        });
}

void SaveChoice::TakeServer(ServerSave save, Done done)
{
    WhenOnMap([this, save = std::move(save), done = std::move(done)] { done(Import(save)); });
}

void SaveChoice::DoMultipleDeviceLogin(const ServerSave& save)
{
    WhenOnMap([this, save] { ShowChoice(save); });
}

void SaveChoice::ShowChoice(const ServerSave& save)
{
    const auto takeServer = [this, save]
    {
        const bool isWhole = Import(save);
        if (!isWhole)
            UIController::ShowWarning(WARNING_TYPE::SERVER_ERROR);
        return isWhole;
    };
    const auto keepLocal = [this]
    {
        KeepLocal();
        return true;
    };
    const auto show = [takeServer, save, keepLocal](Ref<ConfirmLogin> popup)
    {
        popup->ShowInfo(takeServer, DataSyncUtils::GetServerStorageData(save.all_data, save.answer), keepLocal,
                        DataSyncUtils::GetLocalStorageData());
    };
    UIController::Instance->OpenPopupWindows(UIConstants::UIConfirmLogin, show);
    waiting = StartRoutine(WatchPopup());
}

// Somebody may take the popup away without an answer. The next upload is refused again then, and asks again.
Routine SaveChoice::WatchPopup()
{
    const Until closed([] { return !ConfirmLogin::Instance; });
    co_await closed;
    chooses = false;
    SaveUpload::Instance->DoSyncAfterSeconds();
}

void SaveChoice::KeepLocal()
{
    DataLoginUtils::SyncForceLastDeviceId(1);
    End();
}

bool SaveChoice::Import(const ServerSave& save)
{
    const auto summary = DataSyncUtils::GetServerStorageData(save.all_data, save.answer);
    if (!DataSyncUtils::SaveData(save.all_data, save.isSamePlayer))
        return false;
    DataLoginUtils::SyncForceLastDeviceId(1);
    End();
    SceneLoadingHandle::OpenMap(summary.NewestHos);
    return true;
}

void SaveChoice::End()
{
    chooses = false;
    DataSyncUtils::ClearSyncDatas();
    EventRacingManager::isLoadEventDone = false;
    SaveUpload::Instance->DoSyncAfterSeconds();
    EventManager::RaiseAfterChooseDataEvent();
}

void SaveChoice::Forget()
{
    waiting.Stop();
    chooses = false;
    if (ConfirmLogin::Instance)
        ConfirmLogin::Instance->Object()->Destroy();
}
