#include "data/DeviceKeys.h"

#include "data/LoginKeys.h"

#include <algorithm>
#include <unordered_set>

bool DeviceKeys::Contains(std::string_view key)
{
    namespace DataLoginKey = DataKey::DataLoginKey;
    static const std::unordered_set<std::string_view> keys = {
        "GDPR",
        "session_count",
        "time_playing",
        "time_playingTemp",
        "LevelUnlock_Fashion",
        "Open_Fashion",
        "KeyTerm",
        DataLoginKey::SyncUserId,
        DataLoginKey::SyncLoginType,
        DataLoginKey::SyncForceLastDeviceId,
        DataLoginKey::SyncAllDatas,
        "fb_friends_count",
        "need_retry_push_profile_data",
        "CurrentLevel",
        "CurrentVersionCode",
        "first_iap",
        "session_start",
        "StandInShopOrders",
        "DeliveredOrders",
        "CurrentDayActive",
        "CurrentVersion",
        "StartVersion",
        "OldVersion",
        "Rate",
        "DownloadFashion",
        "Intro",
        "key_downloaded_i",
        "remote_api_config",
        "session_play",
        "country",
        "countryCode",
        "VersionApp",
        "first_open",
        DataLoginKey::SyncUserName,
        DataLoginKey::SyncDeviceId,
        DataLoginKey::SyncLastTime,
        "onesignal_token",
        "onesignal_user_id",
        DataLoginKey::SyncFullName,
        "player_referal_code",
        "invited_by_refcode",
        "DB_URL",
        "CustomerNew",
        "player_time_offset",
        "dl_quest",
        "dl_quest_i",
        "dl_quest_s",
        "evtpopup_data_i",
        "evtpopup_data_s",
        "evtpopup_data_f",
        "first_version",
        "Language",
        "PrivacyPolicy", // is asked once a device
        "Open_Notification",
        "Open_Avatar",
    };
    // Settings of this device; a product, with what it held when it was paid for; versions of what was downloaded.
    constexpr std::string_view kBeginnings[] = {"Device_",
                                                "Sold_",
                                                "DownloadBundle",
                                                "SeasonPassDownload",
                                                "FashionWeekDownLoad",
                                                "FashionWeekUnpacked",
                                                "Download_DecorUI",
                                                "VersionDB"};
    return keys.contains(key) ||
           std::ranges::any_of(kBeginnings, [key](std::string_view beginning) { return key.starts_with(beginning); });
}
