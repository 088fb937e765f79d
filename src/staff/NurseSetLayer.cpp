#include "staff/NurseSetLayer.h"

void NurseSetLayer::OnEnable() {}

void NurseSetLayer::SetLayer(int) {}

void NurseSetLayer::SetLayerInPoint(int) {}

void NurseSetLayer::SetLayerMove(Vec2, Vec2) {}

void NurseSetLayer::SetLayerMoveBed(Vec2, Vec2) {}
