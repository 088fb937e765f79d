/*
 * One cell of the calendar: the public references, sprites and offsets are its layout, while the
 * private day and reward list are its content and come from Init. Button listeners live only as
 * long as the component is enabled.
 */
#pragma once

#include "foundation/GameRewardItem.h"
#include "scene/ClipPlayer.h"
#include "ui/Button.h"
#include "ui/Image.h"
#include "ui/Label.h"

// A day of the login calendar.
class DailyBonusItemController final : public Component
{
public:
    enum class State
    {
        Past,
        Today,
        Later
    };

    Ref<Image> imgBg, imgReward;
    Ref<Label> txtDay, txtReward;
    Ref<Button> btnClaim, btnInfoReward;
    Ref<GameObject> goCheck, goBlur, goReward;
    Ref<ClipPlayer> animReward;
    SpriteName sprBgUnclaim, sprBgToday, sprBgClaimed, sprGiftBox;
    Vec2 posGoReward1, posGoReward2, posTxtReward1, posTxtReward2; // usually, and today above the button

    void OnEnable() override;
    // Undoes OnEnable; without it an item switched off and on again would answer one tap twice.
    void OnDisable() override { btnInfoReward->RemoveListeners(); }

    void Init(int day, State state);
    void OnClickBtnInfoReward();

private:
    void ShowReward();

    int id = 0;
    std::vector<GameRewardItem> lstReward;
};
// Names the public fields only; id and lstReward stay out because Init fills them.
FIELDS(DailyBonusItemController, imgBg, imgReward, txtDay, txtReward, btnClaim, btnInfoReward, goCheck, goBlur,
       goReward, animReward, sprBgUnclaim, sprBgToday, sprBgClaimed, sprGiftBox, posGoReward1, posGoReward2,
       posTxtReward1, posTxtReward2)
