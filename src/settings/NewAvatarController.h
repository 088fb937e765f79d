#pragma once

#include "core/Single.h"
#include "popups/PopWindowsBase.h"
#include "ui/Image.h"

// Shows a picture for the profile that the level just won has brought.
class NewAvatarController final : public Single<NewAvatarController, PopWindowsBase>
{
public:
    static constexpr NamePopups Namepopup = NamePopups::UINewAvatar;

    Ref<Image> imgAvatar, imgFrame;
    Ref<Button> btnOK;

    void InitButtonEvents() override;
    void UpdateUI() override;
};
FIELDS(NewAvatarController, imgAvatar, imgFrame, btnOK)
