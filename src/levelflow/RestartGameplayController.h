#pragma once

#include "core/Single.h"
#include "levelflow/LeaveLevel.h"

// Asks whether the player really wants to begin the level anew, and does it.
class RestartGameplayController final : public Single<RestartGameplayController, LeaveLevel>
{
public:
    static constexpr NamePopups Namepopup = NamePopups::UIRestartGameplay;

    void OnClickBtnRestart();

protected:
    void Confirm() override { OnClickBtnRestart(); }
    bool TakesLife() const override;

private:
    Routine RestartLevel();
    Routine RestartRun();
};
FIELDS(RestartGameplayController)
