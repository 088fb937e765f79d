#pragma once

#include "data/DataKey.h"
#include "data/LoginKeys.h"
#include "foundation/SavedValue.h"

// How the player is known to the server.
enum class LoginType
{
    None = -1,
    Device,
    Account // of the social network
};

// Who the player is to the game server, and how far his save has got there. All this belongs to the device: it is
// never uploaded, and stays when the save is replaced or deleted.
class DataLoginUtils final
{
public:
    static LoginType SyncLoginType();
    static void SyncLoginType(LoginType type);
    static constexpr SavedInt SyncUserId{DataKey::DataLoginKey::SyncUserId}; // 0 before the first login
    // Who this game belonged to before it went on under an account, until the server knows that it did. 0: nobody.
    static constexpr SavedInt GuestId{"GuestId"};
    static constexpr SavedText SyncUserName{DataKey::DataLoginKey::SyncUserName};
    static constexpr SavedInt SyncTeamId{DataKey::DataLoginKey::SyncTeamId};
    static constexpr SavedText SyncFullName{DataKey::DataLoginKey::SyncFullName};
    static constexpr SavedText ReferralCode{"player_referal_code"};

    // 1: this device has a game of its own online, which goes on once the account is gone.
    static constexpr SavedInt HasEarlierGame{"Device_HasEarlierGame"};

    // 1: somebody has logged out, and nobody has said yet who plays now.
    static constexpr SavedInt IsLeft{"Device_IsLeft"};

    // 1: the whole save is still to be uploaded; 1: and it takes the place of whatever the server has.
    static constexpr SavedInt SyncAllDatas{DataKey::DataLoginKey::SyncAllDatas};
    static constexpr SavedInt SyncForceLastDeviceId{DataKey::DataLoginKey::SyncForceLastDeviceId};

    // How far the save was that the server last took from here or gave: what the player's other devices go on from,
    // too. Empty: not known.
    static constexpr SavedText SyncProgress{"Device_SyncProgress"};

    // When the server took the last save, in its own words.
    static std::string SyncLastTime();
    static void SyncLastTime(std::string_view time) { kLastTime(time); }

    static constexpr SavedText PlayerCountryCode{"countryCode"};
    static std::string PlayerCountry();
    static void PlayerCountry(std::string_view country) { kCountry(country); }

    static std::string GetDeviceID(); // made at its first use
    static void CreateNewDeviceID();
    static std::string GetUserName(); // the id that the player logs in with

    static std::string ClientDataToJson(); // the device, as the login tells it
    static std::string BasicDataToJson();  // the save in a few numbers

private:
    static constexpr SavedText kLastTime{DataKey::DataLoginKey::SyncLastTime};
    static constexpr SavedText kCountry{"country"};
};
