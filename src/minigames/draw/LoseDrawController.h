#pragma once

#include "core/Single.h"
#include "popups/PopWindowsBase.h"

// The popup of a line that ended too early: the same figure once more, or back to the map.
class LoseDrawController final : public Single<LoseDrawController, PopWindowsBase>
{
public:
    Ref<Button> btnQuit, btnRetry;

    void InitButtonEvents() override;
    void OnClickBtnClose() override { QuitGame(); }
    void OnClickBtnOutside() override {}

    void RetryGame();
    void QuitGame();
};
FIELDS(LoseDrawController, btnQuit, btnRetry)
