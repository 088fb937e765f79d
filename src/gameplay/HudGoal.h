#pragma once

#include "scene/ClipPlayer.h"
#include "ui/Button.h"
#include "ui/Image.h"
#include "ui/Label.h"
#include "ui/ProgressBar.h"

// The upper part of the level's screen: goal, time or patients, and the rules that lose it.
class HudGoal : public Component
{
public:
    std::vector<Ref<Image>> img_Icon, img_Condition, img_Complete; // goal and mode; the two rules; the mark at the goal
    std::vector<SpriteName> Spr_Icon, Spr_Condition, Spr_Complete, Spr_Topbar;
    Ref<Image> topbar;
    Ref<GameObject> grInfo, groupText;
    Ref<ProgressBar> progressBar;
    Ref<Label> txtComplete, txtInfor;

    float MaxTime = 0; // of the level
    float percent = 0; // of the goal, as shown last

    void SetTextComplete(int value, bool updateUI);
    void SetTextInfo(const std::string& strText, float _float);
    void LoadInfoTopBar();

protected:
    void ScaleIcons();

private:
    void ShowProgress(int value, int goal);
    void SetFinishGoal(int value);
    void WarnOfTime(float seconds);

    bool isFinish1 = false, isFinish3 = false;
    bool ischeck = false, ischeck2 = false, isClock = false, isClock1 = false, playSoundClock = false;
    Tween bar, count;
};
FIELDS(HudGoal, img_Icon, img_Condition, img_Complete, Spr_Icon, Spr_Condition, Spr_Complete, Spr_Topbar, topbar,
       grInfo, groupText, progressBar, txtComplete, txtInfor)
