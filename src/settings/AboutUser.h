#pragma once

#include "core/Single.h"
#include "popups/PopWindowsBase.h"
#include "ui/Label.h"

// About the game and the player's account, which can be deleted here.
class AboutUser final : public Single<AboutUser, PopWindowsBase>
{
public:
    Ref<Button> btnDelete, btnPolicy;
    Ref<Label> txtUserID, txtVersion;

    void InitButtonEvents() override;
    void UpdateUI() override;

private:
    void OnClickBtnDelete();
};
FIELDS(AboutUser, btnDelete, btnPolicy, txtUserID, txtVersion)
