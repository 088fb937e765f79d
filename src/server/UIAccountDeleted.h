#pragma once

#include "core/Single.h"
#include "popups/PopWindowsBase.h"

// The last step: the account is gone. Only its two buttons lead on.
class UIAccountDeleted final : public Single<UIAccountDeleted, PopWindowsBase>
{
public:
    Ref<GameObject> earlier; // says that "New game" opens one
    Ref<Button> btnQuit, btnNewGame;

    void InitButtonEvents() override;
    bool OnBackKey() override { return true; }

private:
    void OnClickButtonQuit();
    void OnClickNewGame();
};
FIELDS(UIAccountDeleted, earlier, btnQuit, btnNewGame)
