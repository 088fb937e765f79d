#include "seasonal/RewardSSPController.h"

#include "core/Tween.h"
#include "foundation/I18nManager.h"
#include "scene/Templates.h"
#include "seasonal/GoldPass.h"
#include "seasonal/SeasonPassController.h"
#include "seasonal/SeasonPassManager.h"
#include "store/PackReward.h"

void RewardSSPController::OnFirstFrame()
{
    if (SeasonPassController::Instance)
        SeasonPassController::Instance->ShowLockGold();
    LoadReward();
}

void RewardSSPController::LoadReward()
{
    constexpr float kFirst = 0.6f, kApart = 0.05f, kSeconds = 0.4f;
    const std::string season =
        I18nManager::GetTextI18n("SeasonPass/SSP_Name" + std::to_string(SeasonPassManager::Look()));
    txtContent->Term("SeasonPass/Claim_rewardVIP", {{"0", season}});
    groupRewrad->DestroyChildren();
    float delay = kFirst;
    for (const GameRewardItem& reward : GoldPass::Contents())
    {
        const auto cell = Templates::Create(itemReward.name, groupRewrad);
        cell->Get<PackReward>()->Show(reward);
        cell->Scale(0);
        ScaleTo(cell, 1, kSeconds).Delay(delay += kApart).Curve(Ease::OutBack);
    }
}

void RewardSSPController::OnClickBtnClose()
{
    if (SeasonPassController::Instance)
        SeasonPassController::Instance->ShowUnLock();
    PopWindowsBase::OnClickBtnClose();
}
