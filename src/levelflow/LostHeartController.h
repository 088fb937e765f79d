#pragma once

#include "core/Single.h"
#include "levelflow/AdvertCap.h"
#include "popups/PopWindowsBase.h"
#include "text/DateTime.h"
#include "ui/Image.h"
#include "ui/Label.h"

class EventRacingIAPController;

// Shows the lives, sells one for gems and gives some for an advert.
class LostHeartController final : public Single<LostHeartController, PopWindowsBase>
{
public:
    static constexpr NamePopups Namepopup = NamePopups::UILostHeart;

    Ref<GameObject> groupBuy, groupWatchAds, groupOK;
    Ref<Button> btnBuy, btnWatchAds, btnOK;
    Ref<Label> txtHeartQuantity, txtTimeCountdown, txtPriceGem;
    Ref<Image> imgIconHeart, imgGem;
    Ref<EventRacingIAPController> iapController;

    void OnFirstFrame() override;
    void OnDestroy() override;
    void InitButtonEvents() override;
    void UpdateUI() override;

    void OnClickBtnBuy();
    void OnClickBtnWatchAds();

    static AdvertCap Adverts();
    static bool CanShowBtnWatchAds() { return Adverts().IsOpen(); }
    static void SaveHeartAdsState() { Adverts().Count(); } // one more was watched

private:
    void CountDown();
    void ShowFull();
    void ShowTimeLeft();
    static void GiveHearts(); // also when the popup was closed while the advert ran

    RoutineHandle countDownCoroutine;
    bool parsedRecoverTime = false;
    DateTime recoverTime; // since when the next life is on its way; local
};
FIELDS(LostHeartController, groupBuy, groupWatchAds, groupOK, btnBuy, btnWatchAds, btnOK, txtHeartQuantity,
       txtTimeCountdown, txtPriceGem, imgIconHeart, imgGem, iapController)
