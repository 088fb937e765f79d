#include "events/BoardPerson.h"

#include "foundation/I18nManager.h"
#include "social/PlayerPicture.h"

void BoardPerson::Show(const DataItemLeaderBoard& person, int rank)
{
    imgBg->Sprite(person.IsPlayer() ? sprBgme : sprBgGuest);
    if (person.IsPlayer())
        txtUserName->Text(I18nManager::GetTextI18n(you));
    else
        txtUserName->Text(person.fullname.empty() ? "Guest" + std::to_string(person.user_id) : person.fullname);
    const bool hasMedal = rank >= 1 && rank <= static_cast<int>(sprRanks.size());
    imgRank->Object()->Active(hasMedal);
    txtRank->Object()->Active(!hasMedal);
    txtRank->Text(std::to_string(rank));
    if (hasMedal)
        imgRank->Sprite(sprRanks[static_cast<std::size_t>(rank - 1)]);
    Get<PlayerPicture>()->Show(person.avatar_id, person.avatar_frame, person.avatar_url);
}
