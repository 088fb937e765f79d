/*
 * Shows a drawn avatar and frame at once and replaces the avatar by a photo when that has loaded.
 */
#include "social/PlayerPicture.h"

#include "core/Callbacks.h"
#include "foundation/GameUtils.h"
#include "server/SocialResouces.h"
#include "social/MemberData.h"

void PlayerPicture::Show(int avatar, int frame, const std::string& photo)
{
    const bool isPhoto = avatar == MemberData::kPhoto;
    const SpriteName drawn = GameUtils::GetAvatarIcon(isPhoto ? 1 : avatar);
    // An avatar without an icon falls back to number 1, which also stands in until a photo comes.
    imgAvatar->Sprite(drawn ? drawn : GameUtils::GetAvatarIcon(1));
    const SpriteName around = GameUtils::GetFrameIcon(frame);
    imgFrame->Sprite(around ? around : GameUtils::GetFrameIcon(1));
    wanted = isPhoto ? photo : "";
    if (wanted.empty() || !SocialResouces::Instance)
        return;
    const auto loaded = [this, photo](const SpriteName& picture)
    {
        // If Show has since run for photo B, wanted is B and the late picture of A is dropped.
        if (wanted == photo)
            imgAvatar->Sprite(picture);
    };
    SocialResouces::Instance->LoadFaceBookOrGoogleAvatar(photo, Bound(this, loaded));
}
