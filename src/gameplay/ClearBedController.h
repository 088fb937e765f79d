#pragma once

#include "core/Single.h"
#include "popups/PopWindowsBase.h"
#include "ui/Label.h"

// Tells for a moment why a tap did nothing, with a hand at the bed that has to be made.
class ClearBedController final : public Single<ClearBedController, PopWindowsBase>
{
public:
    std::vector<Ref<GameObject>> objNotification; // by the notice's number
    Ref<Label> txtTray;                           // of the one about the full tray

    void OnFirstFrame() override;
    void OnFrame() override;
    void OnClickBtnClose() override;

    void ShowHand(int ID); // at that bed

private:
    float _time = 0, _wordTime = 0;
};
FIELDS(ClearBedController, objNotification, txtTray)
