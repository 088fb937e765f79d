#pragma once

#include "core/Single.h"
#include "minigames/MiniGamePay.h"
#include "popups/McFashions.h"
#include "popups/PopWindowsBase.h"
#include "scene/ClipPlayer.h"
#include "ui/Image.h"
#include "ui/Label.h"

class MoveLuckyMini;

// The popup of a won mini-game. It pays at once; Claim only shows where the money goes.
class UIGameWinPullPin final : public Single<UIGameWinPullPin, PopWindowsBase>
{
public:
    static constexpr NamePopups Namepopup = NamePopups::UIGameWinMiniGamePullPin;

    Ref<Button> btnClaim, btnClaim2; // without the lucky bar, and below it
    Ref<Label> txtCoin, txtGem;
    Ref<Image> imgCoin, imggem;            // from where the rewards fly
    Ref<ClipPlayer> txtContent;            // fades
    std::vector<Ref<GameObject>> Groupobj; // rays, header, prizes, claim below the bar, claim, lucky bar
    std::vector<Ref<GameObject>> Items;    // coins, gems
    Ref<GameObject> smile;                 // in their place when there is nothing to win
    Ref<MoveLuckyMini> needle;
    Ref<McFashions> nurse;

    void OnCreate() override;
    void OnEnable() override;
    void OnFirstFrame() override;
    void InitButtonEvents() override;
    void OnClickBtnClose() override { OnClaim(); }
    void OnClickBtnOutside() override {}

    void OnClaim();
    static void SetKeyWinMiniGame(); // the player's level has had its mini-game
    void ShowAmounts(const MiniGamePay& shown);

private:
    enum Part
    {
        kRays,
        kHeader,
        kPrizes,
        kClaimLucky,
        kClaim,
        kLuckyBar
    };

    void LoadGameWin();
    void PayExtra();
    Routine ShowParts();
    Routine ShowPrizes();
    Routine IEDelayClaim();
    void FlyRewards();
    void Quit();
    void Reveal(Part part) { Groupobj.at(part)->Active(true); }

    MiniGamePay pay;
    bool isReplay = false, isLucky = false, isClaimed = false;
};
FIELDS(UIGameWinPullPin, btnClaim, btnClaim2, txtCoin, txtGem, imgCoin, imggem, txtContent, Groupobj, Items, smile,
       needle, nurse)
