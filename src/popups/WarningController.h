#pragma once

#include "core/Single.h"
#include "popups/PopWindowsBase.h"
#include "popups/WARNING_TYPE.h"
#include "ui/Image.h"
#include "ui/Label.h"

// Says what went wrong; every feature of the game uses it. See UIController::ShowWarning.
class WarningController final : public Single<WarningController, PopWindowsBase>
{
public:
    static constexpr NamePopups Namepopup = NamePopups::UIWarning;
    using WARNING_TYPE = ::WARNING_TYPE;

    Ref<Button> btnOK, btnPurchar, btnHelp;
    Ref<Label> txtContent;
    SpriteName sprBtnRed;
    Ref<GameObject> objMessage; // the support has written
    Ref<GameObject> objPurcharfail, objWarning;

    void OnEnable() override;
    void OnDisable() override;
    void InitButtonEvents() override;

    // levelUnlock: the number in the text of UNLOCK_AT and NAME_LENGHT.
    void SetTextContent(WARNING_TYPE warningType, int levelUnlock);
    void ShowNotiMessage();

private:
    void OnClickBtnOK();
    void OnClickBtnHelp();

    WARNING_TYPE _warningType{};
};
FIELDS(WarningController, btnOK, btnPurchar, btnHelp, txtContent, sprBtnRed, objMessage, objPurcharfail, objWarning)
