#include "gameplay/CusOrder.h"

void CusOrder::OnEnable() {}

void CusOrder::OnDisable() {}

int CusOrder::GetMin() const
{
    return {};
}

int CusOrder::GetMax() const
{
    return {};
}

void CusOrder::SetImgOderDoctor() {}

void CusOrder::ShowOrderDoctor() {}

void CusOrder::ClickOderDoctor() {}

void CusOrder::ClickOderDoctorTutorials() {}

void CusOrder::ClickOderDevices() {}

void CusOrder::SetClickBBSos() {}

void CusOrder::ClickBBCheckUp() {}

void CusOrder::AddMin() {}

void CusOrder::InsDoctor(bool) {}

void CusOrder::CheckAddScoreAchievement() {}

Routine CusOrder::CloseDoctorButton()
{
    co_return;
}

Routine CusOrder::SuggestNotDevices(float)
{
    co_return;
}
