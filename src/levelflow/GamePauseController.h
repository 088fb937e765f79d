/*
 * Declares the pause popup and the state it keeps between taps. UpdateUI fills the display from
 * the running level and the volume settings, and the tap handlers then change single parts of it.
 * A tap outside does nothing, so the player has to pick a way out, and with it what happens to the
 * chosen boosters.
 */
#pragma once

#include "core/Single.h"
#include "popups/PopWindowsBase.h"
#include "ui/Image.h"
#include "ui/Label.h"
#include "ui/ProgressBar.h"

// Only a Ref to it is held here; the .cpp includes the full type, which it needs to call it.
class ManageBoostLevel;

// The pause of a level. Boosters can be chosen in it: Play spends them, the cross drops the choice.
class GamePauseController final : public Single<GamePauseController, PopWindowsBase>
{
public:
    static constexpr NamePopups Namepopup = NamePopups::UIGamePause;

    Ref<ManageBoostLevel> manageBoost;
    Ref<Button> btnPlay, btnMusic, btnSound, btnRestart, btnQuit, btnHelp;
    Ref<Image> imgMusic, imgSound, imgGoal;
    SpriteName sprMusicOn, sprMusicOff, sprSoundOn, sprSoundOff;
    std::vector<SpriteName> lstGoal; // coins, orders, smiles
    Ref<Label> txtHospitalName, txtLevel, txtGoal;
    Ref<ProgressBar> barGoal;
    Ref<GameObject> objMessage;  // an answer of the support is there
    Ref<GameObject> groupButton; // slides in

    void OnEnable() override;
    void OnDisable() override;
    void InitButtonEvents() override;
    bool OnBackKey() override;
    void UpdateUI() override;
    void OnClickBtnClose() override;
    void OnClickBtnOutside() override {}

    void Destroy() { OnHide(false); }
    void OnClickBtnPlay();

private:
    void ShowPlace();
    void ShowGoal();
    void ShowVolumes();
    void CheckMessage();
    void CheckMinusBoost();
    void OnClickBtnMusic();
    void OnClickBtnSound();
    void OnClickBtnRestart();
    void OnClickBtnQuit();
    void OnClickBtnHelp();
    void PlayAnimShowButton();

    // Whether each volume is above 0, as UpdateUI found it; each tap on a switch flips its flag to
    // pick the picture.
    bool isMusicOn = true, isSoundOn = true;
};
FIELDS(GamePauseController, manageBoost, btnPlay, btnMusic, btnSound, btnRestart, btnQuit, btnHelp, imgMusic, imgSound,
       imgGoal, sprMusicOn, sprMusicOff, sprSoundOn, sprSoundOff, lstGoal, txtHospitalName, txtLevel, txtGoal, barGoal,
       objMessage, groupButton)
