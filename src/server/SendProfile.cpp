#include "server/SendProfile.h"

#include "data/DataManager.h"
#include "data/DataSocial.h"
#include "foundation/GameUtils.h"
#include "foundation/SavedValue.h"
#include "server/APIChangeProfile.h"
#include "server/APIServerManager.h"
#include "server/ChangeProfileParam.h"
#include "services/ByteBrewTracking.h"
#include "storage/Records.h"

namespace
{
constexpr SavedInt kIsChanged{"ProfileChanged"}; // 1: since the server was last told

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
    static int last = 0;
    kIsChanged(1);
    ByteBrewTracking::TrackConnectServer(name, State_ConnectServer::StartConnect);
    APIChangeProfile request;
    request.AddField("new_profile", ConvertNewProfileTojson(GetProfile()));
    const auto answered = [number = ++last](const APIResultBase& result)
    {
        ByteBrewTracking::TrackConnectServer(name, State_ConnectServer::Connected);
        if (result.IsSucessRequest() && number == last)
            kIsChanged(0);
    };
    APIServerManager::SendPostAPI(request, answered,
                                  [](int, const std::string&)
                                  { ByteBrewTracking::TrackConnectServer(name, State_ConnectServer::ConnectError); });
}

void SendChangedProfile()
{
    if (kIsChanged() == 1)
        GameUtils::SendProfile();
}

std::string GameUtils::ConvertNewProfileTojson(const ChangeProfileParam& profileParam)
{
    return ToText(profileParam);
}
