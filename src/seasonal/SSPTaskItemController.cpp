#include "seasonal/SSPTaskItemController.h"

#include "data/DataManager.h"
#include "foundation/AudioManager.h"
#include "foundation/GameUtils.h"
#include "popups/EffectController.h"
#include "popups/UIController.h"
#include "popups/WARNING_TYPE.h"
#include "seasonal/DataSSPTask.h"
#include "seasonal/SeasonPassController.h"
#include "seasonal/SeasonPassManager.h"
#include "seasonal/TableSeasonPassQuest.h"
#include "services/ByteBrewTracking.h"
#include "services/MaxController.h"

namespace
{
DataSSPTask& Tasks()
{
    return DataManager::GetDataModel().sspTask;
}
}

void SSPTaskItemController::OnCreate()
{
    btnRefresh->AddListener(Bound(this, &SSPTaskItemController::OnClickBtnRefresh));
    btnClaim->AddListener(Bound(this, &SSPTaskItemController::OnClickBtnClaim));
}

void SSPTaskItemController::SetUI()
{
    const auto quest = Tasks().Quest(idTask);
    Object()->Active(quest.has_value());
    if (!quest)
        return;
    const ModelSSPTaskData task = Tasks().GetSSPTaskData(idTask);
    const bool isDone = task.Score >= quest->Goal, isClaimed = task.ClaimState == 1;
    btnClaim->Object()->Active(isDone && !isClaimed);
    btnRefresh->Object()->Active(!isDone && task.RefreshCount < SeasonPassManager::data().NumAdsOneTask);
    txtTaskName->Term("SeasonPass/" + quest->Keyi2, {{"0", std::to_string(quest->Goal)}});
    txtPoint->Text("x" + std::to_string(quest->Point));
    const int shown = std::min(task.Score, quest->Goal);
    txtProgress->Term(isClaimed ? "Completed" : std::to_string(shown) + "/" + std::to_string(quest->Goal));
    progressBar->Value(static_cast<float>(shown) / static_cast<float>(std::max(quest->Goal, 1)));
}

void SSPTaskItemController::OnClickBtnRefresh()
{
    AudioManager::PlaySoundClickBtn();
    if (!GameUtils::CheckHasInternet())
        return UIController::ShowWarning(WARNING_TYPE::NO_INTERNET);
    const auto watched = [this](bool earned)
    {
        if (!earned)
            return;
        Tasks().CountRefresh(idTask);
        Tasks().RandomQuest(idTask);
        SetUI();
        ByteBrewTracking::TrackAdsRewardComplete({}, "SSPTaskAds");
    };
    MaxController::Instance->ShowRewardedAd(Bound(this, watched), "SSPTaskAds", "Click_RefreshTask");
}

// It counts as claimed before it is paid.
void SSPTaskItemController::OnClickBtnClaim()
{
    const auto popup = SeasonPassController::Instance;
    const auto quest = Tasks().Quest(idTask);
    const ModelSSPTaskData task = Tasks().GetSSPTaskData(idTask);
    if (!popup || popup->GetClaimingReward() || !quest || task.Score < quest->Goal || task.ClaimState == 1)
        return;
    AudioManager::PlaySoundClickBtn();
    popup->SetClaimingReward(true);
    Tasks().SetClaimState(idTask, 1);
    GameUtils::SaveGameRewardType(REWARD_TYPE::POINT_SSP, quest->Point, "SSP", TYPE_ECONOMY::EARN,
                                  "SSPItem" + std::to_string(quest->ID), false);
    SetUI();
    EffectController::Instance->CollectRewards(REWARD_TYPE::POINT_SSP, transformReward->Position(),
                                               popup->btnAddPoint->Object()->Position(),
                                               Bound(this, &SSPTaskItemController::EndClaim));
}

void SSPTaskItemController::EndClaim()
{
    SeasonPassManager::canPlayAnim = true;
    SeasonPassController::Instance->EndClaim();
    Tasks().ReplaceClaimed();
    SetUI();
}
