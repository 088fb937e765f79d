#pragma once

#include "core/Single.h"
#include "effects/EFPopupBtn.h"
#include "offers/EventRacingIAPController.h"
#include "popups/PopWindowsBase.h"
#include "retention/DailyBonusItemController.h"
#include "text/DateTime.h"

// The login calendar: today's day and those around it. Closing it claims the day, so that none is lost.
class DailyBonusController final : public Single<DailyBonusController, PopWindowsBase>
{
public:
    static constexpr NamePopups Namepopup = NamePopups::UIDailyBonus;

    TemplateName dailyBonusItem;
    Ref<GameObject> dailyBonusItemParent;
    Ref<EFPopupBtn> entrance; // of the days, one after another
    Ref<EventRacingIAPController> iapController;

    void OnCreate() override;
    void OnFirstFrame() override;
    void UpdateUI() override;
    void OnClickBtnClose() override;
    void OnClickBtnOutside() override {}

private:
    void InitDailyBonusItems();
    void ClaimToday(std::function<void()> onClaimFinish);

    Ref<DailyBonusItemController> itemToday; // empty once it is claimed
    int idToday = 0;
    DateTime endOfToday;         // of the day on which it came up: who closes it in the morning gets the next one, too
    bool claimingReward = false; // it flies, or its list is open
};
FIELDS(DailyBonusController, dailyBonusItem, dailyBonusItemParent, entrance, iapController)
