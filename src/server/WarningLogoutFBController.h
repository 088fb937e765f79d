#pragma once

#include "core/Single.h"
#include "popups/PopWindowsBase.h"

// Asks before the player leaves his account, and a new game begins here.
class WarningLogoutFBController final : public Single<WarningLogoutFBController, PopWindowsBase>
{
public:
    Ref<Button> btnOK, btnCancle;

    void InitButtonEvents() override;

private:
    void OnClickBtnOK();
};
FIELDS(WarningLogoutFBController, btnOK, btnCancle)
