/*
 * Declares one entry of the language list, which holds its table row and the popup it reports to.
 */
#pragma once

#include "server/TableLanguage.h"
#include "ui/Button.h"
#include "ui/Image.h"
#include "ui/Label.h"

// Declared only by name, because LanguageController.h includes this header.
class LanguageController;

// A language in the list.
class LanguageItemController final : public Component
{
public:
    LanguageItemData data;
    Ref<Button> btnSelect;
    Ref<Label> txtLanguage;
    Ref<GameObject> objTick;
    SpriteName sprSelect, sprDeselect;
    Ref<LanguageController> controller;

    void Init(const LanguageItemData& language, Ref<LanguageController> owner);
    void SetUI(bool isSelected);

private:
    void OnClick();
};
// data and controller are missing here because Init sets them.
FIELDS(LanguageItemController, btnSelect, txtLanguage, objTick, sprSelect, sprDeselect)
