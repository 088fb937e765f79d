#pragma once

#include "core/Single.h"
#include "popups/PopWindowsBase.h"
#include "popups/Refusal.h"
#include "ui/Label.h"
#include "ui/TextInput.h"

// Asks the player for another name.
class EditNameController final : public Single<EditNameController, PopWindowsBase>
{
public:
    static constexpr NamePopups Namepopup = NamePopups::UIEditName;
    static inline int nameLenght = 12; // the most, in UTF-16 units

    Ref<TextInput> ifName;
    Ref<Button> btnOK;
    SpriteName sprBtnGreen, sprBtnGrey;

    void InitButtonEvents() override;
    void OnFirstFrame() override;
    void OnDisable() override;
    void UpdateUI() override { SetUIBtnOK(); }
    void SetName(const std::string& name);

private:
    bool IsWhole() const; // neither empty nor with a blank at an end
    bool IsTooLong() const;
    void SetUIBtnOK();
    void OnClickBtnOK();

    Refusal refusal;
};
FIELDS(EditNameController, ifName, btnOK, sprBtnGreen, sprBtnGrey)
