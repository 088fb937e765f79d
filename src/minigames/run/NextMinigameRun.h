#pragma once

#include "core/Single.h"
#include "minigames/WonRewards.h"
#include "popups/PopWindowsBase.h"
#include "ui/Image.h"

// The popup of a run that has arrived. It pays when it opens, whether the player drives on or goes home.
class NextMinigameRun final : public Single<NextMinigameRun, PopWindowsBase>
{
public:
    Ref<Button> btnClaim, btnQuit;
    Ref<Label> txtPoint;
    Ref<GameObject> objBoost; // the row of boosters
    Ref<Label> itemBoost;     // the model of one, with its picture
    Ref<Image> imgBoost;
    Ref<WonRewards> rewards;

    std::vector<GameRewardItem> Rewards;

    void OnCreate() override;
    void OnEnable() override;
    void OnFirstFrame() override;
    void InitButtonEvents() override;
    void OnClickBtnClose() override { ClickQuit(); }
    void OnClickBtnOutside() override {}

    void OnClaim(); // drives on
    void ClickQuit();

private:
    static void RaiseRank();
    void SaveReward();
    void LoadReward();
    void Close(bool isCountinue);
};
FIELDS(NextMinigameRun, btnClaim, btnQuit, txtPoint, objBoost, itemBoost, imgBoost, rewards)
