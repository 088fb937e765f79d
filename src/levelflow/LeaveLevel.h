#pragma once

#include "events/EventRacingWarning.h"
#include "scene/ClipPlayer.h"
#include "ui/PopWindowsBase.h"

// What the two questions over a paused level have in common: both cost a life, and both warn once of lost racing
// points.
class LeaveLevel : public PopWindowsBase
{
public:
    Ref<Button> btnCancel, btnConfirm;
    Ref<ClipPlayer> animHeart; // breaks

    void InitButtonEvents() override;
    void RemoveButtonEvents() override;

protected:
    virtual void Confirm() = 0;
    bool WarnOfRace(EventRacingWarning::Kind kind);
    static void ForgetPoints(); // of events, earned in this level
    void TakeHeart();           // at once, whatever interrupts the picture
    void GoToMap();
    void Close();

    static constexpr float kHeartSeconds = 1.6f;

private:
    bool isShowWarning = false; // it was shown
};
FIELDS(LeaveLevel, btnCancel, btnConfirm, animHeart)
