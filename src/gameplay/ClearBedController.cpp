#include "gameplay/ClearBedController.h"

void ClearBedController::OnFirstFrame() {}

void ClearBedController::OnFrame() {}

void ClearBedController::OnClickBtnClose() {}

void ClearBedController::ShowHand(int) {}

void ClearBedController::CheckShow() {}
