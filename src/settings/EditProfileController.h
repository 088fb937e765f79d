#pragma once

#include "core/Single.h"
#include "popups/PopWindowsBase.h"
#include "settings/AvatarItemController.h"
#include "ui/Label.h"

// Who the player is for others: his name, his picture and the frame around it. Only OK stores them.
class EditProfileController final : public Single<EditProfileController, PopWindowsBase>
{
public:
    static constexpr NamePopups Namepopup = NamePopups::UIEditProfile;

    int idAvatar = 1, idFrame = 1;                         // chosen
    Ref<AvatarItemController> currentAvatar, currentFrame; // empty where the list has no such row
    std::vector<Ref<AvatarItemController>> avatarItemControllers, frameItemControllers;

    Ref<Button> btnOK, btnEditName, btnAvatar, btnFrame;
    Ref<Label> txtName;
    Ref<Image> imgAvatar, imgFrame;
    TemplateName avatarItem, frameItem;
    Ref<GameObject> avatarParent, frameParent, tabAvatar, tabFrame;
    SpriteName sprBtnGreen, sprBtnGrey, sprTab1, sprTab2; // a tab that isn't open, and one that is

    void OnFirstFrame() override;
    void OnDestroy() override;
    void InitButtonEvents() override;
    void UpdateUI() override;
    void UpdateTopbar() override;

    void SelectTab(int indexTab); // 1 pictures, 2 frames
    void SelectAvatar(const Ref<AvatarItemController>& item);
    void SelectFrame(const Ref<AvatarItemController>& item);
    void SetAvatar(int id);
    void SetFrame(int id);
    void SetName(const std::string& name) { txtName->Text(name); }

private:
    void InitAvatarItems();
    void InitFrameItems();
    void Choose(const Ref<AvatarItemController>& item, const std::vector<Ref<AvatarItemController>>& items);
    void SetUIBtnOK();
    static void ShowUnlockBubble(const AvatarItemController& item);
    void OnClickBtnOK();
    void OnClickBtnEditName();
};
FIELDS(EditProfileController, btnOK, btnEditName, btnAvatar, btnFrame, txtName, imgAvatar, imgFrame, avatarItem,
       frameItem, avatarParent, frameParent, tabAvatar, tabFrame, sprBtnGreen, sprBtnGrey, sprTab1, sprTab2)
