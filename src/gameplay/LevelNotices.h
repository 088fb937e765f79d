#pragma once

#include "core/Component.h"

// Says why a tap did nothing, one notice at a time.
class LevelNotices : public Component
{
public:
    bool isCheck = false;     // one is shown
    int iDBedClearBed = 0;    // the bed that it points at
    bool isShowClear = false; // with a hand

    void CheckShowNotBed(); // a patient has to wait for a bed
    void NotTray();         // nothing more fits on the tray
    void Unfinished();      // there is nothing to take yet

private:
    void ShowNotice(int number);
};
