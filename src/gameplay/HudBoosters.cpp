#include "gameplay/HudBoosters.h"

void HudBoosters::LoadInfoBoot() {}

void HudBoosters::UpdateBoostQuantity() {}

void HudBoosters::ClickBtnBoostFreeze() {}

void HudBoosters::ClickBtnBoostRobotService() {}

void HudBoosters::ClickBtnBoostCleanMachine() {}

void HudBoosters::UsingBoostFreeze() {}

void HudBoosters::UsingBoostRobotService() {}

void HudBoosters::UsingBoostCleanMachine() {}

void HudBoosters::ShowTimeLeft(BOOST_TYPE, float) {}

Vec2 HudBoosters::PlaceOf(BOOST_TYPE) const
{
    return {};
}

void HudBoosters::AnimUseBoost() {}

void HudBoosters::CheckEnoughBoost(BOOST_TYPE, const std::function<void()>&) {}

void HudBoosters::CheckPosObjBoost() {}
