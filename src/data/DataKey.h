#pragma once

// The names under which the player's saved state is kept. Saves hold them: see RenamedKeys.h before you change one.
namespace DataKey
{
using Key = const char*;

// The prefixes of the data modules; hospitals and world maps put their number behind it.
namespace DataCategory
{
inline constexpr Key Common = "common";
inline constexpr Key Currency = "currency";
inline constexpr Key Fashion = "fashion";
inline constexpr Key DailyBonus = "daily_bonus";
inline constexpr Key Hospital = "hospital";
inline constexpr Key WorldMap = "world";
inline constexpr Key Upgrade = "upgrade";
inline constexpr Key IAP = "IAP";
inline constexpr Key Achievement = "achievement";
inline constexpr Key Social = "social";
inline constexpr Key Decorate = "decorate";
inline constexpr Key SeasonPass = "season_pass";
inline constexpr Key SeasonPassTask = "ssp_task";
inline constexpr Key Tutorial = "tutorial";
inline constexpr Key Devices = "Level_Devices";
inline constexpr Key Unlock_Feature = "Unlock_Feature";
inline constexpr Key EndLess = "Level_EndLess";
inline constexpr Key EventRacing = "event_racing";
inline constexpr Key Happiness = "Happiness";
inline constexpr Key FashionWeek = "fashionweek1";
inline constexpr Key EventEmergencyRush = "EventEmergencyRush";
}

// Module "common".
namespace CommonKey
{
inline constexpr Key MusicVolumeFix = "music_volume_fix";
inline constexpr Key MusicVolume = "music_volume";
inline constexpr Key SoundVolume = "sound_volume";
inline constexpr Key SoundVolumeFix = "sound_volume_fix";
inline constexpr Key PlayerName = "player_name";
inline constexpr Key PlayerNameDefault = "Player#12345";
inline constexpr Key PlayerAvatarID = "player_avatar_id";
inline constexpr Key PlayerFrameID = "player_frame_id";
inline constexpr Key Country = "country";
inline constexpr Key CountryCode = "country_code";
inline constexpr Key TimeNextDay = "time_next_day";
inline constexpr Key TimeWelcomback = "Time_WelcomeBack";
inline constexpr Key HeartAdsCount = "heart_ads_count";
inline constexpr Key HeartAdsNextTime = "heart_ads_next_time";
inline constexpr Key GameWinAdsCount = "gamewin_ads_count";
inline constexpr Key GameWinAdsNextTime = "gamewin_ads_next_time";
inline constexpr Key GameLoseAdsCount = "gamelose_ads_count";
inline constexpr Key GameLoseAdsNextTime = "gamelose_ads_next_time";
inline constexpr Key DGUAdsCount = "dgu_ads_count";
inline constexpr Key TimeGameLoseCount = "time_gamelose_count";
inline constexpr Key CusGameLoseCount = "cus_gamelose_count";
inline constexpr Key CusLeaveGameLoseCount = "cus_leave_gamelose_count";
inline constexpr Key AdsInterstitialNextTime = "ads_interstitial_next_time";
inline constexpr Key DailyRewardTime = "daily_reward_time";
inline constexpr Key DailyRewardCount = "daily_reward_count";
inline constexpr Key DailyRewardID = "daily_reward_id";
inline constexpr Key Rate = "rate";
inline constexpr Key RewardRateFree = "RewardRateFree";
inline constexpr Key RateTime = "rate_time";
inline constexpr Key MysteriousWinCount = "mysterious_win_count";
inline constexpr Key MysteriousLoseCount = "mysterious_lose_count";
inline constexpr Key MysteriousOpenGameCount = "mysterious_opengame_count";
inline constexpr Key MysteriousShowBubbleWinCount = "mysterious_showbubble_win_count";
inline constexpr Key MysteriousShowBubbleLoseCount = "mysterious_showbubble_lose_count";
inline constexpr Key MysteriousShowBubbleOpenGameCount = "mysterious_showbubble_opengame_count";
inline constexpr Key Show_DailyReward = "Show_DailyReward";
inline constexpr Key UnlockedAvatars = "unlocked_avatars";
inline constexpr Key UnlockedFrames = "unlocked_frames";
inline constexpr Key Show_SSP_Firstime = "Show_SSP_Firstime";
inline constexpr Key TimeResetGreatDeal = "TimeResetGreatDeal";
inline constexpr Key FirstTimeFreeDailyReward = "FirstTimeFreeDailyReward";
inline constexpr Key DrawCompleted = "DrawCompleted";
inline constexpr Key LevelMiniGame = "LevelMiniGame";
inline constexpr Key AdsUpgrade = "AdsUpgrade";
inline constexpr Key CountAdsNurseSpeed = "CountAdsNurseSpeed";
inline constexpr Key CountAdsDoctorSpeed = "CountAdsDoctorSpeed";
inline constexpr Key CointAdsCusPatience = "CointAdsCusPatience";
inline constexpr Key CointAdsCoinEarning = "CointAdsCoinEarning";
inline constexpr Key WatchAdsPassLeve = "WatchAdsPassLeve";
}

// Module "currency".
namespace CurrencyKey
{
inline constexpr Key PlayerGem = "player_gem";
inline constexpr Key PlayerUSD = "player_usd";
inline constexpr Key PlayerHeart = "player_heart";
inline constexpr Key Boost_Freeze = "Boost_Freeze";
inline constexpr Key Boost_Rocket = "Boost_Rocket";
inline constexpr Key Boost_RobotService = "Boost_RobotService";
inline constexpr Key Boost_SuperMachine = "Boost_SuperMachine";
inline constexpr Key Boost_DoubleRevenue = "Boost_DoubleRevenue";
inline constexpr Key Boost_CleanMachine = "Boost_CleanMachine";
inline constexpr Key Boost_DoctorSkill = "Boost_DoctorSkill";
inline constexpr Key Boost_NMT = "Boost_NMT";
inline constexpr Key Boost_NMC = "Boost_NMC";
inline constexpr Key Boost_NSC = "Boost_NSC";
inline constexpr Key Boost_Patience = "Boost_Patience";
inline constexpr Key NoAds = "NoAds";
inline constexpr Key TotalPoint = "TotalPoint";
inline constexpr Key TotalLevelNormal = "TotalLevelNormal";
inline constexpr Key TotalLevelEndLess = "TotalLevelEndLess";
inline constexpr Key TotalBuyIAP = "TotalBuyIAP";
inline constexpr Key TotalPurchases = "TotalPurchases";
inline constexpr Key TotalLevelMiniGamePullPin = "TotalLevelMiniGamePullPin";
inline constexpr Key TotalGameWinBlackFriday = "TotalGameWinBlackFriday";
inline constexpr Key TotalGameLoseBlackFriday = "TotalGameLoseBlackFriday";
inline constexpr Key TotalGameWinCyberMonday = "TotalGameWinCyberMonday";
inline constexpr Key TotalGameLoseCyberMonday = "TotalGameLoseCyberMonday";
inline constexpr Key TotalBoxKey = "TotalBoxKey";
inline constexpr Key Boost_Freeze_Infi = "Boost_Freeze_Infi";
inline constexpr Key Boost_Rocket_Infi = "Boost_Rocket_Infi";
inline constexpr Key Boost_RobotService_Infi = "Boost_RobotService_Infi";
inline constexpr Key Boost_SuperMachine_Infi = "Boost_SuperMachine_Infi";
inline constexpr Key Boost_DoubleRevenue_Infi = "Boost_DoubleRevenue_Infi";
inline constexpr Key Boost_CleanMachine_Infi = "Boost_CleanMachine_Infi";
inline constexpr Key Boost_DoctorSkill_Infi = "Boost_DoctorSkill_Infi";
}

// Modules "hospital" + id.
namespace HospitalKey
{
inline constexpr Key HospitalId = "rid";
inline constexpr Key UnlockHospital = "unlockstate";
inline constexpr Key LevelBegin = "level_begin";
inline constexpr Key Unlock = "unlock";
inline constexpr Key MaxLevel = "MaxLevel";
inline constexpr Key NumberTray = "_numberTray";
inline constexpr Key SpeedNurse = "_speedNurse";
inline constexpr Key SpeedDoctorHealing = "_SpeedDoctorHealing";
inline constexpr Key Device = "Device";
inline constexpr Key Revenue = "Revenue";
inline constexpr Key DeviceAuto = "DeviceAuto";
inline constexpr Key Patience = "Patience";
inline constexpr Key Doctor = "Doctor";
inline constexpr Key RankHospital = "RankHospital";
inline constexpr Key TotalStar = "TotalStar";
inline constexpr Key CompleteStar1 = "CompleteStar1";
inline constexpr Key CompleteStar2 = "CompleteStar2";
inline constexpr Key CompleteStar3 = "CompleteStar3";
inline constexpr Key HospitalGift = "HospitalGift";
}

// In the same, as floats: followed by the hospital and the item.
namespace DataUpgradeKey
{
inline constexpr Key RankNurseItem = "RankNurseItem";
inline constexpr Key RankAutoDeviceItem = "RankAutoDeviceItem";
inline constexpr Key RankDeviceItem = "RankDeviceItem";
inline constexpr Key RankRevenueItem = "RankRevenueItem";
inline constexpr Key RankPatienceItem = "RankPatienceItem";
inline constexpr Key RankDoctorItem = "RankDoctorItem";
}

// Modules "world" + id.
namespace WorldmapKey
{
inline constexpr Key Coin = "map_coin";
inline constexpr Key WorldmapKeys = "WorldmapKeys";
inline constexpr Key HospitalUnlocked = "HospitalUnlocked";
inline constexpr Key WorldmapCard = "WorldmapCard";
inline constexpr Key Level = "level";
inline constexpr Key CountUpgrade = "CountUpgrade";
inline constexpr Key LevelLess = "LevelLess";
}

// Module "Level_Devices".
namespace DataLevelUpgrade
{
inline constexpr Key LV_Unlock = "LV_Unlock";
inline constexpr Key Unlock_Feature = "Unlock_Feature";
}

// Module "Level_EndLess": each followed by the hospital.
namespace DataEndLess
{
inline constexpr Key Lv_EndLessNew = "Level_EndLessNew";
inline constexpr Key Lv_EndLessOld = "Level_EndLessOld";
inline constexpr Key Cus_EndLess = "Cus_EndLess";
inline constexpr Key Goal_EndLess = "Goal_EndLess";
inline constexpr Key Difficulty_EndLess = "Difficulty_EndLess";
inline constexpr Key Num_EndLess = "Num_EndLess";
inline constexpr Key NumOrder_2_EndLess = "NumOrder_2_EndLess";
inline constexpr Key NumOrder_3_EndLess = "NumOrder_3_EndLess";
inline constexpr Key LoadDBEndLess = "LoadDBEndLess";
}

// Doctors.
namespace DataDoctorKey
{
inline constexpr Key NumDoctor = "NumDoctor";
}
}
