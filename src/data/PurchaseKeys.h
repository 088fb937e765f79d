#pragma once

#include "data/DataKey.h"

// The names under which purchases and offers are kept. Saves hold them: see RenamedKeys.h before you change one.
namespace DataKey
{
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
}
