#include "gameplay/CusObject.h"

void CusObject::OnFrame() {}

void CusObject::LoadInfoOrder(bool) {}

void CusObject::LoadOrder() {}

void CusObject::CusMoveTo() {}

void CusObject::RandomOrderCus(std::vector<int>&, int, const std::vector<int>&) {}

void CusObject::WalkIn() {}

Routine CusObject::IEMoveTo()
{
    co_return;
}
