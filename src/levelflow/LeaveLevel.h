#pragma once

#include "levelflow/EventRacingWarning.h"
#include "popups/PopWindowsBase.h"
#include "scene/ClipPlayer.h"
#include "ui/Label.h"

// What the two questions over a paused level have in common: both say what leaving costs, and warn once of lost racing
// points.
class LeaveLevel : public PopWindowsBase
{
public:
    Ref<Button> btnCancel, btnConfirm;
    Ref<ClipPlayer> animHeart; // breaks
    Ref<Label> txtContent;     // threatens with the loss of a life …
    Ref<GameObject> objLife;   // … as this does
    Ref<GameObject> objProgress;

    void InitButtonEvents() override;
    void UpdateUI() override;
    void OnClickBtnClose() override;
    void OnClickBtnOutside() override { OnClickBtnClose(); }

protected:
    virtual void Confirm() = 0;
    virtual bool TakesLife() const;
    bool WarnOfRace(EventRacingWarning::Kind kind);
    void BeginToLeave(); // from now on there is no way back
    double TakeHeart();  // at once, whatever interrupts its picture, which lasts so many seconds
    void GoToMap();
    void GiveWay(); // to the next popup, whose darkness comes as this one's goes

private:
    bool isShowWarning = false; // it was shown
    bool leaves = false;
};
FIELDS(LeaveLevel, btnCancel, btnConfirm, animHeart, txtContent, objLife, objProgress)
