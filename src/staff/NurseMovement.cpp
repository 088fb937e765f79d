#include "staff/NurseMovement.h"

void NurseMovement::OnEnable() {}

void NurseMovement::OnDisable() {}

void NurseMovement::OnFirstFrame() {}

void NurseMovement::OnFrame() {}

void NurseMovement::LoadInfo() {}

void NurseMovement::LoadLevelUp() {}

void NurseMovement::NurseMove() {}

void NurseMovement::MovePoint() {}

void NurseMovement::SetRotation(Vec2, Vec2) {}

void NurseMovement::FinishMove() {}

void NurseMovement::LoadNurseTake() {}

void NurseMovement::UsingBoostRocket() {}

Routine NurseMovement::IeDeLayHI()
{
    co_return;
}

Routine NurseMovement::IEDelayAniStopNurse()
{
    co_return;
}

void NurseMovement::AniPause() {}

void NurseMovement::AniMoveTo() {}

void NurseMovement::AniWin() {}

void NurseMovement::AniLose() {}

void NurseMovement::AniEndGame() {}
