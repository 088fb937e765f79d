#include "social/StickerController.h"

#include "foundation/AudioManager.h"
#include "foundation/GameUtils.h"
#include "popups/UIController.h"
#include "popups/WARNING_TYPE.h"
#include "social/GameSocketManager.h"
#include "ui/Image.h"

void ItemSticker::OnCreate()
{
    const std::string category = std::to_string(_category), sticker = std::to_string(sticker_id);
    picture->Sprite("Social/stickers/sticker_" + category + "/sticker_" + sticker);
    Get<Button>()->AddListener([this] { SendSticker(); });
}

void ItemSticker::SendSticker() const
{
    AudioManager::PlaySoundClickBtn();
    if (!GameUtils::CheckHasInternet())
        return UIController::ShowWarning(WARNING_TYPE::NO_INTERNET);
    if (!GameSocketManager::Instance->IsReady())
        return UIController::ShowWarning(WARNING_TYPE::WARNING_SOCKET);
    GameSocketManager::Instance->SendStickerMsg(sticker_id, _category);
    if (StickerController::Instane)
        StickerController::Instane->OnClickBtnClose();
}

void StickerController::OnEnable()
{
    Instane = Ref<StickerController>(this);
    PopWindowsBase::OnEnable();
}

void StickerController::OnDisable()
{
    PopWindowsBase::OnDisable();
    Instane = {};
}

void StickerController::InitButtonEvents()
{
    PopWindowsBase::InitButtonEvents();
    for (std::size_t i = 0; i < btnCategory.size(); ++i)
        On(btnCategory[i], [this, i] { StickerCatagory(i); });
}

void StickerController::StickerCatagory(std::size_t index)
{
    AudioManager::PlaySoundClickBin();
    for (std::size_t i = 0; i < btnCategory.size(); ++i)
    {
        btnCategory[i]->Get<Image>()->Sprite(i == index ? btnActive : btnDisable);
        btnCategory[i]->Interactable(i != index);
        objSticker.at(i)->Active(i == index);
    }
}
