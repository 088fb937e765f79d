#pragma once

#include "core/Single.h"
#include "minigames/WonRewards.h"
#include "popups/PopWindowsBase.h"

// The end of a scene that testers began from their list.
class WinMiniGameController final : public Single<WinMiniGameController, PopWindowsBase>
{
public:
    static constexpr NamePopups Namepopup = NamePopups::UIGameWinMiniGame;

    Ref<Button> btnContinue;
    Ref<ClipPlayer> animStarCongratulation; // the banner
    Ref<GameObject> objHand;                // points at the button after a while
    Ref<WonRewards> rewards;

    void OnCreate() override;
    void OnEnable() override;
    void OnFirstFrame() override;
    void OnFrame() override;
    void InitButtonEvents() override;
    void OnClickBtnClose() override { OnClickBtnContinue(); }
    void OnClickBtnOutside() override {}

    void OnClickBtnContinue();

private:
    void LoadGameWin();
    void Leave();

    float timeShowHand = 7.5f;
};
FIELDS(WinMiniGameController, btnContinue, animStarCongratulation, objHand, rewards)
