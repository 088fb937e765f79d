/*
 * Shows one choosable picture or frame and reports a tap on it to its owner. Init keeps the row
 * and the owner, then InitAvatar or InitFrame dresses the item for its kind. That kind decides
 * afterwards which unlocked list is searched, how a lock looks and which method of the owner is
 * told.
 */
#include "settings/AvatarItemController.h"

#include "foundation/AudioManager.h"
#include "foundation/GameUtils.h"
#include "settings/EditProfileController.h"

void AvatarItemController::Init(const AvatarItemData& item, Ref<EditProfileController> owner)
{
    data = item;
    controller = owner;
    btnSelect->AddListener(Bound(this, [this] { OnClickBtnSelect(); }));
}

void AvatarItemController::InitAvatar(const AvatarItemData& avatar, Ref<EditProfileController> owner)
{
    Init(avatar, owner);
    imgAvatar->Sprite(GameUtils::GetAvatarIcon(avatar.ID));
    imgFrame->Sprite(GameUtils::GetFrameIcon(1));
}

void AvatarItemController::InitFrame(const AvatarItemData& frame, Ref<EditProfileController> owner)
{
    Init(frame, owner);
    // Has to be set before SetUI or IsUnlocked runs, or the frame's ID would be looked up among
    // the pictures.
    isAvatarType = false;
    imgAvatar->Object()->Active(false);
    imgFrame->Sprite(GameUtils::GetFrameIcon(frame.ID));
}

// A row with EventUnlock 0 is opened by the player's level. With another value the level doesn't
// count, and the ID has to be in the list of those already given.
bool AvatarItemController::IsUnlocked() const
{
    if (data.EventUnlock == 0)
        return GameUtils::CheckUnlockFeature(data.UnlockLevel);
    const auto given = isAvatarType ? GameUtils::GetListUnlockedAvatar() : GameUtils::GetListUnlockedFrame();
    return std::ranges::find(given, data.ID) != given.end();
}

// A locked item can be selected too: it gets the highlight and the lock but no tick. A locked
// frame is also dimmed to 160/255, about 0.63 of each colour, and goes without imgLock, which is
// for pictures.
void AvatarItemController::SetUI(bool select)
{
    const bool unlocked = IsUnlocked();
    imgSelect->Active(select);
    objTick->Active(select && unlocked);
    objLock->Active(!unlocked);
    imgLock->Active(!unlocked && isAvatarType);
    constexpr float kGrey = 160.f / 255;
    if (!isAvatarType)
        imgFrame->Color(unlocked ? Color{} : Color{kGrey, kGrey, kGrey});
}

void AvatarItemController::OnClickBtnSelect()
{
    AudioManager::PlaySoundClickBtn();
    // The item marks only itself; the owner then takes the mark from the others.
    SetUI(true);
    const Ref<AvatarItemController> self(this);
    if (isAvatarType)
        controller->SelectAvatar(self);
    else
        controller->SelectFrame(self);
}
