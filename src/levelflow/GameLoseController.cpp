/*
 * Settles a lost level, shows score and cause, and leads on to another try or out of the level.
 * The loss is settled while the popup is made and reported at the first frame, where the timed
 * part with score and broken heart also starts. Both the button and the cross end in
 * OnClickBtnContinue, which shrinks the window and then lets NextStep choose the way.
 */
#include "levelflow/GameLoseController.h"

#include "data/HeartController.h"
#include "events/EventRacingManager.h"
#include "foundation/AudioManager.h"
#include "foundation/GameConfigManager.h"
#include "foundation/GameSetting.h"
#include "foundation/GameUtils.h"
#include "foundation/TableLevelUnlockFeature.h"
#include "foundation/UIUtils.h"
#include "gameplay/GameController.h"
#include "levelflow/LevelLoss.h"
#include "levelflow/SellectLevel.h"
#include "popups/TopbarManager.h"
#include "popups/UIController.h"
#include "services/ConfigAdsInter.h"
#include "services/MaxController.h"

void GameLoseController::OnCreate()
{
    PopWindowsBase::OnCreate();
    LevelLoss::Settle();
    ShowScore();
    ShowInfor();
    nurse->LoadIndexSkin(false, false, 0);
}

void GameLoseController::OnFirstFrame()
{
    AudioManager::PlaySoundGameLose();
    LevelLoss::Report();
    StartRoutine(ShowLoss());
}

void GameLoseController::ShowScore()
{
    objScore->Active(GameController::Goal() > 0);
    txtGoal->Text("/ " + std::to_string(GameController::Goal()));
    // Types count from 1, so type 1 takes the first picture. A type outside the list keeps the
    // picture that is there.
    if (const int type = GameSetting::Type; type >= 1 && type <= static_cast<int>(lstGoal.size()))
        imgFinish->Sprite(lstGoal[static_cast<std::size_t>(type - 1)]);
}

void GameLoseController::ShowInfor()
{
    // At most one cause is shown: a patient who left hides the thrown away item, even if both
    // happened. Each needs its condition switched on for this level as well.
    const bool somebodyLeft = GameSetting::Condition1 == 1 && GameSetting::CusOut;
    groupCondition.at(0)->Active(somebodyLeft);
    groupCondition.at(1)->Active(!somebodyLeft && GameSetting::Condition2 == 1 && GameSetting::CusTrash);
    EventRacingManager::score = 0;
}

Routine GameLoseController::ShowLoss()
{
    constexpr double kScore = 1, kHeart = 0.25;
    // Decided before the first wait, so unlimited time that runs out during the next 1.25 seconds
    // does not bring up the broken heart.
    const bool costsLife = !GameSetting::isMiniEndLess() && !HeartController::CheckHasTimeInfinity();
    co_await Seconds{kScore};
    // The level may be gone after the wait; the label then counts to 0.
    const int score = GameController::Instance ? GameController::Instance->Score() : 0;
    UIUtils::OnPlayCountAnimation(txtCoin, 0, score, 0.5f, "", "");
    co_await Seconds{kHeart};
    if (!costsLife)
        co_return;
    AudioManager::PlaySoundBreakHeart();
    brokenHeart->Object()->Active(true);
    brokenHeart->Play("animation");
}

void GameLoseController::InitButtonEvents()
{
    PopWindowsBase::InitButtonEvents();
    On(btnTryAgain, &GameLoseController::OnClickBtnContinue);
}

void GameLoseController::OnClickBtnContinue()
{
    constexpr float kCollapse = 0.25f;
    // Locked before the window shrinks, so that a second tap on the button does not start the way
    // out twice.
    btnTryAgain->Interactable(false);
    SetEnableButton(false);
    AudioManager::PlaySoundClickBtn();
    const auto goOn = [this] { Later("NextStep", 0, [this] { NextStep(); }); }; // once the window was seen to be gone
    ScaleTo(root, 0, kCollapse).Curve(Ease::InBack).OnEnd(Bound(this, goOn));
}

void GameLoseController::ShowAdsInter()
{
    if (!GameUtils::CheckHasInternet() || !MaxController::Instance)
        return;
    // Endless runs have a rule of their own; other runs are judged by their level number.
    if (GameSetting::IsEndLess() ? ConfigAdsInter::CheckShowAdsInterGameEndLess()
                                 : ConfigAdsInter::CheckShowAdsInterGamelose(GameSetting::Num_Levels))
        MaxController::Instance->ShowInterstitial("GameLose");
}

void GameLoseController::NextStep()
{
    ShowAdsInter();
    // Another try needs a normal or endless run and the unlocked upgrade feature. Otherwise the
    // level is quit, and this window stays until the screen is covered.
    const bool again =
        (GameSetting::Run == RunKind::Normal || GameSetting::IsEndLess()) &&
        GameUtils::CheckUnlockFeature(GameConfigManager::Instance->tableLevelUnlockFeature.Level_unlock_Upgrade);
    if (again)
    {
        UIController::InitSellectGamePlay();
        if (const auto next = SellectLevel::Instance)
            next->tween4.Finish(); // it is as dark as here, without a flash in between
        return OnHide(false);
    }
    if (GameController::Instance)
        GameController::Instance->QuitGameplay();
    HideOnceCovered();
}
