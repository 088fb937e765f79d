#include "gameplay/CusBubble.h"

void CusBubble::SetShowObj(bool, bool, bool, bool, bool, bool) {}

void CusBubble::Show(bool) {}

void CusBubble::ShowSick() {}

void CusBubble::ShowNotSick() {}

void CusBubble::OrderService(int) {}

void CusBubble::OrderCheck() {}

void CusBubble::DoctorCheckup() {}

int CusBubble::RobotCheckUp(bool, std::vector<int>&)
{
    return {};
}

void CusBubble::OrderTest() {}

void CusBubble::OrderTubeTest() {}

Ref<Image> CusBubble::OrderImage(int) const
{
    return {};
}

Ref<Image> CusBubble::CheckupImage(int) const
{
    return {};
}

void CusBubble::ShowOrders(const std::vector<int>&) {}

void CusBubble::ShowCheckupOrders(const std::vector<int>&) {}

void CusBubble::OrderOrderMedicalRecords() {}
