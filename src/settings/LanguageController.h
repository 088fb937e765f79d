/*
 * Declares the popup that owns the list of languages and remembers the tapped one until OK.
 */
#pragma once

#include "core/Single.h"
#include "popups/PopWindowsBase.h"
#include "settings/LanguageItemController.h"

// Lets the player choose the game's language.
class LanguageController final : public Single<LanguageController, PopWindowsBase>
{
public:
    static constexpr NamePopups Namepopup = NamePopups::UILanguage;

    TemplateName languageItem;
    Ref<GameObject> languageParent;
    Ref<Button> btnOK;
    // In the order of the table, without the languages that are turned off.
    std::vector<Ref<LanguageItemController>> languageItemControllers;
    std::string nameLanguage; // tapped last

    void InitButtonEvents() override;
    void UpdateUI() override;
    // Called by an item after it has marked itself.
    void Select(const LanguageItemController& item);

private:
    void OnClickBtnOK();
};
// The items and nameLanguage aren't listed, since UpdateUI and Select fill them.
FIELDS(LanguageController, languageItem, languageParent, btnOK)
