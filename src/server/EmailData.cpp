/*
 * Turns the gift text of a letter into rewards and map levels, and decides whether the letter
 * appears in the list. The type picks the shape that is read: an object for the two forced types,
 * a plain list for the others. Text that can't be read counts as no gift, so such a letter can
 * still be shown.
 */
#include "server/EmailData.h"

#include "core/Log.h"
#include "foundation/StoredTime.h"
#include "storage/Records.h"

namespace
{
struct ForcedGift
{
    std::vector<GameRewardItem> reward;
    std::vector<MapData> map;
};
FIELDS(ForcedGift, reward, map)

template <class T>
T Read(const EmailData& mail)
{
    if (mail.gift.empty())
        return {};
    try
    {
        return FromText<T>(mail.gift, Reading::Lenient);
    }
    catch (const BadValue&)
    {
        Log::Warning("the present of letter " + std::to_string(mail.id) + " can't be read");
        return {};
    }
}
}

bool EmailData::IsListed() const
{
    switch (Type())
    {
    case EMAIL_TYPE::NORMAL:
    case EMAIL_TYPE::IMPORTANT:
    case EMAIL_TYPE::FORCESET:
        return true;
    case EMAIL_TYPE::GIFT:
        return !gift.empty() && sent_by != "Social"; // those lie with the team
    // Types that the enum doesn't know end here too, along with FORCESET_NO_CONFIRM.
    default:
        return false;
    }
}

std::vector<GameRewardItem> EmailData::ParseRewards() const
{
    auto rewards = ForcesValues() ? Read<ForcedGift>(*this).reward : Read<std::vector<GameRewardItem>>(*this);
    // A forced value of 0 falls out here as well, so a letter can't set a currency to nothing.
    std::erase_if(rewards, [](const GameRewardItem& reward) { return reward.quantity <= 0; });
    return rewards;
}

std::vector<MapData> EmailData::ParseResDatas() const
{
    return ForcesValues() ? Read<ForcedGift>(*this).map : std::vector<MapData>();
}

std::optional<double> EmailData::Remaining() const
{
    return StoredTime::Until(expire_time);
}
