#include "data/DataManager.h"
#include "data/DataSocial.h"
#include "foundation/GameUtils.h"
#include "server/APIChangeProfile.h"
#include "server/APIServerManager.h"
#include "server/ChangeProfileParam.h"
#include "services/ByteBrewTracking.h"
#include "storage/Records.h"

namespace
{
ChangeProfileParam GetProfile()
{
    using namespace DataKey::CommonKey;
    DataCommon& common = DataManager::GetDataModel().common;
    ChangeProfileParam profile;
    profile.avatar_id = common.GetInt(PlayerAvatarID, 1);
    profile.fullname = common.GetString(PlayerName, PlayerNameDefault);
    profile.avatar_frame = common.GetInt(PlayerFrameID, 1);
    profile.avatar_url = DataManager::m_DataSocial().fbAvatarUrl();
    return profile;
}
}

void GameUtils::SendProfile()
{
    static const std::string name = "APIChangeProfile";
    ByteBrewTracking::TrackConnectServer(name, State_ConnectServer::StartConnect);
    APIChangeProfile request;
    request.AddField("new_profile", ConvertNewProfileTojson(GetProfile()));
    APIServerManager::SendPostAPI(
        request,
        [](const APIResultBase&) { ByteBrewTracking::TrackConnectServer(name, State_ConnectServer::Connected); },
        [](int, const std::string&) { ByteBrewTracking::TrackConnectServer(name, State_ConnectServer::ConnectError); });
}

std::string GameUtils::ConvertNewProfileTojson(const ChangeProfileParam& profileParam)
{
    return ToText(profileParam);
}
