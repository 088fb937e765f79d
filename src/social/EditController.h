/*
 * Declares the popup in which a team is edited; its static instance is set while the popup is
 * enabled and cleared when it is disabled.
 */
#pragma once

#include "popups/PopWindowsBase.h"
#include "social/TeamForm.h"

// Changes a team.
class EditController final : public PopWindowsBase
{
public:
    static inline Ref<EditController> instance;

    Ref<TeamForm> form;
    Ref<Button> btnSave;

    void OnEnable() override;
    void OnDisable() override;
    void InitButtonEvents() override;
    void UpdateUI() override;
    void OnClose() { OnClickBtnClose(); }

private:
    void OnSaveTeam();
};
FIELDS(EditController, form, btnSave)
