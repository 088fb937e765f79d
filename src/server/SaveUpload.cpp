#include "server/SaveUpload.h"

#include "core/Callbacks.h"
#include "data/DataLoginUtils.h"
#include "data/DataSyncUtils.h"
#include "foundation/APIConstants.h"
#include "foundation/GameUtils.h"
#include "server/APIPushData.h"
#include "server/APIServerManager.h"
#include "server/LoginSteps.h"
#include "server/SaveChoice.h"
#include "server/ServerLogin.h"
#include "services/ByteBrewTracking.h"
#include "storage/Records.h"

namespace
{
constexpr const char *kTick = "DoSyncData", *kReport = "APIPushData";

// Those that tell of the way to the server, not of what was sent.
bool MayPass(int code)
{
    return code == 0 || code == 404 || code == 408 || code == 502 || code == 504;
}
}

void SaveUpload::DoSyncAfterSeconds()
{
    if (!IsPending(kTick) && !SaveChoice::Instance->IsChooseData())
        Repeat(kTick, 0, std::max(APIConstants::DEFAULT_TIME_SCHEDULE, 1), [this] { DoSyncData(); });
}

void SaveUpload::StopSyncAfterSeconds()
{
    Cancel(kTick);
    ++upload;
    isPushing = false;
}

void SaveUpload::DoSyncData()
{
    if (isPushing)
        return;
    const bool hasChanged = DataSyncUtils::IsNeedSync();
    if (DataLoginUtils::SyncLoginType() == LoginType::None || (hasChanged && !GameUtils::CheckHasInternet()))
        return DataLoginUtils::SyncAllDatas(1);
    if (hasChanged || DataLoginUtils::SyncForceLastDeviceId() == 1 || DataLoginUtils::SyncAllDatas() == 1)
        SendAPIPushData();
}

void SaveUpload::SendAPIPushData()
{
    ByteBrewTracking::TrackConnectServer(kReport, State_ConnectServer::StartConnect);
    sent = ToText(StorageData::Local().Progress());
    const APIPushData request(DataSyncUtils::ToJson(), DataLoginUtils::SyncForceLastDeviceId() == 1);
    DataSyncUtils::ClearSyncDatas();
    DataLoginUtils::SyncAllDatas(1); // until the server has it, whatever happens to this game
    isPushing = true;
    isAccepted = false;
    const int number = ++upload;
    const auto answered = [this, number](const APIPushDataResult& result)
    {
        if (End(number))
            OnAnswer(result);
    };
    const auto failed = [this, number](int code, const std::string&)
    {
        if (End(number))
            OnFailure(code);
    };
    APIServerManager::SendPostAPI<APIPushDataResult>(request, Bound(this, answered), Bound(this, failed));
}

bool SaveUpload::End(int number)
{
    if (number != upload)
        return false;
    isPushing = false;
    return true;
}

void SaveUpload::OnAnswer(const APIPushDataResult& result)
{
    pushDataRetryTimes = 0;
    ByteBrewTracking::TrackConnectServer(kReport, State_ConnectServer::Connected);
    if (result.IsSucessRequest())
    {
        isAccepted = true;
        DataLoginUtils::SyncForceLastDeviceId(0);
        DataLoginUtils::SyncAllDatas(0);
        DataLoginUtils::SyncLastTime(result.lastTimeSync);
        DataLoginUtils::SyncProgress(sent);
        LoginSteps::uploads.Tell();
    }
    else if (result.showChoicePopup == 1)
    {
        StopSyncAfterSeconds();
        SaveChoice::Instance->DoMultipleDeviceLogin(result.save);
    }
    else if (result.needReLogin == 1)
    {
        StopSyncAfterSeconds();
        ServerLogin::Instance->DoRetryLogin();
    }
}

void SaveUpload::OnFailure(int code)
{
    ByteBrewTracking::TrackConnectServer(kReport, State_ConnectServer::ConnectError);
    if (MayPass(code))
        DoRetryPushData();
}

// The regular tick pauses, and goes on with the new try.
void SaveUpload::DoRetryPushData()
{
    Cancel(kTick);
    Repeat(kTick, APIConstants::RetryAfter(pushDataRetryTimes++), std::max(APIConstants::DEFAULT_TIME_SCHEDULE, 1),
           [this] { DoSyncData(); });
}

void SaveUpload::PushNow(std::function<void(bool isSafe)> done)
{
    StartRoutine(Push(std::move(done)));
}

Routine SaveUpload::Push(std::function<void(bool)> done)
{
    const Until rests([this] { return !isPushing; });
    co_await rests;
    do
    {
        SendAPIPushData();
        co_await rests;
    } while (isAccepted && DataSyncUtils::IsNeedSync()); // something came meanwhile, perhaps paid for
    done(isAccepted);
}
