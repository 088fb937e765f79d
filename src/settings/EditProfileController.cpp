/*
 * Lets the player put together a profile and stores it on OK. UpdateUI loads the stored name and
 * IDs, then opens the picture tab; each tab builds its items the first time it is opened. A tapped
 * item calls SelectAvatar or SelectFrame, which change the preview and the chosen ID, and Choose
 * then brings the OK button and the other items into line. The choice stays in this popup until
 * OnClickBtnOK writes it to the common data and sends it on.
 */
#include "settings/EditProfileController.h"

#include "data/DataLoginUtils.h"
#include "data/DataManager.h"
#include "data/PurchaseKeys.h"
#include "foundation/AudioManager.h"
#include "foundation/EventDispatcher.h"
#include "foundation/GameConfigManager.h"
#include "foundation/GameUtils.h"
#include "foundation/I18nManager.h"
#include "map/MapButtonController.h"
#include "offers/OfferRules.h"
#include "offers/OfferScreen.h"
#include "popups/UIController.h"
#include "scene/Templates.h"
#include "server/TableAvatar.h"
#include "settings/EditNameController.h"
#include "settings/SettingController.h"

using namespace DataKey::CommonKey;

void EditProfileController::OnFirstFrame()
{
    // The event goes out only while the map's buttons are there and visible.
    if (MapButtonController::Instance && MapButtonController::Instance->Object()->ActiveInTree())
        EventDispatcher::Instance.Dispatch(EventName::HideNavi);
}

void EditProfileController::OnDestroy()
{
    PopWindowsBase::OnDestroy();
    // The settings popup may lie beneath and show the picture, so it is told to set it again. It
    // needn't exist, hence the check.
    if (SettingController::Instance)
        SettingController::Instance->SetAvatar();
}

void EditProfileController::InitButtonEvents()
{
    PopWindowsBase::InitButtonEvents();
    On(btnOK, &EditProfileController::OnClickBtnOK);
    On(btnEditName, &EditProfileController::OnClickBtnEditName);
    const auto openTab = [this](int tab)
    {
        AudioManager::PlaySoundClickBtn();
        SelectTab(tab);
    };
    On(btnAvatar, [openTab] { openTab(1); });
    On(btnFrame, [openTab] { openTab(2); });
}

// The IDs have to be read before SelectTab, because building the items compares each row with
// them. SetUIBtnOK comes last, as it asks the current item that SelectTab has just found. A player
// without stored IDs starts with picture 1 and frame 1.
void EditProfileController::UpdateUI()
{
    PopWindowsBase::UpdateUI();
    DataCommon& common = DataManager::GetDataModel().common;
    SetName(common.GetString(PlayerName, PlayerNameDefault));
    SetAvatar(idAvatar = common.GetInt(PlayerAvatarID, 1));
    SetFrame(idFrame = common.GetInt(PlayerFrameID, 1));
    SelectTab(1);
    SetUIBtnOK();
}

// Whoever has just given himself a face is shown the starter pack, once.
void EditProfileController::UpdateTopbar()
{
    PopWindowsBase::UpdateTopbar();
    const OfferScreen& pack = OfferScreen::Find("StartingPack");
    // isShown() is asked first, so that the single showing isn't used up while the pack can't be
    // shown.
    if (pack.isShown() && OfferRules::SetOnce(DataKey::IAPKey::StarterPackShowed))
        pack.Open(TYPE_POPUP::AUTO_SHOW, "Edit_Profile");
}

// Any index but 1 opens the frames. The open tab's button gets sprTab2 and the other sprTab1.
void EditProfileController::SelectTab(int indexTab)
{
    const bool pictures = indexTab == 1;
    btnAvatar->Get<Image>()->Sprite(pictures ? sprTab2 : sprTab1);
    btnFrame->Get<Image>()->Sprite(pictures ? sprTab1 : sprTab2);
    tabAvatar->Active(pictures);
    tabFrame->Active(!pictures);
    if (pictures)
        InitAvatarItems();
    else
        InitFrameItems();
}

// Builds the picture items once; later openings of the tab keep them and their marks. Rows with
// State 0 get no item. If the stored ID belongs to such a row, or to none, currentAvatar stays
// empty and no item is marked.
void EditProfileController::InitAvatarItems()
{
    if (!avatarItemControllers.empty())
        return;
    // Clears out whatever already stands under the parent, so that only the items built here are
    // listed.
    avatarParent->DestroyChildren();
    for (const AvatarItemData& row : GameConfigManager::Instance->tableAvatar.Avatar)
    {
        if (row.State == 0)
            continue;
        const auto item = Templates::Create(avatarItem.name, avatarParent)->Get<AvatarItemController>();
        item->InitAvatar(row, Ref<EditProfileController>(this));
        // The second condition lets the first row win if an ID occurs twice, so that a single item
        // starts out marked.
        if (row.ID == idAvatar && !currentAvatar)
            currentAvatar = item;
        item->SetUI(item == currentAvatar);
        avatarItemControllers.push_back(item);
    }
}

// Works like InitAvatarItems, for the frames. It first runs when the frame tab is opened, so until
// then currentFrame is empty although idFrame is already loaded.
void EditProfileController::InitFrameItems()
{
    if (!frameItemControllers.empty())
        return;
    frameParent->DestroyChildren();
    for (const AvatarItemData& row : GameConfigManager::Instance->tableAvatar.Frame)
    {
        if (row.State == 0)
            continue;
        const auto item = Templates::Create(frameItem.name, frameParent)->Get<AvatarItemController>();
        item->InitFrame(row, Ref<EditProfileController>(this));
        if (row.ID == idFrame && !currentFrame)
            currentFrame = item;
        item->SetUI(item == currentFrame);
        frameItemControllers.push_back(item);
    }
}

// The item has already marked itself. currentAvatar must be replaced before Choose, which judges
// the OK button by it. A locked picture is taken as well and shown in the preview, but it can't be
// confirmed.
void EditProfileController::SelectAvatar(const Ref<AvatarItemController>& item)
{
    currentAvatar = item;
    SetAvatar(idAvatar = item->data.ID);
    Choose(item, avatarItemControllers);
}

void EditProfileController::SelectFrame(const Ref<AvatarItemController>& item)
{
    currentFrame = item;
    SetFrame(idFrame = item->data.ID);
    Choose(item, frameItemControllers);
}

// Settles what follows from a tap, the same way for both lists. The caller passes the list the
// item belongs to, so the mark in the other tab stays.
void EditProfileController::Choose(const Ref<AvatarItemController>& item,
                                   const std::vector<Ref<AvatarItemController>>& items)
{
    SetUIBtnOK();
    if (!item->IsUnlocked())
        ShowUnlockBubble(*item);
    // Items are compared by ID, and the chosen one is passed over because it has set its own mark.
    for (const auto& other : items)
        if (other->data.ID != item->data.ID)
            other->SetUI(false);
}

void EditProfileController::SetAvatar(int id)
{
    imgAvatar->Sprite(GameUtils::GetAvatarIcon(id));
    imgAvatar->ToPictureSize();
}

void EditProfileController::SetFrame(int id)
{
    imgFrame->Sprite(GameUtils::GetFrameIcon(id));
    imgFrame->ToPictureSize();
}

// Both choices count, whichever tab is open: with a locked picture and an unlocked frame, OK stays
// off until an unlocked picture is chosen. An empty item counts as allowed, so a frame list that
// hasn't been built yet doesn't block the button.
void EditProfileController::SetUIBtnOK()
{
    const bool allowed =
        (!currentAvatar || currentAvatar->IsUnlocked()) && (!currentFrame || currentFrame->IsUnlocked());
    btnOK->Interactable(allowed);
    btnOK->Get<Image>()->Sprite(allowed ? sprBtnGreen : sprBtnGrey);
}

// Tells how a locked item is opened. An item for an event has its own text, found through KeyI2.
// The others name the level to complete, which is one below the level that unlocks: UnlockLevel 10
// gives "9".
void EditProfileController::ShowUnlockBubble(const AvatarItemController& item)
{
    const std::string text = item.data.EventUnlock != 0
                                 ? I18nManager::GetTextI18n("EditProfile/" + item.data.KeyI2)
                                 : I18nManager::GetTextI18n("EditProfile/Complete_level",
                                                            {{"0", std::to_string(item.data.UnlockLevel - 1)}});
    UIController::ShowBubbleReward({.direction = BR_DIRECTION_TYPE::BOTTOM,
                                    .parent = UIController::Instance->Object(),
                                    .posSpawn = item.Object()->Position() + Vec2{0, 0.7f},
                                    .text = text,
                                    .size = {350, 120},
                                    .opener = item.btnSelect});
}

// The IDs and the name are stored first, and only then are the map's picture renewed and the
// profile sent. SetUIBtnOK has made sure that neither chosen item is locked.
void EditProfileController::OnClickBtnOK()
{
    AudioManager::PlaySoundClickBtn();
    DataCommon& common = DataManager::GetDataModel().common;
    common.SetInt(PlayerAvatarID, idAvatar);
    common.SetInt(PlayerFrameID, idFrame);
    common.SetString(PlayerName, txtName->Text());
    if (MapButtonController::Instance)
        MapButtonController::Instance->SetPlayerAvatar();
    GameUtils::SendProfile();
    DataLoginUtils::SyncFullName(txtName->Text());
    OnHide(true);
}

void EditProfileController::OnClickBtnEditName()
{
    AudioManager::PlaySoundClickBtn();
    // The name is copied into the callback, which therefore doesn't depend on the label when it
    // runs.
    UIController::InitUIUIEditName([name = txtName->Text()](Ref<EditNameController> popup) { popup->SetName(name); });
}
