/*
 * Adds pause, stop and the fitting to the screen's shape to what HudBoosters provides, as a single
 * instance; the two buttons are filled in through FIELDS.
 */
#pragma once

#include "core/Single.h"
#include "foundation/EventDispatcher.h"
#include "gameplay/HudBoosters.h"

// The screen over a level.
class UIGameplay final : public Single<UIGameplay, HudBoosters>
{
public:
    Ref<Button> btnPause, btnStop;

    void OnEnable() override;
    void OnDisable() override;
    void OnFirstFrame() override;
    void OnFrame() override;

    void PauseGame();
    void OnClickBtnStop();
    void ScaleIconTyleAfterGoal(EventName evn, const EventData& ob);

private:
    void FitScreen();
};
FIELDS(UIGameplay, btnPause, btnStop)
