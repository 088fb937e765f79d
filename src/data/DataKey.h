#pragma once

// The names under which the player's saved state is kept. Saves hold them for good: never change one.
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
inline constexpr Key IDSkin_MC_Popup = "IDSkin_MC_Popup";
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

// Module "IAP".
namespace IAPKey
{
inline constexpr Key UserType = "user_type";
inline constexpr Key GreatDealsTime = "GreatDeals_time";
inline constexpr Key BuyIapGrearDeal = "BuyIapGrearDeal";
inline constexpr Key GreatDealsPurchased = "GreatDeals_purchased";
inline constexpr Key GreatDealsPurchased_2 = "GreatDeals_purchased_2";
inline constexpr Key GreatDealsPurchased_3 = "GreatDeals_purchased_3";
inline constexpr Key GreatDealsShowed = "GreatDeals_showed";
inline constexpr Key IconNoticeGreatDeals = "IconNoticeGreatDeals";
inline constexpr Key GreatDealsShowLost = "GreatDeals_showLost";
inline constexpr Key GreatDealsShowWin = "GreatDeals_showWin";
inline constexpr Key ShowEventEndlessWin = "ShowEventEndlessWin";
inline constexpr Key StarterPackTime = "StarterPack_time";
inline constexpr Key StarterPackPurchased = "StarterPack_purchased";
inline constexpr Key StarterPackFirstShow = "StarterPack_first_show";
inline constexpr Key StarterPackShowed = "StarterPack_showed";
inline constexpr Key NewBeginningTime = "NewBeginning_time";
inline constexpr Key NewBeginningPurchased = "NewBeginning_purchased";
inline constexpr Key NewBeginningPurchasedToday = "NewBeginning_purchased_today";
inline constexpr Key NewBeginningShowed = "NewBeginning_showed";
inline constexpr Key NewBeginningRenew = "NewBeginning_renew";
inline constexpr Key DontGiveUpTime = "DontGiveUp_time";
inline constexpr Key DontGiveUpPurchased = "DontGiveUp_purchased";
inline constexpr Key DontGiveUpFirstShow = "DontGiveUp_first_show";
inline constexpr Key DontGiveUpShowed = "DontGiveUp_showed";
inline constexpr Key NeverGiveUpTime = "NeverGiveUp_time";
inline constexpr Key NeverGiveUpPurchased = "NeverGiveUp_purchased";
inline constexpr Key NeverGiveUpFirstShow = "NeverGiveUp_first_show";
inline constexpr Key NeverGiveUpShowed = "NeverGiveUp_showed";
inline constexpr Key SpecialOfferTime = "SpecialOffer_time";
inline constexpr Key SpecialOfferTimeCoolDown = "SpecialOffer_timeCoolDown";
inline constexpr Key SpecialOfferPurchased = "SpecialOffer_purchased";
inline constexpr Key SpecialOfferShowed1 = "SpecialOffer_showed1";
inline constexpr Key SpecialOfferShowed2 = "SpecialOffer_showed2";
inline constexpr Key PiggyBankTime = "PiggyBank_time";
inline constexpr Key PiggyBankPurchased = "PiggyBank_purchased";
inline constexpr Key PiggyBankGem = "PiggyBank_gem";
inline constexpr Key NoAdsPurchased = "NoAds_purchased";
inline constexpr Key NoAds = "No_ads";
inline constexpr Key GoldPassPurchased = "GoldPass_purchased";
inline constexpr Key SKPPurchased = "SKP_purchased";
inline constexpr Key TotalBuyIAP = "TotalBuyIAP";
inline constexpr Key CheckShowButtonNoAds = "CheckShowButtonNo_ads";
inline constexpr Key CheckShowPopupNoAds = "CheckShowPopupNo_ads";
inline constexpr Key FirstStepShowPopupNoAds = "FirstStepShowPopupNoAds";
inline constexpr Key NoAdsPackage1 = "NoAdsPackageNo_ads";
inline constexpr Key IDPackGreatDeal = "IDPackGreatDeal";
inline constexpr Key CheckShowPopupBlackFriday = "CheckShowPopupBlackFriday";
inline constexpr Key BlackFriday = "BlackFriday";
inline constexpr Key BlackEndFridayTime = "BlackEndFridayTime";
inline constexpr Key BlackFridayPurchased = "BlackFridayPurchased";
inline constexpr Key CheckShowPopupCyberMonday = "CheckShowPopupCyberMonday";
inline constexpr Key CyberMonday = "CyberMonday";
inline constexpr Key CyberMondayTime = "CyberMondayTime";
inline constexpr Key CyberMondayPurchased = "CyberMondayPurchased";
inline constexpr Key TimeCountDownFreeGem = "TimeCountDownFreeGem";
inline constexpr Key AutoShowPickOneLV = "AutoShowPickOneLV";
inline constexpr Key TimePickOne = "TimePickOne";
inline constexpr Key TimePickOneAgain = "TimePickOneAgain";
inline constexpr Key AutoShowPickOne = "AutoShowPickOne";
inline constexpr Key BuyPickOne1 = "BuyPickOne1";
inline constexpr Key BuyPickOne2 = "BuyPickOne2";
inline constexpr Key BuyPickOne3 = "BuyPickOne3";
inline constexpr Key BuyPickOneAll = "BuyPickOneAll";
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

// Modules "fashion" and "fashionweek1".
namespace FashionKey
{
inline constexpr Key Unlock = "unlock_fashion";
inline constexpr Key SetFashion = "fashion_SetFashion";
inline constexpr Key Head = "fashion_Head";
inline constexpr Key Body = "fashion_Body";
inline constexpr Key Shoer = "fashion_Shoer";
inline constexpr Key Accessory = "fashion_Accessory";
inline constexpr Key PlusFashion = "fashion_PlusFashion";
inline constexpr Key ItemCollect = "fashion_ItemCollect";
inline constexpr Key receivingGifts = "fashion_receivingGifts";
inline constexpr Key CurrentRank = "CurrentRank";
inline constexpr Key CollectEmerald = "CollectEmerald";
inline constexpr Key EmeraldRank = "EmeraldRank";
inline constexpr Key ClaimEmerald = "ClaimEmerald";
inline constexpr Key FSWTime = "FSWTime";
inline constexpr Key Timefrom = "Timefrom";
inline constexpr Key IDFSW = "IDFSW";
inline constexpr Key IDBundle = "IDBundle";
inline constexpr Key IDFashionWeek = "IDFashionWeek";
inline constexpr Key IntroFashionweek = "IntroFashionweek";
inline constexpr Key HowToPlayFashionweek = "HowToPlayFashionweek";
inline constexpr Key SetFashionweekIAP = "SetFashionweekIAP";
inline constexpr Key AutoShowFashionweekIAP = "AutoShowFashionweekIAP";
inline constexpr Key AutoShowFashionweekIAPEmerald = "AutoShowFashionweekIAPEmerald";
inline constexpr Key AutoShowFashionweek = "AutoShowFashionweek";
inline constexpr Key IdFashionRadom = "IdFashionRadom";
inline constexpr Key CountAdsFS = "CountAdsFS";
inline constexpr Key TotalFashionAds = "TotalFashionAds";
inline constexpr Key CountAdsFSToday = "CountAdsFSToday";
inline constexpr Key TotalAdsFSWatched = "TotalAdsFSWatched";
}

// The current season, in the module "IAP".
namespace DataSeasonPassKey
{
inline constexpr Key ID = "IDSSP";
inline constexpr Key IDBundle = "IDBundle";
inline constexpr Key SSPTime = "SSP_time";
inline constexpr Key SSPTimeStart = "SSP_timeStart";
inline constexpr Key SSPTypeGold = "gold";
inline constexpr Key IDSeasonPass = "IDSeasonPass";
inline constexpr Key SSPTypeFree = "free";
}

// Module "event_racing".
namespace DataEventRacingKey
{
inline constexpr Key ID = "IDER";
inline constexpr Key IDEvent = "IDEvent";
inline constexpr Key ERTimeEnd = "ER_timeEnd";
inline constexpr Key ERTimeStart = "ER_timeStart";
inline constexpr Key ERTimeShowFrom = "ERTimeShowFrom";
inline constexpr Key ERTimeShowTo = "ERTimeShowTo";
inline constexpr Key ERScoreNeedPush = "ERScoreNeedPush";
inline constexpr Key ERScoreCurrent = "ERScoreCurrent";
}

// Module "EventEmergencyRush".
namespace DataEmergencyRushKey
{
inline constexpr Key ID = "IDER";
inline constexpr Key IDEvent = "IDEvent";
inline constexpr Key ERTimeEnd = "ER_timeEnd";
inline constexpr Key ERTimeStart = "ER_timeStart";
inline constexpr Key ERTimeShowFrom = "ERTimeShowFrom";
inline constexpr Key ERTimeShowTo = "ERTimeShowTo";
inline constexpr Key ERScoreNeedPush = "ERScoreNeedPush";
inline constexpr Key ERScoreCurrent = "ERScoreCurrent";
}

// Module "Happiness".
namespace DataHappinessKey
{
inline constexpr Key OpenHappiness = "OpenHappiness";
inline constexpr Key Day = "Day";
inline constexpr Key Time = "Time";
}

// Module "achievement".
namespace DataAchievementKey
{
inline constexpr Key PlayedTime = "played_time";
inline constexpr Key UnlockedMemory = "unlocked_memory";
inline constexpr Key ProgressMemory = "progress_memory";
inline constexpr Key ProgressPatient = "progress_patient";
inline constexpr Key ListUnlockedPatient = "list_unlocked_patient";
inline constexpr Key NewPatientCount = "new_patient_count";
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

// In the same: followed by the card and its level.
namespace DataMinigameEndLess
{
inline constexpr Key NumFree = "NumFree";
}

// Module "WelcomeBack".
namespace DataWCB
{
inline constexpr Key ClaimRewardWCB = "ClaimRewardWCB";
inline constexpr Key WelcomeBack = "WelcomeBack";
inline constexpr Key TimeOPen = "TimeOpen";
inline constexpr Key TimeCloseD1 = "TimeCloseD1";
inline constexpr Key TimeCloseD2 = "TimeCloseD2";
inline constexpr Key TimeCloseD3 = "TimeCloseD3";
inline constexpr Key IDTask1 = "IDTask1";
inline constexpr Key IDTask2 = "IDTask2";
inline constexpr Key IDTask3 = "IDTask3";
inline constexpr Key ClaimRewardTask1 = "ClaimRewardTask1";
inline constexpr Key ClaimRewardTask2 = "ClaimRewardTask2";
inline constexpr Key ClaimRewardTask3 = "ClaimRewardTask3";
inline constexpr Key PointTask1_D1 = "PointTask1_D1";
inline constexpr Key PointTask1_D2 = "PointTask1_D2";
inline constexpr Key PointTask1_D3 = "PointTask1_D3";
inline constexpr Key PointTask2_D2 = "PointTask2_D2";
inline constexpr Key PointTask2_D3 = "PointTask2_D4";
inline constexpr Key PointTask3_D2 = "PointTask3_D2";
inline constexpr Key PointTask3_D3 = "PointTask3_D3";
inline constexpr Key PointTask4_D2 = "PointTask4_D2";
inline constexpr Key PointTask4_D3 = "PointTask4_D3";
inline constexpr Key Wcb_Extra_1 = "Wcb_Extra_1";
inline constexpr Key Wcb_Extra_2 = "Wcb_Extra_2";
inline constexpr Key Wcb_Extra_3 = "Wcb_Extra_3";
inline constexpr Key Time_Extra_1 = "Time_Extra_1";
inline constexpr Key Time_Extra_2 = "Time_Extra_2";
inline constexpr Key Time_Extra_3 = "Time_Extra_3";
inline constexpr Key OpenWelcomeBack = "OpenWelcomeBack";
}

// Module "EventEndless".
namespace EventEndlessData
{
inline constexpr Key EventEndless = "EventEndless";
inline constexpr Key BuyTask = "BuyTask";
inline constexpr Key TimeCloseEventEndless = "TimeCloseEventEndless";
inline constexpr Key TimeResetEvent = "TimeResetEvent";
}

// Module "EventPhamarcy".
namespace DataEvent
{
inline constexpr Key TimeEventPharmacy = "TimeEventPharmacy";
inline constexpr Key EventPhamarcy = "EventPhamarcy";
inline constexpr Key PointEvent_A = "PointEvent_A";
inline constexpr Key PointEvent_B = "PointEvent_B";
inline constexpr Key PointEvent_C = "PointEvent_C";
inline constexpr Key PointEvent_D = "PointEvent_D";
inline constexpr Key PointEvent_E = "PointEvent_E";
inline constexpr Key TaskCompleted = "TaskCompleted";
inline constexpr Key ResetCompleted = "ResetCompleted";
inline constexpr Key TimeResetWeek = "TimeResetWeekly";
inline constexpr Key TimeCloseEvent = "TimeCloseEvent";
inline constexpr Key TimeStart = "TimeStart";
inline constexpr Key TaskCanClaim = "TaskCanClaim";
}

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

// Doctors.
namespace DataDoctorKey
{
inline constexpr Key NumDoctor = "NumDoctor";
}
}
