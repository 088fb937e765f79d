#pragma once

#include "core/Single.h"
#include "levelflow/WinAdvert.h"
#include "levelflow/WinFlights.h"
#include "popups/McFashions.h"
#include "scene/ClipPlayer.h"

// The popup of a won level: settles it, shows what it pays, and takes that to the map.
class GameWinController final : public Single<GameWinController, WinFlights>
{
public:
    static constexpr NamePopups Namepopup = NamePopups::UIGameWin;

    int TotalCoinEarn = 0;
    bool watchedAds = false; // no other advert follows

    Ref<GameObject> opening; // before the window
    std::vector<Ref<Image>> openingStars, stars;
    SpriteName starMissed;
    Ref<GameObject> groupButton;
    Ref<McFashions> MC; // the nurse
    Ref<Button> btnContinue;
    Ref<Label> txtTitle, txtResult;
    Ref<GameObject> objMoreAdsUpgrade;
    Ref<Label> txtMoreAdsUpgrade;
    Ref<GameObject> newPatients, contentPatient, goNewPatient; // its list, and the model of a row
    Ref<Label> txtnewpatient;
    std::vector<Ref<GameObject>> lstObjectDisable; // what else goes with the window
    Ref<WinAdvert> advert;                         // multiplies the coins
    Ref<WinItem> season;                           // its points

    void OnCreate() override;
    void OnEnable() override;
    void OnFirstFrame() override;
    void OnFrame() override;
    void OnDestroy() override;
    void InitButtonEvents() override;
    void OnClickBtnOutside() override {}
    void OnClickBtnClose() override {} // Continue leads on

    void OnClickBtnContinue();
    void MultiplyCoins(float factor); // for an advert

private:
    Routine Reveal();
    Until Shown(double seconds) const; // or once the player wants to go on
    Routine ShowCharacter();
    Routine PlayFanfare();
    void ShowRewards();
    void ShowResult();
    void ShowStars();
    void CheckUnlockNewPatient();
    void PayAdvertCoins() const;
    void ShowAdvertCoins();
    void CountAdvertCoins(); // into the level's coins, with which they fly
    Routine LeaveLevel();
    void ShowAdsInter() const;
    void SSPLevelUp();

    RoutineHandle fanfare;
    Tween music;            // of the map, which begins behind the window
    int advertCoins = 0;    // on top of the level's, for an advert before it
    double opened = 0;      // on the game's clock
    bool isTouched = false; // who touches it wants to see the end at once
};
FIELDS(GameWinController, opening, openingStars, stars, starMissed, groupButton, MC, btnContinue, txtTitle, txtResult,
       objMoreAdsUpgrade, txtMoreAdsUpgrade, newPatients, contentPatient, goNewPatient, txtnewpatient, lstObjectDisable,
       advert, season)
