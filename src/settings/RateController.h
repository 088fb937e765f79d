#pragma once

#include "core/Single.h"
#include "foundation/GameRewardItem.h"
#include "popups/PopWindowsBase.h"
#include "ui/Image.h"
#include "ui/Label.h"

// Asks the player to rate the game; before the first time it thanks him with a present.
class RateController final : public Single<RateController, PopWindowsBase>
{
public:
    static constexpr NamePopups Namepopup = NamePopups::UIRate;

    Ref<Button> btnLater, btnYes, btnClaim, btnClaimclose;
    Ref<GameObject> objRate, objRewardRate; // the question, and the present
    Ref<Label> txtReward1, txtReward2, txtRate1, txtRate2;
    Ref<Image> IconReward1, IconReward2;

    // Whether it shows itself on the map. A yes begins the count of won levels anew.
    static bool CanAutoShowPopup();
    static void SaveData();
    static std::string Time(); // "OK" once it was shown for having reached its level
    static void Time(const std::string& value);

    void OnFirstFrame() override;
    void InitButtonEvents() override;
    void OnClickBtnOutside() override;
    bool OnBackKey() override;

private:
    static std::vector<GameRewardItem> Rewards();
    void ChoosePanel();
    void ShowPresent();
    void TakePresent();
    Routine ShowQuestion();
    void Fly(const GameRewardItem& reward, const Ref<Label>& from, std::function<void()> landed);
    void OnClickBtnYes();
    void OnClickBtnLater();

    bool isPresent = false; // it is still to be taken
};
FIELDS(RateController, btnLater, btnYes, btnClaim, btnClaimclose, objRate, objRewardRate, txtReward1, txtReward2,
       txtRate1, txtRate2, IconReward1, IconReward2)
