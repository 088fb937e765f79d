/*
 * Shows one language and passes a tap on to the list. Init has to come first, as it sets the
 * controller that OnClick uses.
 */
#include "settings/LanguageItemController.h"

#include "foundation/AudioManager.h"
#include "settings/LanguageController.h"

void LanguageItemController::Init(const LanguageItemData& language, Ref<LanguageController> owner)
{
    data = language;
    controller = owner;
    // The label gets a term made from the language's name: "English" would give
    // "Settings/Languages_English".
    txtLanguage->Term("Settings/Languages_" + data.Name);
    btnSelect->AddListener(Bound(this, [this] { OnClick(); }));
}

void LanguageItemController::SetUI(bool isSelected)
{
    btnSelect->Get<Image>()->Sprite(isSelected ? sprSelect : sprDeselect);
    objTick->Active(isSelected);
}

void LanguageItemController::OnClick()
{
    AudioManager::PlaySoundClickBtn();
    SetUI(true);
    controller->Select(*this);
}
