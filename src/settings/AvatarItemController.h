/*
 * Declares the item that stands for one row of the picture or frame table in the profile popup.
 * The popup creates it, calls one of the two public Init methods once and then SetUI, which can be
 * repeated whenever the selection changes.
 */
#pragma once

#include "server/TableAvatar.h"
#include "ui/Button.h"
#include "ui/Image.h"

class EditProfileController;

// A picture or a frame to choose for the profile.
class AvatarItemController final : public Component
{
public:
    AvatarItemData data;
    bool isAvatarType = true; // else a frame
    Ref<EditProfileController> controller;
    Ref<Image> imgAvatar, imgFrame;
    // SetUI switches these four: the highlight, the tick for a selected and unlocked item, and the
    // two signs of a lock.
    Ref<GameObject> imgSelect, objTick, objLock, imgLock;
    Ref<Button> btnSelect;

    void InitAvatar(const AvatarItemData& avatar, Ref<EditProfileController> owner);
    void InitFrame(const AvatarItemData& frame, Ref<EditProfileController> owner);

    bool IsUnlocked() const;
    void SetUI(bool select);

private:
    void Init(const AvatarItemData& item, Ref<EditProfileController> owner);
    void OnClickBtnSelect();
};
// data, isAvatarType and controller aren't listed, as the Init methods fill them.
FIELDS(AvatarItemController, imgAvatar, imgFrame, imgSelect, objTick, objLock, imgLock, btnSelect)
