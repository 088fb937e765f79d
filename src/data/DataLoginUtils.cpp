#include "data/DataLoginUtils.h"

#include "data/DataManager.h"
#include "data/DataSocial.h"
#include "foundation/GameConstan.h"
#include "foundation/GameUtils.h"
#include "foundation/I18nManager.h"
#include "foundation/TimeUtils.h"
#include "storage/Records.h"

#include <SDL_platform.h>
#include <iomanip>
#include <nlohmann/json.hpp>
#include <random>
#include <sstream>

namespace
{
constexpr SavedText kDeviceId{DataKey::DataLoginKey::SyncDeviceId};
constexpr SavedInt kLoginType{DataKey::DataLoginKey::SyncLoginType, static_cast<int>(LoginType::None)};

// Truly random, unlike the game's own chance: no two devices may get the same.
std::string RandomGuid()
{
    std::random_device random;
    std::ostringstream text;
    text << std::hex << std::setfill('0');
    for (const int pairs : {4, 2, 2, 2, 6})
    {
        if (text.tellp() > 0)
            text << '-';
        for (int i = 0; i < pairs; ++i)
            text << std::setw(2) << (random() & 0xff);
    }
    return text.str();
}
}

LoginType DataLoginUtils::SyncLoginType()
{
    return static_cast<LoginType>(kLoginType());
}

void DataLoginUtils::SyncLoginType(LoginType type)
{
    kLoginType(static_cast<int>(type));
}

std::string DataLoginUtils::SyncLastTime()
{
    // The server must not take a time before the first upload for one of its own.
    constexpr std::string_view kNoServerTime = "MM/dd/yyyy HH:mm:ss";
    const bool known = Preferences::HasKey(kLastTime.key);
    return known ? kLastTime() : TimeUtils::GetStableServerTime().Text(kNoServerTime);
}

std::string DataLoginUtils::PlayerCountry()
{
    const std::string country = kCountry();
    return country.empty() ? "United States" : country;
}

std::string DataLoginUtils::GetDeviceID()
{
    if (kDeviceId().empty())
        CreateNewDeviceID();
    return kDeviceId();
}

void DataLoginUtils::CreateNewDeviceID()
{
    kDeviceId(SDL_GetPlatform() + RandomGuid());
}

std::string DataLoginUtils::GetUserName()
{
    return SyncLoginType() == LoginType::Account ? DataManager::m_DataSocial().fbId() : GetDeviceID();
}

std::string DataLoginUtils::ClientDataToJson()
{
    return JsonText({{"language", I18nManager::CurrentLanguage()},
                     {"os", SDL_GetPlatform()},
                     {"onesignal_token", Preferences::GetString("onesignal_token")},
                     {"onesignal_user_id", Preferences::GetString("onesignal_user_id")},
                     {"device_name", GameUtils::RemoveEmoji(StorageData::DeviceName())},
                     {"app_version", GameConstan::AppVersion},
                     {"country", PlayerCountry()},
                     {"city", Preferences::GetString("player_city")},
                     {"time_zone", Preferences::GetString("player_time_zone")},
                     {"offset", Preferences::GetString("player_time_offset")}});
}

std::string DataLoginUtils::BasicDataToJson()
{
    Json info{{"player_gem", DataManager::m_DataCurrency().CurrentGem()}, {"last_time_sync", SyncLastTime()}};
    for (int map = 1; map <= DataManager::GetNewestMap(); ++map)
        info["coin_map" + std::to_string(map)] = DataManager::GetWorldmapCoin(map);
    return JsonText(info);
}
