#pragma once

#include "data/DataKey.h"

// The names under which outfits are kept. Saves hold them: see RenamedKeys.h before you change one.
namespace DataKey
{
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
}
