/*
 * Lists the languages that are turned on and switches the game to the chosen one. UpdateUI makes
 * an item for each, a tapped item calls Select, and the name kept there is applied by
 * OnClickBtnOK.
 */
#include "settings/LanguageController.h"

#include "foundation/AudioManager.h"
#include "foundation/EventDispatcher.h"
#include "foundation/I18nManager.h"
#include "scene/Templates.h"

void LanguageController::InitButtonEvents()
{
    PopWindowsBase::InitButtonEvents();
    On(btnOK, &LanguageController::OnClickBtnOK);
}

void LanguageController::UpdateUI()
{
    // The old items and the references to them go together, so a repeated UpdateUI neither doubles
    // the list nor leaves Select with destroyed items.
    languageParent->DestroyChildren();
    languageItemControllers.clear();
    for (const LanguageItemData& language : TableLanguage::LoadLocalCfg().datas)
    {
        if (!language.TurnOn)
            continue;
        const auto item = Templates::Create(languageItem.name, languageParent)->Get<LanguageItemController>();
        item->Init(language, Ref<LanguageController>(this));
        item->SetUI(language.Name == I18nManager::CurrentLanguage());
        languageItemControllers.push_back(item);
    }
}

// The tapped item has already marked itself, so only the others are cleared. The language itself
// doesn't change before OK.
void LanguageController::Select(const LanguageItemController& chosen)
{
    for (const auto& item : languageItemControllers)
        if (item->data.ID != chosen.data.ID)
            item->SetUI(false);
    nameLanguage = chosen.data.Name;
}

void LanguageController::OnClickBtnOK()
{
    AudioManager::PlaySoundClickBtn();
    I18nManager::CurrentLanguage(nameLanguage); // which one that isn't there doesn't change
    // Sent after the language is set, so that whoever listens reads the new one.
    EventDispatcher::Instance.Dispatch(EventName::ChangeLanguage);
    OnHide(true);
}
