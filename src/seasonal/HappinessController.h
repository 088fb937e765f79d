/*
 * Declares a popup that shows a window of days, as HappinessManager works it out, and an item for
 * each task. Its claim steps take a Gain whose rewards HappinessManager::Claim has already given
 * to the player, so they are left with showing them. A tap outside does nothing here.
 */
#pragma once

#include "core/Single.h"
#include "popups/PopWindowsBase.h"
#include "seasonal/HappinessManager.h"
#include "seasonal/HappinessTaskItemController.h"

// The Happiness board: the day's three tasks, and the presents of three days.
class HappinessController final : public Single<HappinessController, PopWindowsBase>
{
public:
    static constexpr NamePopups Namepopup = NamePopups::UIHappiness;

    std::vector<Ref<Button>> btnChest;
    std::vector<Ref<GameObject>> goTick, goChest;
    std::vector<Ref<Label>> txtDay;
    std::vector<Ref<HappinessTaskItemController>> lstTaskItems;
    Ref<ProgressBar> progressReward;
    Ref<GameObject> objTime; // until the next day
    Ref<Label> txtTime;

    void OnFirstFrame() override;
    void InitButtonEvents() override;
    void UpdateUI() override;
    void UpdateTopbar() override;
    void OnClickBtnClose() override;
    void OnClickBtnOutside() override {}
    bool OnBackKey() override { return claimingReward; }

private:
    void ShowDays(const HappinessManager::Days& shown);
    void CheckCompleteDay();
    void OnCountdownTime();
    void OnClickBtnChest(int chest);
    void OnClickBtnDoIt(const HappinessTaskItemController& item);
    void SetEnableButtons(bool enable);
    void ClaimReward(const HappinessTaskItemController& item);
    void Arrive(const HappinessManager::Gain& gain);
    void ShowPresent(const std::vector<GameRewardItem>& present);

    // This copy stays as it is when a day is completed, while NextDays moves on: with nine
    // presents, completing the third day turns its answer from days 0 to 3 into days 3 to 6.
    HappinessManager::Days days;
    bool claimingReward = false; // something flies: the board stays
    RoutineHandle countdown;
    int day = 0; // of the month, whose tasks are shown
};
FIELDS(HappinessController, btnChest, goTick, goChest, txtDay, lstTaskItems, progressReward, objTime, txtTime)
