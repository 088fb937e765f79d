#pragma once

#include "popups/PopWindowsBase.h"
#include "ui/Image.h"

// A sticker that can be sent.
class ItemSticker final : public Component
{
public:
    int sticker_id = 0, _category = 0;
    Ref<Image> picture;

    void OnCreate() override;

private:
    void SendSticker() const;
};
FIELDS(ItemSticker, sticker_id, _category, picture)

// The choice of a sticker for the chat, one panel for each kind.
class StickerController final : public PopWindowsBase
{
public:
    static inline Ref<StickerController> Instane;

    std::vector<Ref<Button>> btnCategory;
    std::vector<Ref<GameObject>> objSticker;
    SpriteName btnDisable, btnActive; // of a category that isn't chosen, and of the chosen one

    void OnEnable() override;
    void OnDisable() override;
    void InitButtonEvents() override;
    void UpdateUI() override { StickerCatagory(0); }

    void StickerCatagory(std::size_t index);
};
FIELDS(StickerController, btnCategory, objSticker, btnDisable, btnActive)
