/*
 * A positive IDGameDraw opens the board alone; otherwise hud and run open.
 */
#include "minigames/run/RunOrDraw.h"

#include "foundation/GameSetting.h"

void RunOrDraw::OnCreate()
{
    GameSetting::STATE_GAME = StateGame::MINIGAME;
    if (GameSetting::IDGameDraw > 0)
        return board->Active(true);
    hud->Active(true);
    run->Active(true);
}
