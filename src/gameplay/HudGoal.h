#pragma once

#include "gameplay/HudRun.h"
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
    Ref<GameObject> coinIcon; // where the coins of this level are counted
    Ref<Label> txtCoin, txtGem;
    TemplateName flyingCoin;
    Ref<HudRun> run; // there in an endless run

    float percent = 0; // of the goal, as shown last

    void SetTextComplete(int value, bool updateUI);
    void SetTextInfo(const std::string& strText, float _float);
    void LoadInfoTopBar();
    void ShowGems();                         // that are left
    void MarkLoss();                         // of a patient
    void CollectCoins(Vec2 from, int coins); // which a patient has paid there

protected:
    void HideIcons();
    void ScaleIcons(); // brings them in, one after another

private:
    void ShowProgress(int value, int goal);
    void CountTo(int value, int goal);
    void SetFinishGoal(int value, int goal);
    void WarnOfTime(float seconds);
    void AddCoins(int coins);

    bool isFinish1 = false, isFinish3 = false;                  // the goal was reached, also in an endless level
    float secondsLeft = std::numeric_limits<float>::infinity(); // in a level on time, as shown last
    int score = 0, coinsShown = 0;
    Tween bar, count, ring, loss, blush;
};
FIELDS(HudGoal, img_Icon, img_Condition, img_Complete, Spr_Icon, Spr_Condition, Spr_Complete, Spr_Topbar, topbar,
       grInfo, groupText, progressBar, txtComplete, txtInfor, coinIcon, txtCoin, txtGem, flyingCoin, run)
