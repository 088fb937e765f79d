#include "staff/NurseTray.h"

void NurseTray::SetAnim(int, const std::string&, bool, float) {}

void NurseTray::LoadTray() {}

void NurseTray::LoadLevelUpTray() {}

void NurseTray::SetShowTray(bool) {}

void NurseTray::InsMedicine(int, const std::vector<SpriteName>&) {}

void NurseTray::SetMedicineTray(int) {}

void NurseTray::SetTray(int, const SpriteName&) {}

void NurseTray::TakeTestTube(int, int) {}

void NurseTray::NurseUseBootRobotService() {}

bool NurseTray::GetHaveOrder(int) const
{
    return {};
}

bool NurseTray::CheckTrayFull() const
{
    return {};
}

int NurseTray::FreePlace() const
{
    return {};
}

void NurseTray::SetLayerItemTray() {}
