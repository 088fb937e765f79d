#include "social/TeamData.h"

#include "data/DataLoginUtils.h"

bool TeamData::IsLedByMe() const
{
    return owner_id != 0 && owner_id == DataLoginUtils::SyncUserId();
}

std::string TeamData::MemberText() const
{
    return std::to_string(member) + "/" + std::to_string(kMostMembers);
}

SpriteName TeamData::LogoSprite(int logo)
{
    return "Social/Avatar/Ui_social_avt_" + std::to_string(logo >= 1 && logo <= kLogos ? logo : 1);
}
