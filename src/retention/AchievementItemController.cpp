/*
 * Shows one achievement and pays out its current level. Init reads the player's record and the
 * rules of AchievementManager and sets up the whole row. OnClickBtnClaim saves the gems, raises
 * the level and hands the flight to AchievementController, whose refresh on landing calls Init
 * again with the next level.
 */
#include "retention/AchievementItemController.h"

#include "data/DataAchievement.h"
#include "data/DataManager.h"
#include "foundation/AudioManager.h"
#include "foundation/GameUtils.h"
#include "retention/AchievementController.h"
#include "retention/AchievementManager.h"
#include "seasonal/DataHappinessTask.h"
#include "services/MyFirebaseTracking.h"

void AchievementItemController::OnEnable()
{
    // Paired with RemoveListeners in OnDisable, so that a row shown again doesn't claim twice per
    // click.
    btnClaim->AddListener(Bound(this, &AchievementItemController::OnClickBtnClaim));
}

void AchievementItemController::Init(const AchievementItemData& row)
{
    modelItem = row;
    const ModelAchievementData record = DataManager::GetDataModel().achievement.GetAchievementData(row.ID);
    const auto goal = AchievementManager::Goal(row);
    const bool claimable = AchievementManager::CanClaim(row);
    // With all levels claimed there is no goal: the last one then stands for both score and goal,
    // which gives a full bar.
    const int last = row.ListLevel.empty() ? 0 : row.ListLevel.back();
    ShowProgress(goal ? record.sc : last, goal.value_or(last));

    imgIcon->Sprite(claimable || !goal ? sprCupOn : sprCupOff);
    btnClaim->Object()->Active(goal.has_value());
    btnClaim->Interactable(claimable);
    btnClaim->Get<Image>()->Sprite(claimable ? sprGreenBtn : sprGrayBtn);
    goTick->Active(!goal);
    // A finished row keeps showing its last reward: with MaxLevel 3 and lv 3, the index is clamped
    // to 2. The inner max keeps the upper bound from falling below 0, which std::clamp requires.
    const auto level = static_cast<std::size_t>(std::clamp(record.lv, 0, std::max(0, row.MaxLevel - 1)));
    txtGem->Text(level < row.ListGemReward.size() ? std::to_string(row.ListGemReward[level]) : "");
}

void AchievementItemController::ShowProgress(int score, int goal)
{
    if (modelItem.ID == DataAchievement::kTimePlayed)
    {
        // Time is counted in seconds but shown in whole hours, rounded down: an hour and a half
        // reads 1.
        score /= DataAchievement::kSecondsPerHour;
        goal /= DataAchievement::kSecondsPerHour;
    }
    const std::string wanted = std::to_string(goal);
    txtContent->Term("Achievement/Content" + std::to_string(modelItem.ID), {{"0", wanted}});
    txtProgress->Text(std::to_string(score) + "/" + wanted);
    // A goal of 0 would divide by zero, hence at least 1. A score of 30 for a goal of 20 stops at
    // 1.0.
    process->Value(std::min(static_cast<float>(score) / static_cast<float>(std::max(goal, 1)), 1.0f));
}

void AchievementItemController::OnClickBtnClaim()
{
    constexpr const char* kReason = "Reward_Achievement";
    if (!AchievementManager::CanClaim(modelItem))
        return;
    AudioManager::PlaySoundClickBtn();
    // Must be read before ClaimAchievementEvent, which raises the level and with it the reward
    // that Gems looks up.
    const GameRewardItem gems{REWARD_TYPE::GEM, AchievementManager::Gems(modelItem)};
    GameUtils::SaveGameRewardItem(gems, kReason, TYPE_ECONOMY::EARN, kReason, false);
    AchievementManager::ClaimAchievementEvent(modelItem.ID);
    // Stays hidden until the refresh on landing, when Init decides anew.
    btnClaim->Object()->Active(false);
    DataManager::GetDataModel().happiness.AddTaskScore(HappinessTask::AchievementClaimed, 1);
    MyFirebaseTracking::TrackEvent("achievement", {{"achievement_id", std::to_string(modelItem.ID)},
                                                   {"achievement_name", txtContent->Text()},
                                                   {"value", std::to_string(gems.quantity)},
                                                   {"item_id", "Gem"}});
    AchievementController::Instance->FlyRewards({gems}, {imgReward->Object()->Position()});
}
