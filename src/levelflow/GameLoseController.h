#pragma once

#include "core/Single.h"
#include "popups/McFashions.h"
#include "popups/PopWindowsBase.h"
#include "scene/ClipPlayer.h"
#include "ui/Image.h"
#include "ui/Label.h"

// The popup of a lost level: how near the goal was, why it was lost, and another try.
class GameLoseController final : public Single<GameLoseController, PopWindowsBase>
{
public:
    static constexpr NamePopups Namepopup = NamePopups::UIGameLose;

    Ref<Button> btnTryAgain;
    Ref<Label> txtCoin, txtGoal; // reached, and wanted
    Ref<Image> imgFinish;
    Ref<GameObject> objScore;                    // all of that
    std::vector<SpriteName> lstGoal;             // coins, orders, smiles
    std::vector<Ref<GameObject>> groupCondition; // somebody left; something was thrown away
    Ref<McFashions> nurse;
    Ref<ClipPlayer> brokenHeart;

    void OnCreate() override;
    void OnFirstFrame() override;
    void InitButtonEvents() override;
    void OnClickBtnOutside() override {}
    void OnClickBtnClose() override { OnClickBtnContinue(); }

    void OnClickBtnContinue();

private:
    void ShowScore();
    void ShowInfor();
    Routine ShowLoss();
    static void ShowAdsInter();
    void NextStep();
};
FIELDS(GameLoseController, btnTryAgain, txtCoin, txtGoal, imgFinish, objScore, lstGoal, groupCondition, nurse,
       brokenHeart)
