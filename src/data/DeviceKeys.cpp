#include "data/DeviceKeys.h"

#include "storage/Preferences.h"

#include <algorithm>
#include <vector>

namespace
{
constexpr std::string_view kInts[] = {"GDPR",
                                      "session_count",
                                      "time_playing",
                                      "time_playingTemp",
                                      "LevelUnlock_Fashion",
                                      "Open_Fashion",
                                      "KeyTerm",
                                      "SyncUserId",
                                      "SyncLoginType",
                                      "SyncForceLastDeviceId",
                                      "SyncAllDatas",
                                      "fb_friends_count",
                                      "need_retry_push_profile_data",
                                      "CurrentLevel"};
constexpr std::string_view kTexts[] = {"CurrentVersionCode",
                                       "first_iap",
                                       "session_start",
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
                                       "SyncUserName",
                                       "SyncDeviceId",
                                       "SyncLastTime",
                                       "onesignal_token",
                                       "onesignal_user_id",
                                       "SyncFullName",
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
                                       "SeasonPassDownload1",
                                       "SeasonPassDownload2",
                                       "SeasonPassDownload3",
                                       "SeasonPassDownload4",
                                       "SeasonPassDownload5",
                                       "SeasonPassDownload6",
                                       "SeasonPassDownload7",
                                       "SeasonPassDownload8",
                                       "SeasonPassDownload9",
                                       "SeasonPassDownload10",
                                       "SeasonPassDownload11",
                                       "SeasonPassDownload12",
                                       "DownloadBundleHos4",
                                       "DownloadBundleHos5",
                                       "DownloadBundleHos6",
                                       "DownloadBundleHos7"};

template <class T>
using Kept = std::vector<std::pair<std::string_view, T>>;
}

bool DeviceKeys::Contains(std::string_view key)
{
    return std::ranges::find(kInts, key) != std::end(kInts) || std::ranges::find(kTexts, key) != std::end(kTexts);
}

void DeviceKeys::DeleteOthers()
{
    Kept<int> ints;
    for (const auto key : kInts)
        if (Preferences::HasKey(key))
            ints.emplace_back(key, Preferences::GetInt(key));
    Kept<std::string> texts;
    for (const auto key : kTexts)
        if (Preferences::HasKey(key))
            texts.emplace_back(key, Preferences::GetString(key));

    Preferences::DeleteAll();

    for (const auto& [key, value] : ints)
        Preferences::SetInt(key, value);
    for (const auto& [key, value] : texts)
        Preferences::SetString(key, value);
}
