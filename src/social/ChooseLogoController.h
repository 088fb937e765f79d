/*
 * Declares the logo popup, which hands its choice to a callback set by whoever opens it.
 */
#pragma once

#include "popups/PopWindowsBase.h"

// The choice of a team's logo.
class ChooseLogoController final : public PopWindowsBase
{
public:
    static inline Ref<ChooseLogoController> instance;

    TemplateName _itemLogo;
    Ref<GameObject> parentLogo;
    // May be empty; a tap then only closes the popup.
    std::function<void(int logo)> whenChosen;

    void OnEnable() override;
    void OnDisable() override;
    void UpdateUI() override;
    void ClosePopup() { OnClickBtnClose(); }

private:
    void Choose(int logo);
};
FIELDS(ChooseLogoController, _itemLogo, parentLogo)
