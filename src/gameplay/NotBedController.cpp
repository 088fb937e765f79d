#include "gameplay/NotBedController.h"

void NotBedController::OnFrame() {}
