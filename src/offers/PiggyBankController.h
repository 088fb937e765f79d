/*
 * Declares the piggy bank's popup, with the widgets it writes to, its two buttons and the handle
 * of its countdown.
 */
#pragma once

#include "core/Single.h"
#include "popups/PopWindowsBase.h"
#include "ui/Image.h"
#include "ui/Label.h"
#include "ui/ProgressBar.h"

// Shows how full the piggy bank is, and sells it.
class PiggyBankController final : public Single<PiggyBankController, PopWindowsBase>
{
public:
    static constexpr NamePopups Namepopup = NamePopups::UIPiggyBank;

    Ref<Label> txtGem, txtGemRank1, txtGemRank2, txtPrice, txtTimeCountdown, txtContent;
    Ref<Button> btnBuy, btnInfo;
    // UpdateUI picks the green one as soon as the bank can be bought, else the grey one.
    SpriteName sprBtnGreen, sprBtnGrey;
    Ref<ProgressBar> progressBar;
    Ref<GameObject> imgGemRank1, imgGemRank2, objCoutime;

    void OnFirstFrame() override;
    void OnEnable() override;
    void OnDisable() override;
    void InitButtonEvents() override;
    void UpdateUI() override;

    void OnClickBtnBuy();
    void OnClickBtnInfo();

private:
    void RefreshPriceButton();
    void CountDown();
    void FillBar();

    // Kept so that UpdateUI can stop the running countdown before it starts another, and CountDown
    // can stop itself at the end. It is not among the FIELDS.
    RoutineHandle countdown;
};
FIELDS(PiggyBankController, txtGem, txtGemRank1, txtGemRank2, txtPrice, txtTimeCountdown, txtContent, btnBuy, btnInfo,
       sprBtnGreen, sprBtnGrey, progressBar, imgGemRank1, imgGemRank2, objCoutime)
