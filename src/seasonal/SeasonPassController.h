#pragma once

#include "core/Single.h"
#include "popups/PopWindowsBase.h"
#include "seasonal/SSPItemColumn.h"
#include "seasonal/SSPTaskItemController.h"
#include "seasonal/SeasonNextPresent.h"
#include "seasonal/SeasonProgress.h"

// The season: its track of presents, and the tasks of the day.
class SeasonPassController final : public Single<SeasonPassController, PopWindowsBase>
{
public:
    static constexpr NamePopups Namepopup = NamePopups::UISeasonPass;

    Ref<Button> btnInfo, btnAddPoint, btnUnlock, btnSpeedUpPack, btnGoOn;
    Ref<Button> btnTabReward, btnTabTask;
    Ref<GameObject> goTabReward, goTabTask; // what the tabs show
    Ref<GameObject> goTaskButtons;          // above the tasks, in place of the next present
    SpriteName sprTabSelect, sprTabDeselect;
    Ref<SeasonProgress> progress;
    Ref<SeasonNextPresent> goLevelReward;
    Ref<GameObject> content; // of the track
    TemplateName column;
    std::vector<Ref<SSPTaskItemController>> lstTask;

    std::vector<Ref<SSPItemColumn>> columns;

    void OnCreate() override;
    void OnFirstFrame() override;
    void OnDestroy() override;
    void InitButtonEvents() override;
    void UpdateUI() override;
    void OnClickBtnClose() override;
    void OnClickBtnOutside() override {}
    bool OnBackKey() override { return claimingReward; }

    Ref<SSPItemColumn> NextColumn() const; // with a present that waits, or else that of the player's level

    void UpdateListSsp(); // points or levels have changed
    void ShowCounters();  // for what is claimed

    // A present is on its way: nothing else can be claimed, and the popup stays.
    void SetClaimingReward(bool claiming) { claimingReward = claiming; }
    bool GetClaimingReward() const { return claimingReward; }
    void EndClaim();

    // Around the popup that says what the gold pass holds.
    void ShowLockGold();
    void ShowUnLock();

    void OnClickBtnGoOn();

private:
    void OpenTabReward();
    void OpenTabTask();
    void ShowTab(bool isTask);
    void ShowWaysToPoints();
    void MakeColumns();
    void ScrollTo(int column);
    void CheckNewDay();
    void CheckNewSeason();
    void OnClickBtnInfo();
    void OnClickBtnAddPoint();
    void OnClickBtnUnlock();
    void OnClickBtnSpeedUpPack();
    std::function<void()> Reopen();
    Routine Unlock();

    std::pair<int, int> track; // that is shown: the season, and whose tables it has
    bool claimingReward = false;
    int dayOfTasks = 0;
};
FIELDS(SeasonPassController, btnInfo, btnAddPoint, btnUnlock, btnSpeedUpPack, btnGoOn, btnTabReward, btnTabTask,
       goTabReward, goTabTask, goTaskButtons, sprTabSelect, sprTabDeselect, progress, goLevelReward, content, column,
       lstTask)
