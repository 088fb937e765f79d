#pragma once

#include "gameplay/PatientDraws.h"

// Points at the next useful tap when nothing has been touched for a while.
class HintHand : public PatientDraws
{
public:
    Ref<GameObject> objHand; // set by the floor; hospitals without one give no hints
    float timeshowhand = 0;  // seconds since the last touch, or since the last hint

    void CheckShowHand();
    void ResetHand();

private:
    struct Hint
    {
        Vec2 place;
        int delay = 0; // seconds
    };
    using Found = std::optional<Hint>;

    static Found FindHint();
    static Found CheckOrderSick();
    static Found CheckOrderDoctor();
    static Found CheckShowClearBed();
    static Found CheckOrder();
};
