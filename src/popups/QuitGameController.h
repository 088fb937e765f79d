#pragma once

#include "core/Single.h"
#include "popups/PopWindowsBase.h"

// Asks whether to leave the game, when the back key has nothing else to close.
class QuitGameController final : public Single<QuitGameController, PopWindowsBase>
{
public:
    Ref<Button> btnCancel, btnQuit;

    void InitButtonEvents() override;

private:
    void OnClickBtnCancel();
    void OnClickBtnQuit();
};
FIELDS(QuitGameController, btnCancel, btnQuit)
