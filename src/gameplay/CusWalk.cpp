#include "gameplay/CusWalk.h"

void CusWalk::SetAnim(int, const std::string&, bool, float) {}

void CusWalk::SetRotation(Vec2, Vec2) {}

bool CusWalk::WalkTo(Vec2, float)
{
    return {};
}

void CusWalk::CusMoveOut() {}

void CusWalk::CusOutWin() {}

int CusWalk::Order() const
{
    return {};
}

void CusWalk::Order(int) {}

void CusWalk::CusOut() {}
