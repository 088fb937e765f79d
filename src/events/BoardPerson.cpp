#include "events/BoardPerson.h"

#include "core/Callbacks.h"
#include "foundation/GameUtils.h"
#include "foundation/I18nManager.h"
#include "server/SocialResouces.h"

void BoardPerson::Show(const DataItemLeaderBoard& person, int rank)
{
    imgBg->Sprite(person.IsPlayer() ? sprBgme : sprBgGuest);
    if (person.IsPlayer())
        txtUserName->Text(I18nManager::GetTextI18n("EventRacing/You"));
    else
        txtUserName->Text(person.fullname.empty() ? "Guest" + std::to_string(person.user_id) : person.fullname);
    const bool hasMedal = rank >= 1 && rank <= static_cast<int>(sprRanks.size());
    imgRank->Object()->Active(hasMedal);
    txtRank->Object()->Active(!hasMedal);
    txtRank->Text(std::to_string(rank));
    if (hasMedal)
        imgRank->Sprite(sprRanks[static_cast<std::size_t>(rank - 1)]);
    ShowPicture(person);
}

void BoardPerson::ShowPicture(const DataItemLeaderBoard& person)
{
    constexpr int kOwnPicture = 999;
    const bool isOwn = person.avatar_id == kOwnPicture;
    address = isOwn ? person.avatar_url : "";
    const SpriteName avatar = GameUtils::GetAvatarIcon(isOwn ? 1 : person.avatar_id);
    imgAvatar->Sprite(avatar ? avatar : GameUtils::GetAvatarIcon(1));
    const SpriteName frame = GameUtils::GetFrameIcon(person.avatar_frame);
    imgFrame->Sprite(frame ? frame : GameUtils::GetFrameIcon(1));
    if (!isOwn || !SocialResouces::Instance)
        return;
    const auto loaded = [this, wanted = address](const SpriteName& picture)
    {
        if (wanted == address)
            imgAvatar->Sprite(picture);
    };
    SocialResouces::Instance->LoadFaceBookOrGoogleAvatar(address, Bound(this, loaded));
}
