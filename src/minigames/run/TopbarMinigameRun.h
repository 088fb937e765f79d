#pragma once

#include "core/Single.h"
#include "minigames/run/RunItemKind.h"
#include "scene/ClipPlayer.h"
#include "ui/Button.h"
#include "ui/CanvasGroup.h"
#include "ui/Image.h"
#include "ui/Label.h"
#include "ui/ProgressBar.h"

// The screen over a run: what was picked up, how far it is to the hospital, and the button that starts it.
class TopbarMinigameRun final : public Single<TopbarMinigameRun>
{
public:
    Ref<GameObject> top; // the counters and the way that is left
    Ref<Label> txtPoint, txtGem, txtCoin;
    Ref<GameObject> iconPoint, iconGem, iconCoin, iconBox, objBoost;
    Ref<ProgressBar> processBar;
    Ref<Image> processTimeBoost; // how much of the shield is left
    Ref<GameObject> start;       // what lies over the road before a run
    Ref<CanvasGroup> imgBlur;    // the veil of it
    Ref<GameObject> objMC;       // the nurse explains the first run
    Ref<Button> btnPlay, btnPause;

    void OnCreate() override;

    void ShowCounters(int points, int coins, int gems);
    void Pulse(RunTarget target);
    Vec2 PlaceOf(RunTarget target) const; // on the canvas
    void FadeVeil(float from, float to, std::function<void()> end = {});

private:
    Ref<GameObject> IconOf(RunTarget target) const;
};
FIELDS(TopbarMinigameRun, top, txtPoint, txtGem, txtCoin, iconPoint, iconGem, iconCoin, iconBox, objBoost, processBar,
       processTimeBoost, start, imgBlur, objMC, btnPlay, btnPause)
