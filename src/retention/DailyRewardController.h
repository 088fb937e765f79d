#pragma once

#include "core/Single.h"
#include "popups/PopWindowsBase.h"
#include "ui/Label.h"

// Some surprises a day: the first for nothing, the others for an advert each.
class DailyRewardController final : public Single<DailyRewardController, PopWindowsBase>
{
public:
    static constexpr NamePopups Namepopup = NamePopups::UIDailyReward;

    Ref<Label> txtTimeCountdown, txtCount;
    Ref<Button> btnWatch;
    Ref<GameObject> groupWatch, groupFree, objReward;
    SpriteName sprBtnGreen, sprBtnGray;

    void OnFirstFrame() override;
    void InitButtonEvents() override;
    void UpdateUI() override;

    void OnClickBtnWatch();

private:
    void SetUI();
    void OnCountdownTime();
    static void Watched(bool earned);
    static void Give();

    bool isWaiting = false; // for the advert
};
FIELDS(DailyRewardController, txtTimeCountdown, txtCount, btnWatch, groupWatch, groupFree, objReward, sprBtnGreen,
       sprBtnGray)
