#include "gameplay/CusController.h"

void CusController::OnEnable()
{
    Instance = Ref<CusController>(this);
}

void CusController::OnDisable()
{
    if (Instance == Ref<CusController>(this))
        Instance = {};
}

void CusController::OnFrame() {}

void CusController::LoadInfo() {}

void CusController::LoadPatience() {}

void CusController::InitCus() {}

void CusController::InsCus(bool) {}

void CusController::InitCusTutorials(bool, int, const std::vector<int>&, bool) {}

void CusController::SetNextPoint(int) {}

void CusController::RemoveList(Ref<GameObject>) {}

void CusController::RemoveListCusOut(Ref<CusObject>) {}

void CusController::RestartCus() {}

void CusController::LoadCusPause() {}

void CusController::UseBootRobotService(Vec2, const std::function<void()>&) {}

void CusController::LoadUseBootRobotService(Vec2) {}

void CusController::UseNMP(int) {}

bool CusController::HaveCusWaitInBar() const
{
    return {};
}

bool CusController::isHaveCusOrder() const
{
    return {};
}

void CusController::SaveNewPatientToList(int) {}

void CusController::CountServedOrder() {}

void CusController::CheckShowHand() {}

void CusController::SetDefault() {}

void CusController::SetIDCus(bool) {}

void CusController::SetPoint(Ref<CusObject>) {}

void CusController::LoadChairPoint() {}

void CusController::NextGap() {}
