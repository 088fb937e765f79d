#pragma once

#include "core/Single.h"
#include "popups/PopWindowsBase.h"
#include "ui/TextInput.h"

// The second step: the player types a word, and the account is deleted.
class UIConfirmDeleteData final : public Single<UIConfirmDeleteData, PopWindowsBase>
{
public:
    Ref<TextInput> enterYes;
    Ref<Button> btnDelete, btnCancel;
    SpriteName sprbtnGrey, sprbtnRed;

    void InitButtonEvents() override;
    void OnFrame() override;

private:
    void OnDeleteConfirm();
    void Delete();

    bool isDeleting = false;
};
FIELDS(UIConfirmDeleteData, enterYes, btnDelete, btnCancel, sprbtnGrey, sprbtnRed)
