#include "gameplay/HudGoal.h"

void HudGoal::SetTextComplete(int, bool) {}

void HudGoal::SetTextInfo(const std::string&, float) {}

void HudGoal::LoadInfoTopBar() {}

void HudGoal::ScaleIcons() {}

void HudGoal::ShowProgress(int, int) {}

void HudGoal::SetFinishGoal(int) {}

void HudGoal::WarnOfTime(float) {}
