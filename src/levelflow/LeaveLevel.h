#pragma once

#include "events/EventRacingWarning.h"
#include "popups/PopWindowsBase.h"
#include "scene/ClipPlayer.h"

// What the two questions over a paused level have in common: both cost a life, and both warn once of lost racing
// points.
class LeaveLevel : public PopWindowsBase
{
public:
    Ref<Button> btnCancel, btnConfirm;
    Ref<ClipPlayer> animHeart; // breaks

    void InitButtonEvents() override;
    void OnClickBtnClose() override;
    void OnClickBtnOutside() override { OnClickBtnClose(); }

protected:
    virtual void Confirm() = 0;
    bool WarnOfRace(EventRacingWarning::Kind kind);
    void BeginToLeave(); // from now on there is no way back
    void TakeHeart();    // at once, whatever interrupts the picture
    void GoToMap();
    void GiveWay(); // to the next popup, whose darkness comes as this one's goes

    static constexpr float kHeartSeconds = 1.6f;

private:
    bool isShowWarning = false; // it was shown
    bool leaves = false;
};
FIELDS(LeaveLevel, btnCancel, btnConfirm, animHeart)
