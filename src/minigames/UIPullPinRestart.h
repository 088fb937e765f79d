#pragma once

#include "core/Single.h"
#include "popups/PopWindowsBase.h"

// The pause of a mini-game: go on, or leave for the map.
class UIPullPinRestart final : public Single<UIPullPinRestart, PopWindowsBase>
{
public:
    static constexpr NamePopups Namepopup = NamePopups::UIRestartGameplay;

    Ref<Button> btnCancel, btnRetry;

    void InitButtonEvents() override;
    void OnClickBtnClose() override;
    void OnClickBtnOutside() override { OnClickBtnClose(); }

    void OnClickBtnBack();
    void OnClickBtnRestart();
};
FIELDS(UIPullPinRestart, btnCancel, btnRetry)
