#include "gameplay/CusManager.h"

void CusManager::OnCreate() {}

void CusManager::OnEnable() {}

void CusManager::SetCusScript(bool, bool) {}

int CusManager::Revenue(int)
{
    return {};
}
