#pragma once

#include "core/GameObject.h"
#include "levelflow/AdvertCap.h"
#include "ui/Button.h"
#include "ui/Label.h"

class LuckyBar;

// After a won level an advert multiplies its coins: by a fixed factor, or by the one at which the player stops a bar.
// The game's configuration says which.
class WinAdvert final : public Component
{
public:
    Ref<Button> btnWatchAds; // beside Continue, with a fixed factor
    Ref<Label> txtCoinAds;
    Ref<LuckyBar> bar;
    Ref<Button> btnAdsReward, btnNothanks; // below it

    Ref<GameObject> window, result, rewards; // make room for the bar
    Vec2 windowSize, resultPlace, rewardsPlace;

    static bool CanShow();

    void Prepare(); // when the popup is created
    bool ShowBar(); // in place of the buttons; false when there is none

    void OnClickBtnWatchAds();
    void End() { asked = true; } // the player goes on

private:
    static AdvertCap Cap();
    void Ask();
    void OnClosed(bool watched);
    Routine StopBar();
    Routine Reward();
    void Touchable(bool value) const;

    bool hasBar = false;
    bool asked = false; // an advert runs
};
FIELDS(WinAdvert, btnWatchAds, txtCoinAds, bar, btnAdsReward, btnNothanks, window, result, rewards, windowSize,
       resultPlace, rewardsPlace)
