#include "staff/NursePointHos.h"

void NursePointHos::OnEnable() {}

void NursePointHos::SetPointHos() {}

void NursePointHos::IntStart() {}

void NursePointHos::SetNextPoint(const std::vector<Ref<GameObject>>&) {}
