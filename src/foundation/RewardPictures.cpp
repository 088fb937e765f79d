/*
 * Finds pictures by building their names and trying them in turn, from the most exact to the most
 * general, and writes quantities as text. Known turns a name without a picture into an empty one,
 * and the fallbacks of the Find functions rest on that.
 */
#include "foundation/RewardPictures.h"

#include "foundation/Durations.h"
#include "foundation/GameRewards.h"
#include "foundation/OpenPacks.h"
#include "scene/Resources.h"

namespace
{
SpriteName Known(std::string name)
{
    return ResourceExists(ResourceKind::Sprite, name) ? SpriteName(std::move(name)) : SpriteName();
}

// Most rewards have one picture for all sizes.
SpriteName FindIcon(REWARD_TYPE type, const std::string& size)
{
    const std::string name = "AslatFolder/Icons/" + EnumText(type);
    // For a small COIN this tries "COIN_SMALL" and then "COIN" in the icons' folder.
    const SpriteName own = Known(name + "_" + size);
    return own ? own : Known(name);
}

SpriteName FindProfilePicture(const std::string& kind, int id)
{
    const std::string folder = "AslatFolder/Avatars/" + kind;
    const SpriteName own = Known(folder + std::to_string(id));
    // Goes through Known as well, so the result is still empty if number 1 is missing.
    return own ? own : Known(folder + "1");
}

// Parts that came with the game, then those of the downloaded pack, where the number in front tells the kind.
SpriteName FindOutfitPart(const char* folder, const char* kind, int id)
{
    const std::string number = std::to_string(id);
    const SpriteName own = Known(std::string("AslatFolder/") + folder + "/" + number);
    // Hair 7 is "FashionHair/7" among the game's own pictures, but "1_7" in the pack.
    return own ? own : OpenPacks::LoadFashionSprite(kind + number);
}

std::string TimeText(int seconds)
{
    constexpr int kMinute = 60, kHour = 60 * kMinute;
    // True for whole and half hours: 5400 seconds give 1.5 hours, 4500 give 75 minutes. 1800
    // passes too but is less than an hour, so it becomes 30 minutes. Left-over seconds are
    // dropped: 100 gives 1 minute.
    const bool isReadable = seconds % (kHour / 2) == 0; // "1.5h", but "75m"
    return seconds < kHour || !isReadable ? Durations::Minutes(seconds / kMinute)
                                          : Durations::Hours(static_cast<double>(seconds) / kHour);
}
}

SpriteName RewardPictures::GetRewardIcon(REWARD_TYPE rewardType, REWARD_SIZE rewardSize, int id)
{
    switch (rewardType)
    {
    case REWARD_TYPE::HEAD:
        return FindOutfitPart("FashionHair", "1_", id);
    case REWARD_TYPE::BODY:
        return FindOutfitPart("FashionBody", "2_", id);
    case REWARD_TYPE::SHOES:
        return FindOutfitPart("FashionShoer", "3_", id);
    case REWARD_TYPE::ACCESSORY:
        return FindOutfitPart("FashionAccessory", "4_", id);
    case REWARD_TYPE::AVATAR:
        return GetAvatarIcon(id);
    case REWARD_TYPE::FRAME:
        return GetFrameIcon(id);
    default:
        return FindIcon(rewardType, EnumText(rewardSize));
    }
}

SpriteName RewardPictures::GetRewardIconLock(REWARD_TYPE rewardType, REWARD_SIZE rewardSize)
{
    // Tries "COIN_SMALL_LOCK" for a small COIN; without such a picture the plain "COIN" is shown.
    return FindIcon(rewardType, EnumText(rewardSize) + "_LOCK");
}

SpriteName RewardPictures::GetAvatarIcon(int id)
{
    return FindProfilePicture("Avatar_", id);
}

SpriteName RewardPictures::GetFrameIcon(int id)
{
    return FindProfilePicture("Frame_", id);
}

std::string RewardPictures::GetRewardQuantityFormat(REWARD_TYPE rewardType, int quantity)
{
    // Here the number is an id and no amount, so there is nothing to write.
    if (GameRewards::HoldsAnId(rewardType))
        return {};
    // Has to come before the switch, which would show an hour as "x3600".
    if (GameRewards::IsTimed(rewardType))
        return TimeText(quantity);
    switch (rewardType)
    {
    case REWARD_TYPE::COIN:
    case REWARD_TYPE::GEM:
    case REWARD_TYPE::POINT_SSP:
    case REWARD_TYPE::RANK_SSP:
    case REWARD_TYPE::DOLA:
        return std::to_string(quantity);
    default:
        return "x" + std::to_string(quantity);
    }
}
