#include "gameplay/GameController.h"

void GameController::OnEnable() {}

void GameController::OnFrame() {}

void GameController::OnPause(bool) {}

void GameController::PlayGame() {}

void GameController::PauseGame() {}

void GameController::ResumeGame() {}

void GameController::RestartGameplay() {}

void GameController::QuitGameplay() {}

void GameController::InitGameWin() {}

void GameController::InitGameLose() {}

void GameController::UseConditionCusOut(bool) {}

void GameController::UseConditionCusTrash(bool) {}

void GameController::UseNeedMore(bool) {}

void GameController::CheckDontGiveUp(int, DGU_TYPE) {}

void GameController::ShowDontGiveUp(DGU_TYPE) {}

void GameController::LoadInfoAddGroup() {}

void GameController::ControlPlusVariable(int) {}

void GameController::ControlPlusEventMinigameEndless(int) {}

void GameController::CheckShowNotBed() {}

void GameController::NotTray() {}

void GameController::Unfinished() {}

void GameController::CheatGamewin() {}

void GameController::CheatGamelose() {}

Routine GameController::Load()
{
    co_return;
}

void GameController::LoadLevelUp() {}

bool GameController::CheckLoss()
{
    return {};
}

bool GameController::LoadEndGame()
{
    return {};
}

void GameController::LoadAnimEndGame(bool) {}

Routine GameController::EndGame(bool)
{
    co_return;
}

void GameController::Boot() {}

int GameController::Score() const
{
    return {};
}

void GameController::ShowNotice(int) {}
