#pragma once

#include "core/Single.h"
#include "levelflow/LeaveLevel.h"

// Asks whether the player really wants to leave the level, and does it.
class QuitGameplayController final : public Single<QuitGameplayController, LeaveLevel>
{
public:
    static constexpr NamePopups Namepopup = NamePopups::UIQuitGameplay;

    void OnClickBtnQuit();
    void QuitGame();

protected:
    void Confirm() override { OnClickBtnQuit(); }

private:
    Routine Leave();
};
FIELDS(QuitGameplayController)
