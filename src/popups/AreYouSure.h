#pragma once

#include "core/Single.h"
#include "popups/PopWindowsBase.h"

// Asks once more before something is lost. No also gives up the offer that it was asked in.
class AreYouSure final : public Single<AreYouSure, PopWindowsBase>
{
public:
    static constexpr NamePopups Namepopup = NamePopups::UIAreYouSure;

    Ref<Button> btnYes, btnNo;

    void InitButtonEvents() override;

private:
    void OnClickBtnYes();
    void OnClickBtnNo();
};
FIELDS(AreYouSure, btnYes, btnNo)
