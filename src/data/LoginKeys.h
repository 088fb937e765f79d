#pragma once

#include "data/DataKey.h"

// The names under which the account is kept. Saves hold them for good: never change one.
namespace DataKey
{
// Login and sync state of this device, in the preferences themselves.
namespace DataLoginKey
{
inline constexpr Key SyncTeamId = "SyncTeamId";
inline constexpr Key APILoginData = "APILoginData";
inline constexpr Key SyncUserId = "SyncUserId";
inline constexpr Key SyncUserName = "SyncUserName";
inline constexpr Key SyncLoginType = "SyncLoginType";
inline constexpr Key SyncFullName = "SyncFullName";
inline constexpr Key SyncDeviceId = "SyncDeviceId";
inline constexpr Key SyncFacebookId = "SyncFacebookId";
inline constexpr Key SyncFacebookName = "SyncFacebookName";
inline constexpr Key SyncGoogleId = "SyncGoogleId";
inline constexpr Key SyncGoogleName = "SyncGoogleName";
inline constexpr Key SyncFBAccessToken = "SyncFBAccessToken";
inline constexpr Key SyncGGAuthCode = "SyncGGAuthCode";
inline constexpr Key SyncLastTime = "SyncLastTime";
inline constexpr Key SyncForceLastDeviceId = "SyncForceLastDeviceId";
inline constexpr Key SyncAllDatas = "SyncAllDatas";
inline constexpr Key ConvertKey = "ConvertKey";
inline constexpr Key DataGame = "DataGame";
}
}
