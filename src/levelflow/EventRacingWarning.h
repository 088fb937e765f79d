#pragma once

#include "core/Single.h"
#include "popups/PopWindowsBase.h"

// Warns that leaving a level loses the racing points that were earned in it. Its button goes back to the question from
// which it came, its cross leaves.
class EventRacingWarning final : public Single<EventRacingWarning, PopWindowsBase>
{
public:
    enum class Kind
    {
        Quit,
        Restart,
        NoHelp // a level that is about to be lost gets none
    };
    Kind typeWarning = Kind::Quit;

    Ref<Button> btnOK;

    static bool IsNeeded(); // there are points to lose

    void InitButtonEvents() override;
    void OnClickBtnClose() override;
    bool OnBackKey() override;

private:
    void Stay();
};
FIELDS(EventRacingWarning, btnOK)
